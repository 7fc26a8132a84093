/*
 * Carries out what the cancel dialog dispatches. One epic fetches the reasons, one sends the
 * cancellation, and both report trouble through the same failure action. The third epic listens
 * for that action, so the alert, the error event and the closing of the dialog are in one place.
 */
import { catchError, defer, map, mergeMap, of, switchMap } from 'rxjs';
import { showAlert } from '../../../platform/alert';
import { debugEvent } from '../../analytics';
import { hideAuth, whileSameReader } from '../../auth';
import { ofType, unhandledError } from '../../core';
import type { Effect } from '../../core/types';
import { type Outcome, SubscriptionApi } from '../../framework';
import { translate } from '../../i18n';
import { RouteActions } from '../../navigation';
import { cancellationFailed, cancelReasonsComplete } from '../flow/actions';
import { CANCEL_REASONS, CANCEL_SUBSCRIPTION, CANCEL_SUBSCRIPTION_FAILED } from '../flow/actionTypes';
import { logSubscribeError } from '../flow/failures';
import { cancel, onCancelled } from '../flow/runningSubscription';

/** When the call fails, the survey shows the reasons of the last visit. */
const cancellationReasonsEpic: Effect = (actions) =>
  actions.pipe(
    ofType(CANCEL_REASONS),
    debugEvent('CANCEL_REASONS'),
    switchMap(({ payload }) => SubscriptionApi.getCancellationReasons(payload.paywallId)),
    map((answer) =>
      Array.isArray(answer?.cancellationReasons)
        ? cancelReasonsComplete(answer)
        : cancellationFailed('Option not currently available'),
    ),
    catchError(unhandledError),
  );

/**
 * Messages 'One' and 'Two' become two lines. No answer or no list gives undefined, an empty list
 * gives the empty string.
 */
const refusalOf = (answer?: Outcome) => answer?.reasons?.map(({ fieldMessage }) => fieldMessage).join('\n');

/**
 * Only a `success` of exactly true counts as cancelled. An empty refusal is turned into undefined,
 * so that the failure epic falls back to its general text. Errors are caught inside the
 * `switchMap`, which keeps the epic listening for another attempt.
 */
const cancelSubscriptionEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(CANCEL_SUBSCRIPTION),
    debugEvent('CANCEL_SUBSCRIPTION'),
    switchMap(({ payload: reasons }) =>
      defer(() => cancel(state.value, reasons)).pipe(
        whileSameReader(state),
        mergeMap((answer) =>
          answer?.success === true
            ? onCancelled(RouteActions.Home())
            : [cancellationFailed(refusalOf(answer) || undefined)],
        ),
        catchError(() => of(cancellationFailed())),
      ),
    ),
  );

const cancellationFailedEpic: Effect = (actions) =>
  actions.pipe(
    ofType(CANCEL_SUBSCRIPTION_FAILED),
    debugEvent('CANCEL_SUBSCRIPTION_FAILED'),
    map(({ type, payload }) => {
      const title = translate('subscriptionFlow~Failed to cancel subscription');
      showAlert(title);
      // The event gets the specific reason if there is one; the alert above never shows it.
      logSubscribeError(type, payload ?? title);
      return hideAuth();
    }),
  );

export const CancelEpics = { cancellationReasonsEpic, cancelSubscriptionEpic, cancellationFailedEpic };
