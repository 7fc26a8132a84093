/*
 * Gives meaning to the service's session names and status numbers. A name is normalised and looked
 * up to find the session's kind, which is the key under which the state stores it. A status number
 * is an index into the list of states, and isOver and hasBegun compare the state found there. The
 * last helper decides whether a loaded race is out of date.
 */
import { timeOf } from '../values';
import type { FormulaOneRaceModel, FormulaOneSessionModel } from './records';

export const RaceSessionEnum = {
  UNRECOGNIZED: 'UNRECOGNIZED',
  RACE: 'RACE',
  GRID: 'GRID',
  QUALIFYING_3: 'QUALIFYING_3',
  QUALIFYING_2: 'QUALIFYING_2',
  QUALIFYING_1: 'QUALIFYING_1',
  PRACTICE_3: 'PRACTICE_3',
  PRACTICE_2: 'PRACTICE_2',
  PRACTICE_1: 'PRACTICE_1',
} as const;
export type SessionKind = keyof typeof RaceSessionEnum;
export type ByKind<Value> = Partial<Record<SessionKind, Value>>;

/** In the order of the service's numbers, from 0. */
export const FormulaOneSessionStatusEnum = {
  NOT_STARTED: 'NOT_STARTED',
  IN_PROGRESS: 'IN_PROGRESS',
  FINISHED: 'FINISHED',
  FORMATION_LAP: 'FORMATION_LAP',
  STOPPED: 'STOPPED',
  SAFETY_CAR: 'SAFETY_CAR',
  PODIUM: 'PODIUM',
} as const;
export type SessionState = keyof typeof FormulaOneSessionStatusEnum;

/**
 * The position in this array is the service's number, so reordering the object above or inserting
 * into it would shift the meaning of the numbers.
 */
const states = Object.values(FormulaOneSessionStatusEnum);

/**
 * A missing number becomes -1, which no array element has, so it gives `undefined`, as does a
 * number past the end: 2 gives 'FINISHED', 7 gives nothing.
 */
const getSessionEnum = ({ from }: { from?: number }): SessionState | undefined => states[from ?? -1];

export const FormulaOneSessionStatusHelper = {
  getSessionEnum,
  getSessionStatus: ({ from }: { from: SessionState }) => (states.includes(from) ? states.indexOf(from) : undefined),
  compare: ({ toMatch, status }: { toMatch?: number; status?: SessionState[] }) =>
    status?.some((state) => state === getSessionEnum({ from: toMatch })) ?? false,
};

export const isOver = ({ status }: FormulaOneSessionModel) =>
  FormulaOneSessionStatusHelper.compare({ toMatch: status, status: ['FINISHED', 'PODIUM'] });

/**
 * A session of missing or unknown status counts as begun, since only 'NOT_STARTED' is ruled out.
 * The same session isn't over either.
 */
export const hasBegun = ({ status }: FormulaOneSessionModel) =>
  !FormulaOneSessionStatusHelper.compare({ toMatch: status, status: ['NOT_STARTED'] });

/** Its table or its commentary is there; `hasContent` may only promise one. */
export const hasRows = ({ leaderboards, commentary }: FormulaOneSessionModel) =>
  Boolean(leaderboards?.length || commentary?.length);

export const hasContent = ({ hasCommentary, leaderboards }: FormulaOneSessionModel) =>
  Boolean(hasCommentary || leaderboards?.length);

export const SESSION_ID_RACE = 'RACE';
export const SESSION_ID_GRID = 'GRID';
export const SESSION_ID_QUALIFYING_3 = 'QUALIFYING 3';
export const SESSION_ID_QUALIFYING_2 = 'QUALIFYING 2';
export const SESSION_ID_QUALIFYING_1 = 'QUALIFYING 1';
export const SESSION_ID_PRACTICE_3 = 'PRACTICE 3';
export const SESSION_ID_PRACTICE_2 = 'PRACTICE 2';
export const SESSION_ID_PRACTICE_1 = 'PRACTICE 1';

const kinds = new Map<string, SessionKind>([
  [SESSION_ID_RACE, 'RACE'],
  [SESSION_ID_GRID, 'GRID'],
  [SESSION_ID_QUALIFYING_3, 'QUALIFYING_3'],
  [SESSION_ID_QUALIFYING_2, 'QUALIFYING_2'],
  [SESSION_ID_QUALIFYING_1, 'QUALIFYING_1'],
  [SESSION_ID_PRACTICE_3, 'PRACTICE_3'],
  [SESSION_ID_PRACTICE_2, 'PRACTICE_2'],
  [SESSION_ID_PRACTICE_1, 'PRACTICE_1'],
]);

/**
 * The lookup is exact, so case and outer spaces are evened out first: " Practice 1 " becomes
 * "PRACTICE 1". A missing name becomes empty text.
 */
const nameOf = ({ name = '' }: FormulaOneSessionModel) => name.trim().toUpperCase();

export const FormulaOneSessionEnumHelper = {
  // Unlike mapSessionsToEnum, this warns about an unknown name and still returns a kind, so the
  // caller has a key to use.
  findEnumBySessionModel: (session: FormulaOneSessionModel): SessionKind => {
    const kind = kinds.get(nameOf(session));
    if (!kind) console.warn(`Unrecognized FormulaOne Session name, ${nameOf(session)}`);
    return kind ?? RaceSessionEnum.UNRECOGNIZED;
  },
  /** Sessions of an unknown name are left out. */
  mapSessionsToEnum: (sessions: FormulaOneSessionModel[] = []): ByKind<FormulaOneSessionModel> =>
    Object.fromEntries(
      sessions.flatMap((session) => {
        // An empty array from flatMap adds no entry. If two sessions have the same kind, the later
        // one wins in Object.fromEntries.
        const kind = kinds.get(nameOf(session));
        return kind ? [[kind, session]] : [];
      }),
    ),
};

/**
 * A null `lastUpdate` means that no race has been loaded, and that counts as an update. Otherwise
 * one strictly newer session is enough: with a last update of 1000, a session at 1000 changes
 * nothing and one at 1001 does.
 */
export const FormulaOneCheckUpdateHelper = {
  /** Sets the service's times against the device's. A session without a time counts as unchanged. */
  isUpdateAvailable: (race: FormulaOneRaceModel | undefined, lastUpdate: number | null) =>
    lastUpdate === null ||
    (race?.raceSessions ?? []).some(({ lastUpdated }) => (timeOf(lastUpdated) ?? 0) > lastUpdate),
};
