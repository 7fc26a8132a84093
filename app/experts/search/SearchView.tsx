import { AnalyticsParams, AnalyticsScreens, FirebaseScreenNames } from '../../analytics';
import { ScreenView } from '../../analytics/ui';

/** Reports one of the two tabs. Both are drawn all the time, so only the shown one may place it. */
export const SearchView = ({ tab }: { tab: string }) => (
  <ScreenView
    analyticsName={AnalyticsScreens.EXPERTS_SEARCH}
    analyticsParams={{ [AnalyticsParams.SCREEN_NAME]: FirebaseScreenNames.EXPERTS_SEARCH, [AnalyticsParams.TAB]: tab }}
  />
);
