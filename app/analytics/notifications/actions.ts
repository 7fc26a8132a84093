/*
 * Defines the messages between the push service, the alerts screen and the epics. The client
 * dispatches what the service reports: ids, tokens, and notifications received or opened. A toggle
 * on the screen becomes a set of preferences, which an epic hands to the service and then
 * confirms. The types are literal constants, so the payload follows from the type.
 */
import type { PushEvent } from '../../../platform/push/types';
import { carrying, plain } from '../../core';
import type { MadeBy } from '../../core/types';

export const STATE_KEY = 'pushNotifications';

/** Whether the device follows a topic, by the topic's id. */
export type PushPreferences = Record<string, boolean>;

export const PushNotificationTypes = {
  LOAD_PUSH_NOTIFICATIONS_FULFILLED: 'push-notifications/LOAD_PUSH_NOTIFICATIONS_FULFILLED',
  SET_HWID: 'push-notifications/SET_HWID',
  SET_PUSH_TOKEN: 'push-notifications/SET_PUSH_TOKEN',
  APPS_FLYER_TOKEN_UPDATED: 'push-notifications/APPS_FLYER_TOKEN_UPDATED',
  SET_USER_PUSH_NOTIFICATION_PREFS: 'push-notifications/SET_USER_PUSH_NOTIFICATION_PREFS',
  SET_USER_PUSH_NOTIFICATION_PREFS_FULFILLED: 'push-notifications/SET_USER_PUSH_NOTIFICATION_PREFS_FULFILLED',
  SET_USER_PUSH_NOTIFICATION_PREFS_FAILED: 'push-notifications/SET_USER_PUSH_NOTIFICATION_PREFS_FAILED',
  TOGGLE_PUSH_SUBSCRIPTION: 'push-notifications/TOGGLE_PUSH_SUBSCRIPTION',
  PUSH_OPENED: 'push-notifications/PUSH_OPENED',
  PUSH_OPENED_RESOLVED: 'push-notifications/PUSH_OPENED_RESOLVED',
  PUSH_RECEIVED: 'push-notifications/PUSH_RECEIVED',
} as const;
/**
 * A short name for the creators below. The exported name is the one that epics use.
 */
const Types = PushNotificationTypes;

/**
 * Follows an attempt to register, even one that was skipped for lack of permission or that failed.
 * It doesn't prove that the device is registered.
 */
export const loadPushNotificationsFulfilled = plain(Types.LOAD_PUSH_NOTIFICATIONS_FULFILLED);
export const setPushwooshHWID = carrying(Types.SET_HWID)<{ id: string }>;
/** The push service has registered this device under a token. */
export const setPushwooshToken = carrying(Types.SET_PUSH_TOKEN)<{ token: string }>;
export const appsFlyerTokenUpdated = plain(Types.APPS_FLYER_TOKEN_UPDATED);
/** Stores these choices beside the earlier ones and tells the push service. */
export const setUserPushPreferences = carrying(Types.SET_USER_PUSH_NOTIFICATION_PREFS)<PushPreferences>;
/**
 * Comes right after the choices are handed to the push service, without waiting for its answer.
 * Topics that it refuses are kept in the client's `missed` set.
 */
export const setUserPushPreferencesFulfilled = carrying(
  Types.SET_USER_PUSH_NOTIFICATION_PREFS_FULFILLED,
)<PushPreferences>;
export const setUserPushPreferencesFailed = carrying(Types.SET_USER_PUSH_NOTIFICATION_PREFS_FAILED)<{
  error: unknown;
  location: unknown;
}>;
/**
 * Carries no new value: the epic derives it from the stored choice or, failing that, from the
 * topic's default.
 */
export const togglePushSubscription = carrying(Types.TOGGLE_PUSH_SUBSCRIPTION)<{ id: string }>;
/**
 * During the splash this is held back until the app is ready for display.
 */
export const pushOpened = carrying(Types.PUSH_OPENED)<PushEvent>;
/**
 * Follows the call to handlePushOpen, once per notification that was handed on.
 */
export const pushOpenedResolved = plain(Types.PUSH_OPENED_RESOLVED);
export const pushReceived = carrying(Types.PUSH_RECEIVED)<PushEvent>;

export const PushNotificationActions = {
  loadPushNotificationsFulfilled,
  setPushwooshHWID,
  setPushwooshToken,
  appsFlyerTokenUpdated,
  setUserPushPreferences,
  setUserPushPreferencesFulfilled,
  setUserPushPreferencesFailed,
  togglePushSubscription,
  pushOpened,
  pushOpenedResolved,
  pushReceived,
};

/**
 * Merges these creators into the shared Actions interface, next to those that other modules add in
 * the same way.
 */
declare module '../../core/types' {
  interface Actions {
    pushNotifications: MadeBy<typeof PushNotificationActions>;
  }
}
