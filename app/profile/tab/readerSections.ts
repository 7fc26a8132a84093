// The two sections that depend on who is reading.
import { AnalyticsEvents, acceptProfileNotificationPermissionAction, hasNotificationPermission } from '../../analytics';
import { useDispatch, useSelector } from '../../core';
import { AppFeatures, FeatureGateSelectors, PlatformConstants } from '../../core/config';
import { useTranslation } from '../../i18n';
import { navigateTo, type RouteAction, RouteActions } from '../../navigation';
import { subscriptionProducts } from '../../subscription';
import { requestProfileDetailsAction } from '../actions';
import { isVerificationPending } from '../selectors';
import type { ProfileSectionModel } from './ProfileSection';

/**
 * Worked out once in `ProfileTab` and passed to both hooks. The flags are separate booleans, so
 * the type does not rule out a reader who is both subscribed and suspended.
 */
interface Reader {
  isSignedIn: boolean;
  isSubscribed: boolean;
  isSuspended: boolean;
}

/**
 * Makes the fields that lead a row to a screen and hide it when it is not offered. It takes the
 * route builder, not a route, so nothing is built until the press. An `undefined` second argument
 * would count as offered, because the default applies to it.
 */
const leadingTo = (open: () => RouteAction, isOffered = true) => ({
  link: () => navigateTo(open()),
  doNotDisplay: !isOffered,
});

export const useGetProfileSettings = ({ isSignedIn, isSubscribed, isSuspended }: Reader): ProfileSectionModel => {
  const { t } = useTranslation('profile');
  const dispatch = useDispatch();
  // The logo's key is the lower-case name followed by "small": a name of "Abc" looks up
  // "abcsmall". Without a match the row has no picture.
  const { brandName, name, siteLogos } = PlatformConstants.instance;
  // A subscribed reader goes to the ordinary screen even if also suspended. For a reader who is
  // neither, this object is built but `offer` is used.
  const subscription = {
    ...leadingTo(isSubscribed ? RouteActions.MyZentoraSubscription : RouteActions.MySuspendedZentoraSubscription),
    analytics: AnalyticsEvents.MY_ZENTORA_SUBSCRIPTION,
  };
  // `disabled` is set here to bring up the "Subscribe to" title, not to block the press.
  // `persistTextColor` on the row keeps that title from being dimmed.
  const offer = {
    link: () => dispatch(subscriptionProducts(RouteActions.Profile())),
    analytics: AnalyticsEvents.SUBSCRIBE_LINK,
    disabled: true,
  };
  return {
    title: t('My Profile Settings'),
    children: [
      {
        title: t('My Profile Details'),
        testId: 'MyProfileDetails',
        icon: 'icon_nav_profile',
        analytics: AnalyticsEvents.MY_PROFILE_DETAILS,
        disabled: !isSignedIn,
        hasPending: useSelector(isVerificationPending),
        // The request goes out before the navigation, so loading has been asked for by the time
        // the screen opens. Neither step waits for an answer.
        link: () => {
          dispatch(requestProfileDetailsAction());
          navigateTo(RouteActions.MyProfileDetails());
        },
      },
      {
        title: t('My {{ name }} Subscription', { name: brandName }),
        disabledTitle: `${t('Subscribe to')} ${brandName}`,
        testId: 'MySubscription',
        image: siteLogos[`${name.toLowerCase()}small`],
        persistTextColor: true,
        ...(isSubscribed || isSuspended ? subscription : offer),
      },
    ],
  };
};

/**
 * `isSuspended` is not read here: a suspended reader without `isSubscribed` gets the subscriber
 * rows dimmed, like anyone else who does not subscribe.
 */
export const useGetPersonalisedSettings = ({ isSignedIn, isSubscribed }: Reader): ProfileSectionModel => {
  const { t } = useTranslation('profile');
  const dispatch = useDispatch();
  const gates = useSelector(FeatureGateSelectors.getFeatureGates);
  // Without permission, a press on My Alerts dispatches the permission action instead of
  // navigating. That spread has to come after `leadingTo`, whose `link` it replaces; with
  // permission it spreads `false`, which adds nothing.
  const mayNotify = useSelector(hasNotificationPermission);
  // Dims a row for signed-out readers; the press still navigates.
  const forRegistered = { disabled: !isSignedIn };
  // With `has7030` on, the icons lose the subscriber colour: for a reader without a subscription
  // they go from 'accentDisabled' to 'disabled'. The text is dimmed in both cases.
  const forSubscribers = { disabled: !isSubscribed, useSubscriptionIcon: !gates.has7030 };
  // The gates work in two directions. Games show unless `disableGames` is set, while gifting and
  // traffic stay hidden until their gate is. `Boolean` matters for those two: a missing gate
  // becomes false, where a bare `undefined` would trigger the default of `leadingTo` and show the
  // row.
  return {
    title: t('My Personalised Settings'),
    children: [
      {
        title: t('My Alerts'),
        testId: 'MyAlerts',
        icon: 'icon_nav_alerts',
        analytics: AnalyticsEvents.ALERTS_LINK,
        ...leadingTo(RouteActions.Alerts, AppFeatures.PROFILE_ALERTS),
        ...(!mayNotify && { link: () => dispatch(acceptProfileNotificationPermissionAction()) }),
      },
      {
        title: t('My Newsletters'),
        testId: 'MyNewsletters',
        icon: 'icon_news',
        analytics: AnalyticsEvents.NEWSLETTER_LINK,
        ...forRegistered,
        ...leadingTo(RouteActions.Newsletter),
      },
      {
        title: t('My Bookmarks'),
        testId: 'MyBookmarks',
        icon: 'icon_nav_bookmarks',
        analytics: AnalyticsEvents.BOOKMARKS_LINK,
        ...forRegistered,
        ...leadingTo(RouteActions.Bookmark),
      },
      {
        title: t('My Games'),
        testId: 'MyGames',
        icon: 'icon_nav_games',
        analytics: AnalyticsEvents.GAMES_LINK,
        ...forSubscribers,
        ...leadingTo(RouteActions.Games, !gates.disableGames),
      },
      {
        title: t('My Shared Subscriber Articles'),
        testId: 'MySharedSubscriberArticles',
        icon: 'gift_menu_icon',
        analytics: AnalyticsEvents.ARTICLE_LOCKED_SHARE_SUMMARY_LINK,
        ...forSubscribers,
        ...leadingTo(RouteActions.SharedArticles, Boolean(gates.hasGifting)),
      },
      {
        title: t('My Comments'),
        testId: 'MyComments',
        icon: 'comment_menu_icon',
        analytics: AnalyticsEvents.MY_COMMENTS_LINK,
        ...forSubscribers,
        ...leadingTo(RouteActions.MyComments),
      },
      {
        title: t('Listen to Articles'),
        testId: 'ListenToArticles',
        icon: 'audio_icon',
        analytics: AnalyticsEvents.LISTEN_TO_ARTICLES,
        ...forSubscribers,
        ...leadingTo(RouteActions.ListenToArticles),
      },
      {
        title: t('My e-Editions'),
        testId: 'MyE-Editions',
        icon: 'e_edition_menu_icon',
        analytics: AnalyticsEvents.EPUBLICATIONS_LINK,
        ...forSubscribers,
        ...leadingTo(RouteActions.EPublications),
      },
      {
        title: t('My Weather'),
        testId: 'MyWeather',
        icon: 'icon_weather_menu',
        analytics: AnalyticsEvents.WEATHER_LINK,
        ...forRegistered,
        ...leadingTo(RouteActions.Weather),
      },
      {
        title: t('My Traffic'),
        testId: 'MyTraffic',
        icon: 'icon_nav_traffic',
        analytics: AnalyticsEvents.TRAFFIC_LINK,
        ...forRegistered,
        ...leadingTo(RouteActions.Traffic, Boolean(gates.hasTraffic)),
      },
    ],
  };
};
