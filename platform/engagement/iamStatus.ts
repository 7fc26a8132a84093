import { record } from '../recorder';

/** What becomes of the SDK's in-app messages. */
export const IAMStatus = { Queue: -1, Discard: 0, Allow: 1 } as const;

// Stands in for `IAMStatusModule`. That belongs to the app's shell, and is there also where the SDK can't be loaded.
export const iamStatusModule = {
  setIAMStatus: async (status: (typeof IAMStatus)[keyof typeof IAMStatus]) =>
    record('engagement', 'setIAMStatus', { status }),
};
