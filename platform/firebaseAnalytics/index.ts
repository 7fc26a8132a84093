import { record } from '../recorder';

// Stands in for the analytics SDK of the same name: its calls, told to the recorder.
export const firebaseAnalytics = {
  setUserProperty: async (name: string, value: string | null) =>
    record('firebase analytics', 'setUserProperty', { name, value }),
  setUserId: async (id: string | null) => record('firebase analytics', 'setUserId', { id }),
  logEvent: async (name: string, params: Record<string, unknown>) =>
    record('firebase analytics', 'logEvent', { name, params }),
  logScreenView: async (params: Record<string, unknown>) => record('firebase analytics', 'logScreenView', params),
};
