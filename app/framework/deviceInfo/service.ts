import { device } from '../../../platform/device';
import { redactError } from '../../../platform/redact';
import { tracking } from '../../../platform/tracking';
import { EnvironmentSpecifications } from '../environmentSpecifications';
import { OrvoLogger } from '../logger';

const logger = OrvoLogger.get('deviceInfo.worker');

export interface AdvertisingInfo {
  id: string;
}

export const createDeviceInfoWorker = () => ({
  getBundleId: () => device.facts().bundleId,
  getDeviceId: () => device.facts().deviceId,
  /** Never fails. */
  getAdvertisingInfo: async (fallbackId: string): Promise<AdvertisingInfo> => {
    try {
      return await tracking.advertisingInfo(EnvironmentSpecifications.isHuawei());
    } catch (error) {
      logger.error('No advertising id', redactError(error));
      return { id: fallbackId };
    }
  },
});

export type DeviceInfoWorker = ReturnType<typeof createDeviceInfoWorker>;

/** Checks nothing and wraps no errors. */
export const createOrvoDeviceInfoService = (worker: DeviceInfoWorker): DeviceInfoWorker => ({ ...worker });
