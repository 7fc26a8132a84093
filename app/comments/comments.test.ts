/*
 * Drives the comments feature through its real actions and selectors while the network gives
 * prepared answers. A test starts an app with `startComments`, replaces the answers it cares
 * about, dispatches actions or opens articles, and then checks the state, the requests sent and
 * the snackbars. `wait` lets time pass between these steps, and its lengths matter: many cases
 * depend on what is still on its way when the next action comes.
 */
import { type Answer, network, wait } from '../../start/testing';
import { FAILED, node, startComments, storyOf, TOKEN, tokenOf } from '../../start/testing/comments';
import { activateArticle } from '../article';
import { signOut } from '../auth';
import { connectionChanged, UNHANDLED_ERROR } from '../core';
import { ConfigActions } from '../core/config';
import { ApiManager } from '../framework';
import { ProfileActions } from '../profile';
import * as Actions from './actions';
import { buildComment } from './entries';
import * as Selectors from './selectors';

const subscriber = { reader: 'subscriber' } as const;
/**
 * Gives the action without dispatching it, so tests can put posts into a burst or choose the
 * moment.
 */
const post = (body: string, story = 'a') => Actions.commentSubmitted({})(buildComment('anna', body, null, 0), story);
const ids = (entries: { id: string }[]) => entries.map(({ id }) => id);
const after = (ms: number, answer: Answer) => new Promise<Answer>((resolve) => setTimeout(resolve, ms, answer));
/**
 * The empty `errors` array is enough for a refusal: `ask` in CoralApi tests whether the field is
 * truthy, and an empty array is.
 */
const refused = () => ({ data: { data: {}, errors: [] } });

test('a story is flattened, survives gaps, and its top comments are the newest featured, topped up', async () => {
  const featured = node('c1', { tags: [{ code: 'FEATURED' }] });
  const replies = (id: string, parent: string) => ({ nodes: [node(id, { parent: { id: parent } })] });
  // `c4` counts one reply and `r5` is expected right behind it; `c3` carries `r6` without a
  // `replyCount` here, and `r6` is expected to be absent. `bare` stands for a node with hardly any
  // fields.
  const nodes = [
    node('c4', { replyCount: 1, replies: replies('r5', 'c4'), tags: [{ code: 'STAFF' }, { code: 'FEATURED' }] }),
    node('c3', { replies: replies('r6', 'c3') }),
    node('c2'),
    featured,
    { id: 'bare', author: null },
  ];
  // The server's featured list holds `c1` alone although `c4` has the tag too, which is why `c1`
  // has to lead the top comments.
  const getStory = () => storyOf('a', nodes, { featuredComments: { nodes: [featured] } });
  const app = await startComments({}, { getStory });
  await app.read('a');
  expect(ids(Selectors.getCommentsRaw(app.getState()))).toEqual(['c4', 'r5', 'c3', 'c2', 'c1', 'bare']);
  // The entry with the gaps is last in the raw list but first in this one, with neutral values
  // where the node had none.
  expect(Selectors.getComments(app.getState())[0]).toMatchObject({ author: '', timestamp: 0, userIsAuthor: false });
  expect(ids(Selectors.getTopComments(app.getState()))).toEqual(['c1', 'c3', 'c4']);
  // A count of 0 empties the list even though a featured comment is there.
  app.dispatch(ConfigActions.setTopCommentCount(0));
  expect(Selectors.getTopComments(app.getState())).toEqual([]);
});

test('the settings are asked for without a token, and once more after a failure', async () => {
  const settings = { editCommentWindowLength: 300, charCount: { enabled: true, min: 3, max: 400 } };
  // Used up in order: the first request fails, the second succeeds.
  const answers: Answer[] = [{ status: 500 }, { data: { data: { settings } } }];
  const app = await startComments({ ...subscriber, ready: true }, { Settings: () => answers.shift() as Answer });
  // Two requests prove the single repeat, and neither has a token although a subscriber is signed
  // in.
  expect(app.sent('Settings').map(({ token }) => token)).toEqual([undefined, undefined]);
  // The server gives seconds and the state holds milliseconds: 300 becomes 300,000.
  expect(Selectors.getCommentsModificationDelay(app.getState())).toBe(300_000);
});

test.each([null, { enabled: false, min: null, max: null }])(
  'of settings with the limits %j the edit window is taken',
  async (charCount) => {
    const settings = { editCommentWindowLength: 300, charCount };
    const app = await startComments(
      { ...subscriber, ready: true },
      { Settings: () => ({ data: { data: { settings } } }) },
    );
    // Missing or empty limits fall back to 1 and 500, and must not cost the edit window that came
    // with them.
    expect(Selectors.getCommentSettings(app.getState())).toMatchObject({
      editCommentWindowLength: 300_000,
      charCount: { min: 1, max: 500 },
    });
  },
);

test('the articles of QA have stories of their own', async () => {
  const app = await startComments();
  // Has to be in place before the article is read, since the expected story id carries the prefix
  // from the first page on.
  jest.spyOn(ApiManager, 'getApiEnv').mockReturnValue('qa');
  await app.read('a');
  app.dispatch(Actions.loadNextPage());
  await wait();
  // The second page keeps the prefixed id and continues from the cursor of the first.
  expect(app.sent('getStory').map(({ variables }) => variables)).toEqual([
    { id: 'qa-a', after: null },
    { id: 'qa-a', after: 'more' },
  ]);
  jest.restoreAllMocks();
});

test('a card that points at another article has the comments of that one', async () => {
  const app = await startComments();
  // The request must go out for the associated id `a`, not for the card's own id.
  const association = { associatedType: 'ArticleId', associatedId: 'a' } as const;
  app.dispatch(activateArticle({ id: 'card', title: 'A card', articleType: 'MetaArticle', association }, true));
  await wait();
  expect(app.sent('getStory').map(({ variables }) => variables.id)).toEqual(['a']);
});

describe('the token', () => {
  // Columns: the case, the token held, how many renewals it causes, and whether the story request
  // carries a token. The limit for renewal lies between 50 and 70 s of remaining life. A token
  // that names nobody is neither renewed nor sent.
  test.each([
    ['good for 70 s', () => tokenOf('held', 70), 0, true],
    ['good for 50 s', () => tokenOf('held', 50), 1, true],
    ['that names nobody', () => tokenOf(''), 0, false],
    ['that is unreadable', () => 'hush.hush', 1, true],
  ])('one %s', async (_, held, renewals, isSent) => {
    const app = await startComments(subscriber);
    // Token calls made during the start are subtracted below, so that just the renewals caused by
    // this token count.
    const calls = network.calls(TOKEN).length;
    app.dispatch(Actions.tokenRefreshed({ token: held() }));
    await app.read('a');
    await wait(1000);
    expect(network.calls(TOKEN).length - calls).toBe(renewals);
    // Read after the wait, so where a renewal took place the request is compared with the new
    // token and must have waited for it.
    const token = isSent ? Selectors.getCommentToken(app.getState()) : undefined;
    expect(app.sent('getStory').map((each) => each.token)).toEqual([token]);
    // The text of an unreadable token must not leak into the warnings.
    expect(JSON.stringify(app.warnings.mock.calls)).not.toContain('hush');
  });

  // The load by `read` is included: 2 means that the burst led to a reload, 1 that it didn't. The
  // same two actions in the opposite order give the other result.
  test.each([
    [[Actions.refreshToken(), ProfileActions.saveUsernameSuccess('new')], 2],
    [[ProfileActions.saveUsernameSuccess('new'), Actions.refreshToken()], 1],
  ])('the last wish of a burst decides about the reload', async (burst, loads) => {
    const app = await startComments(subscriber);
    await app.read('a');
    for (const action of burst) app.dispatch(action);
    await wait(1000);
    expect(app.sent('getStory')).toHaveLength(loads);
  });

  test('writes wait for it side by side', async () => {
    const app = await startComments(subscriber);
    app.dispatch(Actions.refreshToken());
    // Four writes are started while the token is being fetched; none may push out another.
    for (const action of [post('one'), post('two'), Actions.reportComment('x'), Actions.reportComment('y', 'r')])
      app.dispatch(action);
    await wait(1000);
    expect(app.sent('createComment').map(({ variables }) => variables.input.body)).toEqual([
      '<div>one</div>',
      '<div>two</div>',
    ]);
    // The first report has no revision, so the comment's own id `x` stands in for it; the second
    // sends its `r`.
    expect(app.sent('createCommentFlag').map(({ variables }) => variables.input.commentRevisionID)).toEqual(['x', 'r']);
  });

  test('a write for which none comes fails alone, and aloud', async () => {
    // An answer after 29 s is slow but still within the half minute a write may take.
    const app = await startComments(subscriber, { createComment: () => after(29_000, { data: { data: {} } }) });
    app.dispatch(post('slow'));
    await wait();
    // Set after the slow post has gone out, so the failing token fetch concerns the second post
    // alone.
    network.answer(TOKEN, { status: 500 });
    app.dispatch(Actions.refreshToken());
    app.dispatch(post('lost'));
    await wait(31_000);
    // The order shows that the slow post still succeeds, at 29 s, before the other gives up
    // waiting for a token.
    expect(app.snackbars).toEqual(['Your comment has been submitted and may be moderated', FAILED]);
    expect(app.payloadsOf(UNHANDLED_ERROR)).toEqual([{ error: new Error('Coral Token Timeout') }]);
  });

  test('it leaves with its reader, and so do a fetch and a write that wait', async () => {
    const app = await startComments(subscriber);
    app.dispatch(signOut());
    await wait();
    expect([Selectors.getCommentToken(app.getState()), Selectors.getUsername(app.getState())]).toEqual(['', '']);

    // Holds token requests open, so the test decides when each is answered and can answer one
    // after its reader has left.
    const fetches = network.hold(TOKEN);
    await app.signIn('subscriber');
    app.dispatch(post('by anna'));
    await wait(1000);
    app.dispatch(signOut());
    await wait();
    // Anna's token arrives after she has signed out and must not be stored.
    await fetches.at(-1)?.answer({ data: { token: tokenOf('anna') } });
    expect(Selectors.getCommentToken(app.getState())).toBe('');
    await app.signIn('subscriber', 'ben@readers.test');
    await fetches.at(-1)?.answer({ data: { token: tokenOf('ben') } });
    // Long enough for a write still waiting to run out of time. Anna's post must neither go out
    // under Ben's token nor report a failure to him.
    await wait(30_000);
    expect(Selectors.getUsername(app.getState())).toBe('ben');
    expect(app.sent('createComment')).toEqual([]);
    expect(app.snackbars).not.toContain(FAILED);
  });
});

test('the story that is open no longer tells what a reader who has left wrote and respected', async () => {
  const own = { author: { id: 'id-anna', username: 'anna' }, viewerActionPresence: { reaction: true, flag: true } };
  const app = await startComments(subscriber, { getStory: () => storyOf('a', [node('c1', own)]) });
  // Id, own comment, respected and reported, in this order.
  const marks = () =>
    app.getState().comments.comments.map((each) => [each.id, each.userIsAuthor, each.didRespect, each.didReport]);
  await app.read('a');
  expect(marks()).toEqual([['c1', true, true, true]]);
  app.dispatch(post('on its way'));
  app.dispatch(signOut());
  // Checked straight after the sign-out, without a wait. The marks are gone at once, and the post
  // that was on its way has left no entry.
  expect(marks()).toEqual([['c1', false, false, false]]);
});

test('neither a late answer nor the reload after a write brings back the article before', async () => {
  // Story `a` takes 300 ms and `b` answers at once, so an answer for `a` can come when `b` is
  // already open.
  const app = await startComments(subscriber, { getStory: ({ id }) => after(id === 'a' ? 300 : 0, storyOf(id)) });
  await app.read('a');
  app.dispatch(post('on a'));
  await app.read('b');
  await wait(2000);
  // `runningLoads` has to return to 0 as well: a late answer is ignored for its content but still
  // ends its load.
  expect(app.getState().comments).toMatchObject({ storyId: 'b', comments: [{ id: 'b1' }], runningLoads: 0 });
  // One load per article. The write on `a` asks for a reload of `a`, which must not happen once
  // `b` is open.
  expect(app.sent('getStory')).toHaveLength(2);
});

// Covers refusals, bad statuses, lost connections, incomplete stories and a promise that never
// settles. The last one can end by a time limit alone, hence the 30 s below.
test.each<[string, () => Answer | Promise<Answer>]>([
  ['errors', refused],
  ['a status', () => ({ status: 503 })],
  ['no connection', () => 'no connection'],
  ['no counts', () => storyOf('a', [], { commentCounts: null })],
  ['silence', () => new Promise(() => {})],
])('a story that fails with %s stops waiting, and no warning holds the token', async (_, getStory) => {
  const app = await startComments(subscriber, { getStory });
  await app.read('a');
  await wait(30_000);
  expect(Selectors.hasStoryFailed(app.getState())).toBe(true);
  expect(app.snackbars).toEqual([FAILED]);
  expect(JSON.stringify(app.warnings.mock.calls)).not.toContain(Selectors.getCommentToken(app.getState()));
});

test('a story that failed without a connection is asked for again when it is back', async () => {
  const app = await startComments({}, { getStory: () => 'no connection' });
  await app.read('a');
  app.answers.getStory = () => storyOf('a');
  // The step from offline to online sets off the new request.
  for (const isConnected of [false, true]) app.dispatch(connectionChanged(isConnected));
  await wait();
  expect(app.getState().comments).toMatchObject({ storyId: 'a', comments: [{ id: 'a1' }], runningLoads: 0 });
  // After a successful load the same step must send nothing, so the total stays at 2.
  for (const isConnected of [false, true]) app.dispatch(connectionChanged(isConnected));
  await wait();
  expect(app.sent('getStory')).toHaveLength(2);
});

// With an answer after 0 ms the first page is already there at the second press, 300 ms later, so
// it is the time between presses that drops it. With 600 ms the page is still loading.
test.each([
  [0, false],
  [600, true],
])('a paging press within the second is dropped; with an answer after %i ms, still waiting: %s', async (ms, waits) => {
  const app = await startComments();
  await app.read('a');
  app.answers.getStory = () => after(ms, storyOf('a', [node('a0')]));
  app.dispatch(Actions.loadNextPage());
  await wait(300);
  app.dispatch(Actions.loadNextPage());
  expect(Selectors.getRequesting(app.getState())).toBe(waits);
  await wait(2000);
  expect(app.getState().comments).toMatchObject({ runningLoads: 0, comments: [{ id: 'a1' }, { id: 'a0' }] });
  // One request from `read` and one for the page; the second press adds none.
  expect(app.sent('getStory')).toHaveLength(2);
});

test.each([
  ['createCommentFlag', Actions.reportComment('a1'), 'REPORT_SENT_TO_CORAL_FAILED'],
  ['createCommentReaction', Actions.toggleRespectComment('a1', false), 'RESPECT_SENT_TO_CORAL_FAILED'],
  ['removeCommentReaction', Actions.toggleRespectComment('a1', true), 'RESPECT_SENT_TO_CORAL_FAILED'],
])(
  'a refused %s is a failure, and taken back in both copies of a featured comment',
  async (operation, action, outcome) => {
    // Removing a respect needs a comment that is respected to begin with, the other cases one that
    // isn't.
    const isTaken = operation === 'removeCommentReaction';
    const featured = node('a1', {
      viewerActionPresence: { reaction: isTaken },
      actionCounts: { reaction: { total: 7 } },
    });
    const app = await startComments(subscriber, {
      [operation]: refused,
      getStory: () => storyOf('a', [featured], { featuredComments: { nodes: [featured] } }),
    });
    await app.read('a');
    // A featured comment is stored in two lists, and both must change together.
    const copies = () => {
      const { comments, featuredComments } = app.getState().comments;
      return [...comments, ...(featuredComments ?? [])];
    };
    const before = copies();
    app.dispatch(action);
    // Looked at before any wait: the change shows ahead of the server's answer, and the refusal
    // then restores the earlier values, the count of 7 included.
    const [one, other] = copies();
    expect(one).not.toEqual(before[0]);
    expect(other).toEqual(one);
    await wait();
    expect(copies()).toEqual(before);
    expect(app.typesSeen()).toContain(outcome);
    expect(app.snackbars).toEqual([FAILED]);
  },
);

// The seconds are the remaining life of a token without a username. At 3600 a refused write asks
// for a username; at 50 the token has to be renewed first, which fails, so the general message
// appears. A failed story gives the general message too.
test.each([
  ['a respect is refused', Actions.toggleRespectComment('a1', false), 3600, 'Please enter a username.'],
  ['a report is refused', Actions.reportComment('a1'), 3600, 'Please enter a username.'],
  ['a report gets no new token', Actions.reportComment('a1'), 50, FAILED],
  ['a story fails', Actions.requestComments({ id: 'a', clearExisting: true, type: 'story' }), 3600, FAILED],
])('what a subscriber without a username reads when %s', async (_, action, seconds, text) => {
  const app = await startComments(subscriber, {
    createCommentFlag: refused,
    createCommentReaction: refused,
    getStory: refused,
  });
  network.answer(TOKEN, { status: 500 });
  app.dispatch(Actions.tokenRefreshed({ token: tokenOf('', seconds) }));
  app.dispatch(action);
  await wait(31_000);
  expect(app.snackbars).toEqual([text]);
});

// A missing answer means success. The respect leaves at 0 ms and its end at 500, with answers at
// 1000 and 1500, so the two overlap. The result must match what the server holds: if just the end
// is refused, the respect stands.
test.each([
  ['both refused', refused, refused, false],
  ['the second refused', undefined, refused, true],
  ['the first refused', refused, undefined, false],
])('a respect and its end on their way together, %s', async (_, first, second, isRespected) => {
  const app = await startComments(subscriber, {
    createCommentReaction: () => after(1000, first?.() ?? { data: { data: {} } }),
    removeCommentReaction: () => after(1000, second?.() ?? { data: { data: {} } }),
  });
  await app.read('a');
  app.dispatch(Actions.toggleRespectComment('a1', false));
  await wait(500);
  app.dispatch(Actions.toggleRespectComment('a1', true));
  await wait(2000);
  expect(Selectors.getCommentsRaw(app.getState())[0]?.didRespect).toBe(isRespected);
});

test('a comment without an answer ends after half a minute, and its story is loaded again', async () => {
  const app = await startComments(subscriber, { createComment: () => new Promise(() => {}) });
  await app.read('a');
  app.dispatch(post('lost or not'));
  await wait(29_000);
  // One second before the limit nothing is shown, and the single load is the one by `read`.
  expect([app.snackbars, app.sent('getStory')]).toEqual([[], [expect.anything()]]);
  await wait(2000);
  expect(app.snackbars).toEqual([FAILED]);
  // Without an answer the server may or may not have taken the comment, so the story is loaded
  // again to find out.
  expect(app.sent('getStory')).toHaveLength(2);
  expect(ids(Selectors.getCommentsRaw(app.getState()))).toEqual(['a1']);
});
