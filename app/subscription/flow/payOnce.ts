import type { StateObservable } from 'redux-observable';
import { concat, EMPTY, filter, mergeMap, type Observable, type ObservableInput, of, take, takeUntil } from 'rxjs';
import { getUser, isSubscribed, whileSameReader, withAuthTokenRefresh } from '../../auth';
import type { Action, RootState } from '../../core/types';
import { translate } from '../../i18n';
import { renewClaims } from './actions';
import { stopSubscriber } from './existingSubscriber';
import { hasJustPaid, isPaymentOpen } from './selectors';

/** Ends what the reader has begun to pay with once another payment of theirs is accepted: they hear of that one. */
export const untilPaid = <T>(state: StateObservable<RootState>) => takeUntil<T>(state.pipe(filter(hasJustPaid)));

/**
 * Every payment passes here: the choice of a way to pay, the bank details, the subscribe call. It begins once the token
 * is fresh and nothing is open that may have been booked, and not at all for a subscriber, who is told that they are one.
 */
export const payOnce = (
  actions: Observable<Action>,
  state: StateObservable<RootState>,
  pay: () => ObservableInput<Action>,
  mustWait: (state: RootState) => boolean = isPaymentOpen,
): Observable<Action> => {
  const begun = of(true).pipe(
    withAuthTokenRefresh(actions, state),
    mergeMap(() => state),
    // Of two that have waited, the first may have begun by now.
    filter(() => !mustWait(state.value)),
    take(1),
    untilPaid(state),
    whileSameReader(state),
    mergeMap(() =>
      isSubscribed(getUser(state.value)) ? stopSubscriber(translate('subscriptionFlow~Already subscribed')) : pay(),
    ),
  );
  return concat(isPaymentOpen(state.value) ? of(renewClaims()) : EMPTY, begun);
};
