import { record } from '../recorder';

// Stands in for the mobile-ads SDK: its start, told to the recorder. The banners themselves come from the ad server.
export const mobileAds = {
  setRequestConfiguration: async (configuration: { testDeviceIdentifiers: string[] }) =>
    record('mobile ads', 'setRequestConfiguration', configuration),
  initialize: async () => record('mobile ads', 'initialize', {}),
};
