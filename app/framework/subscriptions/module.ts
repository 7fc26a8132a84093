/*
 * Joins the subscription slice to its services: an action starts a service call, and the result or
 * the error comes back as a success or failure action for the reducer. Products load whenever the
 * configuration has finished loading, while the two promotion checks start from their own actions.
 * The exported module hands the epics, the adapter and the reducer to the store together.
 */
import { OrvoConfigReduxTypes } from '../adapters/actions';
import { adapter, requestEffect } from '../base/effects';
import { storeModule } from '../base/storeModule';
import { configuredPaywall, OrvoConfigSelectors } from '../configSelectors';
import { DependencyOperators } from '../dependencies/container';
import { OrvoLogger } from '../logger';
import { SubscriptionActions, SubscriptionReducer, SubscriptionTypes } from './slice';

const { withProductsService, withPromotionsService } = DependencyOperators;

const ProductsEpics = {
  loadProducts: requestEffect(
    OrvoLogger.get('products.epics'),
    SubscriptionActions.loadProducts.type,
    withProductsService,
    {
      // The action has no payload: paywall and payment methods come from the state, so the
      // configuration has to be there first.
      call: (service, _, state) =>
        service.loadProducts(configuredPaywall(state).paywallId, OrvoConfigSelectors.allowedPaymentMethods(state)),
      success: (products) => SubscriptionActions.loadProductsSuccess(products),
      failure: ({ message }) => SubscriptionActions.loadProductsFailure({ errorMessage: message }),
    },
  ),
};

const logger = OrvoLogger.get('promotions.epics');

const PromotionsEpics = {
  validatePromotion: requestEffect(logger, SubscriptionActions.validatePromotion.type, withPromotionsService, {
    // The paywall's fields are spread first, so the action's promo code and payment type win over
    // fields of the same name.
    call: (service, { promoCode, paymentTypeId }, state) =>
      service.validatePromotion({ ...configuredPaywall(state), promoCode, paymentTypeId }),
    success: (validation) => SubscriptionActions.validatePromotionSuccess(validation),
    // Only the message goes on to the slice. The error's code stops here, so the state can't tell
    // a blank promo code from a bad paywall.
    failure: ({ message }) => SubscriptionActions.validatePromotionFailure({ errorMessage: message }),
  }),
  validateUserEligibility: requestEffect(
    logger,
    SubscriptionActions.validateUserPromotion.type,
    withPromotionsService,
    {
      // Reads no state, since a PromotionCode has no paywallId to fill in.
      call: (service, { promoCode, paymentTypeId }) => service.validateUserEligibility({ promoCode, paymentTypeId }),
      success: (validation) => SubscriptionActions.validateUserPromotionSuccess(validation),
      failure: ({ message }) => SubscriptionActions.validateUserPromotionFailure({ errorMessage: message }),
    },
  ),
};

const SubscriptionEpics = { ...ProductsEpics, ...PromotionsEpics };

const SubscriptionAdapters = {
  loadProductsWhenConfigLoaded: adapter(
    OrvoLogger.get('subscription.adapters'),
    OrvoConfigReduxTypes.ReduxType.ORVO_CONFIG_LOAD_COMPLETE,
    () => SubscriptionActions.loadProducts(),
  ),
};

export const SubscriptionReduxModule = storeModule({
  epics: { ...SubscriptionEpics, ...SubscriptionAdapters },
  reducers: { [SubscriptionTypes.STATE_KEY]: SubscriptionReducer },
});
