import { AuthClaimId, AuthProviderType, type AuthClaim as ClaimName } from '../../auth/reader';
import type { Action } from '../../core';

export const AuthActionStatus = { Idle: 'Idle', Busy: 'Busy', Success: 'Success', Error: 'Error' } as const;
export type AuthActionStatus = (typeof AuthActionStatus)[keyof typeof AuthActionStatus];

export const AuthClaim = AuthClaimId;
export type AuthClaim = ClaimName;

/** The app's own sign-in has a table of this name with other numbers. */
export const AuthUserType = { Anonymous: 0, Registered: 1, Subscribed: 2, Suspended: 3 } as const;
export type AuthUserType = (typeof AuthUserType)[keyof typeof AuthUserType];

export const SignInProvider = { ...AuthProviderType, Unknown: 'unknown' } as const;
export type SignInProvider = (typeof SignInProvider)[keyof typeof SignInProvider];

/** The reader as the framework sees them. */
export interface OrvoAuthUser {
  uid: string;
  isAnonymous: boolean;
  displayName: string | null;
  email: string;
  emailVerified: boolean;
  signInProvider: SignInProvider;
  /** Never stored: after a start it is missing until the listener has reported. */
  token?: string;
  tokenExpirationTime: string;
  /** Those that the token holds with a true value. */
  claims: AuthClaim[];
  userType: AuthUserType;
}

export interface PasswordCriterion {
  description: string;
  isValid: boolean;
}

export interface FlowRecord {
  status: AuthActionStatus;
  /** Translated, and empty for a failure that has no text. */
  errorMessage?: string;
}

/** The flows with a plain record, which stands under the flow's name and "Info". */
export const flows = [
  'register',
  'signIn',
  'refreshToken',
  'updateEmail',
  'updateUser',
  'sendResetPasswordEmail',
  'confirmResetPasswordEmail',
  'sendResetPasswordOTP',
  'confirmResetPasswordOTP',
  'updatePassword',
  'sendCaptureMobileNumberOTP',
  'confirmCaptureMobileNumberOTP',
  'sendVerificationEmail',
  'confirmVerificationEmail',
  'reauthenticate',
  'signOut',
] as const;
export type Flow = (typeof flows)[number];

export interface AuthState extends Record<`${Flow}Info`, FlowRecord> {
  user: OrvoAuthUser | null;
  /** Length, casing and special characters, in this order. */
  validatePasswordInfo: { status: AuthActionStatus; result?: PasswordCriterion[] };
  confirmResetPasswordEmailInfo: FlowRecord & { oobCode?: string; didDeepLink: boolean };
  confirmResetPasswordOTPInfo: FlowRecord & { customToken?: string };
  confirmVerificationEmailInfo: FlowRecord & { didDeepLink: boolean };
}

/** Runs after the slice has recorded the outcome. What it gives is dispatched, in order. */
// biome-ignore lint/suspicious/noConfusingVoidType: a callback may do its own work and give nothing.
export type FollowUp = () => Action[] | void;

export interface Callbacks {
  onSuccess?: FollowUp;
  onFail?: FollowUp;
}

export interface EmailAndPassword {
  email: string;
  password: string;
}

declare module '../../core/types' {
  interface RootState {
    authentication: AuthState;
  }
}
