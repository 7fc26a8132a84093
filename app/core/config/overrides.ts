/** The few switches in which a test build differs from all others. */
export const configTestOverrides = () => ({
  AppHeaderLabel: __TEST__ ? 'QA' : 'BETA',
  toggleAdsEnabled: (adManager: { enabled: boolean }) => {
    if (__TEST__) adManager.enabled = false;
  },
  isAnalyticsEnabled: !__TEST__,
  apiEnv: __TEST__ ? ('qa' as const) : ('live' as const),
  enableConfigFetch: !__TEST__,
});
