/*
 * Runs the article list inside a started app and checks which pages it asks for, what the reader
 * sees meanwhile and whether the list keeps its place. Requests are held back until a test answers
 * or fails them, so each test decides the order in which answers, lost connections and absences
 * meet. Every test begins with start, which renders one stream and gives its first request time to
 * go out. After that, requests are addressed by their place in the order in which they were made.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { network, startApp, type TestApp, wait } from '../../../start/testing';
import { expireUser } from '../../auth';
import { updateAppState, ZQUtils } from '../../core';
import { connectionChanged } from '../../core/network/slice';
import { ArticleStreamActions, ArticleStreamConstants as types } from '../state/actions';
import { articles, holdRequests } from '../testing';
import { type StreamDescriptor, StreamType } from '../types';
import { ArticleStream } from './ArticleStream';

const stream: StreamDescriptor = { name: 'news', type: StreamType.CATEGORY };

/**
 * Made anew for each test, so requests[0] is the first page that start brings about.
 */
let requests: ReturnType<typeof holdRequests>;
beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  requests = holdRequests();
});

/**
 * An inactive list asks for its first page too. The same stream record is used for each setActive,
 * because a new record would itself mean a new request.
 */
const start = async (active = true, reader?: 'registered', shown = stream) => {
  const app = await startApp({ reader, config: { inFocusStream: { name: '', type: 'none' }, streamConfig: [] } });
  const list = (isActive: boolean) => <ArticleStream active={isActive} stream={shown} />;
  app.render(list(active));
  await wait(20);
  // Actions of other types give an empty array, which flatMap drops, so only the names of the
  // logged events remain.
  const events = () =>
    app.seen.flatMap(({ type, payload }) => (/^analytics\/LOG_/.test(type) ? payload.analyticsName : []));
  return { ...app, events, setActive: (isActive: boolean) => screen.rerender(list(isActive)) };
};
/**
 * Does nothing when no request stands at that place; the fresh section further down relies on
 * this.
 */
const answer = (at: number, ...ids: number[]) => requests[at]?.answer(articles(...ids));
/**
 * Looked up at each call, since a render brings new props and a new key brings another list.
 */
const list = () => screen.UNSAFE_getByType(FlatList);

test('grey cards give way after four seconds, and a late answer still comes', async () => {
  const { typesSeen } = await start();
  // With the 20 ms in start this comes to about 3920, just short of the placeholder's 4000; the
  // next 200 go past it.
  await wait(3900);
  expect(screen.queryByText('Retry')).toBeNull();
  await wait(200);
  expect(screen.getByText('Sorry, something went wrong')).toBeTruthy();
  await answer(0, 1, 2);
  expect(screen.getByText('Story 2')).toBeTruthy();
  expect(typesSeen().filter((type) => type === types.STREAM_LOADING_TIME_OUT)).toHaveLength(1);
});

test('the end asks for page after page, once each, and a pull begins at the first again', async () => {
  const { store, events } = await start();
  await answer(0, 1);
  // The end is told twice in a row, so a page that was asked for twice would show up in the list
  // of pages.
  const reachEnd = async () => {
    fireEvent(list(), 'onEndReached');
    fireEvent(list(), 'onEndReached');
    await wait(20);
  };
  await reachEnd();
  await answer(1, 2);
  await reachEnd();
  await answer(2, 3);
  act(() => list().props.refreshControl.props.onRefresh());
  await wait(20);
  await answer(3, 1);
  await reachEnd();
  // Pages 2 and 3 come from the first two ends, the second 1 from the pull, and the last 2 shows
  // that the pull also set the count of pages back.
  expect(requests.map(({ page }) => page)).toEqual([1, 2, 3, 1, 2]);
  expect(events()).toEqual(['category_view', 'category_page', 'category_page', 'category_refresh', 'category_page']);

  await answer(4, 2);
  act(() => void store.dispatch(connectionChanged(false)));
  // Offline the end asks for nothing, so the five requests stay five.
  await reachEnd();
  expect(requests).toHaveLength(5);
});

test('the end that was reached offline, or that a page of known articles left in place, is not the last', async () => {
  const { store } = await start();
  await answer(0, 1, 2);
  act(() => void store.dispatch(connectionChanged(false)));
  // The only end that is told in this test: pages 2 and 3 both have to follow from it.
  fireEvent(list(), 'onEndReached');
  await wait(20);
  expect(requests).toHaveLength(1);
  act(() => void store.dispatch(connectionChanged(true)));
  await wait(20);
  // Page 2 brings only stories that are known already. The list doesn't grow, so page 3 has to be
  // asked for without another end.
  await answer(1, 1, 2);
  await wait(20);
  await answer(2, 2, 3);
  await wait(20);
  expect(requests.map(({ page }) => page)).toEqual([1, 2, 3]);
});

test('a page that waits for a token while the connection goes is asked for when it is back', async () => {
  const { store } = await start(true, 'registered');
  await answer(0, 1);
  // From here a request needs a new token before it can go out, so page 2 is still waiting when
  // the connection goes.
  act(() => void store.dispatch(expireUser()));
  fireEvent(list(), 'onEndReached');
  await wait(20);
  act(() => void store.dispatch(connectionChanged(false)));
  await wait(30_000);
  expect(requests).toHaveLength(1);
  act(() => void store.dispatch(connectionChanged(true)));
  await wait(20);
  expect(requests.map(({ page }) => page)).toEqual([1, 2]);
});

test('after an absence a section is asked for again once it is opened, and keeps its stories if that fails', async () => {
  const { dispatch, setActive } = await start(false);
  await answer(0, 1);
  // Opening is the change from inactive to active, so the list has to be put aside first.
  const open = async () => {
    setActive(false);
    setActive(true);
    await wait(20);
  };
  await open();
  // The stories have only just come, so opening the section asks for nothing.
  expect(requests).toHaveLength(1);
  setActive(false);
  dispatch(updateAppState({ previous: 'active', current: 'background' }));
  // A minute in the background makes the stories outdated. At the return the inactive section
  // isn't asked for; it waits until it is opened.
  await wait(60_000);
  dispatch(updateAppState({ previous: 'background', current: 'active' }));
  await wait(20);
  // The section in front.
  expect(requests.map(({ path }) => path)).toEqual(['/news', '/zentora/topstories/mobile']);

  // Opening it offline asks for nothing and doesn't use up the refresh, which follows at the next
  // opening with a connection.
  dispatch(connectionChanged(false));
  await open();
  expect(requests).toHaveLength(2);
  dispatch(connectionChanged(true));
  await open();
  expect(screen.getByText('Story 1')).toBeTruthy();
  await requests[2]?.fail();
  expect(screen.getByText('Story 1')).toBeTruthy();
  // The failed request left the section outdated, so this opening asks again. Once that is
  // answered, the last opening adds no fifth request.
  await open();
  await answer(3, 2);
  expect(screen.queryByText('Story 1')).toBeNull();
  expect(screen.getByText('Story 2')).toBeTruthy();
  await open();
  expect(requests).toHaveLength(4);
});

// Each row holds the end of the name, the absence in milliseconds, whether stories had come before
// it, and how many requests the returning connection must bring.
test.each([
  ['is outdated', 60_000, true, 1],
  ['is outdated and empty', 60_000, false, 1],
  ['is empty', 0, false, 1],
  ['is fresh', 0, true, 0],
])('when the connection is back, the section in front that %s is asked for as often as it must', async (...given) => {
  const [, absence, hasStories, times] = given;
  const { dispatch } = await start();
  if (hasStories) await answer(0, 1);
  else await requests[0]?.fail();
  dispatch(connectionChanged(false));
  dispatch(updateAppState({ previous: 'active', current: 'background' }));
  await wait(absence);
  dispatch(updateAppState({ previous: 'background', current: 'active' }));
  // Being back in the app without a connection asks for nothing, however outdated or empty the
  // section is.
  await wait(2000);
  expect(requests).toHaveLength(1);
  dispatch(connectionChanged(true));
  await wait(20);
  // With zero times the expected array is empty, which rules out a request of any kind.
  expect(requests.slice(1).map(({ path }) => path)).toEqual(Array(times).fill('/news'));
  if (hasStories) expect(screen.getByText('Story 1')).toBeTruthy();
  await answer(1, 2);
  expect(screen.queryByText('Story 2') !== null).toBe(times > 0);
});

describe('when the refresh at a return to the app', () => {
  // The name matches the path that was asked for at the return in the section test above, so here
  // the list on the screen is the one that is refreshed.
  const home = { ...stream, name: '/zentora/topstories/mobile/' };
  const returnAfter = async ({ dispatch }: TestApp, time: number) => {
    dispatch(updateAppState({ previous: 'active', current: 'background' }));
    await wait(time);
    dispatch(updateAppState({ previous: 'background', current: 'active' }));
    await wait(20);
  };
  // Two of these waits together outlast the four seconds of the grey cards, one alone doesn't.
  const goOn = async ({ dispatch }: TestApp, isConnected: boolean) => {
    dispatch(connectionChanged(isConnected));
    await wait(2000);
  };
  // Leaves the app with Story 1 loaded and its refresh, requests[1], still unanswered.
  const begin = async () => {
    const app = await start(true, undefined, home);
    await answer(0, 1);
    await returnAfter(app, 60_000);
    expect(requests).toHaveLength(2);
    return app;
  };

  test('fails, home shows what it had, and asks once when the connection is back, however often that is', async () => {
    const app = await begin();
    await requests[1]?.fail();
    // A failure while connected isn't followed by another try of its own: two seconds later there
    // are still two requests.
    await wait(2000);
    expect([screen.queryByText('Story 1') !== null, requests.length]).toEqual([true, 2]);
    await goOn(app, false);
    await goOn(app, true);
    await requests[2]?.fail();
    await goOn(app, false);
    expect([screen.queryByText('Story 1') !== null, requests.length]).toEqual([true, 3]);
    await goOn(app, true);
    await answer(3, 2);
    expect([screen.queryByText('Story 2') !== null, requests.length]).toEqual([true, 4]);
    // The last refresh succeeded, so this time the returning connection asks for nothing and the
    // count stays at four.
    await goOn(app, false);
    await goOn(app, true);
    expect(requests).toHaveLength(4);
  });

  test('hangs, home shows what it had after four seconds, and asks anew when the connection is back', async () => {
    const app = await begin();
    await goOn(app, false);
    // About 2020 ms after the return the grey cards still stand; 2000 more pass the limit, and the
    // old story comes back in place of a message.
    expect(screen.queryByText('Story 1')).toBeNull();
    await wait(2000);
    expect(screen.getByText('Story 1')).toBeTruthy();
    await goOn(app, true);
    await answer(2, 2);
    // The refresh that hung fails after the newer one was answered, and must not take Story 2
    // away.
    await requests[1]?.fail();
    expect([screen.queryByText('Story 2') !== null, requests.length]).toEqual([true, 3]);
  });

  test('is still on its way when the connection is back, home asks anew', async () => {
    const app = await begin();
    await goOn(app, false);
    await goOn(app, true);
    // Here the old refresh fails while the newer one is still open, which must neither end that
    // one nor bring a third try.
    await requests[1]?.fail();
    await answer(2, 2);
    expect([screen.queryByText('Story 2') !== null, requests.length]).toEqual([true, 3]);
  });

  test('fails for the service, the next return asks again, and a pull fails as always', async () => {
    const app = await begin();
    await requests[1]?.fail();
    // After a failed refresh an absence of one second is enough to ask again.
    await returnAfter(app, 1000);
    expect([screen.queryByText('Story 1') !== null, requests.length]).toEqual([true, 3]);
    act(() => list().props.refreshControl.props.onRefresh());
    await wait(20);
    // The pull is the newer request and fails first. Unlike a refresh at a return it gives up the
    // old stories, so the message shows.
    await requests[3]?.fail();
    await requests[2]?.fail();
    expect(screen.getByText('Sorry, something went wrong')).toBeTruthy();
  });
});

// Eight stories shrink to four. With an advert in the fourth row, as in the last test, these fill
// rows 0 to 4: a reader at rows 5 and 6 is beyond them, one at rows 3 and 4 is not.
test.each([
  ['beyond the new list, it begins at its top', 5, true],
  ['within it, they keep their place', 3, false],
])('when a first page takes the place of many and the reader is %s', async (_, row, isNew) => {
  const { dispatch } = await start();
  await answer(0, 1, 2, 3, 4);
  fireEvent(list(), 'onEndReached');
  await wait(20);
  await answer(1, 5, 6, 7, 8);
  const [all] = list().props.viewabilityConfigCallbackPairs;
  all.onViewableItemsChanged({ viewableItems: [{ index: row }, { index: row + 1 }], changed: [] });
  const { instance } = list();
  act(() => void dispatch(ArticleStreamActions.streamRefreshReceived('news', articles(9, 2, 3, 4))));
  expect(screen.getByText('Story 9')).toBeTruthy();
  // Another instance means that the list was mounted anew and so begins at its top; the same one
  // keeps its scroll position.
  expect(list().instance !== instance).toBe(isNew);
});

test("the answer to another search begins at its top; the same search and a further page keep the reader's place", async () => {
  // Searches go to an address of their own and are held and counted here, apart from requests.
  const found = network.hold('POST /v2/search');
  const search = (query: string): StreamDescriptor => ({ name: 'search', type: StreamType.SEARCH, query });
  const answerSearch = async (at: number, ...ids: string[]) => {
    await found[at]?.answer({ data: { items: articles(...ids) } });
    await wait(20);
  };
  await start(true, undefined, search('storm'));
  await answerSearch(0, 'a', 'b', 'c');
  let { instance } = list();
  // Compares with the list seen at the previous call and then moves on to the present one, so it
  // has to be called once after each step.
  const isNew = () => {
    const before = instance;
    ({ instance } = list());
    return instance !== before;
  };
  // Makes a new stream record even for the same words, which is what sends the search again.
  const submit = async (query: string) => {
    screen.rerender(<ArticleStream active shouldShowOldResultsWhileLoading stream={search(query)} />);
    await wait(20);
  };
  fireEvent(list(), 'onEndReached');
  await wait(20);
  await answerSearch(1, 'd');
  expect([screen.queryByText('Story d') !== null, isNew()]).toEqual([true, false]);
  await submit('storm');
  await answerSearch(2, 'a', 'b', 'e');
  expect([screen.queryByText('Story e') !== null, isNew()]).toEqual([true, false]);
  await submit('rugby');
  // The old results stand until the new ones come.
  expect([screen.queryByText('Story e') !== null, isNew()]).toEqual([true, false]);
  // Story a leads the old results and the new ones, so the first row alone can't tell that the
  // search has changed.
  await answerSearch(3, 'a', 'f');
  expect([screen.queryByText('Story f') !== null, isNew()]).toEqual([true, true]);
  fireEvent(list(), 'onEndReached');
  await wait(20);
  await answerSearch(4, 'g');
  expect([screen.queryByText('Story g') !== null, isNew()]).toEqual([true, false]);
});

test('a card follows its story, tells its age anew when it is looked at, and is not drawn for a further page', async () => {
  const { dispatch, setActive } = await start();
  const noon = new Date(2026, 4, 20, 12);
  jest.setSystemTime(noon);
  const story = (title: string) => [{ id: 1, title, displayDate: noon.toISOString() }];
  await requests[0]?.answer(story('First headline'));

  // Set up after the first card was drawn, so it records only what is drawn from here on.
  const drawn = jest.spyOn(ZQUtils, 'getTimeStamp');
  fireEvent(list(), 'onEndReached');
  await wait(20);
  await requests[1]?.answer([{ id: 2, displayDate: new Date(2025, 4, 20).toISOString() }]);
  expect(drawn).toHaveBeenCalled();
  // The two stories have different dates: the first one's would be among the calls if its card had
  // been drawn again for page 2.
  expect(drawn.mock.calls.map(([date]) => date)).not.toContain(noon.toISOString());

  await wait(5 * 60_000);
  // Time alone isn't what this checks: the age is told anew when the list becomes active, and
  // below when the app does.
  setActive(false);
  setActive(true);
  expect(screen.getByText('5 minutes ago')).toBeTruthy();
  await wait(60_000);
  dispatch(updateAppState({ previous: 'inactive', current: 'active' }));
  expect(screen.getByText('6 minutes ago')).toBeTruthy();

  // The id stays the same, so the row keeps its key and the card has to take up the changed title.
  dispatch(ArticleStreamActions.streamRefreshReceived('news', story('Corrected headline') as never));
  await wait(20);
  expect(screen.getByText('Corrected headline')).toBeTruthy();
});

test('a story that can not be drawn leaves its neighbours standing', async () => {
  // React reports errors that a boundary catches through console.error, which would fill the
  // output here.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await start();
  // An object in place of the title's text makes the drawing of story b throw.
  const stories = articles('a', 'b', 'c').map((story) =>
    story.id === 'b' ? { ...story, title: { text: 'odd' } } : story,
  );
  await requests[0]?.answer(stories);
  expect(screen.getAllByText(/^Story/).map(({ props }) => props.children)).toEqual(['Story a', 'Story c']);
});

test('what comes into sight beside the shown page is told once that page is shown', async () => {
  const { seen, setActive } = await start(false);
  await answer(0, 1, 2, 3, 4);
  // The order of the pairs matters: adverts count after a moment with one percent in sight,
  // stories after a second with 75.
  const [adverts, stories] = list().props.viewabilityConfigCallbackPairs;
  expect([adverts.viewabilityConfig, stories.viewabilityConfig]).toEqual([
    { itemVisiblePercentThreshold: 1, minimumViewTime: 1 },
    { itemVisiblePercentThreshold: 75, minimumViewTime: 1000 },
  ]);
  const show = (...rows: number[]) =>
    stories.onViewableItemsChanged({
      changed: rows.map((index) => ({ isViewable: true, index, item: list().props.data[index] })),
    });
  show(1);
  // The fourth row is an advert.
  show(3);
  show(2, 4);
  const reports = () => seen.filter(({ type }) => type === types.ARTICLES_VISIBLE_IN_STREAM);
  await wait(20);
  expect(reports()).toHaveLength(0);
  setActive(true);
  await wait(20);
  const told = reports().map(({ payload }) =>
    payload.articles.map(({ article, position, total }: { article: { id: number }; position: number; total: number }) =>
      [article.id, position, total].join('/'),
    ),
  );
  // One report for each call that held a story, and none for the advert alone. Row 4 is told as
  // position 4 of 4, since the advert in row 3 isn't counted.
  expect(told).toEqual([['2/2/4'], ['3/3/4', '4/4/4']]);
});
