/*
 * Starts the audience service's session and keeps the reader's segments in the store. When the app
 * is ready for display, one epic opens the session and another fetches the segments; a third
 * fetches them again when the reader returns to the app. The advertising id is read from the state
 * at the moment of each action, not when the epics are set up.
 */
import type { StateObservable } from 'redux-observable';
import { catchError, filter, ignoreElements, map, mergeMap, type OperatorFunction } from 'rxjs';
import { isReturn, ofType, READY_FOR_DISPLAY, selectAdvertisingId, UPDATE_APP_STATE, unhandledError } from '../../core';
import type { Action, Effect, RootState } from '../../core/types';
import { setAudienceSegmentsAction } from './actions';
import { getAudienceSegments, startLotameSession } from './LotameClient';

/**
 * The session's answer is of no use to the store, and ignoreElements keeps it from being
 * dispatched as an action.
 */
const startSessionEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(READY_FOR_DISPLAY),
    mergeMap(() => startLotameSession(selectAdvertisingId(state.value))),
    ignoreElements(),
    catchError(unhandledError),
  );

/** An answer that comes late still counts: segments change slowly. */
const fetchSegments =
  (state: StateObservable<RootState>): OperatorFunction<Action, Action> =>
  (actions) =>
    actions.pipe(
      mergeMap(() => getAudienceSegments(selectAdvertisingId(state.value))),
      map(setAudienceSegmentsAction),
    );

const getAudienceSegmentsEpic: Effect = (actions, state) =>
  actions.pipe(ofType(READY_FOR_DISPLAY), fetchSegments(state), catchError(unhandledError));

const audienceSegmentsOnAppStateChangeEpic: Effect = (actions, state) =>
  actions.pipe(ofType(UPDATE_APP_STATE), filter(isReturn), fetchSegments(state), catchError(unhandledError));

export const LotameEpics = { startSessionEpic, getAudienceSegmentsEpic, audienceSegmentsOnAppStateChangeEpic };
