/*
 * Pairs each error code with the key of the text that a reader gets for it. A row is a tuple with
 * the code at index 0 and the text key at index 1, and since the rows are filed under names, a
 * lookup by code has to search through them. The satisfies clause checks each key against TextKey,
 * while as const keeps the codes literal, which the type at the end depends on. The codes differ
 * from row to row but the texts need not: OperationNotAllowed and UserDisabled share one.
 */
import type { TextKey } from '../../i18n';

/** The error codes that readers get a text for, in both sign-in stacks: by name, the code and the key of its text. */
export const identityErrors = {
  AccountAlreadyExists: [
    'auth/account-exists-with-different-credential',
    'error~This email is registered with another login provider please try a different sign in method',
  ],
  InvalidCredential: ['auth/invalid-credential', 'error~Credentials Expired please sign in again'],
  OperationNotAllowed: ['auth/operation-not-allowed', 'error~Account disabled, please contact support'],
  UserDisabled: ['auth/user-disabled', 'error~Account disabled, please contact support'],
  UserNotFound: ['auth/user-not-found', 'error~This email is not associated with a Zentora profile. Please sign up.'],
  WrongPassword: [
    'auth/wrong-password',
    'error~Please enter the correct email/password combination. You may have also signed up using Apple, Google or Facebook, if so please use this method to sign in.',
  ],
  InvalidVerificationCode: ['auth/invalid-verification-code', 'error~Invalid verification code'],
  InvalidVerificationId: ['auth/invalid-verification-id', 'error~Invalid verification id'],
  WeakPassword: ['auth/weak-password', 'error~Password too weak'],
  InvalidEmail: ['auth/invalid-email', 'error~Please enter a valid email address.'],
  InvalidPassword: ['auth/invalid-password', 'error~Please enter a valid password.'],
  EmptyEmail: ['auth/empty-email', 'error~Please enter your email address.'],
  EmptyPassword: ['auth/empty-password', 'error~Please enter your password.'],
  EmailAlreadyInUse: ['auth/email-already-in-use', 'error~This email address is already in use. Please try again.'],
  ExpiredActionCode: ['auth/expired-action-code', 'error~This link has expired'],
  InvalidActionCode: ['auth/invalid-action-code', 'error~This link is invalid, or has already been used'],
  TooManyUnsuccessfulAttempts: [
    'auth/unknown',
    'error~Too many unsuccessful sign in attempts. Please try again later.',
  ],
  TooManyRequests: ['auth/too-many-requests', 'error~Too many unsuccessful sign in attempts. Please try again later.'],
  SessionLimit: [
    'auth/session-limit',
    "error~You're already signed in multiple times. Please sign out elsewhere and try again.",
  ],
  NoShares: ['auth/no-shares', "error~You've used up all your shares for this month."],
  SharesUnknown: [
    'auth/shares-unknown-error',
    'error~An unknown error occurred attempting to share. Please try again.',
  ],
  Internal: ['auth/internal-error', 'error~An error has occurred. Please try again.'],
} as const satisfies Record<string, readonly [string, TextKey]>;

/**
 * The union of the codes alone, such as 'auth/weak-password' from the row WeakPassword. A new row
 * extends it without a change here; if the rows weren't const, it would be plain string and a
 * mistyped code would pass.
 */
export type IdentityErrorCode = (typeof identityErrors)[keyof typeof identityErrors][0];
