import { emailErrorMessages } from '../../analytics';
import { showSnackbar } from '../../core';
import { translate } from '../../i18n';
import { type IdentityErrorCode, identityErrors } from '../reader/identityErrors';

/** What readers see for an error code. Forms compare the shown text with these, to know which field it concerns. */
export const errorMap = Object.fromEntries(
  Object.values(identityErrors).map(([code, key]) => [code, translate(key)]),
) as Record<IdentityErrorCode, string>;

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
  typeof key === 'string' && Object.hasOwn(errorMap, key) ? errorMap[key as IdentityErrorCode] : undefined;

/** The text for a reader. */
export const errorMessage = (error: unknown): string => {
  const { code, name, message } = (error ?? {}) as { code?: unknown; name?: string; message?: string };
  const own = name && customErrorList.includes(name) ? message : undefined;
  return textOf(code) ?? own ?? textOf(message) ?? translate('error~Sign in failed, please try again');
};

const knownText = (error: unknown) => {
  const { code, message } = (error ?? {}) as { code?: unknown; message?: unknown };
  return textOf(code) ?? textOf(message);
};
const oops = () => translate('auth~Oops, something went wrong. Please try again.');

/** For the errands around an address, where an unknown error speaks for itself. */
export const failureText = (error: { code?: string; message?: string }) =>
  knownText(error) ?? (error.message || oops());

/** Tells of a failure whose form has closed, or has no line for it. */
export const showFailure = (error: unknown) => showSnackbar({ text: knownText(error) ?? oops() });

/** How the statistics call an error that was shown: some texts have a short code there. */
export const analyticsErrorMessage = (text: string): string =>
  Object.hasOwn(emailErrorMessages, text) ? `${emailErrorMessages[text]} ` : text;
