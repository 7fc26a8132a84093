import AsyncStorage from '@react-native-async-storage/async-storage';
import { act } from '@testing-library/react-native';
import type { Persistor } from 'redux-persist';
import { ignoreElements, tap } from 'rxjs';
import { Analytics } from '../../app/analytics';
import { PushNotificationClient } from '../../app/analytics/notifications/client';
import { AuthUserType, type Claims, forgetClock, signInWithEmail, UserTypeClaims } from '../../app/auth';
import { KorvaneAuth } from '../../app/auth/identity/KorvaneAuth';
import { signInsUnderWay } from '../../app/auth/reader';
import { connectionChanged } from '../../app/core';
import {
  ConfigActions,
  type ConfigDocument,
  ConfigProvider,
  type FeatureGates,
  indexConfig,
} from '../../app/core/config';
import { appReadyForDisplay } from '../../app/core/loading/actions';
import { provideSnackbarHost } from '../../app/core/snackbar/snackbar';
import { createStore } from '../../app/core/store/createStore';
import type { Action, Effect } from '../../app/core/types';
import { ApiManager } from '../../app/framework';
import { initOrvoApp } from '../../app/framework/providers';
import { NavigationReady } from '../../app/navigation/actions';
import { forgetArrivals } from '../../app/navigation/arrivals';
import { init as setNavigator } from '../../app/navigation/service';
import { forgetSession } from '../../platform/editions/session';
import { leadingEffects, moduleList } from '../modules';
import { builtInConfig } from '../targetConfig';
import { wait } from './clock';
import * as editionFiles from './editionFiles';
import * as identity from './identity';
import * as keychain from './keychain';
import { resetNetwork } from './network';
import { renderersOf } from './render';
import { type StoredRecords, writeRecords } from './storage';

export const ANNA = 'anna@readers.test';

const readers = {
  registered: UserTypeClaims[AuthUserType.Registered],
  subscriber: UserTypeClaims[AuthUserType.Subscribed],
};
/** A kind of reader, or the claims of their token. */
type Reader = keyof typeof readers | Claims;

interface Start {
  /** Keys that take the place of the built-in configuration's. Null: none has been loaded yet. */
  config?: Partial<ConfigDocument> | null;
  /** Laid over the configuration's feature gates. */
  gates?: FeatureGates;
  /** What an earlier start left on the device. */
  stored?: StoredRecords;
  /** Anna is signed in as this reader. */
  reader?: Reader;
  /** Null: not known yet. */
  online?: boolean | null;
  /** The splash is over and the navigator stands, with all that this sets off. */
  ready?: boolean;
  /** The test's own, beside the app's. */
  effects?: Effect[];
}

// biome-ignore lint/suspicious/noExplicitAny: what a test reads of an action it compares at once.
type Anything = any;
export interface SeenAction {
  type: string;
  payload?: Anything;
  [extra: string]: Anything;
}

let running: Persistor | undefined;

/** What the app has yet to write is written; its timers go with the clock. */
const end = async () => {
  running?.pause();
  await running?.flush();
  running = undefined;
};

/** The system ends the app, or its reader does: what it has yet to write is lost. */
export const killApp = () => {
  running?.pause();
  running = undefined;
};

/** What lives outside the store and ends with the process. A feature that keeps such state adds a line. */
const forgetProcess = () => {
  identity.restart();
  forgetSession();
  forgetClock();
  signInsUnderWay.clear();
  Object.assign(KorvaneAuth, { leaving: null });
  ApiManager.setToken(null);
  setNavigator(null as never);
  forgetArrivals();
  Object.assign(Analytics, { currentView: '', currentScreen: undefined, referrer: '', isBackNavigation: false });
  Object.assign(Analytics, {
    hasInitializedTrackers: false,
    providers: [],
    deferredEvents: [],
    deferredScreenViews: [],
  });
  Analytics.enableAllEvents();
  PushNotificationClient.cleanup();
  PushNotificationClient.isInitialised = false;
};

/** Each test begins with one. A test of several takes the next itself. */
export const takeNewPhone = async () => {
  await end();
  resetNetwork();
  identity.reset();
  await KorvaneAuth.signOut();
  await AsyncStorage.clear();
  keychain.reset();
  editionFiles.reset();
};
beforeEach(takeNewPhone);
afterEach(async () => {
  await end();
  jest.useRealTimers();
});

/**
 * Starts the real store with every module on a fake clock: what was stored is back, the configuration is loaded and the
 * phone is online. An app that the test started before ends first, and leaves its storage.
 */
export const startApp = async (start: Start = {}) => {
  const { config = {}, gates, stored = {}, reader, online = true, ready, effects = [] } = start;
  await end();
  jest.useFakeTimers({ now: Date.now() });
  forgetProcess();
  await writeRecords(stored);

  const snackbars: string[] = [];
  provideSnackbarHost(({ text }) => snackbars.push(text));
  const seen: SeenAction[] = [];
  const watch: Effect = (actions) =>
    actions.pipe(
      tap((action) => seen.push(action)),
      ignoreElements(),
    );
  const { store, persistor } = createStore(moduleList, [watch, ...leadingEffects, ...effects]);
  running = persistor;
  await wait();
  await initOrvoApp();
  await wait();

  const dispatch = <Given extends Action>(action: Given) => act(() => void store.dispatch(action));
  const signIn = async (who: Reader = 'registered', email = ANNA) => {
    identity.addAccount(email, typeof who === 'string' ? readers[who] : { zq_userType: 1, ...who });
    dispatch(signInWithEmail(email, identity.PASSWORD));
    await wait(2000);
  };

  const given = { ...builtInConfig, ...config };
  const document = { ...given, featureGates: { ...given.featureGates, ...gates } } as ConfigDocument;
  // A later load, as on the return to the app, finds the same.
  ConfigProvider.setConfigDefaultsSource(document);
  if (config) {
    indexConfig(document);
    dispatch(ConfigActions.configFetchedFulfilled(document));
  }
  if (online !== null) dispatch(connectionChanged(online));
  if (reader) await signIn(reader);
  if (ready) {
    dispatch(appReadyForDisplay());
    dispatch(NavigationReady());
    await wait(1000);
  }

  const since = () => seen.splice(0);
  return {
    store,
    getState: store.getState,
    dispatch,
    /** The actions of the start itself. */
    seenAtStart: since(),
    /** The actions after the start, or after the last `since`. */
    seen,
    typesSeen: () => seen.map(({ type }) => type),
    payloadsOf: (type: string) => seen.filter((action) => action.type === type).map(({ payload }) => payload),
    /** Hands out what has been seen, and forgets it. */
    since,
    typesSince: () => since().map(({ type }) => type),
    /** The texts of the snackbars shown so far. */
    snackbars,
    /** With address and password, as a reader does it. Takes two seconds. */
    signIn,
    ...renderersOf(store),
  };
};

/** Ends the app and starts it again on the same phone, with its storage and whoever is signed in. */
export const restartApp = (start?: Omit<Start, 'stored'>) => startApp(start);

export type TestApp = Awaited<ReturnType<typeof startApp>>;
