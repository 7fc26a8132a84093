/*
 * Reduces a subscription error to what can be shown or counted: a redacted copy without its stack,
 * an analytics event with source and reason, and a status text that goes out before the general
 * error handling.
 */
import { concat, type Observable, of } from 'rxjs';
import { Analytics, AnalyticsData, AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { type Action, type RedactedError, redactError, unhandledError } from '../../core';
import { subscriptionErrorMessage } from '../products/billing';
import { updateSubscription } from './actions';

/** What may be stored, counted or mailed of an error. */
export const failureOf = (error: unknown): RedactedError => {
  // Destructuring leaves the stack out of a new object; the one that `redactError` returned is not
  // changed.
  const { stack: _, ...failure } = redactError(error);
  return failure;
};

/**
 * Of the failure itself nothing but the text made by `subscriptionErrorMessage` is logged.
 */
export const logSubscribeError = (source: string, failure: unknown) =>
  Analytics.logEvent(
    new AnalyticsData(AnalyticsEvents.SUBSCRIBE_ERROR, {
      [AnalyticsParams.SOURCE]: source,
      [AnalyticsParams.REASON]: subscriptionErrorMessage(failure),
    }),
  );

/** As `unhandledError`, and the status line tells the reader. */
export const subscriptionUnhandledError = (error: unknown, restartable: Observable<Action>) =>
  concat(
    of(updateSubscription({ task: { working: false, statusText: failureOf(error).message ?? '' } })),
    unhandledError(error, restartable),
  );
