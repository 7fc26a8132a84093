/*
 * Creates the actions for verifying an address and for changing it, from the request through the
 * mailed link to the completion. The epics answer the requests with the success and failure
 * actions, and the reducer keeps what the screens need. Failures are turned into text here, so the
 * state holds no error objects.
 */
import type { IdentityPort } from '../../../platform/identity';
import { carrying, plain } from '../../core';
import type { MadeBy } from '../../core/types';
import { failureText } from '../identity/errors';
import * as Types from './actionTypes';
import type { EmailActionDetails, VerifyEmailMode } from './types';

type ActionCodeInfo = Awaited<ReturnType<IdentityPort['checkActionCode']>>;
interface Failure {
  code?: string;
  message?: string;
}

/**
 * 'update' is left out because that mail is sent by `requestUpdateEmail`, which also needs the
 * password.
 */
export const sendEmailVerification = (
  email: string,
  shouldDisplayVerifyEmailDialog: boolean,
  mode: Exclude<VerifyEmailMode, 'update'>,
) => ({ type: Types.SEND_EMAIL_VERIFICATION, payload: { email, shouldDisplayVerifyEmailDialog, mode } });

// Asking for a change of address

export const requestUpdateEmail = carrying(Types.REQUEST_UPDATE_EMAIL)<{ email: string; currentPassword?: string }>;
export const requestUpdateEmailSuccess = plain(Types.REQUEST_UPDATE_EMAIL_SUCCESS);
export const requestUpdateEmailFailed = (error: Failure) => ({
  type: Types.REQUEST_UPDATE_EMAIL_FAILED,
  payload: { message: failureText(error), code: error.code },
});
/**
 * An empty message clears the line in the form, and the epic that logs failures passes over it.
 */
export const requestUpdateEmailSetErrorMessage = carrying(Types.REQUEST_UPDATE_EMAIL_SET_ERROR_MESSAGE)<{
  message: string;
}>;
/**
 * Follows the logging of a failure; the reducer has no case for it.
 */
export const requestUpdateEmailFailedComplete = plain(Types.REQUEST_UPDATE_EMAIL_FAILED_COMPLETE);

// Applying its link, and completing it

export const verifyChangeEmailAction = carrying(Types.VERIFY_CHANGE_EMAIL_ACTION)<{ oobCode: string }>;
export const verifyRequestFailed = (error: Failure) => ({
  type: Types.VERIFY_REQUEST_FAILED,
  payload: { message: failureText(error) },
});
export const resetVerifyRequest = plain(Types.RESET_VERIFY_REQUEST);
export const completeCurrentEmailChangeRequest = carrying(Types.COMPLETE_CURRENT_EMAIL_CHANGE_REQUEST)<{
  email: string;
}>;
export const verifyChangeEmailSuccess = carrying(Types.VERIFY_CHANGE_EMAIL_SUCCESS)<{ email: string }>;
/**
 * Given `{}`, it marks the change as completed: the details then have no `email`, and a sign-out
 * no longer leads to the sign-in.
 */
export const setCurrentUpdateEmailRequestDetails = carrying(Types.SET_CURRENT_UPDATE_EMAIL_REQUEST_DETAILS)<{
  email?: string;
}>;

// Mailed links

export const requestActionCodeInfo = carrying(Types.REQUEST_ACTION_CODE_INFO)<{ oobCode: string }>;
export const receiveActionCodeInfo = carrying(Types.RECEIVE_ACTION_CODE_INFO)<{ actionCodeInfo: ActionCodeInfo }>;
/** With nothing, it forgets the pending action. */
export const setEmailActionDetails = (details?: EmailActionDetails) => ({
  type: Types.SET_EMAIL_ACTION_DETAILS,
  payload: details,
});

declare module '../../core/types' {
  // Adds these creators to the action types known to the store, which is how reducers and epics
  // get the payload from the `type`. The import exists for the compiler only.
  interface Actions {
    user: MadeBy<typeof import('./actions')>;
  }
}
