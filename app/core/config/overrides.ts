import type { Env } from '../../framework';

// Loaded when it's needed: advertising itself reads the configuration.
const switchAdsOff = async () => {
  const { AdManager } = await import('../../analytics');
  AdManager.enabled = false;
};

/** The few things in which a test build differs from all others. */
export const configTestOverrides = () => ({
  AppHeaderLabel: __TEST__ ? 'QA' : 'BETA',
  toggleAdsEnabled: () => {
    if (__TEST__) void switchAdsOff();
  },
  isAnalyticsEnabled: !__TEST__,
  apiEnv: (__TEST__ ? 'qa' : 'live') satisfies Env as Env,
  enableConfigFetch: !__TEST__,
});
