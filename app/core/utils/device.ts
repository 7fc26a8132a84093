/*
 * Builds readable texts about a device from its stored info, and picks a scroll setting by
 * platform.
 */
import { device } from '../../../platform/device';
import type { DeviceInfoRecord } from '../deviceInfo/slice';

export const getTypeOfDevice = (info: DeviceInfoRecord) =>
  `${info.manufacturer} ${info.model} (${info.deviceId}) - ${info.systemName} ${info.systemVersion}`;
export const getDeviceMake = (info: DeviceInfoRecord) =>
  `${info.manufacturer} - ${info.systemName} ${info.systemVersion}`;
export const getDeviceModel = (info: DeviceInfoRecord) => `${info.model} (${info.deviceId})`;

/**
 * `as const` keeps the literal types, so the result fits a property that takes only certain words.
 */
export const disableOverScrollForAndroid = () => (device.os === 'android' ? ('never' as const) : ('auto' as const));
