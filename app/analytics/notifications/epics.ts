/*
 * Connects the store to the push client. An arriving configuration or a granted permission leads
 * to registration. A toggle is turned into a full set of choices, which a second epic sends to the
 * service and confirms. Topics that failed are sent again when a configuration arrives or the
 * connection returns. An opened notification waits until the app is ready for display before it is
 * handled.
 */
import { catchError, filter, ignoreElements, map, merge, of, switchMap, take, tap } from 'rxjs';
import {
  connectionReturns,
  ofType,
  READY_FOR_DISPLAY,
  redactError,
  selectAppReadyForDisplay,
  unhandledError,
} from '../../core';
import { CONFIG_FETCH_FULFILLED, type ConfigDocument, ConfigSelectors } from '../../core/config';
import type { Effect, RootState } from '../../core/types';
import {
  loadPushNotificationsFulfilled,
  PushNotificationTypes,
  pushOpenedResolved,
  setUserPushPreferences,
  setUserPushPreferencesFulfilled,
} from './actions';
import { PushNotificationClient } from './client';
import { NotificationPermissionTypes } from './permission/actions';
import { hasNotificationPermission } from './permission/slice';
import { getPushPreferences, getUserPushSubscriptions } from './selectors';

/** Every configured topic, and the reader's choices of others, such as the traffic's regions. */
const allTopics = (state: RootState) => ({ ...getUserPushSubscriptions(state), ...getPushPreferences(state) });

/**
 * Returns nothing useful, and its callers go on to report completion in any case. Errors are
 * caught here, so a document without push settings is logged and doesn't end the epic's stream.
 */
const initPushNotifications = (state: RootState, document: ConfigDocument) => {
  try {
    if (!hasNotificationPermission(state)) return PushNotificationClient.logger.log('NO push permission');
    const { pushwooshProjectNumber: projectNumber, pushwooshAppId: appId } = document.pushNotifications;
    // An earlier start may have ended before the push service had taken a choice.
    const subscriptions = getUserPushSubscriptions(state) && allTopics(state);
    // `subscriptions` may be missing, in which case the client registers without sending tags.
    PushNotificationClient.init({ projectNumber, appId, subscriptions });
  } catch (error) {
    console.error(redactError(error));
    console.warn(`invalid payload: ${document?.pushNotifications}`);
  }
};

// The device registers as soon as it has the permission: when the configuration arrives, or when the reader has agreed.

const loadPushNotificationEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(CONFIG_FETCH_FULFILLED),
    map(({ payload }) => initPushNotifications(state.value, payload)),
    map(loadPushNotificationsFulfilled),
    catchError(unhandledError),
  );

/**
 * The permission action is used as a signal only, so the configuration is read from the state.
 */
const onPermissionGranted: Effect = (actions, state) =>
  actions.pipe(
    ofType(NotificationPermissionTypes.REQUEST_NOTIFICATION_PERMISSION_FULFILLED_ACTION),
    map(() => initPushNotifications(state.value, ConfigSelectors.getConfig(state.value))),
    map(loadPushNotificationsFulfilled),
    catchError(unhandledError),
  );

/**
 * The last step of a toggle, and the way for other choices to reach the service. The action
 * confirms the payload alone, not the merged set that was sent.
 */
const setUserPushPreferencesEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(PushNotificationTypes.SET_USER_PUSH_NOTIFICATION_PREFS),
    map(({ payload }) => {
      // The payload is spread last, so a choice just made wins over the value in the state.
      PushNotificationClient.updateSubscriptions({ ...getUserPushSubscriptions(state.value), ...payload });
      return setUserPushPreferencesFulfilled(payload);
    }),
    catchError(unhandledError),
  );

/**
 * Sends the whole set again, not just the missed topics, with the values that hold now. An older
 * choice is therefore not repeated. If sending succeeds, the client clears the topics from
 * `missed`; if not, they wait for the next occasion. ignoreElements keeps the triggers from being
 * dispatched again as results.
 */
const sendMissedTopicsEpic: Effect = (actions, state) =>
  merge(actions.pipe(ofType(CONFIG_FETCH_FULFILLED)), connectionReturns(state)).pipe(
    filter(() => PushNotificationClient.missed.size > 0),
    tap(() => PushNotificationClient.updateSubscriptions(allTopics(state.value))),
    ignoreElements(),
    catchError(unhandledError),
  );

/**
 * Changes nothing itself, but answers with setUserPushPreferences, which
 * setUserPushPreferencesEpic then takes up.
 */
const togglePushSubscriptionEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(PushNotificationTypes.TOGGLE_PUSH_SUBSCRIPTION),
    map(({ payload: { id } }) => {
      const choices = getPushPreferences(state.value);
      // A stored choice counts even when it is false, which is why its presence is tested and not
      // its value. For a topic that is on by default, no choice gives true, so the toggle stores
      // false. The next toggle finds that false and stores true.
      const current = Object.hasOwn(choices, id) ? choices[id] : ConfigSelectors.isPushConfigOptIn(state.value, id);
      // The other choices are carried along, and a value that is undefined counts as off and
      // becomes true.
      return setUserPushPreferences({ ...choices, [id]: current !== true });
    }),
    catchError(unhandledError),
  );

/** Of the notifications opened during the splash, the last one counts. */
const pushOpenedEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(PushNotificationTypes.PUSH_OPENED),
    switchMap(({ payload }) =>
      selectAppReadyForDisplay(state.value)
        ? of(payload)
        : actions.pipe(
            ofType(READY_FOR_DISPLAY),
            take(1),
            map(() => payload),
          ),
    ),
    map((event) => PushNotificationClient.handlePushOpen(event, 0)),
    map(pushOpenedResolved),
    catchError(unhandledError),
  );

export const PushNotificationEpics = {
  loadPushNotificationEpic,
  onPermissionGranted,
  setUserPushPreferencesEpic,
  sendMissedTopicsEpic,
  togglePushSubscriptionEpic,
  pushOpenedEpic,
};
