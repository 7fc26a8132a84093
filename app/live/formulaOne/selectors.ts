/*
 * Reads the Formula One branch of the state: the season lists and the followed race. The four
 * lists get the same set of selectors from partsOf, while those for the race go through event.
 * Selectors by kind are curried: they take the session kind first and return a function of the
 * state.
 */
import type { RootState } from '../../core/types';
import type { Failure } from './actions';
import type { FormulaOneSessionModel } from './records';
import { hasRows, isOver, type SessionKind } from './sessions';
import type { SeasonList } from './slice';

/**
 * The order of this tuple is a contract: the destructurings below pick data, loading, failure flag
 * and error data by position. `as const` keeps it a tuple, so each name gets the type of its own
 * part.
 */
const partsOf = <Entry>(list: (state: RootState) => SeasonList<Entry>) =>
  [
    (state: RootState) => list(state).data,
    (state: RootState) => list(state).loading,
    (state: RootState) => list(state).loadFailed,
    (state: RootState) => list(state).errorData,
  ] as const;

export const [driverStandings, loadingDriverStandings, failedToLoadDriverStandings, loadDriverStandingsErrorData] =
  partsOf(({ formulaOne }) => formulaOne.driverStandings);
export const [teamStandings, loadingTeamStandings, failedToLoadTeamStandings, loadTeamStandingsErrorData] = partsOf(
  ({ formulaOne }) => formulaOne.teamStandings,
);
export const [schedule, loadingSchedule, failedToLoadSchedule, loadScheduleErrorData] = partsOf(
  ({ formulaOne }) => formulaOne.schedule,
);
export const [results, loadingResults, failedToLoadResults, loadResultsErrorData] = partsOf(
  ({ formulaOne }) => formulaOne.results,
);

const event = (state: RootState) => state.formulaOne.liveEvent;
/**
 * One shared object stands for a missing session or error, so repeated calls return the same
 * reference and a comparison by identity sees no change.
 */
const none = {};

export const followedRaceId = (state: RootState) => event(state).raceId;
export const race = (state: RootState) => event(state).race;
export const raceError = (state: RootState) => event(state).raceError;
export const isLoadingRace = (state: RootState) => event(state).isLoadingRace;
export const lastUpdated = (state: RootState) => event(state).lastUpdate;
export const isUpdateAvailable = (state: RootState) => event(state).isUpdateAvailable;
export const isLoading = (state: RootState) =>
  isLoadingRace(state) || Object.values(event(state).isLoadingRaceSessions).some(Boolean);

export const raceSessionByEnum =
  (kind: SessionKind) =>
  (state: RootState): FormulaOneSessionModel =>
    event(state).raceSessions[kind] ?? none;
export const isLoadingRaceSessionByEnum = (kind: SessionKind) => (state: RootState) =>
  event(state).isLoadingRaceSessions[kind] ?? false;
export const raceSessionErrorByEnum =
  (kind: SessionKind) =>
  (state: RootState): Partial<Failure> =>
    event(state).raceSessionErrors[kind] ?? none;

/** What to ask for again when a session's page is opened: it failed, and there is nothing to show instead. */
export const failedSession = (state: RootState, kind: SessionKind) => {
  // With nothing stored this is the shared empty object, so a failed session that never loaded
  // comes back as `{}`, which is truthy, and not as `undefined`.
  const session = raceSessionByEnum(kind)(state);
  const hasFailed = event(state).raceSessionErrors[kind] && !isLoadingRaceSessionByEnum(kind)(state);
  return hasFailed && !hasRows(session) ? session : undefined;
};

const beforeTheRace = [
  'PRACTICE_1',
  'PRACTICE_2',
  'PRACTICE_3',
  'QUALIFYING_1',
  'QUALIFYING_2',
  'QUALIFYING_3',
] as const;

/** The first session of the weekend that isn't over, or else the race. */
export const getLatestRaceSession = (state: RootState) => {
  // A session without a status counts as not over. With practice 1 and 2 at status 2 (finished)
  // and practice 3 at 0, practice 3 is returned; kinds that are not stored are skipped.
  const { raceSessions } = event(state);
  return (
    beforeTheRace.map((kind) => raceSessions[kind]).find((session) => session && !isOver(session)) ?? raceSessions.RACE
  );
};
