/*
 * Works out what the service says of a race weekend at a given moment. `raceDetails` asks
 * `raceSession` for every session; that one takes the stage of the race’s article from `stageOf`,
 * lets a state set on the control page overrule it, and derives laps, commentary and leaderboard
 * from the result. The set states come in with the weekend and are only read here.
 */
import type { LeaderboardEntry, Race, RaceSession } from '../../sport';
import { chance } from '../chance';
import type { NewsDay } from '../content/newsDay';
import { stageOf } from './clock';
import { raceRemarks, sessionRemarks } from './remarks';
import { finishers } from './seasons';

/** By the service's numbers. */
export const states = ['Not started', 'In progress', 'Finished', 'Formation lap', 'Stopped', 'Safety car', 'Podium'];
/**
 * These numbers are places in `states`, so the order of that list can’t change without them.
 */
const NOT_STARTED = 0;
const IN_PROGRESS = 1;
const FINISHED = 2;
const FORMATION_LAP = 3;
const PODIUM = 6;

const LAPS = 58;
/**
 * Over 58 laps this makes 5050.199 seconds, a winning time of 1:24:10.199.
 */
const LAP_SECONDS = 87.0724;
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

interface RaceSeed {
  id: string;
  name: string;
  venue: string;
  article: string;
  /** From the opening of its article to the start of the race. */
  minutesToStart: number;
  /** The laps that are driven, post by post of the article. */
  laps: [number, ...number[]];
  isSurveyed?: boolean;
}

/** Three invitation races: one is over, one is being driven, one lies ahead. */
// biome-ignore format: a table
export const races: RaceSeed[] = [
  { id: '1103', name: 'Highlands Grand Prix', venue: 'Maloti Mountain Circuit', article: 'formulaone-live-highlands-grand-prix', minutesToStart: 20, laps: [LAPS], isSurveyed: true },
  { id: '1104', name: 'Kalahari Grand Prix', venue: 'Red Dune Raceway', article: 'formulaone-live-kalahari-grand-prix', minutesToStart: 72, laps: [33, 36, 40, 44, 48, 53, 56, LAPS], isSurveyed: true },
  { id: '1105', name: 'Harbour Grand Prix', venue: 'Durban Street Circuit', article: 'formulaone-live-harbour-grand-prix', minutesToStart: 6 * 24 * 60, laps: [0] },
];

/** Newest first, as the service sends them, with the hours before the race. */
export const sessionNames: [id: string, name: string, hoursBefore: number][] = [
  ['9', 'RACE', 0],
  ['8', 'GRID', 1],
  ['7', 'QUALIFYING 3', 22],
  ['6', 'QUALIFYING 2', 22.4],
  ['5', 'QUALIFYING 1', 22.8],
  ['4', 'PRACTICE 3', 26],
  ['3', 'PRACTICE 2', 46],
  ['2', 'PRACTICE 1', 50],
];

/** States that the control page has set, by race and session: "1104 RACE". */
export type SetStates = Map<string, { status: number; at: number }>;

export interface Weekend {
  race: RaceSeed;
  day: NewsDay;
  set: SetStates;
  flagOf: (nation: string) => string;
}

/** "1:24.319", or with hours "1:24:10.199". */
const clockTime = (seconds: number) =>
  new Date(seconds * 1000)
    .toISOString()
    .slice(11, 23)
    .replace(/^(00:)?0?/, '');

function leaderboard({ race, flagOf }: Weekend, name: string, laps: number): LeaderboardEntry[] {
  const isRace = name === 'RACE';
  // The grid borrows the order and the gaps of the last qualifying session. It isn’t cut to ten,
  // because the cut below looks up the session’s own name, and a name without an entry keeps all
  // drivers.
  const timed = name === 'GRID' ? 'QUALIFYING 3' : name;
  // The order of a race changes every ten laps.
  const order = finishers(race.id, timed, isRace ? Math.floor(laps / 10) : 0);
  const starters = order.slice(0, { 'QUALIFYING 3': 10, 'QUALIFYING 2': 15 }[name]);
  const retired = isRace ? retirements.filter(([lap]) => lap <= laps) : [];
  const outAt = ({ name: driver }: { name: string }) => retired.find(([, each]) => each === driver)?.[0];
  let gap = 0;
  // Retired drivers go to the bottom. The gap grows from row to row, so the rows must be worked
  // out in this order.
  return [...starters.filter((driver) => !outAt(driver)), ...starters.filter(outAt)].map((driver, index) => {
    const next = chance(race.id, timed, driver.name);
    gap += index ? next() * (isRace ? 4 : 0.25) : 0;
    const out = outAt(driver);
    return {
      position: out ? 'R' : String(index + 1),
      playerName: driver.name,
      teamName: driver.team,
      driverNationalityImage: flagOf(driver.nation),
      time: out ? '' : clockTime((isRace ? laps * LAP_SECONDS : 84.6) + gap),
      gap: out || !index ? '' : gap.toFixed(3),
      pits: isRace ? Math.min(2, Math.floor(((out ?? laps) + 4 + next() * 6) / 26)) : 0,
      laps: out ?? (isRace ? laps : Math.round(12 + next() * 14)),
    };
  });
}

/**
 * Applies to every race and matches the race remarks for laps 44 and 56. Drivers are found by
 * their exact name. At lap 53 Halász is out and Wiegert still has a position.
 */
const retirements: [lap: number, driver: string][] = [
  [44, 'Viktor Halász'],
  [56, 'Jonas Wiegert'],
];

function commentaryOf(name: string, start: number, laps: number) {
  const entry = (at: number, lapOrTime: string, commentaryText: string) => ({
    lastUpdated: new Date(at).toISOString(),
    commentaryText,
    lapOrTime,
  });
  const told =
    name === 'RACE'
      ? raceRemarks
          .filter(([lap]) => lap <= laps)
          .map(([lap, text]) => entry(start + lap * LAP_SECONDS * 1000, `Lap ${lap}`, text))
      : sessionRemarks(name).map(([minute, text]) => entry(start + minute * MINUTE, `${minute} min`, text));
  // `map` has made a new array, so turning it round leaves the shared tables of remarks alone.
  return told.reverse();
}

export function raceSession(weekend: Weekend, sessionId: string): RaceSession | undefined {
  // An unknown id finds nothing, and the empty list leaves `id` undefined.
  const [id, name = '', hoursBefore = 0] = sessionNames.find(([each]) => each === sessionId) ?? [];
  if (!id) return undefined;
  const { race, day, set } = weekend;
  const { stage, openedAt, changedAt } = stageOf(day, race.article, race.laps);
  const start = openedAt + race.minutesToStart * MINUTE - hoursBefore * HOUR;
  const isRace = name === 'RACE';
  const chosen = set.get(`${race.id} ${name}`);
  // A set state wins. Without one, the first lap driven means that the earlier sessions are
  // finished, while the race itself runs until lap 58.
  const status = chosen?.status ?? (!stage ? NOT_STARTED : isRace && stage < LAPS ? IN_PROGRESS : FINISHED);
  const hasBegun = status !== NOT_STARTED;
  const isOver = status === FINISHED || status === PODIUM;
  // A race set to finished or podium at lap 33 jumps to all 58 laps, and a formation lap counts as
  // 0. One set going before any lap is driven shows lap 1.
  const laps = isOver ? LAPS : hasBegun && status !== FORMATION_LAP ? Math.max(1, stage) : 0;
  const commentary = hasBegun ? commentaryOf(name, start, laps) : [];
  // A session that is set back begins in an hour.
  const dateTime = new Date(chosen && !hasBegun ? Math.max(start, chosen.at + HOUR) : start).toISOString();
  return {
    raceId: race.id,
    raceSessionId: id,
    name,
    status,
    laps: isRace ? LAPS : 0,
    lastUpdated: new Date(Math.max(chosen?.at ?? 0, isRace ? changedAt : openedAt)).toISOString(),
    localDateTime: dateTime,
    sastDateTime: dateTime,
    hasCommentary: commentary.length > 0,
    commentary,
    leaderboards: hasBegun ? leaderboard(weekend, name, laps) : [],
  };
}

export function raceDetails(weekend: Weekend, imageUrl: string): Race {
  const { name, venue, isSurveyed } = weekend.race;
  const raceSessions = sessionNames.flatMap(([id]) => raceSession(weekend, id) ?? []);
  // The race is first in the list of sessions, so the year is that of its start.
  const year = new Date(raceSessions[0]?.localDateTime ?? Date.now()).getFullYear();
  const record = { lapRecordDriver: 'Joona Lehtiranta', lapRecordTime: '1:24.319', lapRecordYear: String(year) };
  return {
    name,
    venue,
    year,
    totalLaps: LAPS,
    track: { length: '5.281 km', ...(isSurveyed && { imageUrl, ...record }) },
    raceSessions,
  };
}
