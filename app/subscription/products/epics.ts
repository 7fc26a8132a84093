/*
 * Takes the product catalogue from the first request to the point where the screens can rely on
 * it. INIT is sent when the app is ready for display, and again when a payment route is entered
 * after a failure. Each INIT starts the fetch and two waits: one applies the rules once the
 * catalogue has arrived, the other reports completion after both steps. The steps meet only
 * through actions and the product state.
 */
import { catchError, defer, filter, forkJoin, map, type Observable, of, switchMap, take } from 'rxjs';
import { ofType, READY_FOR_DISPLAY, unhandledError } from '../../core';
import { AppFeatures } from '../../core/config';
import type { Action, ActionType, Effect } from '../../core/types';
import { getAllowedPaymentMethods, SubscriptionApi } from '../../framework';
import { ofRoute, RouteNames } from '../../navigation';
import { failureOf } from '../flow/failures';
import { applyAppSpecificProductRules, readCatalog } from './ProductRules';
import { getPaywallId, getProductState, isNothingOnSale } from './selectors';
import { ProductCatalogActions as Catalog, ProductConstants } from './slice';

const { INIT, LOAD_PRODUCT_CATALOG_SUCCESS, PRODUCT_RULES_APPLIED } = ProductConstants;

/**
 * Must complete after one action, because `forkJoin` below gives its result only when each of its
 * sources has completed.
 */
const next = (actions: Observable<Action>, type: ActionType) => actions.pipe(ofType(type), take(1));

const productInitEpic: Effect = (actions) => actions.pipe(ofType(READY_FOR_DISPLAY), map(Catalog.productsInit));

const { SubscribeDialog, MyZentoraSubscription, EditCreditCardDialog, EditDebitOrderDialog } = RouteNames;

/** Also when nothing was on sale at the start, and the debug panel has allowed more ways to pay since. */
const reloadFailedCatalogEpic: Effect = (actions, state) =>
  actions.pipe(
    ofRoute(SubscribeDialog, MyZentoraSubscription, EditCreditCardDialog, EditDebitOrderDialog),
    filter(
      () => getProductState(state.value).hasFailed || (AppFeatures.ALLOW_ALL_PAYMENTS && isNothingOnSale(state.value)),
    ),
    map(Catalog.productsInit),
  );

/**
 * The paywall id is read at each INIT, so a reload uses the current one. A failure becomes an
 * action inside the inner stream, which leaves the outer one ready for the next INIT.
 */
const loadProductCatalogEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(INIT),
    switchMap(() =>
      defer(() => SubscriptionApi.getMultiPeriodProducts(getPaywallId(state.value))).pipe(
        map((catalog) => Catalog.productCatalogLoadSuccess(readCatalog(catalog), getAllowedPaymentMethods())),
        catchError((error) => of(Catalog.productCatalogLoadFailed(failureOf(error)))),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * Reads the products from the state and not from the action, so the reducer must have stored the
 * new catalogue before this runs.
 */
const applyProductRulesEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(INIT),
    switchMap(() => next(actions, LOAD_PRODUCT_CATALOG_SUCCESS)),
    map(() => Catalog.productRulesApplied(applyAppSpecificProductRules(getProductState(state.value).products))),
    catchError(unhandledError),
  );

/**
 * After a failed load this keeps waiting and reports nothing; the next INIT replaces the wait
 * through `switchMap`.
 */
const productInitCompleteEpic: Effect = (actions) =>
  actions.pipe(
    ofType(INIT),
    switchMap(() => forkJoin([next(actions, LOAD_PRODUCT_CATALOG_SUCCESS), next(actions, PRODUCT_RULES_APPLIED)])),
    map(Catalog.productsInitComplete),
  );

export const ProductCatalogEpics = {
  productInitEpic,
  reloadFailedCatalogEpic,
  loadProductCatalogEpic,
  applyProductRulesEpic,
  productInitCompleteEpic,
};
