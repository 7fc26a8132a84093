/*
 * Wraps the Braze handle in a worker and builds the service on top by copying the worker's
 * methods.
 */
import { EnvironmentSpecifications } from '../environmentSpecifications';
import { getBraze } from './braze';

export interface CustomEvent {
  eventName: string;
  eventProperties?: Record<string, unknown>;
}

/**
 * Fetched while this module loads, so the workers made below share one handle.
 */
const braze = getBraze();

export const createBrazeEngagementWorker = () => ({
  changeUser: ({ userId }: { userId: string }) => {
    if (userId) braze.changeUser(userId);
  },
  signOut: () => {
    // The wipe comes first: on iOS it also leaves the SDK disabled, and enabling it has to follow.
    braze.wipeData();
    if (EnvironmentSpecifications.isIOS()) braze.enableSDK();
  },
  launchContentCards: () => braze.launchContentCards(),
  getCachedContentCards: () => braze.getCachedContentCards(),
  getUserId: () =>
    new Promise<string | undefined>((resolve, reject) => {
      // The promise settles only when the SDK calls back, and an error wins over an id.
      braze.getDeviceId((error, id) => (error ? reject(error) : resolve(id)));
    }),
  logCustomEvent: ({ eventName, eventProperties }: CustomEvent) => braze.logCustomEvent(eventName, eventProperties),
});

export type EngagementWorker = ReturnType<typeof createBrazeEngagementWorker>;
export type EngagementService = EngagementWorker;

/** Checks nothing and wraps no errors. */
export const createOrvoEngagementService = (worker: EngagementWorker): EngagementService => ({
  ...worker,
  changeUser: ({ userId }) => worker.changeUser({ userId }),
  launchContentCards: () => void worker.launchContentCards(),
});
