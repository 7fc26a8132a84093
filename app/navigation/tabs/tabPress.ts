import { Analytics, AnalyticsData } from '../../analytics';
import { dispatch, getState } from '../../core';
import { FeatureGateSelectors, getCurrentSite } from '../../core/config';
import { ArticleStreamActions, getActiveStream, isMainSite, StreamType, selectedIndex } from '../../streams';
import { RouteNames } from '../routeNames';
import { Home } from '../routes/home';
import { navigateTo } from '../service';
import { getTabAnalyticsName } from './tabFacts';

/**
 * What a press on a tab does beside showing it. The home tab leads to the top of home, and refreshes the stream when
 * the reader is there already.
 */
export const onTabPress = (routeKey: string | undefined, focusedTab: string | undefined) => {
  const event = getTabAnalyticsName(routeKey);
  if (event) Analytics.logEvent(new AnalyticsData(event));
  if (!routeKey?.startsWith(RouteNames.StreamsTab)) return;
  const state = getState();
  const isOnMainSite = isMainSite(getCurrentSite(state)?.id);
  const canRefresh = FeatureGateSelectors.getFeatureWithKey(state, 'hasHomeButtonRefresh');
  const stream = getActiveStream(state);
  const isAtTop = isOnMainSite && selectedIndex(state) === 0 && stream && focusedTab === RouteNames.StreamsTab;
  if (isAtTop && canRefresh)
    dispatch(ArticleStreamActions.streamRefreshRequested({ name: stream, type: StreamType.CATEGORY }));
  else if (canRefresh || !isOnMainSite) navigateTo(Home());
};
