import { device } from '../../../../platform/device';
import { GRANTED, type PermissionAnswer } from '../../../../platform/notificationPermission/types';
import type { KnownAction, RootState } from '../../../core/types';
import { NotificationPermissionTypes, STATE_KEY } from './actions';

/** The system's last answer; an empty status means that it was never asked. Nothing refreshes it but a request. */
export interface NotificationPermissionState extends PermissionAnswer {
  /** A member of the stored record that nothing sets. */
  dismissed: boolean;
}

declare module '../../../core/types' {
  interface RootState {
    notificationPermission: NotificationPermissionState;
  }
}

const initialState: NotificationPermissionState = { dismissed: false, status: '', settings: {} };

export const reducer = (state = initialState, action: KnownAction): NotificationPermissionState => {
  if (action.type !== NotificationPermissionTypes.REQUEST_NOTIFICATION_PERMISSION_FULFILLED_ACTION) return state;
  return { ...state, status: action.payload.status, settings: action.payload.settings };
};

export const isAndroid13OrAbove = () => device.os === 'android' && device.apiLevel >= 33;

export const getNotificationPermission = (state: RootState) => state[STATE_KEY];
export const getNotificationPermissionStatus = (state: RootState) => state[STATE_KEY].status;

/** Before Android 13 every app may notify; elsewhere the reader must have said yes. */
export const hasNotificationPermission = (state: RootState): boolean =>
  (device.os === 'android' && !isAndroid13OrAbove()) || getNotificationPermissionStatus(state) === GRANTED;

export const NotificationPermissionSelectors = {
  getNotificationPermission,
  getNotificationPermissionStatus,
  hasNotificationPermission,
};
