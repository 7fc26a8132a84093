/*
 * Builds the texts, press handler and analytics of an article's footer, in one variant for
 * subscribers and one for other readers. The texts come from configuration items looked up by
 * name, and a missing one becomes an empty string. Building a footer navigates nowhere: that waits
 * until buttonPress is called.
 */
import { AnalyticsEvents, AnalyticsParams, generateArticleAnalyticsParams } from '../../analytics';
import type { ComponentInfoItem } from '../../core/config';
import type { ArticleModel } from '../../framework';
import { navigateTo, RouteActions } from '../../navigation';
import { subscriptionProducts } from '../../subscription';
import type { FooterInfo } from '../components';

const TOP_STORIES = '/forsubscribers/topstories/';

/**
 * Gives undefined when the component, its list or the named item is missing, which is why callers
 * read the result with a fallback.
 */
const itemOf = (component: ComponentInfoItem | undefined, name: string) =>
  component?.items?.find((item) => item.name === name);

/** The stories that a subscriber hasn't read yet. */
export const topStoriesFooterButtonParams = (article?: ArticleModel) => ({
  route: RouteActions.Home({
    selectedStream: TOP_STORIES,
    navigateToMainSite: true,
    shouldFallbackInParent: true,
  }),
  buttonAnalyticsName: AnalyticsEvents.CATEGORY_LINK,
  buttonAnalyticsParams: { ...generateArticleAnalyticsParams(article), [AnalyticsParams.BREADCRUMB]: TOP_STORIES },
});

export const subscriberFooter = (footer: ComponentInfoItem | undefined, article?: ArticleModel): FooterInfo => {
  const item = itemOf(footer, 'Subscriber');
  // The route is split off because the footer takes a handler instead. The two analytics fields
  // that remain already have the names the footer uses, so they can be spread into it.
  const { route, ...analytics } = topStoriesFooterButtonParams(article);
  return {
    headerText: item?.text ?? '',
    bodyText: item?.description ?? '',
    buttonText: item?.property1 ?? '',
    buttonPress: () => navigateTo(route),
    ...analytics,
  };
};

interface CallToAction {
  footer?: ComponentInfoItem;
  lockedStates?: ComponentInfoItem;
  article?: ArticleModel;
  isSuspended: boolean;
  contactUs: string;
}

/** For everyone else: subscribe, or see what has happened to the subscription. */
export const callToActionFooter = (given: CallToAction): FooterInfo => {
  const { footer, lockedStates, article, isSuspended, contactUs } = given;
  const item = itemOf(footer, 'CTA');
  const suspended = itemOf(lockedStates, 'ArticleSuspended');
  const action = isSuspended ? RouteActions.MySuspendedZentoraSubscription : subscriptionProducts;
  // Suspension changes the label and the target, while headline and body stay those of the CTA
  // item. The contactUs text steps in only when property1 is null or undefined, so an empty string
  // stays empty.
  const label = isSuspended ? (suspended?.property1 ?? contactUs) : item?.property1;
  return {
    headerText: item?.text ?? '',
    bodyText: item?.description ?? '',
    // Without a button the footer isn't drawn.
    buttonText: label ?? '',
    buttonPress: () => navigateTo(action()),
    buttonAnalyticsName: isSuspended ? AnalyticsEvents.MY_ZENTORA_SUBSCRIPTION : AnalyticsEvents.SUBSCRIBE_LINK,
    buttonAnalyticsParams: generateArticleAnalyticsParams(article, { [AnalyticsParams.SOURCE]: 'article_footer' }),
  };
};
