import type { StateObservable } from 'redux-observable';
import {
  concat,
  EMPTY,
  filter,
  map,
  merge,
  mergeMap,
  type Observable,
  type ObservableInput,
  of,
  take,
  takeUntil,
  timer,
} from 'rxjs';
import {
  getUser,
  isSubscribed,
  isTokenFresh,
  REFRESH_AUTH_TOKEN_FAILED,
  refreshAuthToken,
  USER_CHANGED,
  whileSameReader,
  withAuthTokenRefresh,
} from '../../auth';
import { ofType, selectIsConnected } from '../../core';
import type { Action, RootState } from '../../core/types';
import { translate } from '../../i18n';
import { renewClaims } from './actions';
import { RENEW_CLAIMS_FAILED } from './actionTypes';
import { stopSubscriber } from './existingSubscriber';
import { hasJustPaid, isPaymentOpen } from './selectors';

/** Ends what the reader has begun to pay with once another payment of theirs is accepted: they hear of that one. */
export const untilPaid = <T>(state: StateObservable<RootState>) => takeUntil<T>(state.pipe(filter(hasJustPaid)));

/**
 * The next token of the same moment is the same one, and nobody reports it. No longer: who has paid and starts the app
 * again, which brings a token, is soon back at the ways to pay.
 */
const TOKEN_IS_NEW = 10_000;
const LONGEST_WAIT = 10_000;

/** On the web site, on another phone, or here before the app was started again. Only their next token says so. */
export const mayHaveSubscribed = (state: RootState) => {
  const user = getUser(state);
  if (!user || isSubscribed(user) || !isTokenFresh(user) || !selectIsConnected(state)) return false;
  return !isTokenFresh({ expiration: Date.parse(user.issuedAtTime) + TOKEN_IS_NEW });
};

/** The token that has been asked for. One that comes too late still stops the reader's next step. */
const nextToken = (actions: Observable<Action>) =>
  merge(actions.pipe(ofType(USER_CHANGED, REFRESH_AUTH_TOKEN_FAILED)), timer(LONGEST_WAIT)).pipe(
    take(1),
    map(() => true),
  );

interface PaymentSteps {
  pay: () => ObservableInput<Action>;
  /** Frees the form when the reader has been told that no token has settled it. From then on only a press pays. */
  giveUp: () => Action[];
  /** By default while an earlier payment may have been booked. */
  mustWait?: (state: RootState) => boolean;
  /** By default the one that there is will do, if it is fresh. */
  needsNewToken?: (state: RootState) => boolean;
}

/**
 * Every payment passes here: the choice of a way to pay, the bank details, the subscribe call. It begins once the token
 * is fresh and nothing is open that may have been booked, and not at all for a subscriber, who is told that they are one.
 */
export const payOnce = (
  actions: Observable<Action>,
  state: StateObservable<RootState>,
  { pay, giveUp, mustWait = isPaymentOpen, needsNewToken = () => false }: PaymentSteps,
): Observable<Action> => {
  const isOpen = isPaymentOpen(state.value);
  const asks = !isOpen && needsNewToken(state.value);
  const mayPay = (asks ? nextToken(actions) : of(true)).pipe(
    withAuthTokenRefresh(actions, state),
    mergeMap(() => state),
    // Of two that have waited, the first may have begun by now.
    filter(() => !mustWait(state.value)),
    map(() => true),
  );
  const hasFailed = actions.pipe(
    ofType(RENEW_CLAIMS_FAILED),
    map(() => false),
  );
  const begun = merge(mayPay, hasFailed).pipe(
    take(1),
    untilPaid(state),
    whileSameReader(state),
    mergeMap((isAllowed) => {
      if (!isAllowed) return giveUp();
      return isSubscribed(getUser(state.value))
        ? stopSubscriber(translate('subscriptionFlow~Already subscribed'))
        : pay();
    }),
  );
  return concat(isOpen ? of(renewClaims()) : asks ? of(refreshAuthToken()) : EMPTY, begun);
};
