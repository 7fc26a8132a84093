// Translates between the app's own actions and the framework's, in both directions.
import { catchError, filter, ignoreElements, map, mergeMap, switchMap, tap } from 'rxjs';
import { IAMStatus, iamStatusModule } from '../../../platform/engagement/iamStatus';
import { Analytics, AnalyticsData } from '../../analytics';
import { signOuts, USER_CHANGED } from '../../auth';
import {
  APP_INIT,
  Duration,
  type Effect,
  ofType,
  READY_FOR_DISPLAY,
  type SnackbarOptions,
  showDelayedSnackbar,
  showSnackbar,
  showSnackbarWithDismiss,
  UPDATE_APP_STATE,
  unhandledError,
} from '../../core';
import { CONFIG_FETCH_FULFILLED } from '../../core/config';
import { adapter } from '../base/effects';
import { storeModule } from '../base/storeModule';
import { OrvoConfigSelectors } from '../configSelectors';
import { DependencyActions } from '../dependencies/slice';
import { DeviceInfoActions } from '../deviceInfo/slice';
import { EngagementActions } from '../engagement/slice';
import { OrvoLogger } from '../logger';
import { AnalyticsActionTypes, OrvoConfigActions, SnackbarActionTypes, SnackbarPayloadTypes } from './actions';

/**
 * These two sit beside the name checks in the analytics module and listen to the same actions, so
 * a refused name doesn't stop a record from being handed on.
 */
const VersionAnalyticsAdapters: Record<string, Effect> = {
  // What an effect emits is dispatched. Without `ignoreElements` the same EVENT would come out
  // again and go round for ever. The parameters are copied so that the dispatcher's object is not
  // the one inside the action.
  logEvent: (actions) =>
    actions.pipe(
      ofType(AnalyticsActionTypes.ReduxType.EVENT),
      tap(({ payload }) => Analytics.logEvent(new AnalyticsData(payload.eventName, { ...payload.parameters }))),
      ignoreElements(),
      catchError(unhandledError),
    ),
  logScreenview: (actions) =>
    actions.pipe(
      ofType(AnalyticsActionTypes.ReduxType.SCREENVIEW),
      tap(({ payload }) => Analytics.logScreenView(new AnalyticsData(payload.screenName, { ...payload.parameters }))),
      ignoreElements(),
      catchError(unhandledError),
    ),
};

const VersionConfigAdapters: Record<string, Effect> = {
  // One announcement follows each fulfilled fetch, so a later fetch is announced again.
  loadComplete: (actions) => actions.pipe(ofType(CONFIG_FETCH_FULFILLED), map(OrvoConfigActions.loadComplete)),
};

const VersionDependencyAdapters: Record<string, Effect> = {
  initialiseDependencies: (actions) =>
    actions.pipe(
      ofType(APP_INIT),
      map(() => DependencyActions.initialiseDependencies()),
    ),
};

const deviceLogger = OrvoLogger.get('deviceInfo.adapters.epics');

/**
 * Only a change to 'active' leads to an action; other states give undefined. The device facts hang
 * on READY_FOR_DISPLAY instead.
 */
const VersionDeviceInfoAdapters = {
  updateAppStatus: adapter(deviceLogger, UPDATE_APP_STATE, ({ current }) =>
    current === 'active' ? DeviceInfoActions.loadAdverisingId() : undefined,
  ),
  insertDeviceInfo: adapter(deviceLogger, READY_FOR_DISPLAY, () => DeviceInfoActions.loadDeviceInfo()),
};

const VersionEngagementAdapters: Record<string, Effect> = {
  // A change without a uid maps to an empty list, which emits nothing. Leaving is handled by
  // `signOutAdapter`.
  changeUserAdapter: (actions) =>
    actions.pipe(
      ofType(USER_CHANGED),
      mergeMap(({ payload }) => (payload?.uid ? [EngagementActions.changeUser({ userId: payload.uid })] : [])),
      catchError(unhandledError),
    ),
  signOutAdapter: (actions) =>
    signOuts(actions).pipe(
      map(() => EngagementActions.signOut()),
      catchError(unhandledError),
    ),
  // This runs at every change to 'active', not just at the first, so the cards are read again
  // whenever the reader comes back.
  onSessionStart: (actions) =>
    actions.pipe(
      ofType(UPDATE_APP_STATE),
      filter(({ payload }) => payload.current === 'active'),
      map(() => EngagementActions.getCachedContentCards()),
      catchError(unhandledError),
    ),
  // The switch is read from the store at the moment READY_FOR_DISPLAY arrives, so a configuration
  // that changes later has no effect until that action comes again. The outcome of `setIAMStatus`
  // is dropped, as it is no action.
  iamStatusEpic: (actions, state) =>
    actions.pipe(
      ofType(READY_FOR_DISPLAY),
      map(() => (OrvoConfigSelectors.shouldAllowInAppMessages(state.value) ? IAMStatus.Allow : IAMStatus.Discard)),
      switchMap((status) => iamStatusModule.setIAMStatus(status)),
      ignoreElements(),
      catchError(unhandledError),
    ),
};

const snackbarLogger = OrvoLogger.get('snackbar.adapters');
const { ReduxType: Snackbar } = SnackbarActionTypes;
const { Long, Indefinite } = SnackbarPayloadTypes.SnackbarDuration;

/** It always takes the place of the display's own default. */
const lengthOf = (duration?: number) => {
  // Only 1 and 2 are singled out. 0, a missing duration and an unknown one such as 7 all end as
  // short.
  if (duration === Long) return Duration.LENGTH_LONG;
  return duration === Indefinite ? Duration.LENGTH_INDEFINITE : Duration.LENGTH_SHORT;
};

/**
 * `void` throws away what `show` returns, so that nothing is taken for an action to dispatch. A
 * payload with duration 2 reaches the display with `Duration.LENGTH_INDEFINITE`.
 */
const showing = (type: (typeof Snackbar)[keyof typeof Snackbar], show: (options: SnackbarOptions) => void) =>
  adapter(snackbarLogger, type, ({ text, duration }) => void show({ text, duration: lengthOf(duration) }));

/**
 * `showSnackbarWithDismiss` wants the text as its first argument too, hence the extra function
 * around it.
 */
const VersionSnackbarAdapters = {
  adapterShowSnackbar: showing(Snackbar.ShowSnackbar, showSnackbar),
  adapterShowSnackbarWithDismiss: showing(Snackbar.ShowSnackbarWithDismiss, (options) =>
    showSnackbarWithDismiss(options.text, options),
  ),
  adapterShowDelayedSnackbar: showing(Snackbar.ShowDelayedSnackbar, showDelayedSnackbar),
};

/**
 * The groups are merged by key, so a name used in two of them would silently drop the earlier
 * effect. Keep the names unique across all groups.
 */
const adapters = {
  ...VersionAnalyticsAdapters,
  ...VersionConfigAdapters,
  ...VersionDependencyAdapters,
  ...VersionDeviceInfoAdapters,
  ...VersionEngagementAdapters,
  ...VersionSnackbarAdapters,
};

export const AdaptersReduxModule = storeModule({ epics: adapters });
