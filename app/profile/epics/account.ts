// The reader's account with the subscription service: its summary and its invoices.
import { catchError, concat, defer, map, mergeMap, of, switchMap, throwError } from 'rxjs';
import { Analytics, AnalyticsData, AnalyticsEvents } from '../../analytics';
import { getUser, isSuspended, refreshAuthToken, whileSameReader } from '../../auth';
import { ofType, redactError, showShortSnackbar, unhandledError } from '../../core';
import type { Effect } from '../../core/types';
import { SubscriptionApi, SubscriptionStatus } from '../../framework';
import { translate } from '../../i18n';
import { getPaywallId } from '../../subscription';
import * as Actions from '../actions';
import * as Types from '../actionTypes';

/**
 * A newer request replaces one still under way. On an error the failed action goes out first and
 * the error is then thrown again, so the store learns of the failure and unhandledError still gets
 * the cause.
 */
const requestSubscriptionEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.REQUEST_SUBSCRIPTION_DETAILS_ACTION),
    switchMap(() => {
      // Taken before the call, so the summary is compared with what the user object said when the
      // request began.
      const claimsPause = isSuspended(getUser(state.value));
      return defer(() => SubscriptionApi.accountSummary(getPaywallId(state.value))).pipe(
        whileSameReader(state),
        mergeMap((summary) => {
          // A missing summary or subscription counts as not paused.
          const isPaused = summary?.subscription?.status === SubscriptionStatus.Suspended;
          const success = Actions.requestSubscriptionDetailsSuccess(summary);
          // When service and user object disagree, the token is refreshed after the summary is
          // stored. A summary that says Suspended for a user not marked so gives true against
          // false, hence both actions; if both say the same, the success goes alone.
          return isPaused === claimsPause ? [success] : [success, refreshAuthToken()];
        }),
        catchError((error) =>
          concat(
            of(Actions.requestSubscriptionDetailsFailed()),
            throwError(() => error),
          ),
        ),
      );
    }),
    catchError(unhandledError),
  );

/**
 * An answer that lists no emailed invoices is a failure, even though the call itself went through.
 * Errors are caught inside the switchMap, so a failed call leaves the epic listening for the next
 * request, and they are redacted before they enter an action.
 */
const emailInvoicesEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.EMAIL_INVOICES),
    switchMap(({ payload }) =>
      defer(() => SubscriptionApi.emailInvoices(payload)).pipe(
        map((answer) =>
          answer?.emailedInvoices?.length ? Actions.emailInvoiceSuccess(answer) : Actions.emailInvoiceFailed(answer),
        ),
        catchError((error) => of(Actions.emailInvoiceFailed(redactError(error)))),
        whileSameReader(state),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * Handles both outcomes in spite of its name. Each shows its own text and ends in the same
 * complete action, but only a success is logged.
 */
const emailInvoicesSuccessEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.EMAIL_INVOICES_SUCCESS, Types.EMAIL_INVOICES_FAILED),
    map(({ type }) => {
      const areSent = type === Types.EMAIL_INVOICES_SUCCESS;
      const text = areSent
        ? translate('billing~Your invoices have been sent via email')
        : translate('billing~An error occurred while sending the invoices');
      showShortSnackbar(text);
      if (areSent) Analytics.logEvent(new AnalyticsData(AnalyticsEvents.EMAIL_INVOICES_SUCCESS));
      return Actions.emailInvoicesSuccessComplete();
    }),
  );

export const AccountEpics = { requestSubscriptionEpic, emailInvoicesEpic, emailInvoicesSuccessEpic };
