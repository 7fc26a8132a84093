/*
 * Runs the season's screens and selectors in a started app with a network whose answers the tests
 * set. An answer is registered for an address pattern before the dispatch or the render that asks
 * for it, and `wait` then lets it reach the store before the check.
 */
import { screen } from '@testing-library/react-native';
import { network, startApp, wait } from '../../../start/testing';
import { loadDriverStandings, loadResults } from '../formulaOne/actions';
import { driverStandings } from '../formulaOne/selectors';
import { ResultsScreen } from './ResultsScreen';
import { ScheduleScreen } from './ScheduleScreen';
import { StandingsScreen } from './StandingsScreen';

test('drivers are sorted by points, then by name', async () => {
  const app = await startApp();
  // Ann and Bo tie on 10 and are given in the wrong order, so only sorting by name puts Ann first.
  // Cy has no points at all and must come after Di, who has 0: missing isn't the same as zero.
  const data = [
    { playerName: 'Cy' },
    ...Object.entries({ Bo: 10, Al: 25, Ann: 10, Di: 0 }).map(([playerName, points]) => ({ playerName, points })),
  ];
  network.answer(/standings\/drivers/, { data });
  app.dispatch(loadDriverStandings(2030));
  await wait();
  expect(driverStandings(app.getState()).map(({ playerName }) => playerName)).toEqual(['Al', 'Ann', 'Bo', 'Di', 'Cy']);
});

// Three ways to have no rows: an answer that holds no list, a server error and an empty list. Only
// the last of them isn't a failure.
test.each([
  ['Failed to Load Team Formula One Standings', StandingsScreen, { data: { no: 'list' } }],
  ['Failed to Load Formula One Schedule', ScheduleScreen, { status: 500 }],
  ['There are currently no team entries.', StandingsScreen, { data: [] }],
])('a list without rows says "%s"', async (text, Screen, answer) => {
  const app = await startApp();
  network.answer(/formulaone/, answer);
  app.renderScreen(Screen);
  await wait();
  expect(screen.getByText(text)).toBeTruthy();
});

test('a new load of the results clears their failure, also where no advert is configured for them', async () => {
  const app = await startApp({ config: { ads: { formulaOne: {} } as never } });
  app.renderScreen(ResultsScreen);
  // No answer was set for the results, so this first load fails.
  await wait();
  expect(screen.getByText('Failed to Load Formula One Results')).toBeTruthy();
  // A held answer keeps the second load under way, which leaves time to see the waiting text in
  // place of the failure.
  const answer = network.hold(/formulaone\/results/);
  app.dispatch(loadResults(2030));
  await wait();
  expect(screen.getByText('Fetching Results...')).toBeTruthy();
  await answer[0]?.answer({
    data: [
      { date: '2030-03-07T12:00:00', grandPrix: 'Australia', podium: ['Al', 'Bo'] },
      { date: 'soon', grandPrix: 'China', podium: ['15:00'] },
      { grandPrix: 'Japan' },
    ],
  });
  // A text has to match as a whole, so the lone '15:00' must stand without a number, unlike '2.
  // Bo'. Japan, with neither date nor podium, must still get its row.
  for (const text of ['07 Mar 2030', '2. Bo', '15:00', 'Japan']) expect(screen.getByText(text)).toBeTruthy();
  // dayjs writes 'Invalid Date' for a date it can't read.
  expect(screen.queryByText(/Invalid|Failed/)).toBeNull();
});
