/*
 * Passes the attribution calls on to the recorder with their arguments. The two that take a
 * callback then report success at once, within the same call.
 */
import { record } from '../recorder';

export interface AttributionOptions {
  devKey: string;
  isDebug: boolean;
  onInstallConversionDataListener: boolean;
  appId?: string;
  timeToWaitForATTUserAuthorization?: number;
}

// Stands in for the attribution SDK: its calls, told to the recorder.
export const attribution = {
  initSdk: (options: AttributionOptions, onSuccess: (answer: string) => void, _onError: (error: unknown) => void) => {
    // Told before `onSuccess` runs, so calls made from that callback reach the recorder after this
    // one.
    record('attribution', 'initSdk', options);
    onSuccess('Success');
  },
  logEvent: async (name: string, values: Record<string, unknown>) =>
    record('attribution', 'logEvent', { name, values }),
  updateServerUninstallToken: (token: string, done: () => void) => {
    record('attribution', 'updateServerUninstallToken', { token });
    done();
  },
};
