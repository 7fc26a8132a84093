import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { MadeBy } from '../../core';

/** The framework's own. The app reads its "device-info" slice. */
interface Slice {
  deviceId: string;
  bundleId: string;
  /** Null after a failed request. */
  advertisingId?: string | null;
}

export const DeviceInfoState = {
  DEVICE_INFO_STATE_KEY: 'deviceInfo' as const,
  initialState: { deviceId: '', bundleId: '' } as Slice,
};

export const { actions: DeviceInfoActions, reducer: DeviceInfoReducer } = createSlice({
  name: DeviceInfoState.DEVICE_INFO_STATE_KEY,
  initialState: DeviceInfoState.initialState,
  reducers: {
    insertDeviceInfo: (state: Slice, { payload }: PayloadAction<{ bundleId: string; deviceId: string }>) => {
      state.bundleId = payload.bundleId;
      state.deviceId = payload.deviceId;
    },
    receiveAdvertisingId: (state: Slice, { payload }: PayloadAction<{ id: string }>) => {
      state.advertisingId = payload.id;
    },
    receiveAdvertisingIdFailure: (state: Slice, _action: PayloadAction<{ orvoCode: string; errorMessage: string }>) => {
      state.advertisingId = null;
    },
    loadAdverisingId: () => {},
    loadDeviceInfo: () => {},
  },
});

declare module '../../core/types' {
  interface RootState {
    deviceInfo: Slice;
  }
  interface Actions {
    frameworkDeviceInfo: MadeBy<typeof DeviceInfoActions>;
  }
}
