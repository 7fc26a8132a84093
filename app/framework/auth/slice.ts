/*
 * Holds the state of authentication: the current user and one record per flow with its status and
 * error. A request marks its flow busy, effects elsewhere do the work, and a success or failure
 * action closes the record. Reducers are grouped by concern and merged into one slice, so names
 * must be unique across the groups. Codes and tokens that a later step needs are kept in the
 * records, and the prepare actions clear them.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { MadeBy } from '../../core';
import { failure, flowReducers, request, type Succeeded, setStatus, step } from './flowReducers';
import {
  AuthActionStatus,
  type AuthState,
  type Callbacks,
  type EmailAndPassword,
  type Flow,
  type FlowRecord,
  flows,
  type OrvoAuthUser,
  type PasswordCriterion,
} from './types';

const { Idle, Busy, Success } = AuthActionStatus;

/**
 * The plain flows come first and the special records after them, because two of those replace a
 * plain one to add didDeepLink. The keys of this object also decide which selectors exist.
 */
export const authInitialState: AuthState = {
  user: null,
  ...(Object.fromEntries(flows.map((flow) => [`${flow}Info`, { status: Idle }])) as Record<`${Flow}Info`, FlowRecord>),
  validatePasswordInfo: { status: Idle },
  confirmResetPasswordEmailInfo: { status: Idle, didDeepLink: false },
  confirmVerificationEmailInfo: { status: Idle, didDeepLink: false },
};

type MobileNumber = { mobileNumber: string };
type Pin = MobileNumber & { otp: string };
type NewPassword = { newPassword: string };

const RegisterReducers = {
  ...flowReducers('register'),
  registerWithEmailAndPassword: request<EmailAndPassword>('register'),
};

/**
 * The four ways share the one record of signIn, so its status does not tell which of them is
 * running.
 */
const SignInReducers = {
  ...flowReducers('signIn'),
  signInWithEmailAndPassword: request<EmailAndPassword>('signIn'),
  signInWithApple: request('signIn'),
  signInWithGoogle: request('signIn'),
  signInWithFacebook: request('signIn'),
};

const RefreshTokenReducers = {
  refreshToken: step('refreshToken', Busy),
  refreshTokenSuccess: step('refreshToken', Success),
  refreshTokenFailure: failure('refreshToken'),
};

const UpdatePasswordReducers = {
  ...flowReducers('updatePassword'),
  updatePasswordWithCustomToken: request<{ customToken: string } & NewPassword>('updatePassword'),
};

const ReauthenticateReducers = {
  ...flowReducers('reauthenticate'),
  reauthenticateWithEmailAndPassword: request<{ password: string }>('reauthenticate'),
  reauthenticateWithApple: request('reauthenticate'),
  reauthenticateWithGoogle: request('reauthenticate'),
  reauthenticateWithFacebook: request('reauthenticate'),
};

/**
 * The user stays in place while the sign-out is busy or after it has failed; success alone removes
 * them here.
 */
const SignOutReducers = {
  ...flowReducers('signOut'),
  signOut: step('signOut', Busy),
  // Stands after the spread so that it prevails over a reducer of the same name from there.
  signOutSuccess: (state: AuthState) => {
    setStatus(state, 'signOut', Success);
    state.user = null;
  },
};

const CaptureMobileNumberReducers = {
  ...flowReducers('sendCaptureMobileNumberOTP'),
  sendCaptureMobileNumberOTP: request<MobileNumber>('sendCaptureMobileNumberOTP'),
  ...flowReducers('confirmCaptureMobileNumberOTP'),
  confirmCaptureMobileNumberOTP: request<Pin>('confirmCaptureMobileNumberOTP'),
};

/** Busy until the last of three stages has succeeded. That status is all that a change remembers over a restart. */
const UpdateEmailReducers = {
  prepareUpdateEmail: step('updateEmail', Idle),
  startUpdateEmail: request<{ password: string; newEmail: string }>('updateEmail'),
  startUpdateEmailSuccess: step<Succeeded>('updateEmail', Busy),
  startUpdateEmailFailure: failure('updateEmail'),
  processUpdateEmail: request<{ oobCode: string; newEmail: string }>('updateEmail'),
  processUpdateEmailSuccess: step<Succeeded>('updateEmail', Busy),
  processUpdateEmailFailure: failure('updateEmail'),
  completeUpdateEmail: request('updateEmail'),
  completeUpdateEmailSuccess: step<Succeeded>('updateEmail', Success),
  completeUpdateEmailFailure: failure('updateEmail'),
};

const UserUpdatedReducers = {
  // Carries the listener's report. A missing user and null mean the same, nobody signed in, and
  // that is a successful update too.
  userUpdated: (state: AuthState, { payload }: PayloadAction<{ user?: OrvoAuthUser | null }>) => {
    setStatus(state, 'updateUser', Success);
    state.user = payload.user ?? null;
  },
  userUpdateFailure: failure('updateUser'),
};

const ValidatePasswordReducers = {
  // Resets the status alone, so the result of the last check stays until validatePasswordCompleted
  // replaces the record.
  prepareValidatePassword: (state: AuthState) => {
    state.validatePasswordInfo.status = Idle;
  },
  // The unused second parameter gives the action creator its payload type; the password itself is
  // not stored.
  validatePassword: (state: AuthState, _action: PayloadAction<{ password?: string }>) => {
    state.validatePasswordInfo.status = Busy;
  },
  validatePasswordCompleted: (state: AuthState, { payload }: PayloadAction<{ result: PasswordCriterion[] }>) => {
    state.validatePasswordInfo = { status: Success, result: payload.result };
  },
};

/**
 * Replaces the whole record, since setting the status alone would leave an old oobCode behind for
 * completeResetPassword to find.
 */
const forgetLink = (state: AuthState) => {
  state.confirmResetPasswordEmailInfo = { status: Idle, didDeepLink: false };
};
/**
 * Drops the customToken of an earlier PIN along with the status and any error.
 */
const forgetPin = (state: AuthState) => {
  state.confirmResetPasswordOTPInfo = { status: Idle };
};

/** By a mailed link or by a PIN. Preparing one way's confirmation forgets the other's code. */
const ResetPasswordReducers = {
  ...flowReducers('sendResetPasswordEmail'),
  // Asking for a new mail makes the code of an earlier link obsolete. A PIN's token is left alone
  // until a confirmation is prepared.
  prepareSendResetPasswordEmail: (state: AuthState) => {
    setStatus(state, 'sendResetPasswordEmail', Idle);
    forgetLink(state);
  },
  sendResetPasswordEmail: request<{ email: string }>('sendResetPasswordEmail'),

  ...flowReducers('confirmResetPasswordEmail'),
  prepareConfirmResetPasswordEmail: (
    state: AuthState,
    { payload: { oobCode, didDeepLink } }: PayloadAction<{ oobCode?: string; didDeepLink: boolean }>,
  ) => {
    // The code may be undefined, and the record then holds none, even if an earlier link had set
    // one.
    state.confirmResetPasswordEmailInfo = { status: Idle, oobCode, didDeepLink };
    forgetPin(state);
  },
  confirmResetPasswordEmail: request<{ oobCode: string } & NewPassword>('confirmResetPasswordEmail'),

  ...flowReducers('sendResetPasswordOTP'),
  prepareSendResetPasswordOTP: (state: AuthState) => {
    setStatus(state, 'sendResetPasswordOTP', Idle);
    forgetPin(state);
  },
  sendResetPasswordOTP: request<MobileNumber>('sendResetPasswordOTP'),

  ...flowReducers('confirmResetPasswordOTP'),
  // Clears both ways: the PIN's token is yet to come from confirmResetPasswordOTPSuccess, and a
  // leftover link code would compete with it.
  prepareConfirmResetPasswordOTP: (state: AuthState) => {
    forgetPin(state);
    forgetLink(state);
  },
  confirmResetPasswordOTP: request<Pin>('confirmResetPasswordOTP'),
  // Keeps the token from the confirmed PIN, because the new password is typed in a later step and
  // updatePasswordWithCustomToken needs both.
  confirmResetPasswordOTPSuccess: (
    state: AuthState,
    { payload }: PayloadAction<Succeeded & { customToken: string }>,
  ) => {
    state.confirmResetPasswordOTPInfo = { status: Success, customToken: payload.customToken };
  },

  /** The effects send it on by whichever way has a code. */
  completeResetPassword: (_state: AuthState, _action: PayloadAction<NewPassword & Callbacks>) => {},
};

const VerifyEmailReducers = {
  ...flowReducers('sendVerificationEmail'),
  // A new mail also ends the mark of having come by a link, while the status of the earlier
  // confirmation stays.
  prepareSendVerificationEmail: (state: AuthState) => {
    setStatus(state, 'sendVerificationEmail', Idle);
    state.confirmVerificationEmailInfo.didDeepLink = false;
  },
  sendVerificationEmail: request('sendVerificationEmail'),

  ...flowReducers('confirmVerificationEmail'),
  // Builds the record anew, so an error message from an earlier link disappears.
  prepareConfirmVerificationEmail: (state: AuthState, { payload }: PayloadAction<{ didDeepLink: boolean }>) => {
    state.confirmVerificationEmailInfo = { status: Idle, didDeepLink: payload.didDeepLink };
  },
  confirmVerificationEmail: request<{ oobCode: string }>('confirmVerificationEmail'),
};

/**
 * Action types get the prefix 'authentication/'. In the merge a later group would silently replace
 * a reducer of the same name, which the count in the sign-in tests guards against.
 */
export const { actions: AuthActions, reducer: AuthReducer } = createSlice({
  name: 'authentication',
  initialState: authInitialState,
  reducers: {
    ...RegisterReducers,
    ...SignInReducers,
    ...RefreshTokenReducers,
    ...UpdatePasswordReducers,
    ...ReauthenticateReducers,
    ...SignOutReducers,
    ...CaptureMobileNumberReducers,
    ...UpdateEmailReducers,
    ...UserUpdatedReducers,
    ...ValidatePasswordReducers,
    ...ResetPasswordReducers,
    ...VerifyEmailReducers,
  },
});

/**
 * Adds this slice's actions to the app-wide type. It is derived from the creators, so a new
 * reducer needs no entry here.
 */
declare module '../../core/types' {
  interface Actions {
    authentication: MadeBy<typeof AuthActions>;
  }
}
