import { logDebug } from '../../analytics';
import { DialogStates, getUser, isSubscribed, showAuth } from '../../auth';
import type { Action, RootState } from '../../core/types';
import { translate } from '../../i18n';
import { renewClaims, updateSubscription } from './actions';
import { hasJustPaid } from './selectors';

/** Tells a subscriber that they need not pay. The dialog closes the flow. */
export const stopSubscriber = (statusText: string): Action[] => {
  logDebug('ALREADY_SUBSCRIBED');
  return [
    updateSubscription({ step: 'SubscriptionFailed', task: { working: false, statusText } }),
    showAuth({ mode: DialogStates.ExistingSubscriber }),
  ];
};

/** What happens in place of another payment when the reader has paid. Their first one may have got no answer. */
export const stopSecondPayment = (state: RootState): Action[] | undefined => {
  if (hasJustPaid(state)) return [renewClaims()];
  return isSubscribed(getUser(state)) ? stopSubscriber(translate('subscriptionFlow~Already subscribed')) : undefined;
};
