import { logDebug } from '../../analytics';
import { DialogStates, showAuth } from '../../auth';
import type { Action } from '../../core/types';
import { updateSubscription } from './actions';

/** Tells a subscriber that they need not pay. The dialog closes the flow. */
export const stopSubscriber = (statusText: string): Action[] => {
  logDebug('ALREADY_SUBSCRIBED');
  return [
    updateSubscription({ step: 'SubscriptionFailed', task: { working: false, statusText } }),
    showAuth({ mode: DialogStates.ExistingSubscriber }),
  ];
};
