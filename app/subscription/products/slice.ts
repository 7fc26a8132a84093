/*
 * Holds the product catalogue and the products made from it, and records how far loading has come.
 * A successful load stores the raw catalogue beside its simplified products, then the rules narrow
 * those products, and a last action marks the state as initialized. A failure only raises a flag,
 * which the next INIT lowers.
 */
import type { RedactedError } from '../../core';
import type { KnownAction, MadeBy } from '../../core/types';
import type { PaymentMethod, ProductCatalog } from '../../framework';
import { emptyProduct, simplifyMultiPeriodProducts } from './ProductRules';
import type { PaywallProduct, ProductState } from './types';

export const ProductConstants = {
  INIT: 'products/INIT',
  LOAD_PRODUCT_CATALOG_SUCCESS: 'products/LOAD_PRODUCT_CATALOG_SUCCESS',
  LOAD_PRODUCT_CATALOG_FAILED: 'products/LOAD_PRODUCT_CATALOG_FAILED',
  PRODUCT_RULES_APPLIED: 'products/PRODUCT_RULES_APPLIED',
  INIT_COMPLETE: 'products/INIT_COMPLETE',
} as const;

export const ProductCatalogActions = {
  productsInit: () => ({ type: ProductConstants.INIT, payload: {} }),
  // The allowed ways to pay travel with the catalogue, so the reducer can simplify the products
  // from its action alone.
  productCatalogLoadSuccess: (catalog: ProductCatalog | undefined, allowedPaymentMethods: PaymentMethod[]) => ({
    type: ProductConstants.LOAD_PRODUCT_CATALOG_SUCCESS,
    payload: { catalog, allowedPaymentMethods },
  }),
  productCatalogLoadFailed: (error: RedactedError) => ({
    type: ProductConstants.LOAD_PRODUCT_CATALOG_FAILED,
    payload: { error },
  }),
  productRulesApplied: (products: PaywallProduct[]) => ({
    type: ProductConstants.PRODUCT_RULES_APPLIED,
    payload: { products },
  }),
  productsInitComplete: () => ({ type: ProductConstants.INIT_COMPLETE, payload: {} }),
};

/**
 * Starts with one empty product, so readers of the first entry find something before the catalogue
 * has arrived.
 */
const initialState: ProductState = {
  productsCatalog: {},
  products: [emptyProduct],
  initialized: false,
  hasFailed: false,
};

export const productReducer = (state = initialState, action: KnownAction): ProductState => {
  switch (action.type) {
    // Lowers the failure flag for the new attempt and keeps the products already there. Without a
    // failure the same object is returned, so nothing that watches the state sees a change.
    case ProductConstants.INIT:
      return state.hasFailed ? { ...state, hasFailed: false } : state;
    case ProductConstants.LOAD_PRODUCT_CATALOG_SUCCESS: {
      const { catalog, allowedPaymentMethods } = action.payload;
      const products = simplifyMultiPeriodProducts(catalog, allowedPaymentMethods);
      return { ...state, productsCatalog: catalog || {}, products };
    }
    // The catalogue and products of an earlier successful load stay in place.
    case ProductConstants.LOAD_PRODUCT_CATALOG_FAILED:
      return { ...state, hasFailed: true };
    // Goes through the products in the state, so their order holds and a ruled product with an
    // unknown id is ignored. With A and B in the state and only B in the payload, the result is A
    // without plans, then the ruled B.
    case ProductConstants.PRODUCT_RULES_APPLIED: {
      // A product that has lost all its plans stays, without them.
      const ruled = (product: PaywallProduct) =>
        action.payload.products.find(({ id }) => id === product.id) ?? { ...product, ratePlans: [] };
      return { ...state, products: state.products.map(ruled) };
    }
    case ProductConstants.INIT_COMPLETE:
      return { ...state, initialized: true };
    default:
      return state;
  }
};

declare module '../../core/types' {
  interface Actions {
    products: MadeBy<typeof ProductCatalogActions>;
  }
}
