import { device } from '../../../platform/device';
import type { RootState } from '../../core/types';

/** Before Android 13 every app may notify; elsewhere the reader must have said yes. */
export const hasNotificationPermission = (state: RootState): boolean =>
  (device.os === 'android' && device.apiLevel < 33) ||
  (state as { notificationPermission?: { status: string } }).notificationPermission?.status === 'granted';
