/*
 * Defines the messages by which Formula One data is asked for and delivered. A load action carries
 * what the request needs, and its answer comes back as a matching complete or failed action. The
 * season lists are separate loads, while following a race leads on to its sessions. The creators
 * only build objects; the requests are made by the effects that listen for these types.
 */
import { carrying, plain } from '../../core';
import type { MadeBy } from '../../core/types';
import type { FormulaOneRaceModel, FormulaOneSessionModel, ResultModel, ScheduleModel, StandingModel } from './records';
import type { SessionKind } from './sessions';

export const STATE_KEY = 'formulaOne';

/**
 * `as const` keeps each value a literal type. As plain strings they couldn't tell one payload from
 * another.
 */
export const Types = {
  LOAD_DRIVER_STANDINGS: 'formula-one/LOAD_DRIVER_STANDINGS',
  LOAD_DRIVER_STANDINGS_COMPLETE: 'formula-one/LOAD_DRIVER_STANDINGS_COMPLETE',
  LOAD_DRIVER_STANDINGS_FAILED: 'formula-one/LOAD_DRIVER_STANDINGS_FAILED',
  LOAD_TEAM_STANDINGS: 'formula-one/LOAD_TEAM_STANDINGS',
  LOAD_TEAM_STANDINGS_COMPLETE: 'formula-one/LOAD_TEAM_STANDINGS_COMPLETE',
  LOAD_TEAM_STANDINGS_FAILED: 'formula-one/LOAD_TEAM_STANDINGS_FAILED',
  LOAD_SCHEDULE: 'formula-one/LOAD_SCHEDULE',
  LOAD_SCHEDULE_COMPLETE: 'formula-one/LOAD_SCHEDULE_COMPLETE',
  LOAD_SCHEDULE_FAILED: 'formula-one/LOAD_SCHEDULE_FAILED',
  LOAD_RESULTS: 'formula-one/LOAD_RESULTS',
  LOAD_RESULTS_COMPLETE: 'formula-one/LOAD_RESULTS_COMPLETE',
  LOAD_RESULTS_FAILED: 'formula-one/LOAD_RESULTS_FAILED',
  CLEAR_AND_LOAD_RACE: 'formula-one/CLEAR_AND_LOAD_RACE',
  CHECK_FOR_UPDATE: 'formula-one/CHECK_FOR_UPDATE',
  CHECK_FOR_UPDATE_COMPLETE: 'formula-one/CHECK_FOR_UPDATE_COMPLETE',
  CHECK_FOR_UPDATE_FAILED: 'formula-one/CHECK_FOR_UPDATE_FAILED',
  LOAD_RACE: 'formula-one/LOAD_RACE',
  LOAD_RACE_COMPLETE: 'formula-one/LOAD_RACE_COMPLETE',
  LOAD_RACE_FAILED: 'formula-one/LOAD_RACE_FAILED',
  LOAD_RACE_SESSION: 'formula-one/LOAD_RACE_SESSION',
  LOAD_RACE_SESSION_COMPLETE: 'formula-one/LOAD_RACE_SESSION_COMPLETE',
  LOAD_RACE_SESSION_FAILED: 'formula-one/LOAD_RACE_SESSION_FAILED',
} as const;

/**
 * `error` is unknown because a promise can reject with any value.
 */
export interface Failure {
  message: string;
  error: unknown;
}

/**
 * The outer call fixes the type, the inner one fills the payload. `loadResults(2020)` carries `{
 * year: 2020 }`; without an argument the year is undefined and is handed on like that.
 */
const ofYear =
  <Type extends string>(type: Type) =>
  (year?: number) => ({ type, payload: { year } });
/**
 * The race id is a number here and is turned into text only for the request.
 */
const ofRace =
  <Type extends string>(type: Type) =>
  (raceId: number) => ({ type, payload: { raceId } });
/**
 * Takes message and error as two arguments, unlike the failures made with `carrying`, which take
 * one `Failure` object.
 */
const failing =
  <Type extends string>(type: Type) =>
  (message: string, error: unknown) => ({ type, payload: { message, error } });

export const loadDriverStandings = ofYear(Types.LOAD_DRIVER_STANDINGS);
export const loadDriverStandingsComplete = (driverStandings: StandingModel[]) => ({
  type: Types.LOAD_DRIVER_STANDINGS_COMPLETE,
  payload: { driverStandings },
});
/**
 * `<Failure>` without a call only fixes the payload's type; the result is still a function.
 */
export const loadDriverStandingsFailed = carrying(Types.LOAD_DRIVER_STANDINGS_FAILED)<Failure>;

export const loadTeamStandings = ofYear(Types.LOAD_TEAM_STANDINGS);
export const loadTeamStandingsComplete = (teamStandings: StandingModel[]) => ({
  type: Types.LOAD_TEAM_STANDINGS_COMPLETE,
  payload: { teamStandings },
});
export const loadTeamStandingsFailed = carrying(Types.LOAD_TEAM_STANDINGS_FAILED)<Failure>;

/**
 * The schedule takes no year, so there is no payload to give.
 */
export const loadSchedule = plain(Types.LOAD_SCHEDULE);
export const loadScheduleComplete = (schedule: ScheduleModel[]) => ({
  type: Types.LOAD_SCHEDULE_COMPLETE,
  payload: { schedule },
});
export const loadScheduleFailed = carrying(Types.LOAD_SCHEDULE_FAILED)<Failure>;

export const loadResults = ofYear(Types.LOAD_RESULTS);
export const loadResultsComplete = (results: ResultModel[]) => ({
  type: Types.LOAD_RESULTS_COMPLETE,
  payload: { results },
});
export const loadResultsFailed = carrying(Types.LOAD_RESULTS_FAILED)<Failure>;

/** Follows this race from now on, in place of the one that was followed. */
export const clearAndLoadRace = ofRace(Types.CLEAR_AND_LOAD_RACE);

/**
 * Only finds out whether there is something newer. It doesn't load the race, so a positive answer
 * needs a `loadRace` to follow.
 */
export const checkForUpdate = ofRace(Types.CHECK_FOR_UPDATE);
export const checkForUpdateComplete = (isUpdateAvailable: boolean) => ({
  type: Types.CHECK_FOR_UPDATE_COMPLETE,
  payload: { isUpdateAvailable },
});
export const checkForUpdateFailed = failing(Types.CHECK_FOR_UPDATE_FAILED);

/**
 * On its own this leaves session requests under way alone; only `clearAndLoadRace` drops them.
 */
export const loadRace = ofRace(Types.LOAD_RACE);
/**
 * `loadedAt` is the time at which this action is made, not one given by the service. The action
 * also ends a running check and starts the loading of the sessions.
 */
export const loadRaceComplete = (race: FormulaOneRaceModel) => ({
  type: Types.LOAD_RACE_COMPLETE,
  payload: { race, loadedAt: Date.now() },
});
export const loadRaceFailed = failing(Types.LOAD_RACE_FAILED);

/**
 * Both ids are text here, as the sessions of a loaded race supply them.
 */
export const loadRaceSession = (raceId: string, sessionId: string, sessionEnum: SessionKind) => ({
  type: Types.LOAD_RACE_SESSION,
  payload: { raceId, sessionId, sessionEnum },
});
/** A session can answer under another name than the one that it was `askedAs`. */
export const loadRaceSessionComplete = (
  session: FormulaOneSessionModel,
  sessionEnum: SessionKind,
  askedAs = sessionEnum,
) => ({ type: Types.LOAD_RACE_SESSION_COMPLETE, payload: { session, sessionEnum, askedAs } });
/**
 * With no answer to read a name from, `sessionEnum` is the name that the session was asked under.
 */
export const loadRaceSessionFailed = (sessionEnum: SessionKind, message: string, error: unknown) => ({
  type: Types.LOAD_RACE_SESSION_FAILED,
  payload: { message, error, sessionEnum },
});

/**
 * Merges this module's exports into the app-wide action types, so a creator has to be exported to
 * count among them.
 */
declare module '../../core/types' {
  interface Actions {
    formulaOne: MadeBy<typeof import('./actions')>;
  }
}
