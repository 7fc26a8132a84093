/**
 * Names the actions of the subscription flow, from the plans through account and payment to
 * cancelling. The action creators put these strings into `type`, and the epics pick their actions
 * by them. `as const` keeps each one a literal type, which lets TypeScript tell the actions and
 * their payloads apart. Each string has to be unique, since two equal ones would set off the same
 * epics.
 */
export const SUBSCRIPTION_PRODUCTS = 'subscription/SUBSCRIPTION_PRODUCTS' as const;
export const SUBSCRIBE = 'subscription/SUBSCRIBE' as const;
export const SUBSCRIBE_WITH_EMAIL = 'subscription/SUBSCRIBE_WITH_EMAIL' as const;
export const SUBSCRIBE_WITH_GOOGLE = 'subscription/SUBSCRIBE_WITH_GOOGLE' as const;
export const SUBSCRIBE_WITH_FACEBOOK = 'subscription/SUBSCRIBE_WITH_FACEBOOK' as const;
export const SUBSCRIBE_WITH_APPLE = 'subscription/SUBSCRIBE_WITH_APPLE' as const;
export const ENFORCE_NOT_SUSPENDED = 'subscription/ENFORCE_NOT_SUSPENDED' as const;
export const UPDATE_REQUIRE_PASSWORD = 'subscription/UPDATE_REQUIRE_PASSWORD' as const;
export const UPDATE_SUBSCRIPTION_FLOW_STATE = 'subscription/UPDATE_SUBSCRIPTION_FLOW_STATE' as const;
export const UPDATE_SUBSCRIBE_ORIGIN = 'subscriptions/UPDATE_SUBSCRIBE_ORIGIN' as const;

/**
 * Asks for the account. An accepted one is followed by one of the two payment actions below, a
 * refused one by ACCOUNT_CREATE_FAILED, which is logged.
 */
export const PAYMENT_METHOD_SELECTED = 'subscription/PAYMENT_METHOD_SELECTED' as const;
export const ACCOUNT_CREATE_SUCCESS = 'subscription/ACCOUNT_CREATE_SUCCESS' as const;
export const ACCOUNT_CREATE_FAILED = 'subscription/ACCOUNT_CREATE_FAILED' as const;
/**
 * The string differs from the constant's name, so look for both when tracing this action.
 */
export const CREDIT_CARD_PAYMENT_SELECTED = 'subscription/PAY_WITH_CREDIT_CARD' as const;
export const DEBIT_ORDER_PAYMENT_SELECTED = 'subscription/PAY_WITH_DEBIT_ORDER' as const;

export const SUBSCRIPTION_SUBSCRIBE_API_SUCCESS = 'subscription/SUBSCRIPTION_SUBSCRIBE_API_SUCCESS' as const;
/**
 * Carries the payment along with the error, and API_SUBSCRIPTION_RETRY takes such a payment again.
 */
export const SUBSCRIPTION_SUBSCRIBE_API_ERROR = 'subscription/SUBSCRIPTION_SUBSCRIBE_API_ERROR' as const;
export const SUBSCRIPTION_SUBSCRIBE_API_ERROR_NOTIFIED =
  'subscription/SUBSCRIPTION_SUBSCRIBE_API_ERROR_NOTIFIED' as const;
/**
 * Neither success nor failure: the outcome is still open, and the payload names the payer it
 * belongs to.
 */
export const PAYMENT_LEFT_OPEN = 'subscription/PAYMENT_LEFT_OPEN' as const;
export const RENEW_CLAIMS = 'subscription/RENEW_CLAIMS' as const;
export const RENEW_CLAIMS_FAILED = 'subscription/RENEW_CLAIMS_FAILED' as const;
export const API_SUBSCRIPTION_RETRY = 'subscription/API_SUBSCRIPTION_RETRY' as const;
export const API_ERROR_INCREMENT_RETRIES = 'subscription/API_ERROR_INCREMENT_RETRIES' as const;
export const API_ERROR_RESET_RETRIES = 'subscription/API_ERROR_RESET_RETRIES' as const;
export const SUBSCRIBE_SEND_REPORT = 'subscription/SUBSCRIBE_SEND_REPORT' as const;
export const SUBSCRIBE_SEND_REPORT_SUCCESS = 'subscription/SUBSCRIBE_SEND_REPORT_SUCCESS' as const;
export const SUBSCRIBE_SEND_REPORT_FAILED = 'subscription/SUBSCRIBE_SEND_REPORT_FAILED' as const;

export const VALIDATE_PROMOTION = 'subscription/VALIDATE_PROMOTION' as const;
export const VALIDATE_PROMOTION_COMPLETE = 'subscription/VALIDATE_PROMOTION_COMPLETE' as const;
export const VALIDATE_PROMOTION_FAILED = 'subscription/VALIDATE_PROMOTION_FAILED' as const;
/**
 * Unlike VALIDATE_PROMOTION, this can carry an action to dispatch once the offer proves to be for
 * the reader.
 */
export const VALIDATE_USER_PROMOTION = 'subscription/VALIDATE_USER_PROMOTION' as const;
export const VALIDATE_USER_PROMOTION_COMPLETE = 'subscription/VALIDATE_USER_PROMOTION_COMPLETE' as const;
export const VALIDATE_USER_PROMOTION_FAILED = 'subscription/VALIDATE_USER_PROMOTION_FAILED' as const;
/**
 * Also cuts off an account request in progress, so dispatching it while a form is loading keeps
 * that form from opening.
 */
export const RESET_PROMO_FLOW_STATE = 'subscription/RESET_PROMO_STATE' as const;

export const CANCEL_REASONS = 'subscription/CANCEL_REASONS' as const;
/**
 * Carries the reasons with repeated labels already merged.
 */
export const CANCEL_REASONS_COMPLETE = 'subscription/CANCEL_REASONS_COMPLETE' as const;
export const CANCEL_SUBSCRIPTION = 'subscription/CANCEL_SUBSCRIPTION' as const;
export const CANCEL_SUBSCRIPTION_COMPLETE = 'subscription/CANCEL_SUBSCRIPTION_COMPLETE' as const;
export const CANCEL_SUBSCRIPTION_FAILED = 'subscription/CANCEL_SUBSCRIPTION_FAILED' as const;
export const START_DELETE_PROFILE_PROCESS = 'subscription/START_DELETE_PROFILE_PROCESS' as const;
export const CANCEL_SUBSCRIPTION_AND_DELETE_PROFILE = 'subscription/CANCEL_SUBSCRIPTION_AND_DELETE_PROFILE' as const;
