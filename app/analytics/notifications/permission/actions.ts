/*
 * Defines the actions of the notification permission: the system's answer, the follow-up to that
 * answer, and the reader's wish to be asked. Only the answer carries a payload, which the reducer
 * stores.
 */
import type { PermissionAnswer } from '../../../../platform/notificationPermission/types';
import { carrying, plain } from '../../../core';
import type { MadeBy } from '../../../core/types';

/**
 * The reducer's state is read under this key, so it must match the member that the slice declares
 * in RootState.
 */
export const STATE_KEY = 'notificationPermission';

export const NotificationPermissionTypes = {
  REQUEST_NOTIFICATION_PERMISSION_FULFILLED_ACTION:
    'notification-cards/REQUEST_NOTIFICATION_PERMISSION_FULFILLED_ACTION',
  REQUEST_NOTIFICATION_PERMISSION_MAYBE_DENIED_ACTION:
    'notification-cards/REQUEST_NOTIFICATION_PERMISSION_MAYBE_DENIED_ACTION',
  ACCEPT_PROFILE_NOTIFICATION_PERMISSION_ACTION: 'notification-cards/ACCEPT_PROFILE_NOTIFICATION_PERMISSION_ACTION',
} as const;
const Types = NotificationPermissionTypes;

export const requestNotificationPermissionFulfilledAction = carrying(
  Types.REQUEST_NOTIFICATION_PERMISSION_FULFILLED_ACTION,
)<PermissionAnswer>;
export const requestNotificationPermissionMaybeDeniedAction = plain(
  Types.REQUEST_NOTIFICATION_PERMISSION_MAYBE_DENIED_ACTION,
);
/** The reader pressed My Alerts without the permission: the system is asked again. */
export const acceptProfileNotificationPermissionAction = plain(Types.ACCEPT_PROFILE_NOTIFICATION_PERMISSION_ACTION);

export const NotificationPermissionActions = {
  requestNotificationPermissionFulfilledAction,
  requestNotificationPermissionMaybeDeniedAction,
  acceptProfileNotificationPermissionAction,
};

/**
 * Adds these actions to the app's action type, so that a check on the type also narrows the
 * payload.
 */
declare module '../../../core/types' {
  interface Actions {
    notificationPermission: MadeBy<typeof NotificationPermissionActions>;
  }
}
