/*
 * Holds the profile's state and the reducer that changes it: device marks, billing details,
 * username and verification notice. Requests, successes and failures arrive as separate actions,
 * and the reducer turns raw answers of the service into the texts the screens show. Values that
 * should be words are checked both when an answer comes in and when a stored state is read back,
 * so the two ways in follow one rule. A change of reader and a sign-out both clear what belonged
 * to the last reader.
 */
import { READER_CHANGED, SIGN_OUT } from '../auth';
import { asText } from '../core';
import type { KnownAction } from '../core/types';
import type { AccountSummary, ProfileRecord } from '../framework';
import { getBillingMapData } from '../subscription';
import * as Types from './actionTypes';
import { type ProfileState, VerificationNoticeType } from './types';

/**
 * Also the state after a sign-out, and the base for a change of reader, so a new field that
 * belongs to a reader is cleared as soon as it is missing or empty here.
 */
export const initialState: ProfileState = {
  localStoreLoaded: '',
  userHasSeenPreferencesUpdateNotification: false,
  billingError: false,
  subscription: {
    accountNumber: '',
    status: '',
    subscriptionNumber: '',
    subscriptionType: { amount: '0', billingDate: '' },
    ratePlans: { productRatePlanId: '', productId: '', productName: '' },
    invoices: [],
    paymentMethod: null,
  },
  saveUsernameIsLoading: false,
  currentVerificationNotice: VerificationNoticeType.Loading,
};

const wordOf = (value: unknown) => (typeof value === 'string' ? value : undefined);
/** The screens look these two up. A value that is no word is missing. */
const withWords = <Billing extends { status: string; period?: string }>(billing: Billing) => ({
  ...billing,
  status: wordOf(billing.status) ?? '',
  period: wordOf(billing.period),
});

/** An older app may have stored whatever the service had answered. */
export const checkStoredProfile = (stored: ProfileState): ProfileState => ({
  ...stored,
  username: stored.username && asText(stored.username),
  usernameError: stored.usernameError && asText(stored.usernameError),
  mobileNumber: stored.mobileNumber && asText(stored.mobileNumber),
  subscription: withWords(stored.subscription),
});

/** "R99/Month". A price of zero shows nothing. */
export const buildDisplayPrice = (price: number | string | null | undefined, period: string) => {
  // The first check stops null, undefined, 0 and an empty text; the second stops values such as an
  // object, which would otherwise be printed. The text "0" passes both and reads "R0".
  if (!price || !asText(price)) return '';
  return period ? `R${price}/${period}` : `R${price}`;
};

/** The rest stays in view until the answer comes. */
const setSubscriptionRequested = (state: ProfileState): ProfileState => ({
  ...state,
  billingError: false,
  subscription: { ...state.subscription, paymentMethod: null, subscriptionNumber: '' },
});

const setSubscriptionLoaded = (state: ProfileState, summary: AccountSummary | null): ProfileState => {
  // Half an answer changes nothing but the error flag, so the details already in the state stay as
  // they are.
  if (!summary?.subscription || !summary.basicInfo) return { ...state, billingError: true };
  const { basicInfo, invoices } = summary;
  const subscription = withWords(summary.subscription);
  // The period as it is shown: a price of 99 with "Semi-Annual" gives "R99/Semi-Annual". Without a
  // usable period the price stands alone, as "R99".
  const period = getBillingMapData('period', subscription.period);
  // The details are built anew, so fields of the former answer do not linger. The spread has to
  // come first: the entries after it replace the raw original and discounted prices with texts,
  // while `price` stays as it was sent.
  return {
    ...state,
    billingError: false,
    subscription: {
      ...subscription,
      accountNumber: basicInfo.accountNumber,
      subscriptionType: {
        amount: buildDisplayPrice(subscription.price, period),
        billingDate: getBillingMapData('dates', `day-${basicInfo.billCycleDay}`),
      },
      invoices: invoices ?? [],
      originalPrice: buildDisplayPrice(subscription.originalPrice, period),
      discountedPrice: buildDisplayPrice(subscription.discountedPrice, period),
      billingCycleDay: basicInfo.billCycleDay,
    },
  };
};

/**
 * Without a record both name and number become empty, so a success may be reported only for an
 * answer that has a profile.
 */
const reduceProfileData = (state: ProfileState, profile?: ProfileRecord): ProfileState => ({
  ...state,
  username: asText(profile?.username),
  mobileNumber: asText(profile?.phonenumber),
  usernameError: null,
});

/** The marks belong to the device, and the notice to a dialog that may be open. */
const forgetReader = (state: ProfileState): ProfileState => ({
  ...initialState,
  localStoreLoaded: state.localStoreLoaded,
  lastSeenATTModalTimeStamp: state.lastSeenATTModalTimeStamp,
  lastSeenATTOpenSettingsModalTimeStamp: state.lastSeenATTOpenSettingsModalTimeStamp,
  userHasSeenPreferencesUpdateNotification: state.userHasSeenPreferencesUpdateNotification,
  currentVerificationNotice: state.currentVerificationNotice,
});

/**
 * The state takes the new name only here, after the service has accepted it; until then the old
 * one stays in view.
 */
const saveUsername = (state: ProfileState, username: string): ProfileState => ({
  ...state,
  username,
  usernameError: null,
  saveUsernameIsLoading: false,
});

/**
 * Leaves `username` untouched, so a refused name never replaces the present one.
 */
const reduceSaveUsernameFailed = (state: ProfileState, usernameError: string): ProfileState => ({
  ...state,
  usernameError,
  saveUsernameIsLoading: false,
});

export const profileReducer = (state = initialState, action: KnownAction): ProfileState => {
  switch (action.type) {
    case Types.SET_LOCAL_STORE_LOADED:
      return { ...state, localStoreLoaded: action.payload };
    case Types.SET_HAS_SEEN_ATT_MODAL:
      return { ...state, lastSeenATTModalTimeStamp: action.payload };
    case Types.SET_HAS_SEEN_ATT_OPEN_SETTINGS_MODAL:
      return { ...state, lastSeenATTOpenSettingsModalTimeStamp: action.payload };
    case Types.SET_HAS_SEEN_PREFERENCES_NOTIFICATION:
      return { ...state, userHasSeenPreferencesUpdateNotification: true };
    case Types.REQUEST_SUBSCRIPTION_DETAILS_ACTION:
      return setSubscriptionRequested(state);
    case Types.REQUEST_SUBSCRIPTION_DETAILS_SUCCESS:
      return setSubscriptionLoaded(state, action.payload);
    // Keeps the other details, but the payment method and the subscription number were already
    // blanked by the request.
    case Types.REQUEST_SUBSCRIPTION_DETAILS_FAILED:
      return { ...state, billingError: true };
    // An earlier error stays until the save succeeds, fails with another one, or the error is
    // cleared by its own action.
    case Types.SAVE_USERNAME_REQUESTED:
      return { ...state, saveUsernameIsLoading: true };
    case Types.SAVE_USERNAME_SUCCESS:
      return saveUsername(state, action.payload);
    case Types.SAVE_USERNAME_FAILED:
      return reduceSaveUsernameFailed(state, action.payload);
    case Types.CLEAR_SAVE_USERNAME_ERROR:
      return { ...state, usernameError: null };
    case Types.REQUEST_PROFILE_DATA_SUCCESS:
      return reduceProfileData(state, action.payload.profile);
    case Types.UPDATE_CURRENT_VERIFICATION_NOTICE_ACTION:
      return { ...state, currentVerificationNotice: action.payload.notice };
    case Types.SET_CURRENT_VERIFICATION_ERROR_ACTION:
      return { ...state, currentVerificationError: action.payload.error };
    // Covers one reader following another without a sign-out in between, where nothing else would
    // clear the old details.
    case READER_CHANGED:
      return forgetReader(state);
    // Unlike a change of reader, this resets the device marks and the notice too.
    case SIGN_OUT:
      return initialState;
    // Other actions get the same object back, so comparing references shows that nothing has
    // changed.
    default:
      return state;
  }
};
