import { logDebug } from '../../analytics';
import { DialogStates, showAuth } from '../../auth';
import { showSnackbar } from '../../core';
import type { Action } from '../../core/types';
import { updateSubscription } from './actions';
import { isFlowOpen } from './isFlowOpen';

/** Tells a subscriber that they need not pay. The dialog closes the flow. Over a page that they read it would close that. */
export const stopSubscriber = (statusText: string): Action[] => {
  logDebug('ALREADY_SUBSCRIBED');
  const stopped = updateSubscription({ step: 'SubscriptionFailed', task: { working: false, statusText } });
  if (isFlowOpen()) return [stopped, showAuth({ mode: DialogStates.ExistingSubscriber })];
  showSnackbar({ text: statusText });
  return [stopped];
};
