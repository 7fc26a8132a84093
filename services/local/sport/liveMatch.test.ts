/*
 * Checks the score, status and newest remark of one football match at five moments.
 */
import { matchDetails } from './liveMatch';
import { matches } from './matches';

// South Africa against Morocco, played anew every two hours.
const match = matches.find(({ id }) => id === '4813');
const at = (minutes: number) => {
  if (!match) throw new Error('The match is gone');
  const { scorecard, commentary } = matchDetails(match, minutes * 60_000);
  return [scorecard?.homeTeam?.score, scorecard?.awayTeam?.score, scorecard?.matchStatus, commentary?.[0]?.minutes];
};

// Half-time is expected to stand at minute 45, and the row for 121 minutes expects a new match,
// back at 0–0.
it.each([
  [20, [1, 0, "20'", 19]],
  [50, [1, 1, 'Half-time', 45]],
  [75, [1, 1, "60'", 56]],
  [115, [2, 1, 'Full time', 93]],
  [121, [0, 0, "1'", 1]],
])('%i minutes after kick-off', (minutes, expected) => {
  expect(at(minutes)).toEqual(expected);
});
