/*
 * Lays out two tabs, incidents and news, and connects them to the store. Saved locations and the
 * user flow down from selectors into the incidents tab, whose changes come back as dispatched
 * traffic actions. The news tab gets the shared stream descriptor instead. On mount, a list
 * request that had failed is started again.
 */
import { type ReactNode, useLayoutEffect } from 'react';
import { AnalyticsEvents, AnalyticsParams, AnalyticsScreens, FirebaseScreenNames } from '../analytics';
import { ScreenView } from '../analytics/ui';
import { getUser } from '../auth';
import { getState, useDispatch, useSelector } from '../core';
import { useTranslation } from '../i18n';
import { Themed, ThemeManager, useStyle } from '../ui';
import { TabView, ThemedSafeAreaView } from '../ui/ui';
import { TrafficActions } from './actions';
import { TrafficIncidents } from './incidents/TrafficIncidents';
import { getListRequest, getLocationsWithIds } from './selectors';
import { TrafficNews, trafficStream } from './TrafficNews';
import type { TrafficLocation } from './types';

const STYLE = ThemeManager.defineComponent('trafficScreen', {
  tabBar: { backgroundColor: Themed.Colors.primaryLight },
});

/**
 * Ties a ScreenView to the tab's content, so the two mount and unmount together. Both tabs report
 * the same analytics name and differ only in the screen name and tab parameters.
 */
const counted = (screenName: string, tab: string, view: ReactNode) => (
  <>
    <ScreenView
      analyticsName={AnalyticsScreens.TRAFFIC}
      analyticsParams={{ [AnalyticsParams.SCREEN_NAME]: screenName, [AnalyticsParams.TAB]: tab }}
    />
    {view}
  </>
);

/** My Traffic: the incidents of the saved areas, and the traffic news. */
export const TrafficScreen = () => {
  const { t } = useTranslation('traffic');
  const dispatch = useDispatch();
  // Before the first paint, or an earlier failure would flash.
  useLayoutEffect(() => {
    // The state is read once and not subscribed to, so a load that fails while the screen is open
    // isn't repeated from here.
    if (getListRequest(getState()) === 'failed') dispatch(TrafficActions.loadLocationsFromServer());
  }, [dispatch]);
  // Two selectors are hooks called inside this literal, so it has to be built on each render,
  // unconditionally.
  const incidentProps = {
    locations: useSelector(getLocationsWithIds),
    user: useSelector(getUser),
    updateLocation: (location: TrafficLocation) => dispatch(TrafficActions.updateLocation(location)),
    // Only the id is sent: the epics tell a removal from an update by its string payload.
    deleteLocation: (id: string) => dispatch(TrafficActions.deleteLocation(id)),
  };
  const tabs = [
    {
      title: t('INCIDENTS'),
      onPressAnalyticsName: AnalyticsEvents.TRAFFIC_INCIDENTS_LINK,
      view: counted(FirebaseScreenNames.TRAFFIC_INCIDENTS, 'incidents', <TrafficIncidents {...incidentProps} />),
    },
    {
      title: t('NEWS'),
      onPressAnalyticsName: AnalyticsEvents.TRAFFIC_NEWS_LINK,
      view: counted(FirebaseScreenNames.TRAFFIC_NEWS, 'news', <TrafficNews stream={trafficStream()} />),
    },
  ];
  return (
    <ThemedSafeAreaView>
      <TabView tabBarStyle={useStyle(STYLE).tabBar} tabs={tabs} />
    </ThemedSafeAreaView>
  );
};
