/*
 * Chooses which invitation to subscribe the reader sees. The route inside the wanted action is
 * looked up in a table of panels: a hit gives a panel with its own texts, icon and analytics name,
 * a miss gives the general invitation with the product logo. Both put their text pieces through
 * the same body component, and the panel for listening to articles adds a player below them.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AnalyticsEvents, type AnalyticsParameters } from '../../analytics';
import { AudioPlayerWithFocus } from '../../article/ui';
import { useConfig, useStrings } from '../../core/config';
import type { Action } from '../../core/types';
import { useTranslation } from '../../i18n';
import { RouteNames } from '../../navigation';
import { createIdFromPrefix, subscriptionFlowTestIds, Themed, ThemeManager, useStyle } from '../../ui';
import { Fragments, ZentoraProductLogo } from '../../ui/ui';
import { useCallStyle } from '../components/dialogStyle';
import { SubscribeCallToAction, SubscribeFeature } from './SubscribeFeature';
import { useGetAuthTargetToStrings } from './useGetAuthTargetToStrings';

const STYLE = ThemeManager.defineComponent('ePublicationsSubscribeFeature', {
  demo: {
    marginTop: 4,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: Themed.Colors.primaryLight,
    boxShadow: '0 1px 4px #21212133',
  },
});

/**
 * Children come after the text pieces, which is how the demo player gets below the panel's text.
 */
export const SubscribeFeatureBody = ({ textbody, children }: { textbody?: string[]; children?: ReactNode }) => (
  <>
    <Fragments
      pieces={textbody}
      style={useCallStyle().body}
      testID={createIdFromPrefix(subscriptionFlowTestIds.SUBSCRIBE_FEATURE_BODY_TEXT)}
    />
    {children}
  </>
);

/** Listening can be tried first. */
const SubscribeFeatureBodyFooter = ({ route }: { route: string }) => {
  const { t } = useTranslation('subscriptionFlow');
  const styles = useStyle(STYLE);
  // The demo's source comes from the configuration and falls back to empty text, so the player is
  // always handed a string.
  const { listenToArticlesDemo = '' } = useConfig();
  return route === RouteNames.ListenToArticles ? (
    <View style={styles.demo}>
      <AudioPlayerWithFocus source={listenToArticlesDemo} title={t('Listen to articles')} />
    </View>
  ) : null;
};

/**
 * The text comes from the configured strings, not from the table of panels, so it doesn't depend
 * on any route.
 */
const DefaultSubscribeFeature = ({ goToSignIn }: { goToSignIn?: () => void }) => {
  const { t } = useTranslation('subscriptionFlow');
  return (
    <SubscribeCallToAction
      analyticsName={AnalyticsEvents.SUBSCRIBE_LINK}
      bodyText={<SubscribeFeatureBody textbody={useStrings().defaultCTA} />}
      goToSignIn={goToSignIn}
      headerIcon={<ZentoraProductLogo height={50} maxWidth={250} />}
      headerText={t('Subscribe')}
    />
  );
};

interface SubscriptionContainerProps {
  feature?: Action;
  goToSignIn?: () => void;
  analyticsParams?: AnalyticsParameters;
}

/** The panel of the feature that the reader was after, or the general one. */
export const SubscriptionContainer = (props: SubscriptionContainerProps) => {
  // The payload's type doesn't promise a route, hence the cast and the optional steps. An action
  // with `{ route: RouteNames.ListenToArticles }` as payload yields that name, which both finds
  // the panel and switches on the demo player.
  const route = (props.feature?.payload as { route?: string } | undefined)?.route ?? '';
  const panel = useGetAuthTargetToStrings().get(route);
  if (!panel) return <DefaultSubscribeFeature goToSignIn={props.goToSignIn} />;
  // The spread stands first so that the panel's own analytics name, body, icon and title win over
  // anything in the props. The feature, the sign-in handler and the analytics parameters reach the
  // call to action through it.
  return (
    <SubscribeFeature
      {...props}
      analyticsName={panel.analyticsName}
      bodyText={
        <SubscribeFeatureBody textbody={panel.body}>
          <SubscribeFeatureBodyFooter route={route} />
        </SubscribeFeatureBody>
      }
      icon={panel.icon}
      title={panel.header}
    />
  );
};
