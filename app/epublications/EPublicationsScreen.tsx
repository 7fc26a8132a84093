/*
 * Chooses what the e-editions tab shows and gives the tab its header. The gateway reads focus,
 * connection and subscription, then returns one of three views: downloads, covers or the
 * invitation to subscribe. While focused it also asks for a new connection check, whose outcome
 * comes back through the store and can switch the view.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { View } from 'react-native';
import { AnalyticsEvents } from '../analytics';
import { navToSignIn, PostAuthTarget, useSubscribed, useSuspended } from '../auth';
import { checkNetworkConnection, dispatch, selectIsConnected, useSelector } from '../core';
import { getStrings, useStrings } from '../core/config';
import { SubscribeFeature, SubscribeFeatureBody } from '../subscription/prompts/ui';
import { Themed, ThemeManager, useStyle } from '../ui';
import { ErrorBoundary, TabContainer } from '../ui/ui';
import { EPublicationsDownloads } from './downloads/EPublicationsDownloads';
import { PublicationsTabView } from './listing/PublicationsTabView';
import { withMenu } from './menu/KebabButton';

const STYLE = ThemeManager.defineComponent('EPublications.gateway', {
  container: { flex: 1, paddingTop: 20, backgroundColor: Themed.Colors.backgroundLight },
});

const Invitation = () => {
  const { eEditionCTAHeader, eEditionCTA } = useStrings();
  return (
    <View style={useStyle(STYLE).container}>
      <SubscribeFeature
        analyticsName={AnalyticsEvents.SUBSCRIBE_LINK}
        bodyText={<SubscribeFeatureBody textbody={eEditionCTA} />}
        feature={PostAuthTarget.E_PUBLICATIONS}
        goToSignIn={navToSignIn}
        icon="icon_e_edition"
        title={eEditionCTAHeader}
      />
    </View>
  );
};

/** Without a connection everyone gets the downloads; with one, subscribers get the covers and all others an offer. */
export const EPublicationsGateway = () => {
  // These hooks must stay above the first return, since React needs the same hooks in the same
  // order on each render.
  const isFocused = useIsFocused();
  const isConnected = useSelector(selectIsConnected);
  const isSubscribed = useSubscribed();
  const isSuspended = useSuspended();
  // Without a dependency list the effect runs after each render of the gateway, and so also when
  // the focus comes back.
  useEffect(() => {
    if (isFocused) dispatch(checkNetworkConnection());
  });
  if (!isConnected) return <EPublicationsDownloads />;
  // A suspended subscriber is treated like a non-subscriber: true && !true is false, which leads
  // to the invitation.
  return isSubscribed && !isSuspended ? <PublicationsTabView /> : <Invitation />;
};

export const EPublicationsScreen = () => (
  <ErrorBoundary name="EPublicationsScreen">
    <TabContainer>
      <EPublicationsGateway />
    </TabContainer>
  </ErrorBoundary>
);

/**
 * A function, so that the strings are read when the options are asked for and not when the module
 * loads. The title comes as a list of parts, joined without a separator.
 */
const tabNavigationOptions = () => withMenu(getStrings().epublicationsTitle.join(''));
EPublicationsScreen.navigationOptions = tabNavigationOptions;
