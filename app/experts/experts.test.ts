/*
 * Tests the experts section as a whole: the app is started, actions are dispatched, and the
 * resulting state, snackbars and network calls are checked. Answers are either set in advance or
 * held back and released by hand, which lets a test choose the moment at which a late one arrives.
 * Waits are measured against the delays in the epics: 750 ms of quiet before a search, and 2000 ms
 * before a submission is confirmed.
 */
import { network, restartApp, startApp, type TestApp, wait } from '../../start/testing';
import { ExpertsActions as Actions, ExpertsSelectors as Selectors } from '.';
import { ann, category, questions } from './testing';

const permatitle = 'Ann';
const slice = (app: TestApp) => Selectors.getExpertData(app.getState());
/**
 * Undefined when no list is held for the expert, and an empty array when one is held without
 * questions.
 */
const titles = (app: TestApp) =>
  Selectors.getExpertQuestionsWithPermatitle(app.getState(), permatitle)?.map(({ title }) => title);

describe('the search', () => {
  const type = (app: TestApp, term: string) => app.dispatch(Actions.setSearchTerm('vitorin', term, 'vitorin/experts'));
  const page = (word: string, canLoadMore = true) => ({ data: { results: questions(1, word), canLoadMore } });
  const found = (app: TestApp) => slice(app).searchResults.map(({ title }) => title);
  // Dispatches twice, as a list may report its end more than once, and waits just past the quiet
  // period of 750 ms. Only one page may come of it.
  const reachEnd = async (app: TestApp) => {
    app.dispatch(Actions.requestNextPage());
    app.dispatch(Actions.requestNextPage());
    await wait(760);
  };
  // Types three terms 700 ms apart, so that each cancels the wait of the one before. After "ski"
  // 700 + 60 = 760 ms pass, and only that term is sent.
  const searched = async () => {
    network.answer(/search\/domain\/vitorin\/ski$/, page('ski'));
    const app = await startApp();
    for (const term of ['s', 'sk', 'ski']) {
      type(app, term);
      await wait(700);
    }
    await wait(60);
    return app;
  };

  test('asks once for a term that stands still, and page after page until the service has no more', async () => {
    const app = await searched();
    // Kept to compare by identity: further pages must leave this object untouched, while a new
    // search must replace it.
    const { searchStream } = slice(app);
    network.answer('GET /v1/search/ski', page('second'));
    await reachEnd(app);
    network.answer('GET /v1/search/ski', page('third', false));
    await reachEnd(app);
    await reachEnd(app);
    // One first page and two further ones. The third `reachEnd` sends nothing, because the last
    // answer said there was no more.
    expect(network.calls(/v1\/search/)).toHaveLength(3);
    expect(found(app)).toEqual(['ski 1', 'second 1', 'third 1']);
    // Starts at 1 and goes up with each page received, so after three pages the next would be 4.
    expect(slice(app).pageNumber).toBe(4);
    expect(slice(app).searchStream).toBe(searchStream);

    type(app, 'ski');
    await wait(760);
    // The same term typed again gives an equal value in a new object, so a repeated search can be
    // told from a further page.
    expect(slice(app).searchStream).toEqual(searchStream);
    expect(slice(app).searchStream).not.toBe(searchStream);
  });

  test.each([
    ['a first page', (app: TestApp) => type(app, 'sky')],
    ['a further page', (app: TestApp) => app.dispatch(Actions.requestNextPage())],
  ])('a new term at once voids %s of the old one', async (_, ask) => {
    const app = await searched();
    // Set after the first search is done, so `held[0]` is the request made by `ask` and `held[1]`
    // the one for the new term.
    const held = network.hold(/v1\/search/);
    ask(app);
    await wait(760);
    type(app, 'skin');
    // Shorter than the quiet period: the old answer arrives while the new term is still waiting,
    // before its own request exists.
    await wait(300);
    await held[0]?.answer(page('late'));
    // The late page has neither ended the loading nor moved the page number, which the new term
    // set back to 1.
    expect(slice(app)).toMatchObject({ searchIsLoading: true, pageNumber: 1 });
    // With the 300 ms above this makes 760, so the request for "skin" has now been sent.
    await wait(460);
    await held[1]?.answer(page('skin'));
    expect([found(app), slice(app).pageNumber]).toEqual([['skin 1'], 2]);
  });

  test.each(['%/?#', '..', 'a'.repeat(2000), 'no-list'])(
    'a failed one keeps the old results, and adds none (%#)',
    async (term) => {
      const app = await searched();
      // Only the term "no-list" matches this. Its answer arrives, but with a string where the list
      // of results should be, which must count as a failure too.
      network.answer(/no-list/, { data: { results: 'none' } });
      type(app, term);
      await wait(760);
      await reachEnd(app);
      expect([found(app), slice(app).searchIsLoading]).toEqual([['ski 1'], false]);
      // Matches a search call unless it is a first page with the term as one path segment. It
      // would catch a further page, and also a term whose slash, question mark or hash had got
      // into the address unescaped.
      expect(network.calls(/v1\/search\/(?!domain\/vitorin\/[^/?#]+$)/)).toEqual([]);
    },
  );
});

describe('an expert’s questions', () => {
  test('come ten at a time; a failed page is asked for again, and only a 404 ends them', async () => {
    const held = network.hold('GET /v1/question/expertpermatitle/Ann');
    const app = await startApp();
    app.dispatch(Actions.requestExpertQuestionsByPermatitle({ permatitle }));
    // Each turn answers the newest request and then asks for the next page. The last turn's
    // request must send nothing, as the 404 before it ended the list.
    for (const answer of [{ data: questions(10) }, { status: 500 }, { data: questions(3) }, { status: 404 }]) {
      await wait();
      await held.at(-1)?.answer(answer);
      app.dispatch(Actions.requestExpertQuestionsByPermatitlePaging({ permatitle }));
    }
    await wait();
    // Page 2 appears twice because the 500 added no questions. The three that came next make 13,
    // after which page 3 is due.
    expect(held.map(({ query }) => Number(query.pageNumber))).toEqual([1, 2, 2, 3]);
    expect(titles(app)).toHaveLength(13);
  });

  // Each late answer would leave its own trace: questions named "late" in the list, or
  // `hasFetchedAll` set to true by the 404.
  test.each([
    ['first page', Actions.requestExpertQuestionsByPermatitle, { data: questions(1, 'late') }],
    ['further page', Actions.requestExpertQuestionsByPermatitlePaging, { data: questions(1, 'late') }],
    ['end', Actions.requestExpertQuestionsByPermatitlePaging, { status: 404 }],
  ])('once filtered take no late %s of the unfiltered list', async (_, request, late) => {
    const held = network.hold(/question\/expertpermatitle/);
    network.answer(/question\/category/, { data: questions(1, 'acne') });
    const app = await startApp();
    // Sent before the filter is set and held back until the filtered list has arrived.
    app.dispatch(request({ permatitle }));
    await wait();
    app.dispatch(Actions.requestExpertQuestionsByCategory({ permatitle, category }));
    await wait();
    await held[0]?.answer(late);
    // Compares the whole record, so that a changed path or end mark fails as well as a wrong
    // question.
    expect(slice(app).expertQuestionsByPermatitle).toEqual({
      Ann: { questions: questions(1, 'acne'), categoryPath: category.path, hasFetchedAll: false },
    });
    expect(slice(app).loadingQuestions).toBe(false);
  });

  // Both requests are open at once. If the second cancelled the first, "Ann" would be missing from
  // the keys.
  test('come beside those of the expert whose page lies beneath', async () => {
    const held = network.hold(/question\/category/);
    const app = await startApp();
    for (const each of ['Ann', 'ben'])
      app.dispatch(Actions.requestExpertQuestionsByCategory({ permatitle: each, category }));
    await wait();
    for (const request of held) await request.answer({ data: questions(1, 'acne') });
    expect(Object.keys(slice(app).expertQuestionsByPermatitle)).toEqual(['Ann', 'ben']);
  });

  test('are none when a filtered first page does not exist', async () => {
    const app = await startApp();
    // Gives the expert two questions first, so that the empty list at the end must come from the
    // filtered request.
    app.dispatch(Actions.receiveExpertQuestions({ permatitle, questions: questions(2) }));
    app.dispatch(Actions.requestExpertQuestionsByCategory({ permatitle, category }));
    await wait();
    expect(titles(app)).toEqual([]);
  });
});

test('a list of experts that is no list has failed, and what is there stays', async () => {
  const app = await startApp();
  // The order matters. The first answer is a list whose null entry is dropped, which leaves Ann;
  // the second isn't an array, so it fails and must leave her in place.
  for (const data of [[ann, null], { experts: [] }]) {
    network.answer(/expert\/site/, { data });
    app.dispatch(Actions.loadExperts('vitorin'));
    await wait();
  }
  expect(slice(app)).toMatchObject({ isLoading: false, experts: [ann], expertGroups: [ann] });
});

describe('a question of one’s own', () => {
  // One action shared by the tests below; dispatching it twice stands for a double press.
  const submit = Actions.submitExpertQuestion({
    title: 'a',
    question: 'b',
    expertId: '1',
    expertPermatitle: permatitle,
  });

  test('that is never answered fails after half a minute, and frees the form', async () => {
    network.hold('POST /v1/question/submit');
    const app = await startApp();
    app.dispatch(submit);
    // Slightly more than the thirty seconds after which an unanswered request is given up.
    await wait(30_100);
    expect([app.snackbars.length, slice(app).submitQuestionForm.loading]).toEqual([1, false]);
    // The one snackbar could also be the confirmation, so this makes sure that it reports the
    // failure.
    expect(app.typesSeen()).not.toContain(Actions.submitExpertQuestionSuccess(submit.payload).type);
  });

  test('is sent once, and confirmed two seconds after it was accepted', async () => {
    network.answer('POST /v1/question/submit', { data: {} });
    const app = await startApp();
    app.dispatch(submit);
    app.dispatch(submit);
    // Ten milliseconds before the confirmation is due: no message yet, and the form still counts
    // as loading although the service has accepted the question.
    await wait(1990);
    expect([app.snackbars.length, slice(app).submitQuestionForm.loading]).toEqual([0, true]);
    // Brings the total to 2010 ms, just past the delay.
    await wait(20);
    expect([app.snackbars.length, slice(app).submitQuestionForm.loading]).toEqual([1, false]);
    expect(network.calls(/submit/)).toHaveLength(1);
  });

  test('and all else that was under way when the app ended is so no longer', async () => {
    // Keeps the requests of all four actions unanswered, so that each is still open when the app
    // restarts.
    network.hold(/v1\/(question|expert|search)/);
    const app = await startApp();
    app.dispatch(submit);
    app.dispatch(Actions.loadExperts('vitorin'));
    app.dispatch(Actions.setSearchTerm('vitorin', 'skin', ''));
    app.dispatch(Actions.requestExpertQuestionsByPermatitle({ permatitle }));
    // Longer than the quiet period of the search, so its request is on its way too and not merely
    // waiting.
    await wait(2000);
    // The typed term survives the restart but the loading flags don't. The interrupted search is
    // marked as failed, since its results never came.
    expect(slice(await restartApp())).toMatchObject({
      searchTerm: 'skin',
      isLoading: false,
      searchIsLoading: false,
      searchHasFailed: true,
      loadingQuestions: false,
      submitQuestionForm: { loading: false },
    });
  });
});
