/*
 * Wires the products and promotions services to their workers, all built from the store's state.
 * Each service gets its worker through a selector, and each worker gets the API settings of one
 * domain from that same state. The creators are handed to the selectors as fallbacks, each under a
 * group and a name.
 */
import type { RootState } from '../../core';
import { capiSettings } from '../capi/selectors';
import { CapiTypes } from '../capi/types';
import { operatorOf, selectorsOf } from '../dependencies/select';
import { createCapiProductsWorker, createOrvoProductsService } from './products';
import { createCapiPromotionsWorker, createOrvoPromotionsService } from './promotions';

const selector = selectorsOf('subscription');
const { SUBSCRIPTION, PROFILE } = CapiTypes.Domains;

const capiProductsWorker = (state: RootState) => createCapiProductsWorker(capiSettings(SUBSCRIPTION, state));
const productsWorker = selector(
  'workers',
  'productsWorker',
  capiProductsWorker,
  'Products worker fallback function invoked. There is no products worker',
);

/**
 * Asks the productsWorker selector instead of calling capiProductsWorker, so the service wraps
 * whichever worker that selector yields for this state.
 */
const orvoProductsService = (state: RootState) => createOrvoProductsService(productsWorker(state));
const productsService = selector(
  'services',
  'productsService',
  orvoProductsService,
  'Products service fallback function invoked. There is no product service',
);

/**
 * Promotions take the PROFILE settings, unlike the products with SUBSCRIPTION, because their
 * worker passes them to CapiApis.profileSubscription.
 */
const capiPromotionsWorker = (state: RootState) => createCapiPromotionsWorker(capiSettings(PROFILE, state));
const promotionsWorker = selector(
  'workers',
  'promotionsWorker',
  capiPromotionsWorker,
  'Promotions worker fallback function invoked. There is no promotions worker',
);

const orvoPromotionsService = (state: RootState) => createOrvoPromotionsService(promotionsWorker(state));
const promotionsService = selector(
  'services',
  'promotionsService',
  orvoPromotionsService,
  'Promotions service fallback function invoked. There is no promotions service',
);

export const SubscriptionDependencyCreators = {
  Workers: { capiProductsWorker, capiPromotionsWorker },
  Services: { orvoProductsService, orvoPromotionsService },
};
export const SubscriptionDependencySelectors = { productsService, productsWorker, promotionsService, promotionsWorker };
/**
 * Covers the services alone, so an epic that uses these operators goes through the service's
 * checks before a worker is called.
 */
export const SubscriptionDependencyOperators = {
  withProductsService: operatorOf(productsService),
  withPromotionsService: operatorOf(promotionsService),
};
