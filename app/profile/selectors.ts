/*
 * Reads the profile's part of the state for screens and epics, and joins it with the signed-in
 * user and the product catalogue where one source is not enough. Missing texts come out as empty
 * ones, so most callers need no check of their own.
 */
import { getUser } from '../auth/reader';
import type { RootState } from '../core/types';
import { getProductCatalog } from '../subscription';

export const getProfile = (state: RootState) => state.profile;

export const getUsername = (state: RootState) => state.profile.username ?? '';
export const getUsernameError = (state: RootState) => state.profile.usernameError ?? '';
export const getUsernameIsLoading = (state: RootState) => state.profile.saveUsernameIsLoading;

/**
 * A state without a notice counts as loading, the same as the initial state.
 */
export const selectCurrentVerificationNotice = (state: RootState) =>
  state.profile.currentVerificationNotice ?? 'loading';
export const selectCurrentVerificationError = (state: RootState) => state.profile.currentVerificationError;

/**
 * Comparing with true also gives false when nobody is signed in.
 */
export const isEmailAddressVerified = (state: RootState) => getUser(state)?.emailVerified === true;
export const isMobileNumberVerified = (state: RootState) => Boolean(state.profile.mobileNumber);
/**
 * Nobody signed in means nothing is pending. A reader stays pending until both address and number
 * are verified, so one of the two is not enough.
 */
export const isVerificationPending = (state: RootState) =>
  getUser(state) !== null && !(isEmailAddressVerified(state) && isMobileNumberVerified(state));

export const getBilling = (state: RootState) => state.profile.subscription;
export const hasBillingError = (state: RootState) => state.profile.billingError;
/**
 * Also empty while new details are on their way, since the request blanks this number.
 */
export const getSubscriptionNumber = (state: RootState) => getBilling(state).subscriptionNumber || '';
export const getSubscriptionStatus = (state: RootState) => getBilling(state).status || '';
export const getAccountNumber = (state: RootState) => getBilling(state).accountNumber || '';
export const getRatePlanId = (state: RootState) => getBilling(state).ratePlans?.productRatePlanId || '';
/**
 * Undefined without a payment method, which includes the time of a running request.
 */
export const getPaymentMethodTypeId = (state: RootState) => getBilling(state).paymentMethod?.paymentMethodTypeId;

/** What the catalogue charges for the reader's plan. */
export const getBillingInfo = (state: RootState) =>
  getProductCatalog(state)
    .products?.flatMap(({ productRatePlans }) => productRatePlans ?? [])
    .find(({ id }) => id === getRatePlanId(state))
    ?.productRatePlanCharges?.find(({ model }) => model === 'FlatFee');

/** `period` is "month", "semi-annual" or "year". */
export const isSatisfiedInfoModalBillingTypeRule = (state: RootState, period: string) =>
  getBilling(state).period?.toLowerCase() === period;

/**
 * A discounted price of zero is stored as an empty text, so it counts as no promotion here.
 */
export const isSatisfiedInfoModalNoPromoSubscriptionRule = (state: RootState) =>
  !getBilling(state).discountEndDate && !getBilling(state).discountedPrice;
