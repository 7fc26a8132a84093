/*
 * Drives whole live articles through a faked network and reads the outcome from the rendered rows.
 * A test publishes posts in the callback of `openLive`, then moves on by polls, ends of the list,
 * scrolls or a change of article. In `rows()` the two markers appear as 'start' and 'end' around
 * the words of the posts. Ten posts make a page, so a full first page shows as 11 rows.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { WebView } from '../../../platform/webView';
import { network, wait } from '../../../start/testing';
import { ArticleDebug } from '../../article';
import { findSportEvent } from '../posts/sportEvents';
import { openLive, postsOf, publish, reachEnd, rows, scroll, settle } from '../testing';

/**
 * A pattern finds the notice inside a longer text, whereas a plain string such as `EMPTY` has to
 * match the whole text.
 */
const FAILED = /We were unable to get items/;
const EMPTY = 'There are no live updates. Check again later';

const textsOf = (posts: { text?: string }[]) => posts.map(({ text }) => text);
/**
 * The wait lets the next poll go out, and settling lets its answer reach the screen.
 */
const poll = async () => {
  await wait(10_000);
  await settle();
};
/**
 * Throws when the pill is absent, so using it also proves that new posts were offered.
 */
const takeNewPosts = async () => {
  fireEvent.press(screen.getByText('New Posts'));
  await settle();
};

// With 25 posts the rows grow from 11 to 21 and 26. That last page is short, so the next end adds
// only the marker, 27, and a further one changes nothing. With 20 the second end gets a page that
// adds nothing, and the marker comes at once: 22.
test.each([
  [25, [21, 26, 27, 27]],
  [20, [21, 22, 22]],
  [3, [5, 5]],
])('of %i posts every end of the list brings more, and at last the way back', async (count, lengths) => {
  const posts = postsOf('a', count);
  await openLive(['a'], {}, () => publish('a', posts));
  for (const length of lengths) {
    await reachEnd();
    expect(rows()).toHaveLength(length);
  }
  expect(rows()).toEqual(['start', ...textsOf(posts), 'end']);
});

// Older pages go on loading under the old posts while newer ones wait, since the feed lets in no
// post later than its first one. Only the press begins a new feed.
test('newer posts wait for a press, and paging then begins anew without a gap', async () => {
  await openLive(['a'], {}, () => publish('a', postsOf('a', 15)));
  await poll();
  // A poll that repeats known posts is no news.
  expect(screen.queryByText('New Posts')).toBeNull();

  publish('a', postsOf('a', 40));
  await poll();
  await reachEnd();
  await reachEnd();
  expect(rows()).toEqual(['start', ...textsOf(postsOf('a', 15)), 'end']);

  await takeNewPosts();
  expect(screen.queryByText('New Posts')).toBeNull();
  expect(rows()).toHaveLength(11);
  // From 11 rows three pages lead to 21, 31 and 41. The fourth end finds no more posts and adds
  // the marker.
  for (let step = 0; step < 4; step += 1) await reachEnd();
  expect(rows()).toEqual(['start', ...textsOf(postsOf('a', 40)), 'end']);
});

// The store holds one live record and one page for the whole app, so each feed must ignore those
// of another article.
test('of two live articles only the one in front asks, and each keeps to its own posts', async () => {
  const { turnTo } = await openLive(['a', 'b'], {}, () => {
    publish('a', postsOf('a', 15));
    publish('b', postsOf('b', 35));
  });
  expect(network.calls(/\/b\b/)).toEqual([]);
  await turnTo('b');
  // Index 0 is the list of a, now behind b. It starts to wait, but its page is not asked for while
  // b is in front, so it stays at 11 rows.
  await reachEnd(0);
  expect(rows(0)).toHaveLength(11);
  expect(screen.queryByText('New Posts')).toBeNull();

  publish('a', postsOf('a', 16));
  await turnTo('a');
  expect(screen.getAllByText('New Posts')).toHaveLength(1);
  // Back in front, a asks for its page again, and the end reached earlier is answered: 10 posts
  // become 15. The sixteenth waits behind the pill, and a known post that slipped on to this page
  // is dropped by its key.
  expect(rows(0)).toEqual(['start', ...textsOf(postsOf('a', 15))]);
  expect(rows(1)).toEqual(['start', ...textsOf(postsOf('b', 35).slice(0, 10))]);
});

// After a failure `reachEnd` does nothing while the notice stands. Only a scroll asks again, which
// keeps a failing service from being asked in a loop.
test('a page that fails says so under the posts, until a later scroll has brought it', async () => {
  const posts = postsOf('a', 15);
  await openLive(['a'], {}, () => {
    publish('a', posts);
    network.answer('GET /v2/livearticle/more/a', { status: 500 });
  });
  const asked = () => network.calls(/more/).length;
  await reachEnd();
  // The notice makes the list longer, which is a new end to it.
  await reachEnd();
  expect(screen.getByText(FAILED)).toBeTruthy();
  // Two ends were reached, but the one request is that made ahead of the reader.
  expect([rows().length, asked()]).toEqual([11, 1]);
  await scroll();
  expect(screen.getByText(FAILED)).toBeTruthy();
  expect(asked()).toBe(2);
  // Publishing again puts a good answer in the place of the failing one.
  publish('a', posts);
  await scroll();
  expect(screen.queryByText(FAILED)).toBeNull();
  await reachEnd();
  expect(rows()).toEqual(['start', ...textsOf(posts), 'end']);
});

// An empty feed has no seen posts, so the first post to arrive begins it anew without a press. The
// third value is a text that must stay on screen beside the notice.
test.each([
  ['by itself', {}, 'Live a'],
  ['with a race', { raceid: '1' }, 'GRID'],
])(
  'an article without posts, %s, says so in the place of the feed, and begins with the first',
  async (_, more, beside) => {
    await openLive(['a'], {}, () => publish('a', [], more));
    await reachEnd();
    await reachEnd();
    expect(screen.getByText(EMPTY)).toBeTruthy();
    expect(screen.getAllByText(beside)).not.toEqual([]);
    publish('a', postsOf('a', 1));
    await poll();
    expect(screen.queryByText(EMPTY)).toBeNull();
    expect(screen.queryByText('New Posts')).toBeNull();
    await reachEnd();
    expect(rows()).toEqual(['start', 'a 1', 'end']);
  },
);

// The length of a page is counted before null entries are dropped, so a null can't make a full
// page look like the last one. In the poll's record they are dropped before the first post is
// picked, so a leading null can't hide the new one.
test('entries that are null end no feed, and hide no new post', async () => {
  const posts = postsOf('a', 15);
  const faulty = [...posts.slice(0, 4), null, ...posts.slice(4)];
  await openLive(['a'], {}, () => publish('a', faulty));
  for (let step = 0; step < 3; step += 1) await reachEnd();
  expect(rows()).toEqual(['start', ...textsOf(posts), 'end']);
  publish('a', [null, ...postsOf('a', 16)]);
  await poll();
  expect(screen.getByText('New Posts')).toBeTruthy();
});

// The line break matters: without it `draw()` would become part of the `//` comment and never run.
test('a chart in the introduction keeps the lines of its script', async () => {
  const script = '<script>\n// The chart\ndraw()</script>';
  await openLive(['a'], {}, () => {
    publish('a', postsOf('a', 1));
    const body = `<p>text</p>\n<div data-embedqd="Custom">${script}</div>`;
    network.answer('GET /v2/redacted/articles/a', { data: { id: 'a', title: 'Live a', body } });
  });
  const sources = screen.UNSAFE_getAllByType(WebView).map(({ props }) => props.source.html);
  expect(sources.join()).toContain('\n// The chart\n');
});

// The feed takes its id from the association, and nothing is requested under the card's own id.
test('a card that points at a live article follows that article', async () => {
  const association = { associatedType: 'ArticleId', associatedId: 'a' } as const;
  await openLive(['card'], {}, () => publish('a', postsOf('a', 1)), { articleType: 'MetaArticle', association });
  expect(rows()).toEqual(['start', 'a 1']);
  expect(network.calls(/card/)).toEqual([]);
});

// Each answer is a full page of known posts, so the feed goes on to the next number by itself. The
// thirtieth page in vain ends it, after a single `reachEnd`; the turns give those requests time to
// finish.
test('a service that gives the same page for ever comes to an end', async () => {
  await openLive(['a'], {}, () => {
    publish('a', postsOf('a', 10));
    network.answer('GET /v2/livearticle/more/a', { data: { items: postsOf('a', 10) } });
  });
  await reachEnd();
  for (let turn = 0; turn < 12; turn += 1) await settle();
  expect(rows().at(-1)).toBe('end');
});

// The first post has neither id nor time, so its key is built from its words. Without that key it
// would count as written now and be offered as new at every poll. The two posts with id 2 share a
// key and make one row.
test('faulty posts cost no more than their own rows, and are not new at every poll', async () => {
  const twice = { id: 2, text: 'twice', postDate: 'yesterday', embedType: 'Sport', sportEventType: 'Quidditch' };
  const posts = [{ text: 'bare<script>alert(1)</script>' }, null, twice, twice, { id: 1, text: {}, relatedUrl: '/x' }];
  await openLive(['a'], { config: { ads: { enabled: true } } as never }, () => publish('a', posts));
  await reachEnd();
  await poll();
  for (const words of ['bare', 'twice', 'READ MORE']) expect(screen.getAllByText(words)).toHaveLength(1);
  expect(screen.queryByText(/NaN|undefined|Invalid|object|alert|New Posts/)).toBeNull();
});

// A race needs an id that reads as a number, so 'soon' falls back to the plain feed even with the
// gate open.
test.each([
  ['no sport', {}],
  ['a race whose id is no number', { raceid: 'soon' }],
])('%s is a plain feed, also where matches are shown', async (_, properties) => {
  await openLive(['a'], { gates: { sportLiveArticles: true } }, () => publish('a', postsOf('a', 2), properties));
  expect(screen.getByText('a 2')).toBeTruthy();
  expect(screen.queryByText('LIVE FEED')).toBeNull();
});

// With the switch on, any record other than the one the feed began from counts as new, whatever
// its posts. Row 0 is the start marker, so the made-up post stands at row 1.
test('the debug switch makes up a post at every poll', async () => {
  jest.replaceProperty(ArticleDebug, 'SimulateNewPosts', true);
  await openLive(['a'], {}, () => {
    publish('a', []);
    network.answer('GET /v2/livearticle/a', () => ({ data: { items: postsOf('a', 2) } }));
  });
  await poll();
  await takeNewPosts();
  expect(rows()[1]).toMatch(/^THIS IS A NEW ITEM NOW /);
  // This also puts the replaced property back, so the switch doesn't leak into later tests.
  jest.restoreAllMocks();
});

// Case is ignored, and digits given as text are accepted. A name that isn't known, or none at all,
// still gives an event, so callers can read it without a check.
test.each([
  ['goal', 'Goal'],
  ['OffSideSoccer', 'OffsideSoccer'],
  ['3', '_100'],
  ['PitStop', 'Unknown'],
  [undefined, 'Unknown'],
])('the event %s is drawn as %s', (eventType, name) => {
  expect(findSportEvent(eventType).name).toBe(name);
});
