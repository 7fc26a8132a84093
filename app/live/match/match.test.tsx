/*
 * Checks the match view of a live sport article from the outside: it opens a feed with a match
 * attached, fakes the sport service's answer and reads the texts on the screen. Each test goes
 * through openMatch, which sets up the posts and the answer in openLive's callback, and then moves
 * between tabs and sections with press. The fixtures are shared but not changed, so no test
 * depends on another.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { network, wait } from '../../../start/testing';
import { connectionChanged } from '../../core';
import { openLive, postsOf, publish, settle } from '../testing';

const scorecard = { homeTeam: { name: 'Drovers', score: 2 }, awayTeam: { name: 'Mariners', score: 0 } };
/**
 * 25 entries make two full tens and a half one, and the minutes run from 24 down to 0.
 */
const commentary = Array.from({ length: 25 }, (_, index) => ({ minutes: 24 - index, text: `Remark ${index}` }));
const MATCH = /\/v1\/live\/match\//;

const openMatch = (st: string, answer: () => unknown) =>
  openLive(['a'], { gates: { sportLiveArticles: true } }, () => {
    publish('a', postsOf('a', 2), { st, mid: '7' });
    answer();
  });
const press = async (words: string) => {
  fireEvent.press(screen.getByText(words));
  await wait(500);
};
/**
 * The offset equals the content's height, so the list counts as scrolled to its end.
 */
const scrollToEnd = () =>
  fireEvent.scroll(screen.getByTestId('match'), {
    nativeEvent: { contentOffset: { y: 5000 }, contentSize: { height: 5000 } },
  });
const remarks = () => screen.queryAllByText(/^Remark/).length;

test('the commentary comes in tens, of a match that is asked for once', async () => {
  await openMatch('football', () => network.answer(MATCH, { data: { scorecard, commentary } }));
  expect(screen.getByText('2 - 0')).toBeTruthy();
  await press('COMMENTARY');
  // Each look comes before its scroll: 10 at first, 20 after one scroll, 25 after two, and a third
  // finds nothing more to add.
  for (const shown of [10, 20, 25, 25]) {
    expect(remarks()).toBe(shown);
    scrollToEnd();
  }
  // Minute 0 is read as an empty text, so 24 of the 25 remarks carry a minute.
  expect(screen.getAllByText(/^\d+m$/)).toHaveLength(24);
  await wait(30_000);
  expect(network.calls(MATCH)).toHaveLength(1);
});

test('who reaches the end of the commentary before it is there gets twenty', async () => {
  let answer: ReturnType<typeof network.hold> | undefined;
  await openMatch('rugby', () => {
    answer = network.hold(MATCH);
  });
  await press('COMMENTARY');
  scrollToEnd();
  // Two scrolls without data count as one step: 10 + 10 remarks, not all 25.
  scrollToEnd();
  await answer?.[0]?.answer({ data: { scorecard, commentary } });
  await settle();
  expect(remarks()).toBe(20);
});

test.each([
  ['the request fails', 'rugby', { status: 500 }],
  ['there is no scorecard', 'rugby', { data: { commentary } }],
  ['the sport is unknown', 'chess', { data: { scorecard } }],
])('when %s the feed works, nothing spins, and the scorecard says so', async (_, sport, answer) => {
  await openMatch(sport, () => network.answer(MATCH, answer));
  expect(screen.getByText('a 2')).toBeTruthy();
  await press('SCORECARD');
  expect(screen.getByText('There was an error loading the scorecard')).toBeTruthy();
  expect(screen.UNSAFE_queryAllByType('ActivityIndicator' as never)).toEqual([]);
});

test.each(['a tab', 'the connection'])('a match whose request failed is asked for again with %s', async (reason) => {
  const { app } = await openMatch('rugby', () => network.answer(MATCH, 'no connection'));
  await press('SCORECARD');
  expect(screen.getByText('There was an error loading the scorecard')).toBeTruthy();
  network.answer(MATCH, { data: { scorecard, commentary } });
  // Going offline and online again must set off a new request, just as opening another tab does.
  if (reason === 'a tab') await press('COMMENTARY');
  else for (const isConnected of [false, true]) act(() => void app.dispatch(connectionChanged(isConnected)));
  await settle();
  expect(screen.getByText('2 - 0')).toBeTruthy();
});

test('a football scorecard counts both sides, and its sections open each by itself', async () => {
  const card = (cardType: string, playerName: string) => ({ cardType, playerName, scoreTime: 30 });
  const data = {
    scorecard,
    goalScorers: { homeTeam: [{ scoreTime: 12, playerName: 'Wiid' }] },
    disciplines: { awayTeam: [card('Y', 'Cele'), card('B', 'Duma')] },
  };
  await openMatch('football', () => network.answer(MATCH, { data }));
  await press('SCORECARD');
  expect(screen.getByRole('button', { name: /Goals/ })).toHaveTextContent(/^1Goals0/);
  expect(screen.getByRole('button', { name: /Yellow/ })).toHaveTextContent(/^0Yellow Cards1/);
  expect(screen.queryByText("Cele 30'")).toBeNull();
  await press('Yellow Cards');
  // Goals stands open unasked and stays open beside Yellow Cards, which makes two rows. Duma's
  // card is of type B, which has no section.
  expect(screen.getAllByText(/^12' Wiid$|^Cele 30'$|Duma/)).toHaveLength(2);
});

test('innings stand in the order of their numbers, whatever else the answer lacks', async () => {
  const batsmen = [{ name: 'Tyala', wicket: 'b Rooke' }, { name: 'Salie', wicket: 'NOT OUT' }, {}];
  // Numbers and a text are mixed here. Sorted as texts, 10 would come before 2.
  const inningsList = ['2', 10, 1].map((number) => ({ number, battingTeam: `Side ${number}`, batsmen }));
  await openMatch('cricket', () => network.answer(MATCH, { data: { scorecard, inningsList } }));
  await press('SCORECARD');
  const titles = screen.getAllByText(/Innings$/).map(({ props }) => props.children);
  expect(titles).toEqual(['Side 1 Innings', 'Side 2 Innings', 'Side 10 Innings']);
  await press('Side 2 Innings');
  expect(screen.getAllByText(/^(out|NOT OUT)$/)).toHaveLength(2);
  expect(screen.queryByText(/undefined|NaN/)).toBeNull();
});
