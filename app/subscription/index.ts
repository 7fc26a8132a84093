export {
  clearTask,
  RESET_PROMO_FLOW_STATE,
  resetPromoState,
  SUBSCRIPTION_PRODUCTS,
  subscriptionProducts,
  UPDATE_SUBSCRIPTION_FLOW_STATE,
} from './actions';
export { canSubscribe } from './canSubscribe';
