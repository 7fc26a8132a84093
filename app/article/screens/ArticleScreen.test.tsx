/*
 * Opens articles in a started app with a faked network, and checks what is drawn and what is asked
 * for. Some tests draw the screen of a single article, others the pager with three stories, whose
 * pages are turned by calling the page view's handler. The requests for redacted articles are
 * listed by id in their order, so an id that appears twice was loaded twice.
 */
import { act, screen } from '@testing-library/react-native';
import '../../../start/screens/urlViews';
import { ANNA, network, startApp, wait } from '../../../start/testing';
import { AdManager } from '../../analytics';
import { connectionChanged } from '../../core';
import { PlatformConstants } from '../../core/config';
import { receiveAdvertisingId } from '../../core/deviceInfo/slice';
import type { ArticleModel } from '../../framework';
import { ArticleStreamActions } from '../../streams';
import { fetchArticleAndNavigate } from '../articles/actions';
import { ArticleScreen } from './ArticleScreen';
import { ArticleTabsScreen } from './ArticleTabsScreen';
import { PageView } from './PageView';

// The advert switch outlives a test, so it is turned off before each one. Only the advert test
// turns it on.
beforeEach(() => {
  for (const method of ['warn', 'error', 'log'] as const) jest.spyOn(console, method).mockImplementation(() => {});
  AdManager.enabled = false;
});

/**
 * The same fields serve as the card and as both answers. The redacted answer has a body of its
 * own, "a little", so that a test can tell which text is on the screen.
 */
const open = async (articleSummary: Partial<ArticleModel>, isGiftedArticle = false) => {
  network.answer('GET /v2/articles/a', { data: articleSummary });
  network.answer('GET /v2/redacted/articles/a', { data: { ...articleSummary, body: '<p>a little</p>' } });
  const app = await startApp();
  app.renderScreen(ArticleScreen, { articleSummary, isGiftedArticle });
  await wait(1000);
  return app;
};

test('a gift stays whole when its reader signs in, and is never asked for', async () => {
  const gift = { id: 'a', title: 'A story', articleType: 'NewsArticle', body: '<p>all of it</p>' } as const;
  const app = await open(gift, true);
  expect(screen.getByText('all of it')).toBeVisible();
  await app.signIn();
  await wait(1000);
  expect(app.getState().auth.user?.email).toBe(ANNA);
  expect(screen.getByText('all of it')).toBeVisible();
  // The pattern fits the full and the redacted address alike, so neither was asked for, before or
  // after signing in.
  expect(network.calls(/articles/)).toEqual([]);
});

/**
 * Says outright that it is open, because an article that says nothing about a lock counts as
 * locked.
 */
const free = { id: 'a', title: 'A story', articleType: 'NewsArticle', lockStatus: { isLocked: false } } as const;

// JSON.parse returns any, so the rows with nulls and gaps get past the type check just as a
// server's answer would.
test.each<[string, Partial<ArticleModel>]>([
  ['without anything but a title', {}],
  [
    'with empty fields',
    { body: '', displayDate: '', categoryBreadcrumb: '', images: [], keywords: {}, relatedArticles: [] },
  ],
  [
    'with fields that are null',
    JSON.parse('{"body":null,"displayDate":null,"category":null,"images":null,"keywords":null,"recipe":null}'),
  ],
  [
    'with gaps in its lists',
    JSON.parse(`{"articleType":"RecipeArticle","images":[null],"keywords":{"topics":[null,"Rain"],"places":null},
      "relatedArticles":[null,{"title":"Another"}],"recipe":{"ingredients":[null,{"ingredient":"salt"}]}}`),
  ],
  ['with a date that is none', { displayDate: 'yesterday', body: '<p>text</p>' }],
  ['with pictures of no size', { images: [{ url: 'https://z/a.jpg', rank: 1, position: 1, width: 0, height: 0 }, {}] }],
])('an article %s is shown as far as it goes', async (_, more) => {
  // The row is laid over the free article, so it is news unless it names another type, as the
  // recipe does.
  await open({ ...free, ...more });
  expect(screen.getByText('A story')).toBeVisible();
  expect(screen.queryByText('There was an error with this article!')).toBeNull();
});

test('the article that was tapped is asked for while the pages are still being loaded, and no other', async () => {
  const app = await startApp();
  // The selection is an index, so 1 means the article "a", and its neighbours on both sides must
  // not be asked for yet.
  app.renderScreen(ArticleTabsScreen, { articles: [{ id: 'b' }, { id: 'a' }, { id: 'c' }], selected: 1 });
  await wait(100);
  expect(network.calls()).toEqual(['GET /v2/redacted/articles/a']);
});

/**
 * Takes the last character of each call as the id, which works because the ids in these tests are
 * single letters.
 */
const asked = () => network.calls(/redacted/).map((call) => call.slice(-1));
/**
 * Puts three stories into the news stream and hands the same ones to the pager. The argument is
 * the id of the story to lock, and the empty default fits none of them.
 */
const openPager = async (locked = '') => {
  const app = await startApp();
  const site = PlatformConstants.instance.siteBaseUrl;
  const articles = ['a', 'b', 'c'].map((id) => {
    return { ...free, id, lockStatus: { isLocked: id === locked }, articleUrl: `${site}/news/${id}-20260105` };
  });
  app.dispatch(ArticleStreamActions.streamLoadReceived('news', articles));
  app.renderScreen(ArticleTabsScreen, { articles, selected: 0 });
  await wait(3000);
  return app;
};

/**
 * Calls the handler directly instead of swiping, and then gives the new page a second to load and
 * draw.
 */
const turnTo = async (page: number) => {
  act(() => screen.UNSAFE_getByType(PageView).props.onPageSelected(page));
  await wait(1000);
};

test('each advert of a story is asked for once, and names the story’s own view', async () => {
  AdManager.enabled = true;
  // The spy only watches and lets the calls through. The adverts are read from the addresses it
  // has recorded.
  const fetched = jest.spyOn(globalThis, 'fetch');
  network.answer(/redacted/, ({ call }) => ({ data: { ...free, id: call.slice(-1), body: '<p>text</p>' } }));
  const app = await openPager('a');
  app.dispatch(receiveAdvertisingId({ id: 'ad-id' }));
  await wait(1000);
  // Back at the second story, the locked one is drawn beside it.
  for (const page of [1, 2, 1, 0]) await turnTo(page);

  // Maps each logged page view to its article, so that the view named in an advert can be traced
  // back to a story.
  const viewed = new Map(
    app.payloadsOf('analytics/SCREEN_VIEW').map((view) => [view.pageViewUUID, view.analyticsParams.articleId]),
  );
  // The keyword parameters are joined into one query string, to be read by name. Returning an
  // empty list lets flatMap drop the calls that aren't for banners.
  const adverts = fetched.mock.calls.flatMap(([address]) => {
    const { pathname, searchParams } = new URL(String(address));
    const keywords = new URLSearchParams(searchParams.getAll('keyword').join('&'));
    const view = viewed.get(keywords.get('page_view_uuid'));
    return pathname.endsWith('/banner') ? `${keywords.get('artid')} ${keywords.get('adname')} in ${view}` : [];
  });
  const ofLocked = ['a sticky in a', 'a plenvo_article in a'];
  const ofFree = (id: string) =>
    ['sticky', 'mrec_bottom', 'mrec1', 'text_link'].map((name) => `${id} ${name} in ${id}`);
  // Five views in order: "a" on opening, then "b", "c", "b" and "a" again. A story asks anew each
  // time it is viewed, but no advert may come twice within a view or carry a neighbour's.
  expect(adverts).toEqual([...ofLocked, ...ofFree('b'), ...ofFree('c'), ...ofFree('b'), ...ofLocked]);
});

test('a page is drawn by the app also when its stream has been refreshed meanwhile', async () => {
  network.answer(/redacted/, ({ call }) => ({
    data: { ...free, id: call.slice(-1), body: `<p>${call.slice(-1)}</p>` },
  }));
  const app = await openPager();
  // The refresh brings no stories at all, and still the pager has to get to "c".
  act(() => void app.dispatch(ArticleStreamActions.streamRefreshReceived('news', [])));
  for (const page of [1, 2]) await turnTo(page);
  expect(screen.getByText('c')).toBeVisible();
});

test('a story that fails is asked for once, and again when the reader comes back to it', async () => {
  network.answer(/redacted/, { status: 500 });
  await openPager();
  expect(screen.getByText('There was an error with this article!')).toBeVisible();
  // Three seconds have passed since opening, so a failed story isn't asked for again by itself.
  expect(asked()).toEqual(['a']);
  for (const page of [1, 0]) await turnTo(page);
  // Turning to "b" asks for that story, and only the return to the first page asks for "a" a
  // second time.
  expect(asked()).toEqual(['a', 'b', 'a']);
});

test('a story that was opened without a connection comes when the connection is back', async () => {
  network.answer(/redacted/, 'no connection');
  const app = await openPager();
  expect(screen.getByText('You are currently offline')).toBeVisible();
  // The loss is reported first, so that the later true is a change from offline to online.
  act(() => void app.dispatch(connectionChanged(false)));
  // The answer has to be replaced before the connection is reported back, or the new request would
  // fail like the first.
  network.answer(/redacted/, { data: { ...free, body: '<p>text</p>' } });
  act(() => void app.dispatch(connectionChanged(true)));
  await wait(1000);
  expect(screen.getByText('text')).toBeVisible();
});

test('a story stays when loading it again fails', async () => {
  network.answer(/redacted/, { data: { ...free, body: '<p>text</p>' } });
  const app = await openPager();
  // From here on requests fail, so the text can only come from the first load.
  network.answer(/redacted/, 'no connection');
  act(() => void app.dispatch(fetchArticleAndNavigate('a')));
  await wait(1000);
  expect(screen.getByText('text')).toBeVisible();
  // The second request proves that the story was really asked for again, and didn't stay just
  // because nothing happened.
  expect(asked()).toEqual(['a', 'a']);
});

// The last column is the number of requests for the redacted article: one for an ordinary live
// article, none for a gift.
test.each([
  ['loaded once more, and stays with its posts when that fails', false, 1],
  ['whole already, and not loaded when it is a gift', true, 0],
])('a live article is %s', async (_, isGiftedArticle, times) => {
  const app = await startApp();
  // The posts have an address of their own that the redacted pattern doesn't fit, so they aren't
  // counted below.
  network.answer('GET /v2/livearticle/a', { data: { items: [{ id: 1, text: 'a post' }] } });
  // The reload fails on purpose: the posts must still be visible afterwards.
  network.answer(/redacted/, { status: 500 });
  const articleSummary = { ...free, articleType: 'LiveUpdateArticle', body: '<p>all of it</p>' } as const;
  app.renderScreen(ArticleScreen, { articleSummary, isGiftedArticle });
  await wait(3000);
  expect(screen.getByText('a post')).toBeVisible();
  expect(asked()).toHaveLength(times);
});
