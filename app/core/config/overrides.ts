import type { Env } from '../../framework';

/** The few things in which a test build differs from all others. */
export const configTestOverrides = () => ({
  AppHeaderLabel: __TEST__ ? 'QA' : 'BETA',
  toggleAdsEnabled: (ads: { enabled: boolean }) => {
    if (__TEST__) ads.enabled = false;
  },
  isAnalyticsEnabled: !__TEST__,
  apiEnv: (__TEST__ ? 'qa' : 'live') satisfies Env as Env,
  enableConfigFetch: !__TEST__,
});
