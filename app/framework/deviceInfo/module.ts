import { map } from 'rxjs';
import { effectOn, requestEffect } from '../base/effects';
import { storeModule } from '../base/storeModule';
import { OrvoConfigSelectors } from '../configSelectors';
import { DependencyOperators } from '../dependencies/container';
import { OrvoLogger } from '../logger';
import { DeviceInfoActions, DeviceInfoReducer, DeviceInfoState } from './slice';

const logger = OrvoLogger.get('deviceInfo.epics');
const { withDeviceInfoService } = DependencyOperators;

const DeviceInfoEpics = {
  requestDeviceInfo: requestEffect(logger, DeviceInfoActions.loadAdverisingId.type, withDeviceInfoService, {
    call: (service, _, state) => service.getAdvertisingInfo(OrvoConfigSelectors.defaultAdId(state)),
    success: ({ id }) => DeviceInfoActions.receiveAdvertisingId({ id }),
    failure: ({ orvoCode, message }) =>
      DeviceInfoActions.receiveAdvertisingIdFailure({ orvoCode, errorMessage: message }),
  }),
  insertDeviceInfo: effectOn(logger, DeviceInfoActions.loadDeviceInfo.type, (actions, state) =>
    actions.pipe(
      withDeviceInfoService(state),
      map(({ service }) =>
        DeviceInfoActions.insertDeviceInfo({ bundleId: service.getBundleId(), deviceId: service.getDeviceId() }),
      ),
    ),
  ),
};

export const DeviceInfoReduxModule = storeModule({
  epics: DeviceInfoEpics,
  reducers: { [DeviceInfoState.DEVICE_INFO_STATE_KEY]: DeviceInfoReducer },
  persistedStateKeys: [DeviceInfoState.DEVICE_INFO_STATE_KEY],
});
