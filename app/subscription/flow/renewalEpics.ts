// While a payment is open, the reader's next token is waited for. When it doesn't come, it is asked for again.
import { concat, distinctUntilChanged, filter, map, skip, switchMap, take, takeUntil, timer } from 'rxjs';
import { refreshAuthToken } from '../../auth';
import { ofType, selectIsConnected } from '../../core';
import type { Effect } from '../../core/types';
import { renewClaims, renewClaimsFailed } from './actions';
import { PAYMENT_LEFT_OPEN, RENEW_CLAIMS } from './actionTypes';
import { isPaymentOpen } from './selectors';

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

/** The connection is checked every now and then. Only its return brings something new. */
const renewClaimsOnReconnectEpic: Effect = (_actions, state) =>
  state.pipe(
    map(selectIsConnected),
    distinctUntilChanged(),
    skip(1),
    filter((isConnected) => isConnected && isPaymentOpen(state.value)),
    map(renewClaims),
  );

export const RenewalEpics = { renewClaimsEpic, renewClaimsOnReconnectEpic };
