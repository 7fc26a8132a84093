/*
 * Drives the experts screens inside a started test app and checks what is drawn, what is requested
 * and what the state holds. `network.answer` sets a reply beforehand, and a later one for the same
 * pattern takes its place. `network.hold` collects requests, which the test then answers by index
 * in the order they were made. The waits let delayed searches, requests and redraws happen, so
 * shortening one can make a test look too early.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { FlatList } from 'react-native';
import { openShareSheet } from '../../platform/share';
import { ANNA, network, startApp, type TestApp, wait } from '../../start/testing';
import { signOut } from '../auth';
import { connectionChanged } from '../core';
import { migrations } from '../core/store/migrations';
import { ExpertsActions as Actions, ExpertsSelectors as Selectors } from '.';
import { ExpertAskQuestionModal } from './ask/ExpertAskQuestionModal';
import { ExpertView } from './expert/ExpertView';
import { ExpertsListingScreen } from './listing/ExpertsListingScreen';
import { ExpertQuestionScreen } from './question/ExpertQuestionScreen';
import { ShareButton } from './question/ShareButton';
import { ann, ben, category, questions } from './testing';

// The share sheet belongs to the platform, so a mock stands in and the test reads its arguments.
// Jest lifts this call above the imports.
jest.mock('../../platform/share', () => ({ openShareSheet: jest.fn(async () => {}) }));

const filtering = { gates: { hasExpertQuestionFiltering: true } };
/**
 * `getByText` throws when the text is missing or there twice, so each press also checks that
 * exactly one such label is drawn.
 */
const press = async (text: string) => {
  fireEvent.press(screen.getByText(text));
  await wait(20);
};

// Two experts are the starting point. Tests that need others, or a failure, answer the same
// pattern again.
beforeEach(() => network.answer(/expert\/site/, { data: [ann, ben] }));

describe('the listing', () => {
  test('draws experts who lack anything, without advert settings and on a slice as migration 3 left it', async () => {
    // "constructor" is also a member of every plain object, so a careless map lookup would find a
    // function instead of no entry.
    const nameless = { permatitle: 'constructor', displayname: 'Nobody', fullBio: '<script src="x"></script>Bio' };
    network.answer(/expert\/site/, { data: [ann, ben, nameless, {}] });
    network.answer(/recentasked.*Ann/, { data: questions(5) });
    const app = await startApp({
      stored: { root: { ...migrations[3]?.({}) } },
      config: { ads: { enabled: true } as never },
    });
    app.renderScreen(ExpertsListingScreen);
    await wait(200);
    // Five recent questions come for Ann, and three rows are drawn.
    expect(screen.getAllByText(/^rash/)).toHaveLength(3);
    expect(screen.getAllByText(/views$/).map(({ props }) => props.children)).toEqual(['50 views']);
    expect(screen.getByText('Bio')).toBeTruthy();
    // Four experts but three requests: the one without a permatitle gives nothing to ask for.
    expect(network.calls(/recentasked/)).toHaveLength(3);
    fireEvent.press(screen.getAllByText('Ask a question')[2] as never);
    expect(app.snackbars).toHaveLength(1);
  });

  test('asks for recent questions again only when the experts come back changed', async () => {
    const app = await startApp();
    app.renderScreen(ExpertsListingScreen);
    // Counts only what the reload adds: the first wait lets earlier requests finish before
    // `before` is taken.
    const askedAfterReload = async () => {
      await wait(200);
      const before = network.calls(/recentasked/).length;
      act(() => void app.dispatch(Actions.loadExperts('zentora')));
      await wait(200);
      return network.calls(/recentasked/).length - before;
    };
    // The same experts come back, so the reducer reuses the held objects and nothing is asked.
    expect(await askedAfterReload()).toBe(0);
    network.answer(/expert\/site/, { data: [ben] });
    // With Ann gone, Ben moves to the first place. There he is compared with Ann, counts as a new
    // object and is asked about once more.
    expect(await askedAfterReload()).toBe(1);
  });

  test('keeps its experts when loading them again fails, and asks for those that never came', async () => {
    network.answer(/expert\/site/, 'no connection');
    const app = await startApp();
    const open = async () => {
      const { unmount } = app.renderScreen(ExpertsListingScreen);
      await wait(20);
      return unmount;
    };
    const close = await open();
    // The first load failed, so the return of the connection has to bring the experts. It must go
    // down first for there to be a return.
    act(() => void app.dispatch(connectionChanged(false)));
    network.answer(/expert\/site/, { data: [ann, ben] });
    act(() => void app.dispatch(connectionChanged(true)));
    await wait(20);
    expect(screen.getByText('Dr Ann')).toBeTruthy();
    // The screen is unmounted so that the next `open` mounts a new one, which loads the experts
    // again and meets the 500.
    close();

    network.answer(/expert\/site/, { status: 500 });
    await open();
    expect(screen.getByText('Dr Ann')).toBeTruthy();
    // Another site empties the list as soon as the load begins, and its failure doesn't bring the
    // former experts back.
    act(() => void app.dispatch(Actions.loadExperts('another')));
    await wait(20);
    expect(screen.queryByText('Dr Ann')).toBeNull();
  });

  test.each([
    [true, ['experts', 'articles']],
    [false, []],
  ])('only the shown search tab reports itself (the listing is shown: %s)', async (active, expected) => {
    network.answer(/search\/domain/, { data: { results: questions(2) } });
    network.answer('POST /v2/search', { data: { items: [] } });
    const app = await startApp();
    app.renderScreen(() => <ExpertsListingScreen active={active} />);
    fireEvent.changeText(screen.getByLabelText('search input'), 'rash');
    await wait(800);
    // Switches the shown tab. The search for "rash" has been answered by now, so both tabs have
    // something to report.
    act(() => void app.dispatch(Actions.setSearchBarName('articles')));
    await wait(800);
    const views = app.seen.filter(({ payload }) => payload?.name === 'experts_search_view');
    // The set drops repeated reports of one tab but keeps their order, so the test checks which
    // tabs report and not how often.
    expect([...new Set(views.map(({ payload }) => payload.analyticsParams.tab))]).toEqual(expected);
  });
});

describe('the search', () => {
  // Full pages of ten that promise more, so paging goes on after each.
  const page = (term: string) => ({ data: { results: questions(10, term), canLoadMore: true } });
  const type = (term: string) => fireEvent.changeText(screen.getByLabelText('search input'), term);
  const list = () => screen.UNSAFE_getByType(FlatList).props;
  /** A list tells of its end once for each length. */
  const reachEnd = () => act(() => list().onEndReached());
  // Returns with the request for "slee" made but not answered. It is `firstPages[0]`, and each
  // later search for a first page adds the next index.
  const open = async () => {
    const firstPages = network.hold(/search\/domain/);
    network.answer('POST /v2/search', { data: { items: [] } });
    (await startApp()).renderScreen(ExpertsListingScreen);
    type('slee');
    await wait(800);
    return firstPages;
  };

  test('pages each new result, though it is as long as the one before', async () => {
    const firstPages = await open();
    await firstPages[0]?.answer(page('slee'));
    reachEnd();
    // Typing follows at once, before the further page of "slee" has been asked for, and that page
    // must then never be asked for.
    type('sleep');
    await wait(800);
    await firstPages[1]?.answer(page('sleep'));
    await wait(800);
    // The pattern matches both terms, so the single entry shows that "slee" was not paged. Nothing
    // reports the end for "sleep", as a list that is ten long again wouldn't, and its further page
    // is asked for all the same.
    expect(network.calls(/search\/slee/)).toEqual(['GET /v1/search/sleep']);
  });

  test("begins another term's results at their top, and keeps the place in those of the same", async () => {
    const firstPages = await open();
    await firstPages[0]?.answer(page('slee'));
    const drawn = [screen.UNSAFE_getByType(FlatList).instance];
    for (const [at, term] of [
      [1, 'sleep'],
      [2, 'sleep'],
    ] as const) {
      // Typing the same text again would be no change, so another text comes between. No wait
      // follows it, so "sleeps" is never searched for and the indexes of `firstPages` hold.
      type(`${term}s`);
      type(term);
      await wait(800);
      await firstPages[at]?.answer(page(term));
      drawn.push(screen.UNSAFE_getByType(FlatList).instance);
    }
    // The first list has none before it, which gives false. A new term mounts a new list, and the
    // same term again keeps the instance and with it the scroll position.
    expect(drawn.map((list, at) => list === drawn[at - 1])).toEqual([false, false, true]);
  });

  test('that fails is no result, and asks again for what did not come', async () => {
    const firstPages = await open();
    await firstPages[0]?.answer({ status: 500 });
    // An empty result and a failed search are both without rows, but only the first may say that
    // nothing was found.
    expect(screen.queryByText('No search results found')).toBeNull();
    await press('Retry');
    expect(screen.getByText('Searching for results')).toBeTruthy();
    await wait(800);
    await firstPages[1]?.answer(page('slee'));

    const further = network.hold('GET /v1/search/slee');
    reachEnd();
    await wait(800);
    await further[0]?.answer('no connection');
    // The failure makes the list longer.
    reachEnd();
    await wait(800);
    // The end was reported again after the failure, yet there is still one request. Otherwise a
    // failing page would be asked for over and over.
    expect(further).toHaveLength(1);
    await press('Please try again');
    await wait(800);
    await further[1]?.answer({ status: 500 });
    // After a second failure, dragging the list is enough to ask again, without pressing the
    // button.
    fireEvent(screen.UNSAFE_getByType(FlatList), 'scrollEndDrag');
    await wait(800);
    await further[2]?.answer(page('third'));
    // The first page gave 10 rows and the further page 10 more. The failed attempts added none.
    expect([screen.queryByText('Please try again'), list().data.length]).toEqual([null, 20]);

    type('sky');
    await wait(800);
    await firstPages[2]?.answer({ status: 500 });
    // The rows of "slee" stay while the first page for "sky" is missing, and the failure is shown
    // with them.
    expect(list().data).toHaveLength(20);
    await press('Please try again');
    await wait(800);
    // Four first pages were asked for: "slee" twice and "sky" twice. The last is unanswered, and
    // the failure is gone as soon as the retry begins.
    expect([firstPages.length, screen.queryByText('Please try again')]).toEqual([4, null]);
  });
});

describe('an expert’s page', () => {
  const open = async (app: TestApp) => {
    const view = app.renderScreen(ExpertView, { expertPermatitle: 'Ann' });
    await wait(20);
    return view;
  };

  test.each([
    ['the expert', /expert\/site/, [ann]],
    ['the first page', /question\/expertpermatitle/, questions(1)],
  ])('offers to try again when %s did not come', async (_, call, data) => {
    network.answer(/question\/expertpermatitle/, { data: questions(1) });
    // In the second case this is the pattern just answered above, so the 500 has to be set after
    // it.
    network.answer(call, { status: 500 });
    await open(await startApp());
    expect(screen.getByText('Unable to load your expert')).toBeTruthy();
    network.answer(call, { data });
    await press('Please try again');
    expect(screen.getByText(/rash 1/)).toBeTruthy();
  });

  test.each([
    ['forgets a category without answers when it closes', [], null],
    ['keeps one with answers', questions(1), category],
  ])('%s', async (_, data, kept) => {
    network.answer(/category\/Ann\/questions/, { data });
    const app = await startApp(filtering);
    app.dispatch(Actions.setSelectedCategory({ selectedCategory: category }));
    const view = await open(app);
    expect(Selectors.getSelectedCategory(app.getState())).toEqual(category);
    // Closing the page is what drops the category, and only if its answers came back empty.
    view.unmount();
    expect(Selectors.getSelectedCategory(app.getState())).toEqual(kept);
  });

  test('never shows answers under a filter that they were not asked for', async () => {
    network.answer(/question\/expertpermatitle/, { data: questions(2) });
    network.answer(/category\/Ann$/, { data: [category] });
    // Each selection of the category and each retry adds one request here: index 0 fails, 1 brings
    // answers and 2 fails again.
    const filtered = network.hold(/category\/Ann\/questions/);
    const app = await startApp(filtering);
    await open(app);
    expect([screen.getAllByText(/rash/).length, screen.getByText('Filter answers')]).toEqual([2, expect.anything()]);

    const select = async (selectedCategory: typeof category | null) => {
      act(() => void app.dispatch(Actions.setSelectedCategory({ selectedCategory })));
      await wait(20);
    };
    await select(category);
    await filtered[0]?.answer({ status: 500 });
    // The unfiltered answers are still held, but were asked for without this category, so they
    // must not appear under it.
    expect([screen.queryByText(/rash/), screen.getByText('Filtered')]).toEqual([null, expect.anything()]);
    await press('Please try again');
    // While the retry is under way, neither the old answers nor the failure is shown.
    expect([screen.queryByText(/rash/), screen.queryByText('Please try again')]).toEqual([null, null]);
    await filtered[1]?.answer({ data: questions(1, 'acne') });
    expect(screen.getByText(/acne 1/)).toBeTruthy();

    network.answer(/question\/expertpermatitle/, 'no connection');
    await select(null);
    expect([screen.queryByText(/acne/), screen.getByText('Filter answers')]).toEqual([null, expect.anything()]);
    await select(category);
    await filtered[2]?.answer('no connection');
    // The category's answers stayed in the state while the filter was off. They match the category
    // chosen again, so they show although the new request fails.
    expect([screen.getByText(/acne 1/), screen.queryByText('Please try again')]).toEqual([expect.anything(), null]);
  });

  test('does not show all answers under a category without a path', async () => {
    network.answer(/question\/expertpermatitle/, { data: questions(2) });
    network.answer(/category\/Ann$/, { data: [category] });
    network.answer(/category\/Ann\/questions/, { status: 500 });
    const app = await startApp(filtering);
    await open(app);
    const selectedCategory = { ...category, path: '' };
    act(() => void app.dispatch(Actions.setSelectedCategory({ selectedCategory })));
    await wait(20);
    // The two answers held were asked for without a filter, so they stay hidden even though the
    // category's own request failed.
    expect([screen.queryByText(/rash/), screen.getByText('Filtered')]).toEqual([null, expect.anything()]);
  });

  test.each([
    ['comes', { data: questions(10, 'acne') }],
    ['fails', { status: 500 }],
  ])('goes on past the end that was reached before a fresh first page %s', async (_, answer) => {
    const filtered = network.hold(/category\/Ann\/questions/);
    const app = await startApp(filtering);
    app.dispatch(Actions.setSelectedCategory({ selectedCategory: category }));
    // Closed before the answer came, the page keeps the category. Otherwise the second opening
    // would ask without a filter, and `filtered[1]` would not exist.
    (await open(app)).unmount();
    await filtered[0]?.answer({ data: questions(10, 'acne') });
    await open(app);
    // The end is reached on the ten held rows while the fresh first page is still awaited. That
    // event won't come again for the same length, so it must not be lost.
    act(() => screen.UNSAFE_getByType(FlatList).props.onEndReached());
    await wait(20);
    await filtered[1]?.answer(answer);
    await wait(20);
    await filtered.at(-1)?.answer({ data: questions(3, 'late') });
    expect(filtered.map(({ query }) => Number(query.pageNumber))).toEqual([1, 1, 2]);
    // 10 and 3 make 13 in both cases: a fresh first page replaces the ten held rows, and a failed
    // one leaves them.
    expect(Selectors.getExpertQuestionsWithPermatitle(app.getState(), 'Ann')).toHaveLength(13);
  });

  test('of a held expert loads the experts again only once it has opened', async () => {
    const app = await startApp();
    app.dispatch(Actions.loadExperts('zentora'));
    await wait(20);
    await open(app);
    // The held expert is drawn from the first load. The second load is put off until the page has
    // opened.
    expect(network.calls(/expert\/site/)).toHaveLength(1);
    await wait(500);
    expect(network.calls(/expert\/site/)).toHaveLength(2);
  });

  test('is not filtered while filtering is switched off', async () => {
    network.answer(/question\/expertpermatitle/, { data: [] });
    const app = await startApp();
    app.dispatch(Actions.setSelectedCategory({ selectedCategory: category }));
    (await open(app)).unmount();
    expect(network.calls(/v1\/question/)).toEqual(['GET /v1/question/expertpermatitle/Ann']);
    // The category is neither used for the request nor forgotten on closing, though no answers
    // came.
    expect(Selectors.getSelectedCategory(app.getState())).toEqual(category);
  });

  test('as an advice column never shows another site’s first expert', async () => {
    const held = network.hold(/expert\/site/);
    // The stored experts belong to "vitorin", not to the site of the started app. Without an
    // expert named, the page takes the first, which must wait for the app's own list.
    const app = await startApp({ stored: { root: { experts: { site: 'vitorin', experts: [ann] } } } });
    app.renderScreen(ExpertView);
    await wait(20);
    expect(screen.queryByText('Dr Ann')).toBeNull();
    await held[0]?.answer({ data: [ben] });
    expect(screen.getAllByText('Ben')).not.toEqual([]);
  });
});

// A test's stack has no header.
const WithShareButton = (props: ComponentProps<typeof ExpertQuestionScreen>) => (
  <>
    <ShareButton permatitle="constructor" />
    <ExpertQuestionScreen {...props} />
  </>
);

describe('a question', () => {
  // One question with an answer. The expertise contains a space, which the share address has to
  // encode.
  const answered = (answer: string) => ({ ...questions(1)[0], expertExpertise: 'Skin care', answered: true, answer });

  test('that was read before shows at once, and the fresh copy replaces it', async () => {
    const held = network.hold('GET /v1/question/permatitle/my-rash');
    // The key keeps the letter case of the permatitle that the screen is opened with, while the
    // request uses lower case.
    const questionsByPermatitle = { 'My-Rash': answered('<p>Old</p>') };
    const app = await startApp({ stored: { root: { experts: { questionsByPermatitle } } } });
    app.renderScreen(ExpertQuestionScreen, { permatitle: 'My-Rash' });
    await wait(20);
    expect(screen.getByText('Old')).toBeTruthy();
    await held[0]?.answer({ data: answered('<p>New</p><script>alert(1)</script>') });
    await wait(20);
    expect(screen.getByText('New')).toBeTruthy();
    // Both the old answer and the content of the script element must be gone from the text.
    expect(screen.queryByText(/Old|alert/)).toBeNull();
  });

  test('can be shared once it has come, under an address that holds', async () => {
    const app = await startApp({ stored: { root: { experts: { site: 'vitorin' } } } });
    app.renderScreen(WithShareButton, { permatitle: 'constructor' });
    await wait(20);
    expect(screen.getByText('Unable to load your question')).toBeTruthy();
    // Nothing is stored under "constructor". A lookup that found the inherited member would take
    // it for a question and offer to share it.
    expect(screen.queryByLabelText('Share')).toBeNull();
    network.answer(/question\/permatitle/, { data: answered('') });
    await press('Please try again');
    fireEvent.press(screen.getByLabelText('Share'));
    const address = expect.stringMatching(/\/vitorin\/experts\/Skin%20care\/constructor$/);
    expect(openShareSheet).toHaveBeenCalledWith(address, 'rash 1', 'rash 1');
  });
});

test('the form takes an address where it asks for one, but no wrong one', async () => {
  const held = network.hold('POST /v1/question/submit');
  const app = await startApp({ gates: { hasExpertAskQuestionEmail: true } });
  app.renderScreen(ExpertAskQuestionModal, { expertId: '1', permatitle: 'Ann' });
  const fields = { 'Email address': 'me@', Subject: 'Rash', 'Enter your question': 'Why?' };
  for (const [label, text] of Object.entries(fields)) fireEvent.changeText(screen.getByLabelText(label), text);
  await press('Submit');
  expect(screen.getByText('Please enter a valid email address.')).toBeTruthy();
  fireEvent.changeText(screen.getByLabelText('Email address'), '');
  await press('Submit');
  // There is just one body after two presses, so the submission with the wrong address was never
  // sent.
  expect(held.map(({ body }) => body)).toEqual([
    { postedByEmail: '', title: 'Rash', question: 'Why?', expertId: '1', expertPermatitle: 'Ann' },
  ]);
  // The request is held without an answer, so the form is still loading and its fields stay
  // locked.
  expect(screen.getByLabelText('Subject').props.editable).toBe(false);
});

test('a question that was begun waits for its reader, and for nobody else', async () => {
  const app = await startApp({ reader: 'registered', gates: { hasExpertAskQuestionEmail: true } });
  app.renderScreen(ExpertAskQuestionModal, { expertId: '1', permatitle: 'Ann' });
  fireEvent.changeText(screen.getByLabelText('Subject'), 'Rash');
  // The order matters. The reader who began the question returns first and finds the subject
  // again, and the other reader, who comes after, must find only their own address.
  for (const [next, subject] of [
    [ANNA, 'Rash'],
    ['ben@readers.test', ''],
  ] as const) {
    app.dispatch(signOut());
    await wait(1000);
    await app.signIn('registered', next);
    const shown = ['Email address', 'Subject'].map((label) => screen.getByLabelText(label).props.value);
    expect(shown).toEqual([next, subject]);
  }
});
