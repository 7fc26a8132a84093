import type { KnownAction } from '../../core/types';
import { UPDATE_SUBSCRIPTION_FLOW_STATE } from './actionTypes';

/** A payment that wasn't sent leaves nothing but its words in the status line. */
export const isStopped = (action: KnownAction) => {
  const task = action.type === UPDATE_SUBSCRIPTION_FLOW_STATE ? action.payload.task : undefined;
  return Boolean(task?.statusText) && !task?.working;
};
