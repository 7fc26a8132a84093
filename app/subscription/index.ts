export { clearTask, RESET_PROMO_FLOW_STATE, resetPromoState, UPDATE_SUBSCRIPTION_FLOW_STATE } from './actions';
