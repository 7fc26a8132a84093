import type { LeaderboardRow } from '../formulaOne/records';

export const positionToPoints: Record<string, number | ''> = {
  1: 25,
  2: 18,
  3: 15,
  4: 12,
  5: 10,
  6: 8,
  7: 6,
  8: 4,
  9: 2,
  10: 1,
  '-1': '',
};

export const pointsOf = ({ position }: LeaderboardRow) => {
  const place = position || '-1';
  return Object.hasOwn(positionToPoints, place) ? String(positionToPoints[place]) : '0';
};

const placeOf = ({ position }: LeaderboardRow) => Number.parseInt(position, 10);

/** Each driver once: the classified by their place, then the others by the laps that they drove. */
export const inOrder = (leaderboard: LeaderboardRow[]) => {
  const once = leaderboard.filter(
    (entry, index) => leaderboard.findIndex(({ playerName }) => playerName === entry.playerName) === index,
  );
  const isOut = (entry: LeaderboardRow) => Number.isNaN(placeOf(entry));
  return [
    ...once.filter((entry) => !isOut(entry)).sort((one, other) => placeOf(one) - placeOf(other)),
    ...once.filter(isOut).sort((one, other) => (other.laps ?? -1) - (one.laps ?? -1)),
  ];
};

/** In a race only the leader has a time. */
export const raceTimeOf = ({ position, time, gap }: LeaderboardRow) => {
  if (position === '1') return time;
  return position === 'R' ? 'DNF' : gap && `+${gap}`;
};
