/*
 * Turns two triggers, the app being ready for display and the reader's wish, into a permission
 * request whose answer is dispatched as a fulfilled action. The reducer stores that answer, and a
 * further effect reacts to it, with the system settings as the way out after a refusal.
 */
import { catchError, exhaustMap, filter, map } from 'rxjs';
import { notificationPermission } from '../../../../platform/notificationPermission';
import { GRANTED } from '../../../../platform/notificationPermission/types';
import { ofType, READY_FOR_DISPLAY, unhandledError } from '../../../core';
import type { Effect } from '../../../core/types';
import {
  NotificationPermissionTypes,
  requestNotificationPermissionFulfilledAction,
  requestNotificationPermissionMaybeDeniedAction,
} from './actions';
import { getNotificationPermissionStatus, isAndroid13OrAbove } from './slice';

/**
 * A rejected request yields no action, so the stored status stays as it was.
 */
const requestNotificationPermission = async () =>
  requestNotificationPermissionFulfilledAction(await notificationPermission.request(['alert', 'badge', 'sound']));

/**
 * Not awaited: the effect goes on at once, and a failure to open ends as a warning.
 */
const openNotificationPermissionSettings = () =>
  void notificationPermission.openSettings().catch(() => console.warn('cannot open settings'));

const maybeOpenNotificationPermissionSettings = async () => {
  const answered = await requestNotificationPermission();
  if (answered.payload.status !== GRANTED) openNotificationPermissionSettings();
  return answered;
};

/** One question on an installation, after its first splash. */
const getNotificationPermissionForAndroid13Users: Effect = (actions, state) =>
  actions.pipe(
    ofType(READY_FOR_DISPLAY),
    filter(() => isAndroid13OrAbove() && !getNotificationPermissionStatus(state.value)),
    exhaustMap(requestNotificationPermission),
    catchError(unhandledError),
  );

/**
 * exhaustMap ignores further presses while a request is still running.
 */
const requestProfileNotificationPermissionMaybeDeniedEpic: Effect = (actions) =>
  actions.pipe(
    ofType(NotificationPermissionTypes.ACCEPT_PROFILE_NOTIFICATION_PERMISSION_ACTION),
    exhaustMap(maybeOpenNotificationPermissionSettings),
    catchError(unhandledError),
  );

const requestNotificationPermissionMaybeDeniedEpic: Effect = (actions) =>
  actions.pipe(
    ofType(NotificationPermissionTypes.REQUEST_NOTIFICATION_PERMISSION_FULFILLED_ACTION),
    map(({ payload }) => {
      if (payload.status !== GRANTED) openNotificationPermissionSettings();
      // Dispatched after every answer, a granted one too.
      return requestNotificationPermissionMaybeDeniedAction();
    }),
    catchError(unhandledError),
  );

export const NotificationPermissionEpics = {
  getNotificationPermissionForAndroid13Users,
  requestProfileNotificationPermissionMaybeDeniedEpic,
  requestNotificationPermissionMaybeDeniedEpic,
};
