/*
 * Fetches the rate plans of a paywall and turns them into the plans and features that the slice
 * stores. The worker calls the API, productMapper fills the gaps with defaults, and applyRules
 * then settles which payment methods each plan offers. The mapping has to come first, because the
 * rules read the tag and the method list that it fills in. The service on top passes the call to
 * the worker it is given.
 */
import type { CatalogueRatePlan, ProductCatalog } from '../../../services/subscription';
import { ErrorHandlingAsync, handledBy } from '../base/errors';
import { specification } from '../base/specifications';
import { CapiApis } from '../capi/apis';
import type { CapiSettings } from '../capi/types';
import { EnvironmentSpecifications } from '../environmentSpecifications';
import { PaymentMethod } from '../paymentMethods';
import { orDefaults } from './orDefaults';

export const SubscriptionServiceTypes = {
  PaymentMethod: { CreditCard: PaymentMethod.CreditCard, DebitOrder: PaymentMethod.DebitOrder },
};

export const ProductsServiceTypes = {
  ...SubscriptionServiceTypes,
  TagType: { MONTHLY: 'monthly', SEMI_ANNUALLY: 'semi-annually', YEARLY: 'yearly', MONTHLY_WEB: 'monthly_web' },
} as const;

/**
 * Serves twice: as fallback values for orDefaults and, by typeof, as part of the ProductPlan type,
 * so a field added here is both copied and typed. The cast on tag widens the literal 'monthly_web'
 * to string, so that other tags fit.
 */
const planDefaults = {
  isFeatured: false,
  descriptionText: '',
  displayBillingDate: false,
  displayPriceText: '',
  featuredText: '',
  isFreePeriod: false,
  pricingText: '',
  termText: '',
  tag: ProductsServiceTypes.TagType.MONTHLY_WEB as string,
};

export type ProductPlan = typeof planDefaults & { id: string; isVisible: boolean; allowedPaymentMethods: string[] };
export interface ProductFeature {
  feature: string;
}
export interface Products {
  products: ProductPlan[];
  features: ProductFeature[];
}

/**
 * A plan without a tag becomes 'monthly_web', which is not 'monthly', so the rules below don't
 * treat it as a monthly plan.
 */
const planOf = (plan: Partial<CatalogueRatePlan>): ProductPlan => ({
  id: plan.ratePlanId ?? '',
  ...orDefaults(plan, planDefaults),
  isVisible: false,
  allowedPaymentMethods: [...(plan.allowedPaymentMethods ?? [])],
});

/**
 * A null answer, or one without plans or features, gives empty lists and not an error.
 */
const productMapper = (answer: Partial<ProductCatalog> | null): Products => ({
  products: (answer?.ratePlans ?? []).map(planOf),
  features: (answer?.features ?? []).map(({ name }) => ({ feature: name ?? '' })),
});

const monthlyProduct = () => specification(({ tag }: ProductPlan) => tag === ProductsServiceTypes.TagType.MONTHLY);

const OrvoProductsSpecifications = {
  monthlyProduct,
  huaweiMonthlyProducts: () => monthlyProduct().and(EnvironmentSpecifications.isHuawei()),
  // Looks the name up among the keys of PaymentMethod, not its values. 'Voucher' is no key there
  // and passes.
  otherPaymentMethod: () =>
    specification((method: string) => !Object.hasOwn(ProductsServiceTypes.PaymentMethod, method)),
};

/**
 * With CreditCard and DebitOrder configured, a monthly plan that lists only Voucher gets the
 * configured pair. The pair stays whole on Huawei and is filtered down to an empty list elsewhere.
 * A yearly plan listing all three keeps Voucher alone on either phone.
 */
const methodsOf = (plan: ProductPlan, configured?: string[]) => {
  const { huaweiMonthlyProducts, otherPaymentMethod } = OrvoProductsSpecifications;
  // An empty configured list is truthy and replaces the plan's own methods; a missing one falls
  // back to them.
  const methods = (monthlyProduct().isSatisfiedBy(plan) && configured) || plan.allowedPaymentMethods;
  return huaweiMonthlyProducts().isSatisfiedBy(plan) ? methods : methods.filter(otherPaymentMethod().isSatisfiedBy);
};

/** A monthly plan takes the configured methods. Card and debit order stay only on monthly plans on Huawei's phones. */
const ProductServiceRules = {
  applyRules: ({ products, features }: Products, allowedPaymentMethods?: string[]): Products => ({
    products: products.map((plan) => ({ ...plan, allowedPaymentMethods: methodsOf(plan, allowedPaymentMethods) })),
    features,
  }),
};

const withErrorHandler_ = ErrorHandlingAsync.executeBlockAndMapWithDefault_();

export type ProductsWorker = {
  loadProducts: (paywallId: number, allowedPaymentMethods?: string[]) => Promise<Products>;
};

export const createCapiProductsWorker = (settings: CapiSettings) => {
  const api = CapiApis.subscription(settings);
  return handledBy<ProductsWorker>(withErrorHandler_, {
    loadProducts: async (paywallId, methods) => {
      const { data } = await api.v2SubscriptionProductsPaywallIdGet(paywallId, methods);
      return ProductServiceRules.applyRules(productMapper(data), methods);
    },
  });
};

export const createOrvoProductsService = (worker: ProductsWorker) =>
  handledBy<ProductsWorker>(withErrorHandler_, {
    loadProducts: (paywallId, methods) => worker.loadProducts(paywallId, methods),
  });
