export { type RedactedError, redactError, withoutSecretParameters } from '../../platform/redact';
export { dispatch, getState } from './access';
export {
  type AppStateRecord,
  getAppState,
  isReturn,
  selectAppState,
  UPDATE_APP_STATE,
  updateAppState,
} from './appState/slice';
export { withChangesSince } from './changesSince';
export { carrying, plain } from './creators';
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
export { isForceUpdateRequired, outOfDateAppDetected } from './forceUpdate/slice';
export { useDispatch, useSelector } from './hooks';
export { isLocked } from './isLocked';
export { isNotFound } from './isNotFound';
export { isRecord } from './kinds';
export { laterPiece } from './laterPiece';
export { APP_INIT, AppLoadingTypes, READY_FOR_DISPLAY } from './loading/actions';
export { selectAppReadyForDisplay } from './loading/slice';
export { createLogger } from './logging';
export { reportConnection } from './network/deviceAnswer';
export {
  CONNECTION_CHANGED,
  checkNetworkConnection,
  connectionChanged,
  connectionReturns,
  isConnected,
  selectIsConnected,
} from './network/slice';
export { useConnectionReturn } from './network/useConnectionReturn';
export { isOfType, ofType } from './ofType';
export { asText, childItems, keyedById, recordsIn, recordsOfList, trimmedText } from './records';
export { createSlot } from './slot';
export {
  Duration,
  type SnackbarOptions,
  showDelayedSnackbar,
  showShortSnackbar,
  showSnackbar,
  showSnackbarWithDismiss,
} from './snackbar/snackbar';
export { createModuleWithThirdLevelPersistence } from './store/thirdLevel';
export type {
  Action,
  ActionOf,
  ActionType,
  AppStore,
  Effect,
  KnownAction,
  MadeBy,
  ReduxModule,
  RootState,
} from './types';
export { AuthTokenError, UNHANDLED_ERROR, unhandledError } from './unhandledError';
export { afterInteractions, HtmlStripper, ObjectStore, openLink, schemeOf, sendEmail, share, ZQUtils } from './utils';
export { extractSiteNameFromBreadcrumb, prefixUrl, splitBreadcrumb } from './utils/text';
