import type { Action, MadeBy } from '../core/types';

export const RESET_PROMO_FLOW_STATE = 'subscription/RESET_PROMO_STATE' as const;
export const UPDATE_SUBSCRIPTION_FLOW_STATE = 'subscription/UPDATE_SUBSCRIPTION_FLOW_STATE' as const;
export const SUBSCRIPTION_PRODUCTS = 'subscription/SUBSCRIPTION_PRODUCTS' as const;

/** Opens the offer. `target` is where a subscriber goes from there. */
export const subscriptionProducts = (target?: Action) => ({ type: SUBSCRIPTION_PRODUCTS, payload: { target } });

/** Forgets the promotion of the subscription flow. */
export const resetPromoState = () => ({ type: RESET_PROMO_FLOW_STATE });

/** The flow has nothing to wait for. */
export const clearTask = () => ({
  type: UPDATE_SUBSCRIPTION_FLOW_STATE,
  payload: { task: { working: false, statusText: '' } },
});

declare module '../core/types' {
  interface Actions {
    subscription: MadeBy<typeof import('./actions')>;
  }
}
