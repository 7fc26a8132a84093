/*
 * Holds the Formula One state: four season lists and one followed race. The lists share the
 * reducer made by seasonList, where loading, failure and data replace one another. The race has
 * its own reducer, which keeps loading flags and errors per session kind, so that sessions can
 * load and fail independently. A clear action must come first to set the race's id; loading the
 * race then fills in its sessions, and later session actions replace them one by one.
 */
import { combineReducers } from '@reduxjs/toolkit';
import type { KnownAction } from '../../core/types';
import { type Failure, Types } from './actions';
import type { FormulaOneRaceModel, FormulaOneSessionModel, ResultModel, ScheduleModel, StandingModel } from './records';
import { type ByKind, FormulaOneSessionEnumHelper, hasBegun, type SessionKind } from './sessions';

export interface SeasonList<Entry> {
  data: Entry[];
  loading: boolean;
  loadFailed: boolean;
  errorData: Failure;
}

interface LiveEvent {
  /** The race that everything below belongs to. */
  raceId?: number;
  race: FormulaOneRaceModel;
  raceError: Partial<Failure>;
  isLoadingRace: boolean;
  /**
   * Keyed by kind and updated as sessions load, while `race.raceSessions` keeps the list as it
   * came with the race.
   */
  raceSessions: ByKind<FormulaOneSessionModel>;
  isLoadingRaceSessions: ByKind<boolean>;
  raceSessionErrors: ByKind<Failure>;
  /** When the race was last loaded, by the device's clock. */
  lastUpdate: number | null;
  isUpdateAvailable: boolean;
}

/**
 * Merges this branch into the core's RootState, so the selectors are typed without the core
 * importing this module.
 */
declare module '../../core/types' {
  interface RootState {
    formulaOne: {
      driverStandings: SeasonList<StandingModel>;
      teamStandings: SeasonList<StandingModel>;
      schedule: SeasonList<ScheduleModel>;
      results: SeasonList<ResultModel>;
      liveEvent: LiveEvent;
    };
  }
}

/** By points, then by the characters of the name. */
export const sortDrivers = (one: StandingModel, other: StandingModel) =>
  (other.points ?? -1) - (one.points ?? -1) ||
  Number(one.playerName > other.playerName) - Number(one.playerName < other.playerName);

/**
 * Both the initial state and the base for the next one: spreading it resets whatever a case
 * doesn't set.
 */
const noList = { data: [], loading: false, loadFailed: false, errorData: { message: '', error: null } };

const seasonList =
  <Entry>(
    load: string,
    failed: Extract<(typeof Types)[keyof typeof Types], `${string}_FAILED`>,
    loaded: (action: KnownAction) => Entry[] | false,
  ) =>
  (state: SeasonList<Entry> = noList, action: KnownAction): SeasonList<Entry> => {
    // The old rows are dropped as soon as loading starts, so a failure after it leaves an empty
    // list.
    if (action.type === load) return { ...noList, loading: true };
    if (action.type === failed) return { ...noList, loadFailed: true, errorData: action.payload };
    // `false` means that the action isn't this list's, and the state stays as it is. An empty
    // array is truthy, so an empty answer still ends the loading.
    const data = loaded(action);
    return data ? { ...noList, data } : state;
  };

const noEvent: LiveEvent = {
  race: {},
  raceError: {},
  isLoadingRace: false,
  raceSessions: {},
  isLoadingRaceSessions: {},
  raceSessionErrors: {},
  lastUpdate: null,
  isUpdateAvailable: false,
};

/** A race may list its sessions without their rows. Those that are known stay: loading the session anew may fail. */
const keepRows = (listed: ByKind<FormulaOneSessionModel>, known: ByKind<FormulaOneSessionModel>) => {
  const sessions = { ...listed };
  for (const kind of Object.keys(listed) as SessionKind[]) {
    // Copied before rows are filled in, because the listed session is also part of the action's
    // payload and of `race`.
    const session = { ...listed[kind] };
    // A session that hasn't started stays as listed, without rows from before.
    if (!hasBegun(session)) continue;
    // Table and commentary are filled in separately. If the list brings 20 table rows and no
    // commentary, the new table stays and the known commentary is added. Kinds that are no longer
    // listed are dropped, since the loop and the result start from `listed`.
    if (!session.leaderboards?.length) session.leaderboards = known[kind]?.leaderboards;
    if (!session.commentary?.length) session.commentary = known[kind]?.commentary;
    sessions[kind] = session;
  }
  return sessions;
};

const liveEvent = (state = noEvent, { type, payload }: KnownAction): LiveEvent => {
  switch (type) {
    // Starting from `noEvent` removes the previous race's sessions, flags and errors, so they
    // can't show under the new id.
    case Types.CLEAR_AND_LOAD_RACE:
      return { ...noEvent, raceId: payload.raceId };
    case Types.CHECK_FOR_UPDATE_COMPLETE:
      return { ...state, isUpdateAvailable: payload.isUpdateAvailable };
    case Types.LOAD_RACE:
      return { ...state, isLoadingRace: true };
    case Types.LOAD_RACE_COMPLETE:
      return {
        ...state,
        isLoadingRace: false,
        lastUpdate: payload.loadedAt,
        isUpdateAvailable: false,
        race: payload.race,
        raceError: {},
        raceSessions: keepRows(
          FormulaOneSessionEnumHelper.mapSessionsToEnum(payload.race.raceSessions),
          state.raceSessions,
        ),
        // All that have begun are loaded again.
        raceSessionErrors: {},
      };
    // The race, its sessions and `lastUpdate` stay, so what was loaded before can still be shown
    // beside the error.
    case Types.LOAD_RACE_FAILED:
      return { ...state, isLoadingRace: false, raceError: payload };
    case Types.LOAD_RACE_SESSION:
      return { ...state, isLoadingRaceSessions: { ...state.isLoadingRaceSessions, [payload.sessionEnum]: true } };
    // The session is stored under `sessionEnum`, but flags and errors are settled under `askedAs`
    // too. If the two differ, a flag set under the kind asked for would otherwise stay true and
    // keep isLoading true.
    case Types.LOAD_RACE_SESSION_COMPLETE:
      return {
        ...state,
        raceSessions: { ...state.raceSessions, [payload.sessionEnum]: payload.session },
        isLoadingRaceSessions: {
          ...state.isLoadingRaceSessions,
          [payload.sessionEnum]: false,
          [payload.askedAs]: false,
        },
        raceSessionErrors: {
          ...state.raceSessionErrors,
          [payload.sessionEnum]: undefined,
          [payload.askedAs]: undefined,
        },
      };
    // Only this kind's flag and error change; a session already stored keeps its rows, which is
    // why failedSession checks for them.
    case Types.LOAD_RACE_SESSION_FAILED:
      return {
        ...state,
        isLoadingRaceSessions: { ...state.isLoadingRaceSessions, [payload.sessionEnum]: false },
        raceSessionErrors: { ...state.raceSessionErrors, [payload.sessionEnum]: payload },
      };
    default:
      return state;
  }
};

/**
 * Drivers are sorted on a copy, since `sort` works in place and would alter the action's payload.
 * The `loaded` callbacks compare the type before they touch the payload, because these reducers
 * also receive actions of other kinds.
 */
export const formulaOneReducer = combineReducers({
  driverStandings: seasonList(
    Types.LOAD_DRIVER_STANDINGS,
    Types.LOAD_DRIVER_STANDINGS_FAILED,
    ({ type, payload }) =>
      type === Types.LOAD_DRIVER_STANDINGS_COMPLETE && [...payload.driverStandings].sort(sortDrivers),
  ),
  teamStandings: seasonList(
    Types.LOAD_TEAM_STANDINGS,
    Types.LOAD_TEAM_STANDINGS_FAILED,
    ({ type, payload }) => type === Types.LOAD_TEAM_STANDINGS_COMPLETE && payload.teamStandings,
  ),
  schedule: seasonList(
    Types.LOAD_SCHEDULE,
    Types.LOAD_SCHEDULE_FAILED,
    ({ type, payload }) => type === Types.LOAD_SCHEDULE_COMPLETE && payload.schedule,
  ),
  results: seasonList(
    Types.LOAD_RESULTS,
    Types.LOAD_RESULTS_FAILED,
    ({ type, payload }) => type === Types.LOAD_RESULTS_COMPLETE && payload.results,
  ),
  liveEvent,
});
