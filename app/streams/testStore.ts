/*
 * Gives tests a real store made of the stream modules, and control over when the article service
 * answers. startStore loads the configuration and, unless told otherwise, a connection state
 * before it returns, so a test begins with a filled store. holdRequests then keeps the calls that
 * effects make to ArticleApi open until the test settles them, with lists that articles can make.
 */
import '../../product';
import { builtInConfig } from '../../start/targetConfig';
import { AppStateReduxModule } from '../core/appState/module';
import { ConfigActions, type ConfigDocument, indexConfig } from '../core/config';
import { ConfigReduxModule, FeatureGateReduxModule } from '../core/config/module';
import { DeviceInfoModule } from '../core/deviceInfo/module';
import { NetworkReduxModule } from '../core/network/module';
import { connectionChanged } from '../core/network/slice';
import { part, storeOf } from '../core/store/testing';
import type { Action } from '../core/types';
import { ArticleApi, type ArticleSummary } from '../framework';
import { ArticleStreamReduxModule, ContentTabsReduxModule, SiteReduxModule } from './module';

/** The streams' real store for tests, with the product's configuration and a record of all actions. */
export const startStore = (change: Partial<ConfigDocument> = {}, isConnected: boolean | null = true) => {
  const signedIn = part({
    reducers: {
      // The user starts as null; a test replaces it by dispatching "test/USER" with the new user
      // as payload.
      auth: (state = { user: null }, { type, payload }: Action) => (type === 'test/USER' ? { user: payload } : state),
    },
  });
  const { store, seen } = storeOf(
    ArticleStreamReduxModule,
    DeviceInfoModule,
    AppStateReduxModule,
    signedIn,
    ConfigReduxModule,
    ContentTabsReduxModule,
    FeatureGateReduxModule,
    NetworkReduxModule,
    SiteReduxModule,
  );
  // The merge is shallow: a change to `ads` replaces the whole built-in `ads` section.
  const document = { ...builtInConfig, ...change } as ConfigDocument;
  // Comes before the dispatch, so that whatever reacts to the action meets a document that is
  // already indexed.
  indexConfig(document);
  store.dispatch(ConfigActions.configFetchedFulfilled(document));
  // Null dispatches nothing and leaves the network state at its initial value, unlike false.
  if (isConnected !== null) store.dispatch(connectionChanged(isConnected));
  return { store, seen, typesSeen: () => seen.map(({ type }) => type) };
};

export const articles = (...ids: (string | number)[]) =>
  ids.map((id) => ({ id, title: `Story ${id}` }) as ArticleSummary);

interface Request {
  path: string;
  page: number;
  answer: (list: unknown) => Promise<void>;
  fail: () => Promise<void>;
}

/** Stands in for the content service: keeps each request until the test answers it. */
export const holdRequests = () => {
  const requests: Request[] = [];
  // Needs Jest's fake timers. Advancing by 0 ms also lets pending promise callbacks run, so a test
  // that awaits answer or fail can check their effects next.
  const settle = () => jest.advanceTimersByTimeAsync(0);
  jest.spyOn(ArticleApi, 'articlesByCategory').mockImplementation(
    (path, page = 1) =>
      new Promise((resolve, reject) => {
        // The executor runs at once, so the request is in the list as soon as the service is
        // called. Only its first answer or failure counts, as a promise settles once.
        requests.push({
          path,
          page,
          answer: (list) => {
            resolve(list as ArticleSummary[]);
            return settle();
          },
          fail: () => {
            reject(new Error('Network Error'));
            return settle();
          },
        });
      }),
  );
  return requests;
};
