import { record } from '../recorder';

export type * from './types';

// Stands in for the mobile-ads SDK: its calls, told to the recorder. The banners come from the ad server.
export const mobileAds = {
  setRequestConfiguration: async (configuration: { testDeviceIdentifiers: string[] }) =>
    record('mobile ads', 'setRequestConfiguration', configuration),
  initialize: async () => record('mobile ads', 'initialize', {}),
  openDebugMenu: async (unit: string) => record('mobile ads', 'openDebugMenu', { unit }),
};
