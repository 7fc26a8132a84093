import { device } from '../../../platform/device';
import type { DeviceInfoRecord } from '../deviceInfo/slice';

export const getTypeOfDevice = (info: DeviceInfoRecord) =>
  `${info.manufacturer} ${info.model} (${info.deviceId}) - ${info.systemName} ${info.systemVersion}`;
export const getDeviceMake = (info: DeviceInfoRecord) =>
  `${info.manufacturer} - ${info.systemName} ${info.systemVersion}`;
export const getDeviceModel = (info: DeviceInfoRecord) => `${info.model} (${info.deviceId})`;

export const disableOverScrollForAndroid = () => (device.os === 'android' ? ('never' as const) : ('auto' as const));

/** The index when it points into a list of that length, else the first. */
export const validateIndex = (index: number, count: number) => (index >= 0 && index < count ? index : 0);

export const stripUndefinedProps = <T extends object>(record: T): Partial<T> =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined)) as Partial<T>;
