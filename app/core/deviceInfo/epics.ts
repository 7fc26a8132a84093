import { catchError, filter, map, switchMap } from 'rxjs';
import { redactError } from '../../../platform/redact';
import { tracking } from '../../../platform/tracking';
import { setAudienceSegmentsAction } from '../../analytics';
import { UPDATE_APP_STATE } from '../appState/slice';
import { ofType } from '../ofType';
import type { Effect } from '../types';
import { unhandledError } from '../unhandledError';
import { defaultAdId, RECEIVE_ADVERTISING_ID, receiveAdvertisingId } from './slice';

/** Never fails: a device that gives no id answers with the one that stands for none. */
export const getAdvertisingInfo = async () => {
  try {
    return await tracking.advertisingInfo();
  } catch (error) {
    console.warn('No advertising id', redactError(error));
    return { id: defaultAdId, isAdTrackingLimited: true };
  }
};

/** The reader may have reset the id in the system's settings, so each return to the app asks again. */
const requestDeviceInfo: Effect = (actions) =>
  actions.pipe(
    ofType(UPDATE_APP_STATE),
    filter(({ payload }) => payload.current === 'active'),
    switchMap(getAdvertisingInfo),
    map(({ id }) => receiveAdvertisingId({ id })),
    catchError(unhandledError),
  );

const receiveAdvertisingInfoEpic: Effect = (actions) =>
  actions.pipe(
    ofType(RECEIVE_ADVERTISING_ID),
    filter(({ payload }) => payload.id === defaultAdId),
    map(() => setAudienceSegmentsAction({ Audience: [] })),
  );

export const DeviceInfoEpics = { requestDeviceInfo, receiveAdvertisingInfoEpic };
