/*
 * Drives the whole feature through a started app: the tests dispatch actions or emit library
 * events, then look at the state, the files on the test disk and the requests sent. Answers can be
 * held back and released in a chosen order, which is how late and overtaken answers are tested.
 * Restarting the app shows what survives in storage. The order of steps inside a test matters,
 * since many spoil the network or disk only after a first download has succeeded.
 */
import { EPubActivityEmitter } from '../../platform/editions';
import { everythingStored, network, restartApp, startApp, type TestApp, wait } from '../../start/testing';
import { disk } from '../../start/testing/editionFiles';
import { userChanged } from '../auth';
import { APP_INIT } from '../core';
import { appReadyForDisplay } from '../core/loading/actions';
import * as A from './actions';
import { EPublicationsTab } from './EPublicationsTab';
import {
  ask,
  config,
  editionOf,
  JPEG,
  KEY_REQUEST,
  keyAnswer,
  PAGES,
  serveEditions,
  sliceOf,
  startReading,
} from './testing';

// Errors stay audible on the console; the test that provokes one mutes it for itself.
beforeEach(() => {
  serveEditions();
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation(() => {});
});

/**
 * The history of status updates in the order they came, where held gives just the present state.
 */
const told = (app: TestApp) => app.payloadsOf(A.DOWNLOAD_STATUS_UPDATE).map(({ download }) => download);
const held = (app: TestApp) =>
  sliceOf(app).downloads.map(({ downloadId, downloadStatus }) => `${downloadId} ${downloadStatus}`);
/**
 * Matches by prefix, so it finds the files of the edition and of its single pages alike. Sorting
 * makes the order of writing irrelevant.
 */
const filesOf = (editionId: string) => [...disk.files.keys()].filter((name) => name.startsWith(editionId)).sort();

describe('the key', () => {
  test('is asked for once the app is ready and knows its reader, then at every change; the newest answer wins', async () => {
    const app = await startReading({ ready: false });
    const requests = network.hold(KEY_REQUEST);
    // The same user again: the event alone must lead to a request, even if nothing about the
    // reader differs.
    const sameReader = userChanged(app.getState().auth.user);
    await ask(app, { type: APP_INIT }, sameReader);
    // The reader is known but the app isn't ready, and combineLatest waits until both have been
    // reported.
    expect(requests).toHaveLength(0);
    await ask(app, appReadyForDisplay());
    // How many requests the start makes is left open; what counts is that there is one, and that
    // the next event adds exactly one.
    const atStart = requests.length;
    await ask(app, sameReader);
    expect([atStart > 0, requests.length]).toEqual([true, atStart + 1]);

    // The answers arrive in reverse order. The older one comes last and must not replace the newer
    // key, which the header of the next request proves.
    await requests.at(-1)?.answer(keyAnswer('newer'));
    await requests[0]?.answer(keyAnswer('older'));
    await ask(app, A.ePublicationEditionsDataRequested('post'));
    expect(network.requests.at(-1)).toMatchObject({ headers: { 'x-api-key': 'newer' }, query: { limit: 12 } });
  });

  test.each([
    ['fails', { status: 500 }],
    ['brings nothing', { data: '' }],
    ['brings no Base64', { data: '"%%%"' }],
  ])('whose renewal %s leaves the library with the one it has', async (_, answer) => {
    const app = await startReading();
    network.answer(KEY_REQUEST, answer);
    await ask(app, A.ePublicationsApiKeyRequested());
    // The key is the one from the start, in the Base64 form of the state. updatingApiKey is
    // checked because tiles show as loading while it is set.
    expect(sliceOf(app)).toMatchObject({ apiKey: btoa('open-sesame'), isAPIReady: true, updatingApiKey: false });
  });

  test('is handed to the library once at a renewal, since whatever has failed asks again then', async () => {
    const app = await startReading();
    // The library has already taken a key at this point, so sendStoredAPIKeyMeanwhile must hold
    // back. If it replayed the stored key as well, the count would rise by 2 and the tiles would
    // ask twice.
    const { keysTaken } = sliceOf(app);
    await ask(app, A.ePublicationsApiKeyRequested());
    expect(sliceOf(app).keysTaken).toBe(keysTaken + 1);
  });

  test('leaves an old plain record, and opens the library at a start without connection or reader', async () => {
    const apiKey = btoa('from-long-ago');
    await startApp({ stored: { root: { 'e-publications': { apiKey } } } });
    await wait(2000);
    const app = await restartApp({ online: false, ready: true });
    // The key from the old record still opens the library, yet the storage no longer contains it
    // in readable form.
    expect(sliceOf(app)).toMatchObject({ apiKey, isAPIReady: true, bookmarks: [] });
    expect(await everythingStored()).not.toContain(apiKey);
  });
});

describe('downloads', () => {
  test('tell their true progress; an edition and its single page are removed apart', async () => {
    const app = await startReading();
    await ask(app, A.ePublicationEditionDownloadRequested('post-5'));
    // The edition has 8 pages, so progress times 8 gives the number of finished pages. Two updates
    // with 0 come before the first page is done.
    expect(told(app).map(({ downloadProgress }) => downloadProgress * 8)).toEqual([0, 0, 1, 2, 3, 4, 5, 6, 7, 8]);
    // Pages are counted from 0 in download requests and ids, but from 1 in file names: page 4 is
    // 'post-5_4' and lies in 'post-5_5_small.jpg'.
    await ask(app, A.ePublicationPageDownloadRequested(4, 'post-5'), A.ePublicationAllDownloadsRequested());
    expect(held(app)).toEqual(['post-5_4 completed', 'post-5 completed']);
    expect(sliceOf(app).thumbnailURLStringsForDownloadedPages).toEqual({
      'post-5_4': 'file:///editions/post-5_5_small.jpg',
    });

    await ask(app, A.ePublicationPageDownloadDeletionRequested(4, 'post-5'));
    // Two files for each of 8 pages. Page 5 is still among them, because the edition needs it
    // after the single page has been given up.
    expect(filesOf('post-5')).toHaveLength(16);
    const removeEdition = A.ePublicationEditionDownloadDeletionRequested('post-5');
    // The deletion is sent twice on purpose; the second finds nothing and must do no harm to the
    // single page.
    await ask(app, A.ePublicationPageDownloadRequested(4, 'post-5'), removeEdition, removeEdition);
    expect(held(app)).toEqual(['post-5_4 completed']);
    expect(filesOf('post-5')).toEqual(['post-5_1_small.jpg', 'post-5_5_page.jpg', 'post-5_5_small.jpg']);
  });

  // Late enough in the 8 pages that earlier ones may already be on the disk when the failure
  // comes.
  const SIXTH = 'GET /v1/editions/post-5/pages/6';
  test.each<[string, () => unknown]>([
    ['a lost connection', () => network.answer(SIXTH, 'no connection')],
    ['a page that is no picture', () => network.answer(SIXTH, { data: new Uint8Array([60, 104]).buffer })],
    ['a refused key', () => network.answer(PAGES, { status: 401 })],
    ['a full storage', () => Object.assign(disk, { room: 20 })],
    [
      'an edition of no pages',
      () => network.answer('GET /v1/editions/post-5', { data: { ...editionOf(5), pageCount: 0 } }),
    ],
  ])('after %s fail once, leave nothing, and spare the others', async (_, spoil) => {
    const app = await startReading();
    await ask(app, A.ePublicationEditionsDataRequested('post'), A.ePublicationEditionDownloadRequested('post-4'));
    // Only now, because post-4 has to be complete before the network or the disk is spoilt.
    spoil();
    await ask(app, A.ePublicationEditionDownloadRequested('post-5'));
    // Exactly one failure is reported, although several pages may be hit, as with the refused key.
    expect(told(app).filter(({ downloadStatus }) => downloadStatus === 'failed')).toHaveLength(1);
    expect([held(app), filesOf('post-5'), filesOf('post-4').length]).toEqual([['post-4 completed'], [], 16]);
  });

  test('that are stopped, or cut off by the app’s end, leave nothing', async () => {
    const app = await startReading();
    // Holds page 6 of both editions, so neither download can finish by itself.
    const waiting = network.hold(/pages\/6$/);
    await ask(app, A.ePublicationEditionDownloadRequested('post-5'), A.ePublicationEditionDownloadRequested('post-4'));
    await ask(app, A.ePublicationEditionDownloadDeletionRequested('post-5'));
    // The answer for the deleted edition arrives late and must not bring its files back.
    await waiting[0]?.answer(JPEG);
    await wait(2000);
    expect([held(app), filesOf('post-5')]).toEqual([['post-4 progressed'], []]);

    // A download cut off by the restart isn't resumed; its entry is gone at once. The files are
    // checked after a further start that reaches readiness, here without a connection.
    expect(held(await restartApp({ config }))).toEqual([]);
    await restartApp({ config, online: false, ready: true });
    expect(filesOf('post-4')).toEqual([]);
  });

  // One id that would leave the folder, one that is a property of plain objects, and one that
  // simply doesn't exist.
  test.each(['../x', '__proto__', 'unknown'])('and bookmarks of the id %j fail, and store nothing', async (id) => {
    const app = await startReading();
    await ask(
      app,
      A.ePublicationEditionDownloadRequested(id),
      A.ePublicationPageDownloadRequested(0, id),
      A.ePublicationBookmarkRequested(1, id, id),
    );
    expect(app.typesSeen()).toEqual(
      expect.arrayContaining([A.DOWNLOAD_EDITION_FAILED, A.DOWNLOAD_PAGE_FAILED, A.BOOKMARK_PAGE_FAILED]),
    );
    expect([disk.files.size, held(app), sliceOf(app).bookmarks]).toEqual([0, [], []]);
  });
});

test('a downloaded edition is bookmarked without a connection, with thumbnails, and a second deletion adds nothing', async () => {
  await ask(await startReading(), A.ePublicationEditionDownloadRequested('post-5'));
  // From here on, whatever the bookmarks show has to come from the downloaded files.
  network.answer(/editions|publications|apikey/, 'no connection');
  const app = await restartApp({ config, online: false, ready: true });
  const remove = A.ePublicationBookmarkDeletionRequested(3, 'post-5');
  // Of 7, 3, 2, 7 and 9 there remain 7 and 2: the second 7 is a duplicate, 3 is deleted, and 9
  // lies beyond the 8 pages. Deleting 3 twice shows that a deletion doesn't work as a switch.
  await ask(
    app,
    ...[7, 3, 2, 7, 9].map((page) => A.ePublicationBookmarkRequested(page, 'post', 'post-5')),
    remove,
    remove,
  );
  expect(sliceOf(app)).toMatchObject({
    bookmarks: [{ bookmarkId: 'post_post-5_7' }, { bookmarkId: 'post_post-5_2' }],
    thumbnailURLStringsForBookmarkedPublications: { post: 'file:///editions/post-5_1_small.jpg' },
    thumbnailURLStringsForBookmarkedPages: { 'post_post-5_7': 'file:///editions/post-5_7_small.jpg' },
  });
});

test('the pictures of bookmarks are not stored; a download’s is, and goes with it', async () => {
  const app = await startReading();
  await ask(
    app,
    A.ePublicationBookmarkRequested(3, 'post', 'post-5'),
    A.ePublicationEditionDownloadRequested('post-4'),
    A.ePublicationEditionDownloadRequested('post-5'),
    A.ePublicationPageDownloadRequested(6, 'post-5'),
    A.ePublicationEditionDownloadDeletionRequested('post-4'),
  );
  expect(sliceOf(app).thumbnailURLStringsForBookmarkedPages).toHaveProperty('post_post-5_3');
  // A bookmark's page is counted from 1 and a download's from 0, so bookmark 3 has the key
  // 'post_post-5_3', while download 6 points to the file of page 7.
  expect(sliceOf(await restartApp({ config }))).toMatchObject({
    thumbnailURLStringsForBookmarkedPublications: {},
    thumbnailURLStringsForBookmarkedEditions: {},
    thumbnailURLStringsForBookmarkedPages: {},
    thumbnailURLStringsForDownloadedEditions: { 'post-5': 'file:///editions/post-5_1_small.jpg' },
    thumbnailURLStringsForDownloadedPages: { 'post-5_6': 'file:///editions/post-5_7_small.jpg' },
  });
});

test('of two months the later choice is stored, covers stay, and a broken answer keeps the list', async () => {
  const app = await startReading();
  const month = (date: string) => A.EPublicationsPublicationForMonthRequested('post', date);
  await ask(app, month('1-3-2024'), A.ePublicationEditionThumbnailRequested({ id: 'post-5' }));
  const lists = network.hold('GET /v1/publications/post/editions');
  // The hold began after the first month was answered, so lists[0] and lists[1] belong to these
  // two requests. The later one is answered first, and the earlier answer must then be ignored.
  await ask(app, month('1-1-2024'), month('1-2-2024'));
  await lists[1]?.answer({ data: [editionOf(6), editionOf(5)] });
  await lists[0]?.answer({ data: [editionOf(1)] });
  await ask(app, month('1-4-2024'));
  await lists[2]?.answer({ data: '{"edi' });
  // Edition 5 has kept the cover fetched before its list was replaced; edition 6 never had one.
  expect(sliceOf(app).archivedEditions.post).toEqual([
    editionOf(6),
    { ...editionOf(5), thumbnail: 'http://covers.test/5' },
  ]);
});

test('events come as records or as text, and broken text stops nothing', async () => {
  // The broken text below is logged as an error by the listener, once.
  jest.spyOn(console, 'error').mockImplementationOnce(() => {});
  const app = await startReading();
  EPubActivityEmitter.emit('ps_refresh_cached_image_event', '{"type');
  EPubActivityEmitter.emit(
    'ps_refresh_cached_image_event',
    JSON.stringify({ type: 'page', containerId: 'post-5', pageNo: '3', urlString: 'file:///moved' }),
  );
  // Page '3' comes as text, counted from 1, and is stored under index 2.
  expect(sliceOf(app).thumbnailURLStringsForDownloadedPages).toEqual({ 'post-5_2': 'file:///moved' });
});

test('a start reports the orientation if it is not the stored one', async () => {
  const app = await startApp({
    stored: { root: { 'e-publications': { deviceOrientation: 'LANDSCAPE' } } },
    ready: true,
  });
  expect(sliceOf(app).deviceOrientation).toBe('PORTRAIT');
});

test.each([
  ['https://zentora.test/epublications?tab=Daily+Papers', 'Daily Papers'],
  ['no address', undefined],
])('the link %j names the tab %j', async (link, tab) => {
  const app = await startApp({ stored: { root: { 'e-publications': { deeplinkTab: 'old' } } } });
  // The link has to be handled first; the array is evaluated from left to right, so the slice is
  // read afterwards. The stored 'old' shows that a link without a tab clears the former choice,
  // and a plus sign is read as a blank.
  expect([EPublicationsTab(link), sliceOf(app).deeplinkTab]).toEqual([true, tab]);
});
