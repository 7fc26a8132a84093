// While a payment is open, the reader's next token is waited for. When it doesn't come, it is asked for again.
import { concat, filter, map, merge, switchMap, take, takeUntil, timer } from 'rxjs';
import { ArticleActionTypes } from '../../article';
import { refreshAuthToken } from '../../auth';
import { connectionReturns, isLocked, isReturn, ofType, UPDATE_APP_STATE } from '../../core';
import type { Effect } from '../../core/types';
import { renewClaims, renewClaimsFailed } from './actions';
import { PAYMENT_LEFT_OPEN, RENEW_CLAIMS } from './actionTypes';
import { isPaymentBooked, isPaymentOpen } from './selectors';

const PATIENCE = 4000;
const TRIES = 3;

const renewClaimsEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(PAYMENT_LEFT_OPEN, RENEW_CLAIMS),
    switchMap(({ type }) =>
      concat(
        // The call that left it open has already asked for a token.
        timer(type === RENEW_CLAIMS ? 0 : PATIENCE, PATIENCE).pipe(take(TRIES), map(refreshAuthToken)),
        timer(PATIENCE).pipe(map(renewClaimsFailed)),
      ).pipe(takeUntil(state.pipe(filter((later) => !isPaymentOpen(later))))),
    ),
  );

const renewClaimsOnReconnectEpic: Effect = (_actions, state) =>
  connectionReturns(state).pipe(
    filter(() => isPaymentOpen(state.value)),
    map(renewClaims),
  );

/** The service may write the claims long after the tries. The payer looks for them where they are missed. */
const askForLateClaimsEpic: Effect = (actions, state) =>
  merge(
    actions.pipe(
      ofType(ArticleActionTypes.ACTIVATE_ARTICLE),
      filter(({ payload: { article, active } }) => active && isLocked(article)),
    ),
    actions.pipe(ofType(UPDATE_APP_STATE), filter(isReturn)),
  ).pipe(
    filter(() => isPaymentBooked(state.value)),
    map(refreshAuthToken),
  );

export const RenewalEpics = { renewClaimsEpic, renewClaimsOnReconnectEpic, askForLateClaimsEpic };
