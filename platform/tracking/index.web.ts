import { v4 } from 'uuid';
import type { TrackingPort } from './types';

const KEY = 'advertising-id';

/** A browser has no advertising id: one is made up and kept, so that adverts and audiences behave as on a phone. */
export const tracking: TrackingPort = {
  advertisingInfo: async () => {
    const id = localStorage.getItem(KEY) ?? v4();
    localStorage.setItem(KEY, id);
    return { id, isAdTrackingLimited: false };
  },
  permission: async () => 'unavailable',
  askPermission: async () => 'unavailable',
};

export type { TrackingAnswer } from './types';
