/*
 * Tests the race view and its store together, against a simulated network and a clock that `wait`
 * moves on. Some tests start the app and dispatch the race actions directly, others open live
 * articles and press what the reader would press. In both cases the answers are registered before
 * the race is loaded, and later calls replace them to play a change or a failure. The last test
 * calls the leaderboard functions alone, with no app. Counts of network calls show when the code
 * asks and when it rests.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { network, startApp, wait } from '../../../start/testing';
import { checkForUpdate, clearAndLoadRace, loadRace } from '../formulaOne/actions';
import { readSession } from '../formulaOne/records';
import {
  getLatestRaceSession,
  isLoading,
  isUpdateAvailable,
  raceSessionByEnum,
  raceSessionErrorByEnum,
} from '../formulaOne/selectors';
import { openLive, postsOf, publish, settle } from '../testing';
import { inOrder, pointsOf, raceTimeOf } from './leaderboard';

const RACE = 'GET /v1/formulaone/race/1';
/**
 * Four drivers with places "1" to "4". Al leads, and Di is the one looked for when a test must
 * know that the whole table is shown.
 */
const leaderboards = ['Al', 'Bo', 'Cy', 'Di'].map((playerName, index) => ({ playerName, position: `${index + 1}` }));

type Session = Record<string, unknown>;

/**
 * A session's place in the list becomes its id, so the first is served at `/session/1/0` for race
 * 1. The same record answers in the race's list and as the session's detail; a test that needs
 * them to differ must replace the detail after this call.
 */
const serveRace = (raceId: number, sessions: Session[]) => {
  const raceSessions = sessions.map((session, raceSessionId) => ({ raceId, raceSessionId, ...session }));
  network.answer(`GET /v1/formulaone/race/${raceId}`, { data: { race: { name: `Race ${raceId}`, raceSessions } } });
  for (const data of raceSessions)
    network.answer(`GET /v1/formulaone/session/${raceId}/${data.raceSessionId}`, { data });
};

/**
 * `before` runs after the usual answers are set and before the race is loaded, so it can override
 * them for the first request.
 */
const follow = async (sessions: Session[], before = () => {}) => {
  const app = await startApp();
  serveRace(1, sessions);
  before();
  app.dispatch(clearAndLoadRace(1));
  await settle();
  return app;
};

/**
 * `sessions` is a function so that dates inside it are worked out during the opening of the
 * article, not when the test is written down.
 */
const openRace = (sessions: () => Session[]) =>
  openLive(['a'], {}, () => {
    publish('a', postsOf('a', 2), { raceid: '1' });
    serveRace(1, sessions());
  });

// Status 0 means no request: the first case has four sessions and three are asked for. Names are
// matched despite spaces and small letters, as " practice 1 " shows. The grid is asked for too,
// but alone it gives no latest session.
test.each([
  [{ ' practice 1 ': 2, 'PRACTICE 2': 6, 'PRACTICE 3': 1, RACE: 0 }, 'PRACTICE 3', 3],
  [{ 'QUALIFYING 3': 2, GRID: 1, RACE: 0 }, 'RACE', 2],
  [{ GRID: 1 }, undefined, 1],
])('of %j the latest session is %s, and those that have begun are asked for', async (states, name, asked) => {
  const app = await follow(Object.entries(states).map(([name, status]) => ({ name, status })));
  expect(getLatestRaceSession(app.getState())?.name).toBe(name);
  expect(network.calls(/session/)).toHaveLength(asked);
});

test('a session that answers after another race was opened is dropped', async () => {
  // The held request stays open, so the test decides when its answer arrives.
  let answer: ReturnType<typeof network.hold> | undefined;
  const app = await follow([{ name: 'RACE', status: 1 }], () => {
    answer = network.hold('GET /v1/formulaone/session/1/0');
  });
  serveRace(2, []);
  app.dispatch(clearAndLoadRace(2));
  await settle();
  // Race 2 is followed by now. Were this late answer stored, race 1's session would show up under
  // race 2.
  await answer?.[0]?.answer({ data: { name: 'RACE', raceId: 1 } });
  expect(raceSessionByEnum('RACE')(app.getState())).toEqual({});
});

test('a session that answers under another name ends the waiting', async () => {
  // The request was for RACE but the answer calls itself GRID. If waiting were ended by the
  // answer's name alone, RACE would stay loading for good.
  const app = await follow([{ name: 'RACE', status: 1 }], () =>
    network.answer('GET /v1/formulaone/session/1/0', { data: { name: 'GRID' } }),
  );
  expect(isLoading(app.getState())).toBe(false);
});

test('a session without a time counts as unchanged', async () => {
  const app = await follow([{ name: 'RACE', status: 1 }]);
  await wait(5000);
  app.dispatch(checkForUpdate(1));
  await settle();
  // The two calls are the first load and the check. Neither answer has a `lastUpdated`, and that
  // must not be taken for a change.
  expect([network.calls(/race\/1/).length, isUpdateAvailable(app.getState())]).toEqual([2, false]);
});

test('a change of the race alone is offered, and checks rest until it is taken up', async () => {
  await openRace(() => [{ name: 'RACE', status: 1, leaderboards }]);
  await wait(1000);
  serveRace(1, [{ name: 'RACE', status: 5, lastUpdated: new Date().toISOString() }]);
  await wait(10_000);
  await wait(40_000);
  // One load and one check make two. The 40 seconds after the find add none, because the button on
  // show stops the timer.
  expect(network.calls(/race\/1/)).toHaveLength(2);
  // The check only offers the change: the card keeps the old state until the button is pressed.
  expect(screen.getByText('RACE: In Progress')).toBeTruthy();
  fireEvent.press(screen.getByText('New Posts'));
  await settle();
  expect(screen.getByText('RACE: Safety Car')).toBeTruthy();
  await wait(10_000);
  // Taking up the news is the third call and the next check the fourth, so the timer runs again.
  // That check finds nothing new, and the button stays away.
  expect([network.calls(/race\/1/).length, screen.queryByText('New Posts')]).toEqual([4, null]);
});

test('two races side by side never show each other', async () => {
  const { turnTo } = await openLive(['a', 'b'], {}, () => {
    publish('a', postsOf('a', 2), { raceid: '1' });
    // This article points to its race by `st` and `mid`, where the first uses `raceid`; both forms
    // must work.
    publish('b', postsOf('b', 2), { st: 'formulaone', mid: '2' });
    serveRace(1, []);
    serveRace(2, []);
  });
  // Collects the titles of both cards in the order of the articles. A card whose race is not the
  // followed one falls back to "Grand Prix", so just one at a time may show a race's name.
  const names = () => screen.getAllByText(/^Race \d|Grand Prix/).map(({ props }) => props.children);
  await turnTo('b');
  expect(names()).toEqual(['Grand Prix', 'Race 2']);
  await turnTo('a');
  expect(names()).toEqual(['Race 1', 'Grand Prix']);
});

test('two quick presses leave the card with its leader', async () => {
  await openRace(() => [{ name: 'RACE', status: 2, leaderboards }]);
  fireEvent.press(screen.getByText('View more'));
  // The second press comes 200 ms after the first, and the long wait then lets everything finish.
  // Al must be there once, neither lost nor doubled, and Di gone.
  await wait(200);
  expect(screen.getByText('Di')).toBeTruthy();
  fireEvent.press(screen.getByText('View less'));
  await wait(1000);
  expect([screen.getAllByText('Al').length, screen.queryByText('Di')]).toEqual([1, null]);
});

// The 306,900 ms are 5 minutes and 6.9 seconds, shown as 06secs; the fraction leaves room for time
// that passes while the page opens. A start in the past stops at zero, and text that is no date
// gives single zeros instead of NaN.
test.each([
  [
    () => new Date(Date.now() + 123 * 86_400_000 + 4 * 3600_000 + 306_900).toISOString(),
    /123days : 04hours : 05mins : 06secs/,
  ],
  [() => '2001-01-01T00:00:00Z', /:00days : 00hours/],
  [() => 'after lunch', /:0days : 0hours/],
])('the countdown, case %#', async (date, shown) => {
  await openRace(() => [{ name: 'PRACTICE 1', status: 0, sastDateTime: date() }]);
  expect(screen.getByTestId('countdown')).toHaveTextContent(shown);
});

test('while the sport service is down the feed works, and the card says so until the race has come', async () => {
  await openLive(['a'], {}, () => {
    publish('a', postsOf('a', 2), { raceid: '1' });
    // Only the race's request fails, so the feed must still come up beside the error.
    network.answer(RACE, 'no connection');
  });
  expect(screen.getByText('a 2')).toBeTruthy();
  expect(screen.getByText(/^Failed to load F1 race/)).toBeTruthy();
  expect(screen.queryByText(/undefined|NaN|Not Started/)).toBeNull();
  // From here the service answers again. The timer finds the race by itself, and the reader gets
  // it through the button.
  serveRace(1, [{ name: 'RACE', status: 1 }]);
  await wait(10_000);
  await settle();
  fireEvent.press(screen.getByText('New Posts'));
  await settle();
  expect(screen.getByText('RACE: In Progress')).toBeTruthy();
});

test('a session that fails keeps its rows, and one without is asked for again when its page is next opened', async () => {
  const detail = 'GET /v1/formulaone/session/1/0';
  const listed = () => ({ name: 'RACE', status: 1, lastUpdated: new Date().toISOString() });
  await openRace(() => [listed()]);
  const open = async (tab: string) => {
    fireEvent.press(screen.getByRole('tab', { name: tab }));
    await settle();
  };
  const takeUpNewPosts = async () => {
    await wait(10_000);
    fireEvent.press(screen.getByText('New Posts'));
    await settle();
  };
  await wait(1000);
  // Must come before the failing answer, since `serveRace` sets the session's detail as well. The
  // list has a later `lastUpdated`, so the check sees a change and the session is asked for again.
  serveRace(1, [listed()]);
  network.answer(detail, 'no connection');
  await takeUpNewPosts();
  await open('RACE');
  expect(screen.getByText('Oops, something went wrong')).toBeTruthy();

  network.answer(detail, { data: { ...listed(), leaderboards } });
  // Leaving and opening the page again is what repeats the failed request; the working answer
  // alone changes nothing on screen.
  await open('GRID');
  await open('RACE');
  expect(screen.getByText('Di')).toBeTruthy();

  serveRace(1, [listed()]);
  // The same failure as before, but now rows are known: they stay, and no error takes their place.
  network.answer(detail, { status: 500 });
  await takeUpNewPosts();
  expect(screen.getByText('Di')).toBeTruthy();
  expect(screen.queryByText('Oops, something went wrong')).toBeNull();
});

test('a race stays when the reader turns to another story and back without a connection', async () => {
  const { turnTo } = await openLive(['a', 'b'], {}, () => {
    // Only the first article has a race, so turning to the second leaves the store's race as it
    // is.
    for (const id of ['a', 'b']) publish(id, postsOf(id, 2), id === 'a' ? { raceid: '1' } : {});
    serveRace(1, [{ name: 'RACE', status: 1, leaderboards }]);
  });
  await turnTo('b');
  // Cuts off all race requests before the return. The race can then only be shown if coming back
  // does not clear it.
  network.answer(/formulaone/, 'no connection');
  await turnTo('a');
  expect(screen.getByText('RACE: In Progress')).toBeTruthy();
});

test('a session that has loaded after a failure shows its rows', async () => {
  const app = await follow([{ name: 'RACE', status: 1 }], () =>
    network.answer('GET /v1/formulaone/session/1/0', 'no connection'),
  );
  expect(raceSessionErrorByEnum('RACE')(app.getState()).message).toMatch(/^Failed to load/);
  serveRace(1, [{ name: 'RACE', status: 1, leaderboards }]);
  app.dispatch(loadRace(1));
  await settle();
  // The error must go once the session has loaded, or the page would go on showing it over good
  // rows.
  expect(raceSessionErrorByEnum('RACE')(app.getState())).toEqual({});
});

test('no loader turns on the pages that were never opened', async () => {
  await openRace(() => [{ name: 'RACE', status: 1, leaderboards }]);
  // Hidden elements are included because the pages beside the shown one are the ones in question.
  expect(screen.queryAllByLabelText('Loading…', { includeHiddenElements: true })).toHaveLength(0);
});

// Bo comes twice and the first entry counts, with place 11 and no points. Places are compared as
// numbers, so 8 stands before 11. Di retired with more laps than Cy and goes ahead of him; Ed has
// neither place nor laps and ends last, with blank points instead of 0.
test('a leaderboard has each driver once, the retired last by their laps', () => {
  const { leaderboards: entries } = readSession({
    leaderboards: [
      { playerName: 'Bo', position: '11', gap: '3.2' },
      { playerName: 'Cy', position: 'R', laps: 30 },
      { playerName: 'Al', position: '1', time: '1:24:10.199' },
      { playerName: 'Di', position: 'R', laps: 45 },
      { playerName: 'Bo', position: '2' },
      { playerName: 'Ed' },
      { playerName: 'Fa', position: 8 },
    ],
  });
  expect(inOrder(entries).map((entry) => [entry.playerName, raceTimeOf(entry), pointsOf(entry)].join())).toEqual([
    'Al,1:24:10.199,25',
    'Fa,,4',
    'Bo,+3.2,0',
    'Di,DNF,0',
    'Cy,DNF,0',
    'Ed,,',
  ]);
});
