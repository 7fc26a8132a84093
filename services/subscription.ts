// Two services: accounts, payments and promotions live on the profile service, the catalogue on its own.
import { apiClass } from './client';
import { get, post, put } from './operation';
import type { Reason } from './profile';

/**
 * The catalogue names payment methods by these words; other types in these operations use numeric
 * ids instead.
 */
export type PaymentMethodName = 'CreditCard' | 'DebitOrder';

/**
 * The texts for one plan as the app shows them, together with the rules for choosing and paying
 * it.
 */
export interface CatalogueRatePlan {
  ratePlanId: string;
  /** "monthly", "semi-annually" or "yearly"; null marks the plan that is subscribed when a monthly one is paid by card. */
  tag: string | null;
  termText: string;
  descriptionText: string;
  /** "{0}" stands for the price. */
  rawDescriptionText: string;
  displayPriceText: string;
  pricingText: string;
  featuredText: string;
  isFeatured: boolean;
  isFreePeriod: boolean;
  displayBillingDate: boolean;
  /**
   * A plan can rule out a way of paying, so check this list before offering one.
   */
  allowedPaymentMethods: PaymentMethodName[];
}

/**
 * Plans appear twice: `ratePlans` has the texts to show, `products` the charges behind them.
 */
export interface ProductCatalog {
  features: { name: string }[];
  ratePlans: CatalogueRatePlan[];
  products: CatalogueProduct[];
}

export interface CatalogueProduct {
  id: string;
  name: string;
  productRatePlans: {
    id: string;
    name: string;
    /**
     * Prices sit on the charges, not on the plan, and a plan can have several.
     */
    productRatePlanCharges: { model: string; billingPeriod: string; price: number }[];
  }[];
}

/** The subscriptions service. */
export const SubscriptionV2Api = apiClass({
  v2SubscriptionProductsPaywallIdGet: get(
    '/v2/subscription/products/{paywallId:number}?{allowedPaymentMethods:list?}',
  ).gives<ProductCatalog>(),
  v2SubscriptionProductsPaywallIdRatePlanIdGet: get(
    '/v2/subscription/products/{paywallId:number}/{ratePlanId}?{allowedPaymentMethods:list?}',
  ).gives<ProductCatalog>(),
});

/** What the billing provider's hosted card page is opened with. */
export interface PaymentToken {
  tokens: { tenantId: string; token: string; signature: string; key: string };
  pageInfo: { pageId: string; uri: string; locale: string };
  defaultBillingAddress?: Record<string, string>;
}

/**
 * As with the profile, an answer can arrive and still be a refusal: check `success` before the
 * fields that a subtype adds.
 */
export interface Outcome {
  success: boolean;
  message?: string;
  reasons?: Reason[];
}

/**
 * Id and number are separate and both optional, since a refusal has neither.
 */
export interface Account extends Outcome {
  accountId?: string;
  accountNumber?: string;
}

/**
 * What the two subscribe bodies have in common. All of it is optional, so the compiler doesn't ask
 * for a payment method.
 */
interface PaymentResult {
  sourceSystem?: Record<string, unknown>;
  billingCycleDay?: number;
  defaultPaymentMethodInfo?: { defaultPaymentMethodId?: string; paywallId: number };
}
export interface SubscribeBody extends PaymentResult {
  /**
   * A numeric id, not a `PaymentMethodName`.
   */
  paymentMethod?: number;
  paywallId: number;
  userId: string;
  newRatePlanId: string;
}
/**
 * Unlike `SubscribeBody` it has no user id, and the paywall appears only inside
 * `defaultPaymentMethodInfo`. The numeric payment type goes by another name here too.
 */
export interface PromotionSubscribeBody extends PaymentResult {
  newRatePlanId: string;
  paymentTypeId?: number;
  discountPromoCode: string;
}
export interface SubscribeAnswer extends Outcome {
  /**
   * Optional because a refused subscription has no number.
   */
  subscriptionNumber?: string;
}

export interface DebitOrderDetails {
  accountType: string;
  reference: string;
  initials: string;
  firstName: string;
  lastName: string;
  /**
   * The bank account, not the `accountNumber` of `Account`, which has the same name. It is text,
   * as is the branch code, so leading zeros survive.
   */
  accountNumber: string;
  branchCode: string;
  billingCycleDay: number;
  paymentFrequency?: string;
  productCharge?: number;
}
export interface DebitOrderBody extends DebitOrderDetails {
  paywallId: number;
}

/**
 * Carries a stored payment method or the details of a debit order. Both are optional, so the
 * compiler accepts a body with neither.
 */
export interface PaymentInfoBody {
  subscriptionNumber: string;
  subscriptionStatus: string;
  defaultPaymentMethod?: { paywallId: number; defaultPaymentMethodId: string };
  debitOrderDetails?: DebitOrderBody;
}

export interface Invoice {
  id: string;
  invoiceNumber: string;
  invoiceDate: string;
  dueDate: string;
  /** A decimal number as text. */
  amount: string;
  paid: boolean;
}

/** The fields of a card, of a debit order or of a billing partner, by the type of the payment method. */
export interface DefaultPaymentMethod {
  cardHolderName?: string;
  cardNumber?: string;
  expirationDate?: string;
  cardType?: string;
  name?: string;
  accountNumber?: string;
  branchCode?: string;
  reference?: string;
  transactionId?: string;
}

/**
 * All three parts are optional: an account can exist without a subscription, so check before
 * reading a status.
 */
export interface AccountSummary {
  subscription?: {
    status: string;
    subscriptionNumber: string;
    /**
     * One object despite the plural name, so there is nothing to loop over.
     */
    ratePlans: { productRatePlanId: string; productId: string; productName: string };
    /**
     * Which fields `defaultPaymentMethod` has depends on the type id beside it, and it may be
     * missing altogether.
     */
    paymentMethod: { paymentMethodTypeId: number; defaultPaymentMethod?: DefaultPaymentMethod };
    /** "Month", "Semi-Annual" or "Year". */
    period: string;
    price: number;
    /**
     * The three fields on discounts may each be missing; `price` is there in any case.
     */
    originalPrice?: number;
    discountedPrice?: number;
    discountEndDate?: string;
    subscriptionStartDate: string;
    subscriptionEndDate?: string;
  };
  /**
   * Spelled `billCycleDay` here but `billingCycleDay` in the bodies that are sent, so the object
   * can't be passed on as it is.
   */
  basicInfo?: { accountNumber: string; billCycleDay: number };
  invoices?: Invoice[];
}

export interface DebitPaymentGateway {
  abbrName: string;
  doPaymentGateway: string;
  companyName: string;
}

/**
 * The capitals belong to the service's field names; `BankInformation` has the same pair in lower
 * case.
 */
export interface CancellationReason {
  Key: string;
  Value: string;
}
/**
 * Sends back the chosen reasons as whole pairs, in the form in which the list of reasons gave
 * them.
 */
export interface CancellationBody {
  paywallId: number;
  subscriptionNumber: string;
  subscriptionStatus: string;
  cancellationReasons: CancellationReason[];
}

/**
 * Asks whether a code holds for a paywall and a way of paying; nothing is subscribed yet.
 */
export interface PromotionBody {
  paywallId: number;
  promoCode: string;
  paymentTypeId: number;
}
export interface Promotion {
  id: string;
  promoCode: string;
  name: string;
  /**
   * The plan that the promotion applies to.
   */
  ratePlanId: string;
  discountType: string;
  price: number;
  displayPrice: number;
  originalPrice: number;
  originalDisplayPrice: number;
  monthlyDuration: number;
  redemptionsLimit: number;
  startDate: string;
  endDate: string;
  isActive: boolean;
}
/**
 * `promotion` is optional, so a positive answer still needs a check before its prices are read.
 */
export interface PromotionAnswer extends Outcome {
  promotion?: Promotion;
}

/**
 * Arguments follow the address and the body comes last. The method alone misleads in three places,
 * which `which` puts right: fetching an account may create one, so that GET must not be given up,
 * while the two POST operations that validate a promotion change nothing.
 */
export const SubscriptionApi = apiClass({
  v1SubscriptionProductsPaywallIdGet: get(
    '/v1/Subscription/products/{paywallId:number}?{allowedPaymentMethods:list?}',
  ).gives<ProductCatalog>(),
  v1SubscriptionZuoraGetrsasignaturePaywallIdGet: get(
    '/v1/subscription/zuora/getrsasignature/{paywallId:number}',
  ).gives<PaymentToken>(),
  v1SubscriptionAccountCreateorgetaccountPaywallIdGet: get(
    '/v1/subscription/account/createorgetaccount/{paywallId:number}',
  )
    .which('changes')
    .gives<Account>(),
  v1SubscriptionAccountSubscribePost: post('/v1/subscription/account/subscribe')
    .takes<SubscribeBody>()
    .gives<SubscribeAnswer>(),
  v1SubscriptionAccountUsersubscriptionwithpromoPost: post('/v1/subscription/account/usersubscriptionwithpromo')
    .takes<PromotionSubscribeBody>()
    .gives<SubscribeAnswer>(),
  v1SubscriptionAccountUpdatePut: put('/v1/subscription/account/update')
    .takes<Record<string, unknown>>()
    .gives<Outcome>(),
  v1SubscriptionAccountUpdateaccountsetdefaultpaymentmethodPut: put(
    '/v1/subscription/account/updateaccountsetdefaultpaymentmethod',
  )
    .takes<Record<string, unknown>>()
    .gives<Outcome>(),
  v1SubscriptionAccountUpdatepaymentinfoPost: post('/v1/subscription/account/updatepaymentinfo')
    .takes<PaymentInfoBody>()
    .gives<Outcome>(),
  v1SubscriptionAccountGetaccountsummaryPaywallIdGet: get(
    '/v1/subscription/account/getaccountsummary/{paywallId:number}',
  ).gives<AccountSummary>(),
  v1SubscriptionPaymentCapturedebitorderdetailsPost: post('/v1/subscription/payment/capturedebitorderdetails')
    .takes<DebitOrderBody>()
    .gives<Outcome>(),
  v1SubscriptionPaymentGetdebitpaymentgatewaymapsPaywallIdGet: get(
    '/v1/subscription/payment/getdebitpaymentgatewaymaps/{paywallId:number}',
  ).gives<Outcome & { debitPaymentGateWayMap?: DebitPaymentGateway }>(),
  v1SubscriptionAccountEmailinvoicesPost: post('/v1/subscription/account/emailinvoices')
    .takes<{ invoiceIds: string[]; paywallId: number }>()
    .gives<{ emailedInvoices: string[] }>(),
  v1SubscriptionProductsCancellationreasonsPaywallIdGet: get(
    '/v1/subscription/products/cancellationreasons/{paywallId:number}',
  ).gives<{ cancellationReasons: CancellationReason[] }>(),
  v1SubscriptionAccountCancelPost: post('/v1/subscription/account/cancel').takes<CancellationBody>().gives<Outcome>(),
  v1SubscriptionProductsValidatepromotionPost: post('/v1/subscription/products/validatepromotion')
    .which('reads')
    .takes<PromotionBody>()
    .gives<PromotionAnswer>(),
  v1SubscriptionProductsValidateuserpromotionPost: post('/v1/subscription/products/validateuserpromotion')
    .which('reads')
    .takes<Omit<PromotionBody, 'paywallId'>>()
    .gives<PromotionAnswer>(),
});

/**
 * What a debit order form offers: the choices for bank, account type and day of payment.
 */
export interface BankInformation {
  /** Names with their branch codes. */
  banks: { key: string; value: string }[];
  accountTypes: string[];
  /**
   * The key is a number here but text for the banks, in line with `billingCycleDay` and
   * `branchCode` in `DebitOrderDetails`.
   */
  billingCycleDays: { key: number; value: string }[];
}

/**
 * The paywall is part of the query but has no question mark inside its braces, so callers must
 * pass it.
 */
export const BankInformationApi = apiClass({
  v1BankInformationGet: get('/v1/bankinformation?{paywallId:number}').gives<BankInformation>(),
});

/**
 * Only the article is required; it is named by its `permatitle`, not by an id.
 */
export interface GiftBody {
  permatitle: string;
  site?: string;
  toEmailAddress?: string;
}

/**
 * Reading and giving both report how many articles were given and how many may be, but under
 * different names, and only the answer to reading may lack them.
 */
export const GiftedArticleApi = apiClass({
  v1GiftedArticleGet: get('/v1/giftedarticle').gives<{ count?: number; limit?: number }>(),
  v1GiftedArticlePost: post('/v1/giftedarticle')
    .takes<GiftBody>()
    .gives<{ maxNumberOfArticles: number; numberOfArticles: number }>(),
});
