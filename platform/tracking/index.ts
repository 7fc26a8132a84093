import {
  getAdvertisingId,
  getTrackingPermissionsAsync,
  isAvailable,
  type PermissionResponse,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';
import type { TrackingAnswer, TrackingPort } from './types';

const answerOf = ({ status }: PermissionResponse): TrackingAnswer => {
  if (!isAvailable()) return 'unavailable';
  if (status === 'granted') return 'granted';
  return status === 'undetermined' ? 'denied' : 'blocked';
};

export const tracking: TrackingPort = {
  advertisingInfo: async () => {
    const id = getAdvertisingId();
    if (!id) throw new Error('This device gives no advertising id');
    const { granted } = await getTrackingPermissionsAsync();
    return { id, isAdTrackingLimited: !granted };
  },
  permission: async () => answerOf(await getTrackingPermissionsAsync()),
  askPermission: async () => answerOf(await requestTrackingPermissionsAsync()),
};

export type { TrackingAnswer } from './types';
