import {
  getAdvertisingId,
  getTrackingPermissionsAsync,
  isAvailable,
  type PermissionResponse,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';
import { ask } from '../recorder';
import type { TrackingAnswer, TrackingPort } from './types';

const answerOf = ({ status }: PermissionResponse): TrackingAnswer => {
  if (!isAvailable()) return 'unavailable';
  if (status === 'granted') return 'granted';
  return status === 'undetermined' ? 'denied' : 'blocked';
};

// Stands in for Huawei's advertising service, which phones without Google's have instead.
const huaweiAdvertisingInfo = async () => {
  const answer = await ask<{ id: string; isLimitAdTrackingEnabled: boolean }>('huawei ads', 'open advertising id');
  if (!answer) throw new Error('This device gives no open advertising id');
  return { id: answer.id, isAdTrackingLimited: answer.isLimitAdTrackingEnabled };
};

export const tracking: TrackingPort = {
  advertisingInfo: async (asksHuawei = !__APP__.googlePlayServices) => {
    if (asksHuawei) return huaweiAdvertisingInfo();
    const id = getAdvertisingId();
    if (!id) throw new Error('This device gives no advertising id');
    const { granted } = await getTrackingPermissionsAsync();
    return { id, isAdTrackingLimited: !granted };
  },
  permission: async () => answerOf(await getTrackingPermissionsAsync()),
  askPermission: async () => answerOf(await requestTrackingPermissionsAsync()),
};

export type { TrackingAnswer } from './types';
