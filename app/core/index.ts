export { dispatch, getState } from './access';
export {
  type AppStateRecord,
  getAppState,
  selectAppState,
  UPDATE_APP_STATE,
  updateAppState,
} from './appState/slice';
export {
  type DeviceInfoRecord,
  defaultAdId,
  getDeviceInfo,
  getVersion,
  INSERT_DEVICE_INFO_ASYNC,
  RECEIVE_ADVERTISING_ID,
  selectAdvertisingId,
  selectUniqueID,
} from './deviceInfo/slice';
export { Events, SHUTDOWN, STARTUP } from './events';
export { filterAsync } from './filterAsync';
export { isForceUpdateRequired } from './forceUpdate/slice';
export { useDispatch, useSelector } from './hooks';
export { APP_INIT, AppLoadingTypes, READY_FOR_DISPLAY } from './loading/actions';
export { selectAppReadyForDisplay } from './loading/slice';
export { createLogger } from './logging';
export {
  CONNECTION_CHANGED,
  checkNetworkConnection,
  connectionChanged,
  isConnected,
  selectIsConnected,
} from './network/slice';
export { ofType } from './ofType';
export { redactError } from './redact';
export {
  Duration,
  type SnackbarOptions,
  showDelayedSnackbar,
  showSnackbar,
  showSnackbarWithDismiss,
} from './snackbar/snackbar';
export type { Action, AppStore, Effect, ReduxModule, RootState } from './types';
export { UNHANDLED_ERROR, unhandledError } from './unhandledError';
export { afterInteractions, HtmlStripper, ObjectStore, openLink, sendEmail, share, ZQUtils } from './utils';
