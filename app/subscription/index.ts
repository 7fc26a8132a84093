export * as SubscriptionFlowActions from './flow/actions';
export {
  clearTask,
  resetPromoState,
  startDeleteProfileProcess,
  subscriptionProducts,
  updateRequirePassword,
} from './flow/actions';
export * as SubscriptionFlowTypes from './flow/actionTypes';
export * as SubscriptionFlowSelectors from './flow/selectors';
export { showSuccessfulSubscribe } from './flow/selectors';
export { PaymentMethodTypeId } from './flow/types';
export { billingMap, getBillingMapData, subscriptionErrorMessage } from './products/billing';
export * as ProductCatalogSelectors from './products/selectors';
export { getPaywallId, getProductCatalog } from './products/selectors';
