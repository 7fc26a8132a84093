import type { DeviceFacts } from '../../../platform/device';
import type { KnownAction, MadeBy, RootState } from '../types';

export const STATE_KEY = 'device-info';
export const INSERT_DEVICE_INFO = 'device-info/INSERT_DEVICE_INFO' as const;
export const INSERT_DEVICE_INFO_ASYNC = 'device-info/INSERT_DEVICE_INFO_ASYNC' as const;
export const RECEIVE_ADVERTISING_ID = 'device-info/RECEIVE_ADVERTISING_ID' as const;

/** Stands for "this reader has no advertising id". */
export const defaultAdId = '00000000-0000-0000-0000-000000000000';

interface SlowFacts {
  manufacturer: string;
  uniqueID: string;
  /** An Android device with less than 1 GiB of memory. */
  lowMemDevice: boolean;
}

export interface DeviceInfoRecord extends DeviceFacts, SlowFacts {
  /** The latest advertising id; no value until the first look-up has answered. */
  advertisingId?: string;
}

declare module '../types' {
  interface RootState {
    'device-info': DeviceInfoRecord;
  }
  interface Actions {
    deviceInfo: MadeBy<typeof insertDeviceInfo | typeof DO_NOT_USE_insertDeviceInfoAsync | typeof receiveAdvertisingId>;
  }
}

const initialState: DeviceInfoRecord = {
  manufacturer: '',
  deviceId: '',
  model: '',
  systemName: '',
  systemVersion: '',
  readableVersion: '',
  version: '',
  uniqueID: '',
  lowMemDevice: false,
  bundleId: '',
};

export const insertDeviceInfo = (payload: DeviceFacts) => ({ type: INSERT_DEVICE_INFO, payload });
/** Effects wait for this action as the sign that `uniqueID` is there: only the start may dispatch it. */
export const DO_NOT_USE_insertDeviceInfoAsync = (payload: SlowFacts) => ({ type: INSERT_DEVICE_INFO_ASYNC, payload });
export const receiveAdvertisingId = (payload: { id: string }) => ({ type: RECEIVE_ADVERTISING_ID, payload });

export const reducer = (state = initialState, action: KnownAction): DeviceInfoRecord => {
  switch (action.type) {
    case INSERT_DEVICE_INFO:
    case INSERT_DEVICE_INFO_ASYNC:
      return { ...state, ...action.payload };
    case RECEIVE_ADVERTISING_ID:
      return { ...state, advertisingId: action.payload.id };
    default:
      return state;
  }
};

export const getDeviceInfo = (state: RootState) => state[STATE_KEY];
export const getVersion = (state: RootState) => state[STATE_KEY].version;
export const selectAdvertisingId = (state: RootState) => state[STATE_KEY].advertisingId;
export const selectUniqueID = (state: RootState) => state[STATE_KEY].uniqueID;
