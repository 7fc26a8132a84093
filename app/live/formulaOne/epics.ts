/*
 * Answers Formula One actions with requests to the API and sends the results back as actions.
 * Following a race runs as a chain: the clear leads to a load, the loaded race to one request for
 * each session that has begun. The season lists and the update check stand outside that chain. A
 * failed request becomes a failed action within its own inner stream, so the effect goes on
 * listening.
 */
import { catchError, defer, map, mergeMap, of, switchMap, takeUntil } from 'rxjs';
import { ofType, unhandledError } from '../../core';
import type { Action, Effect } from '../../core/types';
import { FormulaOneApi } from '../../framework';
import { translate } from '../../i18n';
import * as Actions from './actions';
import { Types } from './actions';
import { readRace, readResults, readSchedule, readSession, readStandings } from './records';
import { lastUpdated } from './selectors';
import { FormulaOneCheckUpdateHelper, FormulaOneSessionEnumHelper, hasBegun } from './sessions';

/**
 * The function is called without its object, so it must not depend on `this`.
 */
const { findEnumBySessionModel } = FormulaOneSessionEnumHelper;

/**
 * `defer` makes the call on subscription and turns an immediate throw into a stream error.
 * `catchError` stands after `map`, so an answer that `done` can't read also ends as `failed`.
 * Either way one action comes out, unless the caller drops the stream first.
 */
const ask = <Answer>(
  call: () => Promise<Answer>,
  done: (answer: Answer) => Action,
  failed: (error: unknown) => Action,
) =>
  defer(call).pipe(
    map(done),
    catchError((error) => of(failed(error))),
  );

/**
 * `switchMap` keeps only the latest request: if 2023 is asked for and then 2024, a late answer for
 * 2023 is ignored. The call itself isn't aborted.
 */
const loadDriverStandings: Effect = (actions) =>
  actions.pipe(
    ofType(Types.LOAD_DRIVER_STANDINGS),
    switchMap(({ payload }) =>
      ask(
        () => FormulaOneApi.listDriverStandingsByYear(payload.year),
        (answer) => Actions.loadDriverStandingsComplete(readStandings(answer)),
        (error) =>
          Actions.loadDriverStandingsFailed({
            message: translate('formulaOne~Failed to Load Formula One Driver Standings'),
            error,
          }),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * Teams go through the same reader as drivers, so a change to `readStandings` touches both.
 */
const loadTeamStandings: Effect = (actions) =>
  actions.pipe(
    ofType(Types.LOAD_TEAM_STANDINGS),
    switchMap(({ payload }) =>
      ask(
        () => FormulaOneApi.listConstructorStandingsByYear(payload.year),
        (answer) => Actions.loadTeamStandingsComplete(readStandings(answer)),
        (error) => Actions.loadTeamStandingsFailed({ message: 'Failed to Load Team Formula One Standings', error }),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * A second request for the schedule replaces the first, although both ask for the same thing.
 */
const loadSchedule: Effect = (actions) =>
  actions.pipe(
    ofType(Types.LOAD_SCHEDULE),
    switchMap(() =>
      ask(
        () => FormulaOneApi.listRaceSchedule(),
        (answer) => Actions.loadScheduleComplete(readSchedule(answer)),
        (error) => Actions.loadScheduleFailed({ message: 'Failed to Load Formula One Schedule', error }),
      ),
    ),
    catchError(unhandledError),
  );

const loadResults: Effect = (actions) =>
  actions.pipe(
    ofType(Types.LOAD_RESULTS),
    switchMap(({ payload }) =>
      ask(
        () => FormulaOneApi.listResultsByYear(payload.year),
        (answer) => Actions.loadResultsComplete(readResults(answer)),
        (error) => Actions.loadResultsFailed({ message: 'Failed to Load Formula One Results', error }),
      ),
    ),
    catchError(unhandledError),
  );

/** A load ends a check that is under way: the check compares with a race, or a time, that is no longer shown. */
const checkForRaceUpdates: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.CHECK_FOR_UPDATE),
    switchMap(({ payload }) => {
      // Read before the request, so the answer is measured against the race as it was when the
      // check began.
      const since = lastUpdated(state.value);
      return ask(
        () => FormulaOneApi.getRaceById(String(payload.raceId)),
        (answer) =>
          Actions.checkForUpdateComplete(FormulaOneCheckUpdateHelper.isUpdateAvailable(readRace(answer?.race), since)),
        (error) => Actions.checkForUpdateFailed('Failed to load race information by Id', error),
      ).pipe(takeUntil(actions.pipe(ofType(Types.CLEAR_AND_LOAD_RACE, Types.LOAD_RACE_COMPLETE))));
    }),
    catchError(unhandledError),
  );

/**
 * Passes the same id on as an ordinary load. The first action still matters by itself, since
 * checks and session requests stop on it.
 */
const clearAndLoadRace: Effect = (actions) =>
  actions.pipe(
    ofType(Types.CLEAR_AND_LOAD_RACE),
    map(({ payload }) => Actions.loadRace(payload.raceId)),
    catchError(unhandledError),
  );

/**
 * When two races are asked for in quick succession, only the later one can complete.
 */
const loadRace: Effect = (actions) =>
  actions.pipe(
    ofType(Types.LOAD_RACE),
    switchMap(({ payload }) =>
      ask(
        () => FormulaOneApi.getRaceById(String(payload.raceId)),
        (answer) => {
          // Thrown inside `done`, this becomes LOAD_RACE_FAILED by way of `ask`. An answer without
          // a race therefore never counts as loaded.
          if (!answer?.race) throw new Error('F1LiveArticleModel has no race property');
          return Actions.loadRaceComplete(readRace(answer.race));
        },
        (error) => Actions.loadRaceFailed('Failed to load F1 race information. Please try again.', error),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * The returned array is sent out action by action: three sessions of which two have begun give two
 * requests. A race without sessions gives none. Each reload of the race runs this again and so
 * refreshes its sessions too.
 */
const loadAllRaceSessions: Effect = (actions) =>
  actions.pipe(
    ofType(Types.LOAD_RACE_COMPLETE),
    mergeMap(({ payload: { race } }) =>
      (race.raceSessions ?? [])
        .filter(hasBegun)
        .map((session) =>
          Actions.loadRaceSession(session.raceId, session.raceSessionId, findEnumBySessionModel(session)),
        ),
    ),
    catchError(unhandledError),
  );

/** Side by side. What is under way when another race is followed is dropped. */
const loadRaceSession: Effect = (actions) =>
  actions.pipe(
    ofType(Types.LOAD_RACE_SESSION),
    mergeMap(({ payload: { raceId, sessionId, sessionEnum } }) =>
      ask(
        () => FormulaOneApi.getRaceSessionById(raceId, sessionId),
        (answer) => {
          // The name is worked out anew from the answer, which may differ from the one asked
          // under. Both are passed on, so that whoever waits under the old name can be matched.
          const session = readSession(answer);
          return Actions.loadRaceSessionComplete(session, findEnumBySessionModel(session), sessionEnum);
        },
        (error) =>
          Actions.loadRaceSessionFailed(
            sessionEnum,
            'Failed to load F1 race session information. Please try again.',
            error,
          ),
      ).pipe(takeUntil(actions.pipe(ofType(Types.CLEAR_AND_LOAD_RACE)))),
    ),
    catchError(unhandledError),
  );

/**
 * The effects are private to this module, so one that is missing from this object can't be reached
 * from elsewhere.
 */
export const FormulaOneEpics = {
  loadDriverStandings,
  loadTeamStandings,
  loadSchedule,
  loadResults,
  checkForRaceUpdates,
  clearAndLoadRace,
  loadRace,
  loadAllRaceSessions,
  loadRaceSession,
};
