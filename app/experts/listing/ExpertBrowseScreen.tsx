/*
 * Lists the expert groups held in the store, one row for each, and opens the expert's page when a
 * row is pressed. Nothing here asks for experts, so the list shows whatever the store already
 * holds. The open site colours the header and supplies the breadcrumb that goes with the
 * analytics.
 */
import { useEffect } from 'react';
import { FlatList, Text } from 'react-native';
import { Analytics, AnalyticsData, AnalyticsEvents, AnalyticsScreens } from '../../analytics';
import { getState, useSelector } from '../../core';
import { getCurrentSite } from '../../core/config';
import { navigateTo, RouteActions, type ScreenOptions, type ScreenProps } from '../../navigation';
import { Icons, rowColumn, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { ErrorBoundary, Icon, ThemedSafeAreaView, TrackedTouchable } from '../../ui/ui';
import { atBreadcrumb } from '../breadcrumb';
import { siteHeader } from '../header';
import { getExpertGroups, getSite } from '../selectors';
import type { Expert } from '../types';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('BrowseExperts', {
  content: rowColumn,
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 57,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: Colors.listDivider,
  },
  group: { ...FontStyles.regular, flex: 1, fontSize: FontSizes.regular, color: Colors.textDark },
});

/**
 * The whole expert is passed in because the row shows `expertGroup` but navigates by `permatitle`.
 */
const GroupRowItem = ({ expert }: { expert: Expert }) => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const site = useSelector(getSite);
  return (
    <TrackedTouchable
      analyticsName={AnalyticsEvents.CATEGORY_LINK}
      analyticsParams={atBreadcrumb(site, expert.permatitle)}
      onPress={() => navigateTo(RouteActions.ExpertView(expert.permatitle))}
      style={styles.row}
    >
      <Text style={styles.group}>{expert.expertGroup}</Text>
      <Icon accessible={false} color={colors.textDark} name={Icons.icon_arrow_next} size={16} />
    </TrackedTouchable>
  );
};

/**
 * Groups can share a name or have an empty one, so the position is part of the key: two "Heart"
 * rows at 0 and 3 become "Heart-0" and "Heart-3".
 */
const BrowseExperts = () => (
  <FlatList
    contentContainerStyle={useStyle(STYLE).content}
    data={useSelector(getExpertGroups)}
    keyExtractor={({ expertGroup }, index) => `${expertGroup}-${index}`}
    renderItem={({ item }) => <GroupRowItem expert={item} />}
  />
);

/** The groups of the experts that are loaded. Each leads to the expert who heads it. */
export const ExpertBrowseScreen = () => {
  const site = useSelector(getSite);
  // Logs on opening, and again if the open site changes while the screen is mounted.
  useEffect(() => {
    Analytics.logEvent(new AnalyticsData(AnalyticsScreens.EXPERTS_LIST, atBreadcrumb(site)));
  }, [site]);
  return (
    <ThemedSafeAreaView>
      <ErrorBoundary name="BrowseScreen">
        <BrowseExperts />
      </ErrorBoundary>
    </ThemedSafeAreaView>
  );
};

// Runs outside a component, where hooks can't be used, so the site is read straight from the store
// at the moment the options are built.
ExpertBrowseScreen.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => ({
  ...siteHeader(navigation),
  analyticsName: AnalyticsScreens.CATEGORY_VIEW,
  analyticsParams: atBreadcrumb(getCurrentSite(getState()).id),
});
