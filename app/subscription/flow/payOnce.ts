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
} from 'rxjs';
import { getUser, isSubscribed, whileSameReader, withAuthTokenRefresh } from '../../auth';
import { ofType } from '../../core';
import type { Action, RootState } from '../../core/types';
import { translate } from '../../i18n';
import { renewClaims } from './actions';
import { RENEW_CLAIMS_FAILED } from './actionTypes';
import { stopSubscriber } from './existingSubscriber';
import { hasJustPaid, isPaymentOpen } from './selectors';

/** Ends what the reader has begun to pay with once another payment of theirs is accepted: they hear of that one. */
export const untilPaid = <T>(state: StateObservable<RootState>) => takeUntil<T>(state.pipe(filter(hasJustPaid)));

/**
 * Every payment passes here: the choice of a way to pay, the bank details, the subscribe call. It begins once the token
 * is fresh and nothing is open that may have been booked, and not at all for a subscriber, who is told that they are one.
 * When the reader is told that no token can be had, the payment is over: `giveUp` frees its form, and only a press pays.
 */
export const payOnce = (
  actions: Observable<Action>,
  state: StateObservable<RootState>,
  pay: () => ObservableInput<Action>,
  giveUp: () => Action[],
  mustWait: (state: RootState) => boolean = isPaymentOpen,
): Observable<Action> => {
  const mayPay = of(true).pipe(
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
  return concat(isPaymentOpen(state.value) ? of(renewClaims()) : EMPTY, begun);
};
