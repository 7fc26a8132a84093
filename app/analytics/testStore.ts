/*
 * Builds the store in which analytics is tested, out of the app's modules and a small reducer of
 * its own for the signed-in reader. A test calls startStore first, since that empties the
 * providers, then addProvider, and afterwards reads what the provider kept or which action types
 * were seen. signIn only makes an action, which the test has to dispatch itself.
 */
import '../../product';
import { builtInConfig } from '../../start/targetConfig';
import { AppStateReduxModule } from '../core/appState/module';
import { ConfigActions, type ConfigDocument, indexConfig } from '../core/config';
import { ConfigReduxModule } from '../core/config/module';
import { DeviceInfoModule } from '../core/deviceInfo/module';
import { NetworkReduxModule } from '../core/network/module';
import { part, storeOf } from '../core/store/testing';
import type { Action } from '../core/types';
import { ArticleStreamReduxModule, SiteReduxModule } from '../streams/module';
import { Analytics } from './dispatcher/Analytics';
import type { AnalyticsData } from './dispatcher/AnalyticsData';
import { AdCorrelatorReduxModule, AnalyticsPipelineEpics, LotameReduxModule } from './module';

// What the outside SDKs would be told goes nowhere, also when local services run beside the test.
globalThis.fetch = (async () => ({ ok: true, status: 200 })) as never;

const reader = part({
  reducers: {
    auth: (state = { user: null }, { type, payload }: Action) => (type === 'test/USER' ? { user: payload } : state),
  },
});

export const signIn = (uid: string, claims: Record<string, unknown> = {}) => ({
  type: 'test/USER',
  payload: { uid, claims, email: `${uid}@readers.test` },
});

/** For tests: the real store and effects of analytics, a dispatcher as it is when the app starts, and every action. */
export const startStore = (change: Partial<ConfigDocument> = {}) => {
  // Analytics is a single object that outlives a store, so what an earlier test left in it is set
  // back by hand.
  Object.assign(Analytics, { currentView: '', currentScreen: undefined, referrer: '', isBackNavigation: false });
  Object.assign(Analytics, { hasInitializedTrackers: false, deferredEvents: [], deferredScreenViews: [] });
  // Emptied in place, so whoever holds the array sees the change.
  Analytics.providers.length = 0;
  Analytics.enableAllEvents();

  const { store, seen } = storeOf(
    part({ epics: AnalyticsPipelineEpics }),
    ArticleStreamReduxModule,
    DeviceInfoModule,
    AdCorrelatorReduxModule,
    AppStateReduxModule,
    reader,
    ConfigReduxModule,
    NetworkReduxModule,
    LotameReduxModule,
    SiteReduxModule,
  );
  const document = { ...builtInConfig, ...change } as ConfigDocument;
  indexConfig(document);
  store.dispatch(ConfigActions.configFetchedFulfilled(document));
  // typesSeen is a function, so that the types are read when the test asks, not when the store is
  // made.
  return { store, seen, typesSeen: () => seen.map(({ type }) => type) };
};

/** A provider that keeps what it is given. */
export const addProvider = (name = 'Kept', refuse?: () => never) => {
  const kept: AnalyticsData[] = [];
  const keep = (record: AnalyticsData) => {
    // Runs before the record is kept: a provider that refuses throws here and keeps nothing.
    refuse?.();
    kept.push(record);
    return { provider: name, event: record.analyticsName };
  };
  Analytics.addProvider({ getName: () => name, isEnabled: () => true, logEvent: keep, logScreenView: keep });
  return { kept, names: () => kept.map(({ analyticsName }) => analyticsName) };
};
