/*
 * Runs the bookmarks inside a started app whose network answers are scripted: the tests dispatch
 * actions, answer or hold requests, and read the outcome through the selectors, the snackbars and
 * the recorded calls. `start` sets default answers, and `signedIn` builds on it with a reader and
 * saved articles, then empties the records so that a test counts what it causes itself. An answer
 * set later takes the place of the default, so it has to be set before the request goes out.
 */
import { identity, network, startApp, wait } from '../../../start/testing';
import { signOut } from '../../auth';
import { appReadyForDisplay } from '../../core/loading/actions';
import { connectionChanged } from '../../core/network/slice';
import { type ArticleSummary, ProfileApi } from '../../framework';
import { syncBookmarks, toggleBookmark } from './actions';
import {
  bookmarkedArticleIds,
  bookmarkedArticles,
  selectBookmarkedArticlesReverse,
  selectIsLoading,
} from './selectors';

/**
 * Serves both as the key for setting an answer and as the key for holding the request back.
 */
const LIST = 'GET /v1/bookmarks';
const OOPS = 'Oops, something went wrong. Please try again.';
const BEN = 'ben@readers.test';
const article = (id: string) => ({ id, title: `Story ${id}` }) as ArticleSummary;
/**
 * The records all carry the same timestamp, so no order expected below can come from it.
 */
const onServer = (...ids: string[]) => ({ data: ids.map((id) => ({ articleid: id, title: id, timestamp: 1 })) });

beforeEach(() => {
  // Several tests make calls fail on purpose, and the code then warns on the console.
  for (const method of ['warn', 'error', 'log'] as const) jest.spyOn(console, method).mockImplementation(() => {});
});

const start = async () => {
  const app = await startApp();
  // An answer without a list makes a sync leave the device's bookmarks alone, so a test begins
  // with just what it saved.
  network.answer(LIST, { status: 204 });
  network.answer(/^(POST|DELETE) \/v1\/bookmarks/, { data: { result: true } });
  const save = async (...ids: string[]) => {
    // The toggles go out together, before any wait. After `save('a', 'b')` the call for `a` may
    // thus still be open when `b` is toggled.
    for (const id of ids) app.dispatch(toggleBookmark(article(id), true));
    await wait();
  };
  const sync = () => app.dispatch(syncBookmarks());
  const ids = () => bookmarkedArticleIds(app.getState());
  return { ...app, save, sync, ids };
};

const signedIn = async (...saved: string[]) => {
  const app = await start();
  await app.signIn();
  await app.save(...saved);
  // Called for its effect: the next call reports just the action types that came after this one.
  app.typesSince();
  network.requests.length = 0;
  return app;
};

/** The list that the profile service gives when the test says so. */
const late = (...ids: string[]) => {
  // `held` fills when the request is made, which is after this call. That is why `held[0]` is
  // looked up inside the returned function and not here.
  const held = network.hold(LIST);
  return () => held[0]?.answer(onServer(...ids));
};

test('articles keep the order of saving, whatever their ids, also over a restart', async () => {
  // Ids that look like numbers would come out of a plain record as 10, 20, 30. The second '10'
  // must not move the first one.
  const app = await signedIn('30', '10', '20', '10');
  expect(app.ids()).toEqual(['30', '10', '20']);
  expect(selectBookmarkedArticlesReverse(app.getState()).map(({ id }) => id)).toEqual(['20', '10', '30']);
  app.dispatch(toggleBookmark(article('30'), false));
  await wait(1000);
  // The restarted app has saved nothing itself and its profile gives no list, so these ids come
  // from storage.
  expect((await start()).ids()).toEqual(['10', '20']);
});

test('a bookmark shows at once and goes on to the profile, which may refuse it', async () => {
  const app = await signedIn();
  const add = jest.spyOn(ProfileApi, 'addBookmark');
  network.answer('POST /v1/bookmarks', { status: 500 });
  await app.save('a');
  // The refusal is told but not undone: `a` stays on the device after the error 500.
  expect([app.snackbars.slice(-2), app.ids()]).toEqual([['Your bookmark was added', OOPS], ['a']]);
  expect(add).toHaveBeenCalledWith({ articleid: 'a', title: 'Story a', timestamp: Math.floor(Date.now() / 1000) });
  expect(app.typesSince()).toContain('REMOTE_BOOKMARK_TOGGLE');

  app.dispatch(toggleBookmark(article('a'), false));
  // `b` was never saved, and its removal is sent to the profile all the same.
  app.dispatch(toggleBookmark(article('b'), false));
  await wait();
  expect([app.snackbars.at(-1), app.ids()]).toEqual(['Your bookmark was removed', []]);
  expect(network.calls()).toEqual(['POST /v1/bookmarks', 'DELETE /v1/bookmarks/a', 'DELETE /v1/bookmarks/b']);
  // Two removals in a row send two requests but end in one action, because `switchMap` drops the
  // end of the first when the second comes.
  expect(app.typesSince().filter((type) => type === 'REMOTE_BOOKMARK_TOGGLE')).toHaveLength(1);
});

// The last column holds the expected snackbars. Being offline is told whether or not somebody is
// signed in; being signed out while online gives no message from the epics.
test.each([
  ['offline', true, false, ['You need to be online to save bookmarks']],
  ['offline and signed out', false, false, ['You need to be online to save bookmarks']],
  ['signed out', false, true, []],
])('%s nothing can be saved', async (_, isSignedIn, isConnected, says) => {
  const app = isSignedIn ? await signedIn() : await start();
  app.dispatch(connectionChanged(isConnected));
  // The start itself may have made requests, and `start` does not clear them as `signedIn` does.
  network.requests.length = 0;
  await app.save('a');
  expect([app.ids(), network.calls(), app.snackbars]).toEqual([[], [], says]);
});

// In the first five cases the device keeps its list. In the last, 2 goes because the profile lacks
// it, the empty id is skipped, `gone` can't be fetched, and 9 is fetched and put behind 1 and 3,
// whatever the order of the answer.
test.each([
  ['the profile knows of none', { status: 204, data: '' }, ['1', '2', '3']],
  ['the profile has an empty list', { data: [] }, ['1', '2', '3']],
  ['the profile service fails', { status: 500 }, ['1', '2', '3']],
  ['the connection drops', 'no connection' as const, ['1', '2', '3']],
  ['the answer is no list', { data: { error: 'none' } }, ['1', '2', '3']],
  ['the profile has others', onServer('9', '3', '', 'gone', '1'), ['1', '3', '9']],
])('after a sync in which %s, the device holds what it should', async (_, answer, expected) => {
  const app = await signedIn('1', '2', '3');
  network.answer(LIST, answer);
  network.answer('GET /v2/redacted/articles/9', { data: article('9') });
  network.answer('GET /v2/redacted/articles/gone', { status: 500 });
  app.sync();
  // Read before any wait: the reducer sets the flag on the request for a sync, not on its first
  // answer.
  expect(selectIsLoading(app.getState())).toBe(true);
  await wait();
  expect([app.ids(), selectIsLoading(app.getState())]).toEqual([expected, false]);
  // The kept article is the device's own with its title 'Story 1', not the profile's record, whose
  // title is '1'.
  expect(bookmarkedArticles(app.getState())[0]).toEqual(article('1'));
});

test('signing in brings the bookmarks of the profile, and each reader has their own', async () => {
  const app = await start();
  network.answer('GET /v2/redacted/articles/hers', { data: article('hers') });
  network.answer('GET /v2/redacted/articles/his', { data: article('his') });
  // A sync starts by itself once both this action and a change of user have come, so no test code
  // asks for one here.
  app.dispatch(appReadyForDisplay());
  network.answer(LIST, onServer('hers'));
  await app.signIn();
  expect(app.ids()).toEqual(['hers']);

  app.dispatch(signOut());
  await wait(2000);
  expect(app.ids()).toEqual([]);
  // Has to be set before the sign-in, which sets off the sync that reads it.
  network.answer(LIST, onServer('his'));
  await app.signIn('registered', BEN);
  expect(app.ids()).toEqual(['his']);
});

test('a sync that ends after the sign-out brings nothing back', async () => {
  const app = await signedIn('a');
  const answer = late('a');
  app.sync();
  // Lets the request go out first, so that the sign-out falls between the request and its answer.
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
  // The answers come in reverse order. If the older sync were still listened to, its `a` would be
  // the last to arrive and would win.
  await newer();
  await older();
  expect(app.ids()).toEqual(['b']);
});

test('a failed call is told also when the reader has saved another article since', async () => {
  const app = await signedIn();
  const held = network.hold('POST /v1/bookmarks');
  await app.save('a', 'b');
  // `held[0]` is the call for `a`. By then `switchMap` has moved on to `b`, but the promise for
  // `a` still runs and shows the message itself.
  await held[0]?.answer('no connection');
  expect(app.snackbars.at(-1)).toBe(OOPS);
});

test('what is saved or removed during a sync stays so', async () => {
  const app = await signedIn('a', 'b');
  const answer = late('a', 'b');
  app.sync();
  // The answer will say a, b. With `c` added and `a` removed on top of it the result is b, c.
  await app.save('c');
  app.dispatch(toggleBookmark(article('a'), false));
  await answer();
  expect(app.ids()).toEqual(['b', 'c']);

  // The earlier toggles have been answered by now, so they are not laid over this sync and `c`
  // goes, as the profile lacks it.
  network.answer(LIST, onServer('b'));
  app.sync();
  await wait();
  expect(app.ids()).toEqual(['b']);
});

test('a bookmark still on its way when a sync begins stays, for its own reader only', async () => {
  const app = await signedIn('a');
  // The call for `b` is never answered, so it still counts as under way in both syncs below.
  network.hold('POST /v1/bookmarks');
  network.answer(LIST, onServer('a'));
  await app.save('b');
  app.sync();
  await wait();
  expect(app.ids()).toEqual(['a', 'b']);

  app.dispatch(signOut());
  await wait();
  network.answer(LIST, { status: 204 });
  await app.signIn('registered', BEN);
  // The open toggle of `b` belongs to the first reader and must not be laid over this reader's
  // result.
  app.sync();
  await wait();
  expect(app.ids()).toEqual([]);
});

test.each([
  ['the same reader finds', undefined, ['a']],
  ['another reader does not inherit', BEN, []],
])('after a session that ended by itself %s the bookmarks', async (_, email, expected) => {
  await signedIn('a');
  // The session ends without a `signOut` action, so the list stays on the device until it is known
  // who signs in next.
  identity.report(null);
  await wait(2000);
  const app = await start();
  await app.signIn('registered', email);
  expect(app.ids()).toEqual(expected);
});

const savedBookmarks = { 1: article('1'), 2: article('2') };
// An order that is no list, such as 7, is dropped and the record's own keys serve: 1, 2. In the
// last case the order shrinks to 2, since 3 has no article, and 1 is put behind it.
test.each([
  [{}, []],
  [{ items: [] }, []],
  [{ savedBookmarks: [] }, []],
  [{ savedBookmarks, order: 7 }, ['1', '2']],
  [{ savedBookmarks: { ...savedBookmarks, 3: null }, order: ['2', '3', null, '2'] }, ['2', '1']],
])('stored as %j, the list of whoever signs in is %j', async (bookmarks, expected) => {
  const app = await startApp({ stored: { root: { bookmarks } }, reader: 'registered' });
  expect(bookmarkedArticles(app.getState())).toEqual(expected.map(article));
});

test('a bookmark keeps neither the text nor the related stories, whichever way it came', async () => {
  const whole = (id: string) => ({ ...article(id), body: 'A long text', relatedArticles: [{ articleId: '9' }] });
  // Of these three ids the device will already hold `stored` and `saved` when the sync runs, so
  // `synced` is the one that is fetched.
  network.answer(LIST, onServer('stored', 'saved', 'synced'));
  network.answer('GET /v2/redacted/articles/synced', { data: whole('synced') });
  const stored = { root: { bookmarks: { savedBookmarks: { stored: whole('stored') } } } };
  const app = await startApp({ stored, reader: 'registered' });
  app.dispatch(toggleBookmark(whole('saved'), true));
  expect(bookmarkedArticles(app.getState())).toEqual([article('stored'), article('saved')]);
  app.dispatch(syncBookmarks());
  await wait();
  expect(bookmarkedArticles(app.getState())).toEqual([article('stored'), article('saved'), article('synced')]);
});
