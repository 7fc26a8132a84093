import { ask, record } from '../recorder';
import type { ContentCard, EngagementPort } from './types';

const tell = (call: string, data: object = {}) => record('engagement', call, data);

// Stands in for the engagement SDK: its calls, told to the recorder, which also has its answers.
export const engagement: EngagementPort = {
  changeUser: (userId) => tell('changeUser', { userId }),
  wipeData: () => tell('wipeData'),
  enableSDK: () => tell('enableSDK'),
  launchContentCards: () => tell('launchContentCards'),
  getCachedContentCards: async () => {
    const cards = (await ask<ContentCard[]>('engagement', 'content cards')) ?? [];
    tell('getCachedContentCards', { cards });
    return cards;
  },
  getDeviceId: async (callback) => {
    tell('getDeviceId');
    const id = await ask<string>('engagement', 'device id');
    callback(id === undefined ? new Error('The SDK has no device id') : null, id);
  },
  logCustomEvent: (eventName, eventProperties) => tell('logCustomEvent', { eventName, eventProperties }),
};

export type * from './types';
