// After an accepted payment the reader's next token is waited for. When it doesn't come, it is asked for again.
import { concat, filter, map, switchMap, take, takeUntil, timer } from 'rxjs';
import { refreshAuthToken } from '../../auth';
import { CONNECTION_CHANGED, ofType } from '../../core';
import type { Effect, RootState } from '../../core/types';
import { renewClaims, renewClaimsFailed } from './actions';
import { RENEW_CLAIMS, SUBSCRIPTION_SUBSCRIBE_API_SUCCESS } from './actionTypes';
import { getSubscriptionFlowState } from './selectors';

const PATIENCE = 4000;
const TRIES = 3;

const isAwaited = (state: RootState) => getSubscriptionFlowState(state).renewal !== undefined;

const renewClaimsEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(SUBSCRIPTION_SUBSCRIBE_API_SUCCESS, RENEW_CLAIMS),
    switchMap(({ type }) =>
      concat(
        // The accepted call has already asked for a token.
        timer(type === RENEW_CLAIMS ? 0 : PATIENCE, PATIENCE).pipe(take(TRIES), map(refreshAuthToken)),
        timer(PATIENCE).pipe(map(renewClaimsFailed)),
      ).pipe(takeUntil(state.pipe(filter((later) => !isAwaited(later))))),
    ),
  );

const renewClaimsOnReconnectEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(CONNECTION_CHANGED),
    filter(({ payload }) => payload && isAwaited(state.value)),
    map(renewClaims),
  );

export const RenewalEpics = { renewClaimsEpic, renewClaimsOnReconnectEpic };
