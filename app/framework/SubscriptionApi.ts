/*
 * Gives the calls for paywall products, accounts, payments, promotions and gifted articles, built
 * on two configs that differ in address. Most of them give the body that `checkedBody` lets
 * through. `accountSubscribe` turns its outcomes into a `SubscribeResult` instead: an answer with
 * a body is sorted by `handleCreateSubscriptionResponse`, anything else by its own catch.
 * `getPaywallProducts` uses no generated client but builds its address and headers itself.
 */
import { type HttpAnswer, LONGEST_READ, readInTime } from '../../services/client';
import { httpFetch } from '../../services/http';
import * as service from '../../services/subscription';
import { ApiError, fixInconsistentServerResponse } from './ApiError';
import { checkedBody } from './checkedBody';
import { ApiConfigMap, type ClientConfig } from './clientConfigs';
import { getAllowedPaymentMethods } from './paymentMethods';

/** Accounts, payments and promotions live on the profile service, the catalogue on the subscriptions service. */
export const Config = ApiConfigMap.subscription;
export const ConfigV2 = ApiConfigMap.subscriptionV2;

/** The paywalls of the group's titles. */
export enum PaywallId {
  Stelvon = 1,
  English = 2,
  Gravelo = 3,
}

export const SubscriptionStatus = { Active: 'Active', Suspended: 'Suspended', Cancelled: 'Cancelled' } as const;
/**
 * The type shares its name with the object and is the union of its values, so a status added there
 * is allowed here at once.
 */
export type SubscriptionStatus = (typeof SubscriptionStatus)[keyof typeof SubscriptionStatus];

/**
 * `success` and `warn` have to be read separately, as a warning can come with either outcome.
 * `error` and `response` are set only when `success` is false.
 */
export interface SubscribeResult {
  success: boolean;
  subscriptionNumber: string;
  /** Repeating the call may help. */
  retry?: boolean;
  /** A warning code to show to the reader. */
  warn?: string;
  /**
   * Either the service's field messages as one text or whatever was thrown. It is undefined when a
   * refusal came without `reasons`.
   */
  error?: unknown;
  response?: Partial<HttpAnswer>;
}

/**
 * It is compared with a name that was put in lower case, so it must stay in lower case itself.
 */
export const DUPLICATE_PROMO_RECEIPT_USER_NOT_ELIGIBLE = 'promotionusernoteligible';
const WARNING_USER_NAME_UPDATE_FAILED = 'WARN_USER_NAME_UPDATE_FAILED';
const WARNING_CLAIMS_UPDATE_FAILED = 'WARN_CLAIMS_UPDATE_FAILED';

/**
 * The first case that fits decides: plain success, then the promotion, then the two warnings, and
 * last the refusal. Only the first reason is looked at for the promotion, while a refusal joins
 * the messages of all of them.
 */
export function handleCreateSubscriptionResponse(
  { success, subscriptionNumber = '', message, reasons }: service.SubscribeAnswer,
  response?: Partial<HttpAnswer>,
): SubscribeResult {
  if (success) return { success: true, subscriptionNumber };
  // ' PromotionUserNotEligible ' matches too, after trimming and lowering. The result counts as a
  // success although the service did not report one. Without a number from the service the marker
  // itself fills `subscriptionNumber`, so code that looks the number up must allow for that text.
  if (reasons?.[0]?.fieldName?.trim().toLowerCase() === DUPLICATE_PROMO_RECEIPT_USER_NOT_ELIGIBLE)
    return {
      success: true,
      retry: false,
      subscriptionNumber: subscriptionNumber || DUPLICATE_PROMO_RECEIPT_USER_NOT_ELIGIBLE,
    };
  // The two warnings arrive in the same field but end differently: a failed name update still
  // counts as a success, a failed claims update asks for another try. Both keep the subscription
  // number, which a refusal empties.
  if (message === WARNING_USER_NAME_UPDATE_FAILED) return { success: true, warn: message, subscriptionNumber };
  if (message === WARNING_CLAIMS_UPDATE_FAILED)
    return { success: false, retry: true, warn: message, subscriptionNumber };
  // Messages 'Card expired' and 'Use another card' become a text of two lines.
  const error = reasons?.map(({ fieldMessage }) => fieldMessage).join('\n');
  return { success: false, retry: false, subscriptionNumber: '', response, error };
}

export function create(config: ClientConfig = Config, configV2: ClientConfig = ConfigV2) {
  const accounts = () => new service.SubscriptionApi(config);
  // The catalogue has an address of its own, but is sent the same headers as the accounts.
  const catalogue = () => new service.SubscriptionV2Api({ basePath: configV2.basePath, headers: config.headers });
  const gifts = () => new service.GiftedArticleApi(config);

  return {
    /** Takes any status for an answer; fails only without a connection or when the body is no JSON. */
    async getPaywallProducts(paywallId: number): Promise<service.ProductCatalog> {
      // The parameter is repeated for each method: `a` and `b` give
      // `allowedPaymentMethods=a&allowedPaymentMethods=b`. Nothing is escaped here, so the names
      // must fit into an address as they stand.
      const methods = getAllowedPaymentMethods().map((method) => `allowedPaymentMethods=${method}`);
      const address = `${config.basePath}/v1/Subscription/products/${paywallId}?${methods.join('&')}`;
      // The config's headers are spread first, so the content type given here replaces one of the
      // same name.
      const headers = { ...config.headers, 'Content-Type': 'application/json' };
      // The body is read inside the callback, so that `readInTime` waits for it as well as for the
      // headers.
      return readInTime(async (signal) => (await httpFetch(address, { headers, signal })).json());
    },
    getMultiPeriodProducts: (paywallId: number) =>
      checkedBody(catalogue().v2SubscriptionProductsPaywallIdGet(paywallId, getAllowedPaymentMethods())),
    getMultiPeriodProductByRatePlan: (paywallId: number, ratePlanId: string) =>
      checkedBody(
        catalogue().v2SubscriptionProductsPaywallIdRatePlanIdGet(paywallId, ratePlanId, getAllowedPaymentMethods()),
      ),

    /** What the hosted card page is opened with. */
    createPaymentToken: (paywallId: number) =>
      checkedBody(accounts().v1SubscriptionZuoraGetrsasignaturePaywallIdGet(paywallId)),
    accountCreate: (paywallId: number) =>
      checkedBody(accounts().v1SubscriptionAccountCreateorgetaccountPaywallIdGet(paywallId)),
    /** Never rejects. */
    async accountSubscribe(payload: service.SubscribeBody): Promise<SubscribeResult> {
      try {
        const answer = fixInconsistentServerResponse(await accounts().v1SubscriptionAccountSubscribePost(payload));
        // Thrown inside the `try`, so an empty body ends in the catch below and is reported as
        // worth a retry. Without this check the next call would fail on taking fields from
        // nothing.
        if (!answer.data) throw new ApiError('The subscription service answered nothing', answer);
        return handleCreateSubscriptionResponse(answer.data, answer);
      } catch (error) {
        // An error that carries an answer hands it on; one without, such as a lost connection,
        // leaves `response` undefined. All failures that land here are marked for a retry, unlike
        // a refusal the service put in its body.
        const { response } = error as { response?: HttpAnswer };
        return { success: false, retry: true, subscriptionNumber: '', error, response };
      }
    },
    userSubscriptionWithPromo: (payload: service.PromotionSubscribeBody) =>
      checkedBody(accounts().v1SubscriptionAccountUsersubscriptionwithpromoPost(payload)),
    accountUpdate: (account: Record<string, unknown>) =>
      checkedBody(accounts().v1SubscriptionAccountUpdatePut(account)),
    accountUpdateDefaultPaymentMethod: (method: Record<string, unknown>) =>
      checkedBody(accounts().v1SubscriptionAccountUpdateaccountsetdefaultpaymentmethodPut(method)),
    /** The whole answer, unchecked: callers read `data.success`. */
    updatePaymentMethod: (payment: service.PaymentInfoBody) =>
      accounts().v1SubscriptionAccountUpdatepaymentinfoPost(payment),
    accountSummary: (paywallId: number) =>
      checkedBody(accounts().v1SubscriptionAccountGetaccountsummaryPaywallIdGet(paywallId)),
    debitOrderCapture: (details: service.DebitOrderBody) =>
      checkedBody(accounts().v1SubscriptionPaymentCapturedebitorderdetailsPost(details)),
    debitOrderGateways: (paywallId: number) =>
      checkedBody(accounts().v1SubscriptionPaymentGetdebitpaymentgatewaymapsPaywallIdGet(paywallId)),
    getBankInformation: (paywallId: number) =>
      checkedBody(new service.BankInformationApi(config).v1BankInformationGet(paywallId)),
    emailInvoices: (request: { invoiceIds: string[]; paywallId: number }) =>
      checkedBody(accounts().v1SubscriptionAccountEmailinvoicesPost(request)),
    getCancellationReasons: (paywallId: number) =>
      checkedBody(accounts().v1SubscriptionProductsCancellationreasonsPaywallIdGet(paywallId)),
    // Picks out four fields, so anything else on the caller's object is not sent.
    cancelSubscription: ({
      paywallId,
      subscriptionNumber,
      subscriptionStatus,
      cancellationReasons,
    }: service.CancellationBody) =>
      checkedBody(
        accounts().v1SubscriptionAccountCancelPost({
          paywallId,
          subscriptionNumber,
          subscriptionStatus,
          cancellationReasons,
        }),
      ),
    validatePromotion: (promotion: service.PromotionBody) =>
      checkedBody(accounts().v1SubscriptionProductsValidatepromotionPost(promotion)),
    validateUserPromotion: (promotion: Omit<service.PromotionBody, 'paywallId'>) =>
      checkedBody(accounts().v1SubscriptionProductsValidateuserpromotionPost(promotion)),

    /** The whole answer; a 404 says that all articles of the month are given away. The form is locked until it comes. */
    giftArticle: async (gift: service.GiftBody) =>
      fixInconsistentServerResponse(await gifts().v1GiftedArticlePost(gift, { timeout: LONGEST_READ })),
    giftArticleGet: () => checkedBody(gifts().v1GiftedArticleGet()),
  };
}

export default create();
