/*
 * Reports failed sign-ins and registrations to analytics. Two failure actions share one helper,
 * which picks the event, logs it with its reason and gives back signInUpFailureRecorded for the
 * effect to put out.
 */
import { catchError, map } from 'rxjs';
import { Analytics, AnalyticsData, AnalyticsEvents, AnalyticsParams, debugEvent } from '../../analytics';
import { ofType, unhandledError } from '../../core';
import type { Effect, RootState } from '../../core/types';
import { signInUpFailureRecorded } from '../actions';
import * as Types from '../actionTypes';
import { KorvaneAuth } from '../identity/KorvaneAuth';

/**
 * The reason comes as a function because one of the callers needs the event's name in it, and that
 * is known only after isRegister has been read.
 */
const logFailure = (state: RootState, reasonFor: (event: string) => string) => {
  const event = state.auth.navigation.isRegister ? AnalyticsEvents.REGISTER_ERROR : AnalyticsEvents.SIGN_IN_ERROR;
  const reason = KorvaneAuth.analyticsErrorMessage(reasonFor(event));
  Analytics.logEvent(new AnalyticsData(event, { [AnalyticsParams.SOURCE]: event, [AnalyticsParams.REASON]: reason }));
  return signInUpFailureRecorded();
};

const signInFailedEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.SIGN_IN_FAILED),
    debugEvent('AUTH_SIGN_IN_FAILED'),
    map(({ payload }) => logFailure(state.value, () => payload || '')),
    catchError(unhandledError),
  );

/**
 * Here the reason is the event's name, a space and the payload, whereas signInFailedEpic hands
 * over the bare payload.
 */
const providerSignInFailedEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.SIGN_IN_UP_FAIL),
    debugEvent('AUTH_SIGN_IN_UP_FAILED'),
    map(({ payload }) => logFailure(state.value, (event) => `${event} ${payload}`)),
    catchError(unhandledError),
  );

export const FailureEpics = { signInFailedEpic, providerSignInFailedEpic };
