import { emailErrorMessages } from '../../analytics';
import { translate } from '../../i18n';

const disabled = translate('error~Account disabled, please contact support');
const tooMany = translate('error~Too many unsuccessful sign in attempts. Please try again later.');

/** What readers see for an error code. Forms compare the shown text with these, to know which field it concerns. */
export const errorMap = {
  'auth/account-exists-with-different-credential': translate(
    'error~This email is registered with another login provider please try a different sign in method',
  ),
  'auth/invalid-credential': translate('error~Credentials Expired please sign in again'),
  'auth/operation-not-allowed': disabled,
  'auth/user-disabled': disabled,
  'auth/user-not-found': translate('error~This email is not associated with a Zentora profile. Please sign up.'),
  'auth/wrong-password': translate(
    'error~Please enter the correct email/password combination. You may have also signed up using Apple, Google or Facebook, if so please use this method to sign in.',
  ),
  'auth/invalid-verification-code': translate('error~Invalid verification code'),
  'auth/invalid-verification-id': translate('error~Invalid verification id'),
  'auth/weak-password': translate('error~Password too weak'),
  'auth/invalid-email': translate('error~Please enter a valid email address.'),
  'auth/invalid-password': translate('error~Please enter a valid password.'),
  'auth/empty-email': translate('error~Please enter your email address.'),
  'auth/empty-password': translate('error~Please enter your password.'),
  'auth/email-already-in-use': translate('error~This email address is already in use. Please try again.'),
  'auth/expired-action-code': translate('error~This link has expired'),
  'auth/invalid-action-code': translate('error~This link is invalid, or has already been used'),
  'auth/unknown': tooMany,
  'auth/too-many-requests': tooMany,
  'auth/session-limit': translate(
    "error~You're already signed in multiple times. Please sign out elsewhere and try again.",
  ),
  'auth/no-shares': translate("error~You've used up all your shares for this month."),
  'auth/shares-unknown-error': translate('error~An unknown error occurred attempting to share. Please try again.'),
  'auth/internal-error': translate('error~An error has occurred. Please try again.'),
};

type AuthErrorCode = keyof typeof errorMap;

/** Errors of these names bring a text that is fit to be shown. */
export const customErrorList = [
  'cancel_auth_error',
  'no_access_token',
  'no_user',
  'preference_error',
  'signInWithProvider_error',
];

export const namedError = (name: string, message: string) => Object.assign(new Error(message), { name });

const textOf = (key: unknown) =>
  typeof key === 'string' && Object.hasOwn(errorMap, key) ? errorMap[key as AuthErrorCode] : undefined;

/** The text for a reader. */
export const errorMessage = (error: unknown): string => {
  const { code, name, message } = (error ?? {}) as { code?: unknown; name?: string; message?: string };
  const own = name && customErrorList.includes(name) ? message : undefined;
  return textOf(code) ?? own ?? textOf(message) ?? translate('error~Sign in failed, please try again');
};

/** How the statistics call an error that was shown: some texts have a short code there. */
export const analyticsErrorMessage = (text: string): string =>
  Object.hasOwn(emailErrorMessages, text) ? `${emailErrorMessages[text]} ` : text;
