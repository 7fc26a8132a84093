import type { LeaderboardEntry, Race, RaceSession } from '../../sport';
import { chance } from '../chance';
import { finishers } from './seasons';

const NOT_STARTED = 0;
const IN_PROGRESS = 1;
const FINISHED = 2;
const LAPS = 58;
const RACE_TIME = 7200_000;
const HOUR = 3600_000;

/** One race is over, one is being driven: it begins anew every two hours. */
export const races = [
  { id: '1103', name: 'Abu Dhabi Grand Prix', venue: 'Desert Bay Circuit', isLive: false },
  { id: '1104', name: 'Kalahari Grand Prix', venue: 'Red Dune Raceway', isLive: true },
];
type RaceSeed = (typeof races)[number];

/** Newest first, as the service sends them, with the hours before the race. */
const sessionNames: [id: string, name: string, hoursBefore: number][] = [
  ['9', 'RACE', 0],
  ['8', 'GRID', 1],
  ['7', 'QUALIFYING 3', 22],
  ['6', 'QUALIFYING 2', 22.4],
  ['5', 'QUALIFYING 1', 22.8],
  ['4', 'PRACTICE 3', 26],
  ['3', 'PRACTICE 2', 46],
  ['2', 'PRACTICE 1', 50],
];

const lapTime = (seconds: number) => `${Math.floor(seconds / 60)}:${(seconds % 60).toFixed(3).padStart(6, '0')}`;

const started = ({ isLive }: RaceSeed) =>
  isLive ? Math.floor(Date.now() / RACE_TIME) * RACE_TIME : Date.now() - 4 * 24 * HOUR;

function leaderboard(
  race: RaceSeed,
  name: string,
  laps: number,
  flagOf: (nation: string) => string,
): LeaderboardEntry[] {
  // The order of a race that is being driven changes every ten laps.
  const order = finishers(
    race.id,
    name === 'GRID' ? 'QUALIFYING 3' : name,
    name === 'RACE' ? Math.floor(laps / 10) : 0,
  );
  const drivers = name === 'QUALIFYING 3' ? order.slice(0, 10) : name === 'QUALIFYING 2' ? order.slice(0, 15) : order;
  let gap = 0;
  return drivers.map((driver, index) => {
    const next = chance(race.id, name, driver.name);
    gap += index ? next() * (name === 'RACE' ? 4 : 0.25) : 0;
    const isOut = name === 'RACE' && index >= drivers.length - 2 && laps > 20;
    return {
      position: isOut ? 'R' : String(index + 1),
      playerName: driver.name,
      teamName: driver.team,
      driverNationalityImage: flagOf(driver.nation),
      time: isOut ? '' : lapTime(84.6 + gap / (name === 'RACE' ? 20 : 1)),
      gap: isOut || !index ? '' : `+${gap.toFixed(3)}`,
      pits: name === 'RACE' ? Math.min(2, Math.floor((laps + next() * 8) / 22)) : 0,
      laps: isOut ? 17 + index : name === 'RACE' ? laps : Math.round(12 + next() * 14),
    };
  });
}

const remarks: [lap: number, text: string][] = [
  [1, 'Everyone gets through the first corner, some of them on the outside of it.'],
  [9, 'A board has come loose at turn 9. The marshals have it.'],
  [18, 'The first stops. Two seconds and a bit, no drama.'],
  [27, 'Yellow flags: Brightwater have parked one on the grass.'],
  [36, 'Four cars within two seconds. Nobody looks after their tyres any more.'],
  [47, 'Second stops for the leaders.'],
  [57, 'Last lap.'],
  [58, 'Chequered flag.'],
];

export function raceSession(
  race: RaceSeed,
  sessionId: string,
  flagOf: (nation: string) => string,
): RaceSession | undefined {
  const [id, name = '', hoursBefore = 0] = sessionNames.find(([each]) => each === sessionId) ?? [];
  if (!id) return undefined;
  const start = started(race);
  const isRace = name === 'RACE';
  const laps = race.isLive ? Math.min(LAPS, Math.floor(((Date.now() - start) / RACE_TIME) * 72)) : LAPS;
  const status = !isRace || laps === LAPS ? FINISHED : laps ? IN_PROGRESS : NOT_STARTED;
  const dateTime = new Date(start - hoursBefore * HOUR).toISOString();
  const done = new Date(
    isRace && race.isLive ? Math.floor(Date.now() / 60_000) * 60_000 : start - hoursBefore * HOUR + HOUR,
  );
  const told = isRace ? remarks.filter(([lap]) => lap <= laps) : [];
  return {
    raceId: race.id,
    raceSessionId: id,
    name,
    status,
    laps: isRace ? laps : 0,
    lastUpdated: done.toISOString(),
    localDateTime: dateTime,
    sastDateTime: dateTime,
    hasCommentary: told.length > 0,
    commentary: told
      .map(([lap, commentaryText]) => ({
        lastUpdated: new Date(start + (lap / 72) * RACE_TIME).toISOString(),
        commentaryText,
        lapOrTime: `Lap ${lap}`,
      }))
      .reverse(),
    leaderboards: status === NOT_STARTED ? [] : leaderboard(race, name, laps, flagOf),
  };
}

export const raceDetails = (race: RaceSeed, imageUrl: string, flagOf: (nation: string) => string): Race => ({
  name: race.name,
  venue: race.venue,
  year: new Date(started(race)).getFullYear(),
  totalLaps: LAPS,
  track: {
    imageUrl,
    length: '5.281 km',
    lapRecordDriver: 'Joona Lehtiranta',
    lapRecordTime: '1:24.319',
    lapRecordYear: String(new Date().getFullYear() - 1),
  },
  raceSessions: sessionNames.flatMap(([id]) => raceSession(race, id, flagOf) ?? []),
});
