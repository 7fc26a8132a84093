/*
 * Builds the action objects for the profile: device marks, name and number, account, one-time PINs
 * and deletion. No request is made here; a creator only fixes a type and the shape of its payload.
 * Small curried helpers keep the payloads alike where several actions carry the same things. The
 * declaration at the end adds the creators to the Actions interface in core.
 */
import { carrying, plain } from '../core';
import type { MadeBy } from '../core/types';
import type { AccountSummary, ProfileRecord } from '../framework';
import * as Types from './actionTypes';
import type { VerificationNoticeType } from './types';

/**
 * Split into two calls because TypeScript can't infer one type parameter while another is written
 * out. The first call infers the type literal; a following <string> then fixes the reason without
 * calling anything.
 */
const failure =
  <Type extends string>(type: Type) =>
  <Reason>(error: Reason) => ({ type, payload: { error } });

/**
 * The flag may be left out: a call with '123' alone carries { mobileNumber: '123', shouldResend:
 * false }.
 */
const aboutNumber =
  <Type extends string>(type: Type) =>
  (mobileNumber: string, shouldResend = false) => ({ type, payload: { mobileNumber, shouldResend } });

/**
 * The PIN comes first and the number second. Both are strings, so the compiler won't notice a
 * swap.
 */
const withPin =
  <Type extends string>(type: Type) =>
  (otp: string, mobileNumber: string) => ({ type, payload: { otp, mobileNumber } });

// Marks of the device

export const setLocalStoreLoadedAction = carrying(Types.SET_LOCAL_STORE_LOADED)<string>;
export const setHasSeenATTModalAction = carrying(Types.SET_HAS_SEEN_ATT_MODAL)<Date>;
export const setHasSeenATTOpenSettingsModalAction = carrying(Types.SET_HAS_SEEN_ATT_OPEN_SETTINGS_MODAL)<Date>;
export const setHasSeenPreferencesUpdateNotification = plain(Types.SET_HAS_SEEN_PREFERENCES_NOTIFICATION);

// Name and number

export const requestProfileDetailsAction = plain(Types.REQUEST_PROFILE_DETAILS_ACTION);
/**
 * The profile is optional even in a success, so a handler must allow for undefined.
 */
export const requestProfileDataSuccess = carrying(Types.REQUEST_PROFILE_DATA_SUCCESS)<{ profile?: ProfileRecord }>;

export const saveUsernameAction = carrying(Types.SAVE_USERNAME_REQUESTED)<string>;
export const saveUsernameSuccess = carrying(Types.SAVE_USERNAME_SUCCESS)<string>;
export const saveUsernameFailed = carrying(Types.SAVE_USERNAME_FAILED)<string>;
export const saveUsernameFailedComplete = plain(Types.SAVE_USERNAME_FAILED_COMPLETE);
export const clearSaveUsernameError = plain(Types.CLEAR_SAVE_USERNAME_ERROR);

// The subscription's account

export const requestSubscriptionDetailsAction = plain(Types.REQUEST_SUBSCRIPTION_DETAILS_ACTION);
export const requestSubscriptionDetailsSuccess = carrying(Types.REQUEST_SUBSCRIPTION_DETAILS_SUCCESS)<AccountSummary>;
/**
 * Takes no error, unlike the creators made with failure, so a handler learns that the request
 * failed but not why.
 */
export const requestSubscriptionDetailsFailed = plain(Types.REQUEST_SUBSCRIPTION_DETAILS_FAILED);
export const requestBillingDetailsAction = plain(Types.REQUEST_BILLING_DETAILS_ACTION);

/**
 * The ids go as one array, so a single action can ask for several invoices under one paywall id.
 */
export const emailInvoicesAction = (invoiceIds: string[], paywallId: number) => ({
  type: Types.EMAIL_INVOICES,
  payload: { invoiceIds, paywallId },
});
/**
 * The answer is nested: a handler reads payload.response.emailedInvoices.
 */
export const emailInvoiceSuccess = (response: { emailedInvoices: string[] }) => ({
  type: Types.EMAIL_INVOICES_SUCCESS,
  payload: { response },
});
/**
 * Typed unknown, so the error has to be narrowed before use, whereas the PIN failures below carry
 * a string.
 */
export const emailInvoiceFailed = failure(Types.EMAIL_INVOICES_FAILED)<unknown>;
export const emailInvoicesSuccessComplete = plain(Types.EMAIL_INVOICES_SUCCESS_COMPLETE);

// One-time PINs, for a new number and for a new password

export const sendOTPForMobileNumberUpdateAction = aboutNumber(Types.SEND_OTP_FOR_MOBILE_NUMBER_AND_UPDATE);
/**
 * Made by the same helper as the request, so number and flag must be passed again, and a flag left
 * out here becomes false even if the request had true.
 */
export const sendOTPForMobileNumberUpdateSuccessAction = aboutNumber(
  Types.SEND_OTP_FOR_MOBILE_NUMBER_AND_UPDATE_SUCCESS,
);
export const sendOTPForMobileNumberUpdateFailedAction = failure(
  Types.SEND_OTP_FOR_MOBILE_NUMBER_AND_UPDATE_FAILED,
)<string>;

/**
 * Request and success differ in shape: the success carries the number but not the PIN.
 */
export const checkOTPAndUpdateMobileNumberAction = withPin(Types.CHECK_OTP_AND_UPDATE_MOBILE_NUMBER);
export const checkOTPAndUpdateMobileNumberSuccessAction = (mobileNumber: string) => ({
  type: Types.CHECK_OTP_AND_UPDATE_MOBILE_NUMBER_SUCCESS,
  payload: { mobileNumber },
});
export const checkOTPAndUpdateMobileNumberFailedAction = failure(
  Types.CHECK_OTP_AND_UPDATE_MOBILE_NUMBER_FAILED,
)<string>;

export const sendOTPResetPasswordAction = aboutNumber(Types.SEND_OTP_RESET_PASSWORD);
/**
 * Here the flag is required, unlike in the request, and a paywall id that the request doesn't have
 * comes first.
 */
export const sendOTPResetPasswordSuccessAction = (paywallId: number, mobileNumber: string, shouldResend: boolean) => ({
  type: Types.SEND_OTP_RESET_PASSWORD_SUCCESS,
  payload: { paywallId, mobileNumber, shouldResend },
});
export const sendOTPResetPasswordFailedAction = failure(Types.SEND_OTP_RESET_PASSWORD_FAILED)<string>;

export const checkOTPResetPasswordAction = withPin(Types.CHECK_OTP_RESET_PASSWORD);
/**
 * Carries a token beside the number, which the success for a changed number doesn't.
 */
export const checkOTPResetPasswordSuccessAction = (mobileNumber: string, token: string) => ({
  type: Types.CHECK_OTP_RESET_PASSWORD_SUCCESS,
  payload: { mobileNumber, token },
});
export const checkOTPResetPasswordFailedAction = failure(Types.CHECK_OTP_RESET_PASSWORD_FAILED)<string>;

export const setCurrentVerificationErrorAction = failure(Types.SET_CURRENT_VERIFICATION_ERROR_ACTION)<
  string | undefined
>;
/**
 * Clearing has no type of its own. A reducer sees the same type as for setting, with error
 * undefined, and must take that as no error.
 */
export const clearCurrentVerificationErrorAction = () => setCurrentVerificationErrorAction(undefined);
/**
 * Error and notice travel in separate actions, so setting one doesn't by itself carry a value for
 * the other.
 */
export const updateCurrentVerificationNoticeAction = (notice: VerificationNoticeType) => ({
  type: Types.UPDATE_CURRENT_VERIFICATION_NOTICE_ACTION,
  payload: { notice },
});

// Deleting the profile

export const deleteProfile = plain(Types.DELETE_PROFILE);
export const deleteProfileSuccess = plain(Types.DELETE_PROFILE_SUCCESS);
export const deleteProfileFailed = plain(Types.DELETE_PROFILE_FAILED);

declare module '../core/types' {
  interface Actions {
    /**
     * Takes the types from this module's own exports, so a newly exported creator is included
     * without being listed. As a type-only import it leaves nothing at run time.
     */
    profile: MadeBy<typeof import('./actions')>;
  }
}
