import AsyncStorage from '@react-native-async-storage/async-storage';
import { signInWithEmail, signOut } from '../../auth';
import { KorvaneAuth } from '../../auth/identity/KorvaneAuth';
import * as identity from '../../auth/testing/identity';
import { requests, services, startStore } from '../../auth/testing/startStore';
import { appReadyForDisplay } from '../../core/loading/actions';
import { connectionChanged } from '../../core/network/slice';
import { provideSnackbarHost } from '../../core/snackbar/snackbar';
import { type ArticleSummary, ProfileApi } from '../../framework';
import { syncBookmarks, toggleBookmark } from './actions';
import { BookmarksReduxModule } from './module';
import {
  bookmarkedArticleIds,
  bookmarkedArticles,
  selectBookmarkedArticlesReverse,
  selectIsLoading,
} from './selectors';

jest.mock('../../auth/identity/authProvider', () => ({
  NativeFirebaseAuthProvider: jest.requireActual('../../auth/testing/identity').provider,
}));
jest.mock('../../../platform/cookies', () => ({ cookies: { set: async () => {}, remove: async () => true } }));

const LIST = 'GET /v1/bookmarks';
const [ANNA, BEN] = ['anna@readers.test', 'ben@readers.test'];
const article = (id: string) => ({ id, title: `Story ${id}` }) as ArticleSummary;
const onServer = (...ids: string[]) => ({ data: ids.map((id) => ({ articleid: id, title: id, timestamp: 1 })) });
const wait = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

const told: string[] = [];
provideSnackbarHost(({ text }) => told.push(text));

beforeEach(async () => {
  jest.useFakeTimers();
  for (const method of ['warn', 'error', 'log'] as const) jest.spyOn(console, method).mockImplementation(() => {});
  identity.reset();
  await KorvaneAuth.signOut();
  await AsyncStorage.clear();
  for (const reader of [ANNA, BEN]) identity.addAccount(reader);
  told.length = 0;
});
afterEach(() => jest.useRealTimers());

const start = async () => {
  const { store, typesSince } = startStore({}, [BookmarksReduxModule]);
  await wait();
  services[LIST] = { status: 204, data: '' };
  const signIn = async (email = ANNA) => {
    store.dispatch(signInWithEmail(email, 'Secret-123'));
    await wait(2000);
  };
  const save = async (...ids: string[]) => {
    for (const id of ids) store.dispatch(toggleBookmark(article(id), true));
    await wait();
  };
  const sync = () => store.dispatch(syncBookmarks());
  const ids = () => bookmarkedArticleIds(store.getState());
  return { ...store, typesSince, signIn, save, sync, ids };
};

const signedIn = async (...saved: string[]) => {
  const app = await start();
  await app.signIn();
  await app.save(...saved);
  app.typesSince();
  requests.length = 0;
  return app;
};

/** The list that the profile service gives when the test says so. */
const late = (...ids: string[]) => {
  let answer = () => {};
  services[LIST] = () =>
    new Promise((resolve) => {
      answer = () => resolve(onServer(...ids));
    });
  return async () => {
    answer();
    await wait();
  };
};

test('articles keep the order of saving, whatever their ids, also over a restart', async () => {
  const app = await signedIn('30', '10', '20', '10');
  expect(app.ids()).toEqual(['30', '10', '20']);
  expect(selectBookmarkedArticlesReverse(app.getState()).map(({ id }) => id)).toEqual(['20', '10', '30']);
  app.dispatch(toggleBookmark(article('30'), false));
  await wait(1000);
  expect((await start()).ids()).toEqual(['10', '20']);
});

test('a bookmark shows at once and goes on to the profile, which may refuse it', async () => {
  const app = await signedIn();
  const add = jest.spyOn(ProfileApi, 'addBookmark');
  services['POST /v1/bookmarks'] = { status: 500 };
  await app.save('a');
  expect([told.at(-1), app.ids()]).toEqual(['Your bookmark was added', ['a']]);
  expect(add).toHaveBeenCalledWith({ articleid: 'a', title: 'Story a', timestamp: Math.floor(Date.now() / 1000) });
  expect(app.typesSince()).toContain('REMOTE_BOOKMARK_TOGGLE');

  app.dispatch(toggleBookmark(article('a'), false));
  app.dispatch(toggleBookmark(article('b'), false));
  await wait();
  expect([told.at(-1), app.ids()]).toEqual(['Your bookmark was removed', []]);
  expect(requests.map(({ call }) => call)).toEqual([
    'POST /v1/bookmarks',
    'DELETE /v1/bookmarks/a',
    'DELETE /v1/bookmarks/b',
  ]);
  expect(app.typesSince().filter((type) => type === 'REMOTE_BOOKMARK_TOGGLE')).toHaveLength(1);
});

test.each([
  ['offline', true, false, ['You need to be online to save bookmarks']],
  ['offline and signed out', false, false, ['You need to be online to save bookmarks']],
  ['signed out', false, true, []],
])('%s nothing can be saved', async (_, isSignedIn, isConnected, says) => {
  const app = isSignedIn ? await signedIn() : await start();
  app.dispatch(connectionChanged(isConnected));
  requests.length = 0;
  await app.save('a');
  expect([app.ids(), requests, told]).toEqual([[], [], says]);
});

test.each([
  ['the profile knows of none', { status: 204, data: '' }, ['1', '2', '3']],
  ['the profile has an empty list', { data: [] }, ['1', '2', '3']],
  ['the profile service fails', { status: 500 }, ['1', '2', '3']],
  ['the connection drops', 'no connection' as const, ['1', '2', '3']],
  ['the answer is no list', { data: { error: 'none' } }, ['1', '2', '3']],
  ['the profile has others', onServer('9', '3', '', 'gone', '1'), ['1', '3', '9']],
])('after a sync in which %s, the device holds what it should', async (_, answer, expected) => {
  const app = await signedIn('1', '2', '3');
  services[LIST] = answer;
  services['GET /v2/redacted/articles/9'] = { data: article('9') };
  services['GET /v2/redacted/articles/gone'] = { status: 500 };
  app.sync();
  expect(selectIsLoading(app.getState())).toBe(true);
  await wait();
  expect([app.ids(), selectIsLoading(app.getState())]).toEqual([expected, false]);
  expect(bookmarkedArticles(app.getState())[0]).toEqual(article('1'));
});

test('signing in brings the bookmarks of the profile, and each reader has their own', async () => {
  const app = await start();
  services['GET /v2/redacted/articles/hers'] = { data: article('hers') };
  services['GET /v2/redacted/articles/his'] = { data: article('his') };
  app.dispatch(appReadyForDisplay());
  services[LIST] = onServer('hers');
  await app.signIn(ANNA);
  expect(app.ids()).toEqual(['hers']);

  app.dispatch(signOut());
  await wait(2000);
  expect(app.ids()).toEqual([]);
  services[LIST] = onServer('his');
  await app.signIn(BEN);
  expect(app.ids()).toEqual(['his']);
});

test('a sync that ends after the sign-out brings nothing back', async () => {
  const app = await signedIn('a');
  const answer = late('a');
  app.sync();
  await wait();
  app.dispatch(signOut());
  await wait(2000);
  await answer();
  expect(app.ids()).toEqual([]);
});

test('of two syncs the newer one counts', async () => {
  const app = await signedIn('a', 'b');
  const older = late('a');
  app.sync();
  await wait();
  const newer = late('b');
  app.sync();
  await wait();
  await newer();
  await older();
  expect(app.ids()).toEqual(['b']);
});
