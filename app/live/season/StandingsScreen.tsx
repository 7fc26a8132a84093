/*
 * Shows the teams' and the drivers' championship as two pages of one pager, under a bar of two
 * tabs. On mounting, the outer component dispatches a load for each table with the current year.
 * The answers come back through the store, from which each page picks its rows, its loading flag
 * and its failure text with selectors of its own, so one table can fail while the other shows its
 * rows. The tabs and the pager share a single index.
 */
import { useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { AnalyticsEvents, AnalyticsScreens } from '../../analytics';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { Pager, PagerPage } from '../../ui/pager/ui';
import { ErrorBoundary } from '../../ui/ui';
import { loadDriverStandings, loadTeamStandings } from '../formulaOne/actions';
import * as Selectors from '../formulaOne/selectors';
import { Tab } from '../formulaOne/Tab';
import { SeasonPage, seasonOptions, useFailureText } from './common';
import { StandingsTable } from './StandingsTable';

const STYLE = ThemeManager.defineComponent('FormulaOne.Standings', {
  page: { paddingBottom: 24 },
  tabBar: { flexDirection: 'row', backgroundColor: Themed.Colors.backgroundLight },
  tab: { flex: 1 },
});

/**
 * `index` counts into this list, so its order is that of the tabs and of the pages. The titles are
 * looked up through `t`, while the keys decide which table a page draws.
 */
const routes = [
  { key: 'teamStandings', title: 'TEAM STANDINGS' } as const,
  { key: 'driverStandings', title: 'DRIVER STANDINGS' } as const,
];

const Teams = () => (
  <StandingsTable
    error={useFailureText(Selectors.failedToLoadTeamStandings, Selectors.loadTeamStandingsErrorData)}
    loading={useSelector(Selectors.loadingTeamStandings)}
    of="team"
    standingsData={useSelector(Selectors.teamStandings)}
  />
);

const Drivers = () => (
  <StandingsTable
    error={useFailureText(Selectors.failedToLoadDriverStandings, Selectors.loadDriverStandingsErrorData)}
    loading={useSelector(Selectors.loadingDriverStandings)}
    of="driver"
    standingsData={useSelector(Selectors.driverStandings)}
  />
);

const Standings = () => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('formulaOne');
  // Starts at 0, the teams. A press on a tab and a swipe reported by the pager both end here,
  // which keeps the marked tab and the page in view together.
  const [index, setIndex] = useState(0);
  return (
    <SeasonPage name="standings" padding={0} style={styles.page}>
      <Pager
        navigationState={{ index, routes }}
        onIndexChange={setIndex}
        renderScene={({ route }) => (
          <PagerPage isShown={route.key === routes[index]?.key}>
            {route.key === 'teamStandings' ? <Teams /> : <Drivers />}
          </PagerPage>
        )}
        renderTabBar={() => (
          <View accessibilityRole="tablist" style={styles.tabBar}>
            {routes.map(({ key, title }, at) => (
              <Tab
                analyticsName={AnalyticsEvents.FORMULA_ONE_STANDINGS_TAB_BAR}
                key={key}
                onPress={() => setIndex(at)}
                selected={at === index}
                style={styles.tab}
                title={t(title)}
              />
            ))}
          </View>
        )}
      />
    </SeasonPage>
  );
};

/** This year's championships, of the teams and of the drivers. */
export const StandingsScreen = () => {
  const dispatch = useDispatch();
  // A layout effect runs before the screen is painted, so both loads are dispatched ahead of the
  // first visible frame.
  useLayoutEffect(() => {
    // The device's local year, read once for both loads, so the two tables are of the same season.
    const year = new Date().getFullYear();
    dispatch(loadTeamStandings(year));
    dispatch(loadDriverStandings(year));
  }, [dispatch]);
  return (
    <ErrorBoundary name="StandingsScreen">
      <Standings />
    </ErrorBoundary>
  );
};

StandingsScreen.navigationOptions = seasonOptions(AnalyticsScreens.FORMULA_ONE_STANDINGS);
