import type { RootState } from '../../core/types';
import { EnvironmentSpecifications } from '../../framework';
import { getPromotionValidation } from '../flow/selectors';
import { emptyProduct } from './ProductRules';
import { TagType } from './types';

export const getProductState = (state: RootState) => state.products;
export const getProductCatalog = (state: RootState) => state.products.productsCatalog;
export const getPaywallId = (state: RootState) => state.config.paywall?.id;

/** The one product that the screens show. */
export const getProducts = (state: RootState) => state.products.products[0] ?? emptyProduct;

export const getProduct = (state: RootState, ratePlanId: string) =>
  getProducts(state).ratePlans.find(({ id }) => id === ratePlanId);

const tagged = (wanted: string | null) => (state: RootState) =>
  getProducts(state).ratePlans.find(({ tag }) => tag === wanted);

/** What a payment would book: the plan of the offer that is held, else the chosen one. */
export const selectSelectedProduct = (state: RootState) => {
  const { success, promotion } = getPromotionValidation(state);
  return getProduct(state, (success && promotion?.ratePlanId) || state.subscription.ratePlanId);
};
export const selectWebProduct = tagged(null);
export const selectMonthlyProduct = tagged(TagType.MONTHLY);

/** As in the two big stores, which allow none of our ways to pay. */
export const isNothingOnSale = (state: RootState) =>
  state.products.initialized && getProducts(state).ratePlans.length === 0 && !EnvironmentSpecifications.isHuawei();
