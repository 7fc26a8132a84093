/*
 * Describes the operations for live matches and Formula One and the shape of their answers. Three
 * sports share one type for a match, in which the parts of each sport are optional, while a race
 * holds its sessions and each session its leaderboard. The twin on this machine builds its data to
 * these same types, so a change here reaches both sides.
 */
import { apiClass } from './client';
import { get } from './operation';

export interface Sides<Entry> {
  homeTeam: Entry[];
  awayTeam: Entry[];
}
export interface MatchTeam {
  name: string;
  logo: string;
  /**
   * Text where a number won't do: a cricket side can stand at "257/5" or "Yet to bat".
   */
  score: string | number;
}
export interface ScoringEntry {
  scoreTime: number;
  playerName: string;
}
/** "Y" is a yellow card, "R" a red one. */
export interface CardEntry extends ScoringEntry {
  cardType: string;
}
export interface SquadPlayer {
  playerName: string;
  playerNumber: number;
  isSubstitute: boolean;
}
/**
 * The two sides' figures are kept per innings, so a player can appear in more than one.
 */
export interface Batsman {
  name: string;
  /** How he was out, "not out" or "-". */
  wicket: string;
  runs: number;
  balls: number;
  fours: number;
  sixes: number;
}
export interface Bowler {
  name: string;
  overs: number;
  maidens: number;
  runs: number;
  wickets: number;
}
export interface Innings {
  number: string | number;
  battingTeam: string;
  batsmen: Batsman[];
  bowlers: Bowler[];
}

/**
 * Nothing is certain to be there, not even the scorecard. Which lists to expect depends on the
 * sport whose operation was called.
 */
export interface LiveMatchDetails {
  /**
   * Either side may be missing, but a scorecard has a status, such as "Half-time" or "74'".
   */
  scorecard?: { homeTeam?: MatchTeam; awayTeam?: MatchTeam; matchStatus: string };
  commentary?: { minutes: string | number; text: string }[];
  // Cricket
  matchInfo?: { toss: string; manOfMatch: string };
  umpires?: { name: string; position: string }[];
  inningsList?: Innings[];
  // Football
  goalScorers?: Sides<ScoringEntry>;
  // Rugby
  tryScorers?: Sides<ScoringEntry>;
  dropGoalScorers?: Sides<ScoringEntry>;
  conversionScorers?: Sides<ScoringEntry>;
  penaltyScorers?: Sides<ScoringEntry>;
  // Football and rugby
  disciplines?: Sides<CardEntry>;
  /**
   * Starters and substitutes share one list for each side; `isSubstitute` tells them apart.
   */
  squads?: Sides<SquadPlayer>;
}

/** The two further arguments select a part of the match; nothing uses them yet. */
export const LiveApi = apiClass({
  v1LiveMatchRugbyIdGet: get('/v1/live/match/rugby/{id}?{from?}&{to?}').gives<LiveMatchDetails>(),
  v1LiveMatchCricketIdGet: get('/v1/live/match/cricket/{id}?{from?}&{to?}').gives<LiveMatchDetails>(),
  v1LiveMatchFootballIdGet: get('/v1/live/match/football/{id}?{from?}&{to?}').gives<LiveMatchDetails>(),
});

/**
 * The list may come ordered by team, so sort by `points` to show a ranking.
 */
export interface DriverStandingModel {
  playerName: string;
  playerId: string;
  teamName: string;
  points: number;
  /**
   * Missing where there is no flag for the driver's nation.
   */
  image?: string;
}
export interface ConstructorStanding {
  teamName: string;
  teamId: string;
  points: number;
}
export interface RaceResult {
  date: string;
  grandPrix: string;
  /**
   * Names of drivers, the winner first.
   */
  podium: string[];
}
export interface ScheduledRace {
  dateTime: string;
  grandPrix: string;
}
/**
 * Positions are text, and as text "10" sorts before "9". "R" gives NaN when converted, so retired
 * drivers need a case of their own.
 */
export interface LeaderboardEntry {
  /** "1" to "20", or "R" for a driver who retired. */
  position: string;
  playerName: string;
  teamName: string;
  driverNationalityImage: string;
  /**
   * The winner has the time of the whole race, such as "1:24:10.199".
   */
  time: string;
  /**
   * For those behind the winner, without a sign, as in "2.345".
   */
  gap: string;
  pits: number;
  laps: number;
}
export interface RaceSession {
  raceId: string;
  raceSessionId: string;
  /** "RACE", "GRID", "QUALIFYING 3" to "1", "PRACTICE 3" to "1". */
  name: string;
  status: number;
  laps: number;
  lastUpdated: string;
  /**
   * The same start in two forms: the time at the track and the one in South Africa.
   */
  localDateTime: string;
  sastDateTime: string;
  hasCommentary: boolean;
  commentary: { lastUpdated: string; commentaryText: string; lapOrTime: string }[];
  leaderboards: LeaderboardEntry[];
}
export interface Race {
  name: string;
  venue: string;
  year: number;
  totalLaps: number;
  /**
   * The track itself is there, but each fact about it may be missing.
   */
  track: {
    imageUrl?: string;
    length?: string;
    lapRecordDriver?: string;
    lapRecordTime?: string;
    lapRecordYear?: string;
  };
  raceSessions: RaceSession[];
}

/**
 * `{year:number}` makes the argument a number; the ids of race and session are text, even where
 * they look like numbers. The schedule takes no year. A race comes wrapped in an object and may be
 * missing from it, while a session comes bare.
 */
export const FormulaOneApi = apiClass({
  v1FormulaOneResultsYearGet: get('/v1/formulaone/results/{year:number}').gives<RaceResult[]>(),
  v1FormulaOneStandingsDriversYearGet: get('/v1/formulaone/standings/drivers/{year:number}').gives<
    DriverStandingModel[]
  >(),
  v1FormulaOneStandingsTeamYearGet: get('/v1/formulaone/standings/team/{year:number}').gives<ConstructorStanding[]>(),
  v1FormulaOneScheduleGet: get('/v1/formulaone/schedule').gives<ScheduledRace[]>(),
  v1FormulaOneRaceRaceIdGet: get('/v1/formulaone/race/{raceId}').gives<{ race?: Race }>(),
  v1FormulaOneSessionRaceIdRaceSessionIdGet: get(
    '/v1/formulaone/session/{raceId}/{raceSessionId}',
  ).gives<RaceSession>(),
});
