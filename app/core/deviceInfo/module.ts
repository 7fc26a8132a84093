/*
 * Fills the device record in two steps. `attach` dispatches the facts that are at hand at once, so
 * they are in the state when it returns; those that need a promise follow in a second action.
 */
import { device } from '../../../platform/device';
import { redactError } from '../../../platform/redact';
import type { AppStore, ReduxModule } from '../types';
import { DeviceInfoEpics } from './epics';
import { DO_NOT_USE_insertDeviceInfoAsync, insertDeviceInfo, reducer, STATE_KEY } from './slice';

const ONE_GIBIBYTE = 1_073_741_824;

const readSlowFacts = async () => {
  // Memory is looked up on Android alone, and exactly 1 GiB no longer counts as low.
  const lowMemDevice = device.os === 'android' && (await device.totalMemory()) < ONE_GIBIBYTE;
  const uniqueID = await device.uniqueId();
  const manufacturer = await device.manufacturer();
  return { lowMemDevice, uniqueID, manufacturer };
};

const attach = (store: AppStore) => {
  store.dispatch(insertDeviceInfo(device.facts()));
  // The three slow facts arrive together or not at all: one failed read rejects the whole, and the
  // second action is not dispatched.
  readSlowFacts().then(
    (facts) => store.dispatch(DO_NOT_USE_insertDeviceInfoAsync(facts)),
    (error) => console.error('The device could not be read', redactError(error)),
  );
};

export const DeviceInfoModule: ReduxModule = {
  epics: DeviceInfoEpics,
  reducers: { [STATE_KEY]: reducer },
  persistedStateKeys: [],
  attach,
};
