/*
 * Answers each SET_PUSH_TOKEN action with appsFlyerTokenUpdated, after handing the token to the
 * attribution SDK if the system is Android.
 */
import { map } from 'rxjs';
import { attribution } from '../../../platform/attribution';
import { device } from '../../../platform/device';
import { ofType } from '../../core';
import type { Effect } from '../../core/types';
import { appsFlyerTokenUpdated, PushNotificationTypes } from '../notifications/actions';
import { appsFlyerLogger } from './AppsFlyerProvider';

/** By the push token the attribution service learns on Android that the app was removed. */
const updateAppsFlyerToken: Effect = (actions) =>
  actions.pipe(
    ofType(PushNotificationTypes.SET_PUSH_TOKEN),
    map(({ payload }) => {
      if (device.os === 'android')
        attribution.updateServerUninstallToken(payload.token, () => appsFlyerLogger.log('Update Token success'));
      // Returned on other systems too, and without waiting for the SDK's callback, which only
      // writes a log line.
      return appsFlyerTokenUpdated();
    }),
  );

export const AppsFlyerEpics = { updateAppsFlyerToken };
