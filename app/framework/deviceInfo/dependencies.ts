import type { RootState } from '../../core';
import { operatorOf, selectorsOf } from '../dependencies/select';
import { createDeviceInfoWorker, createOrvoDeviceInfoService } from './service';

const selector = selectorsOf('deviceInfo');

const createWorker = () => createDeviceInfoWorker();
const deviceInfoWorker = selector(
  'workers',
  'deviceInfoWorker',
  createWorker,
  'Worker fallback function invoked. No deviceInfo worker',
);

const createService = (state: RootState) => createOrvoDeviceInfoService(deviceInfoWorker(state));
const deviceInfoService = selector(
  'services',
  'deviceInfoService',
  createService,
  'Service fallback function invoked. No deviceInfo service',
);

export const DeviceInfoDependencyCreators = {
  Workers: { deviceInfoWorker: createWorker },
  Services: { deviceInfoService: createService },
};
export const DeviceInfoDependencySelectors = { deviceInfoService, deviceInfoWorker };
export const DeviceInfoDependencyOperators = { withDeviceInfoService: operatorOf(deviceInfoService) };
