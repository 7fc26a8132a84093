/*
 * Checks what a reader types into the forms and begins a registration. A check yields a message or
 * null; useCheck turns it into a hook whose function dispatches signInFailed with the message and
 * answers whether the input passed. useRegister marks the registration first, then dispatches
 * either the social sign-in of the mode or, in the email mode, the registration once both checks
 * have passed.
 */
import { useDispatch } from '../core';
import { configGet } from '../core/config';
import {
  registerWithEmail,
  setIsRegistering,
  signInFailed,
  signInWithApple,
  signInWithFacebook,
  signInWithGoogle,
} from './actions';
import { errorMap } from './identity/errors';
import { PasswordValidationOptions, passwordValidations } from './passwordRules';
import { RegistrationMode } from './reader/claims';
import { EMAIL_PATTERN } from './reader/inputPatterns';

const configuredPattern = () => {
  // new RegExp throws on a malformed pattern, and configGet runs inside the try as well, so a bad
  // configuration falls back to EMAIL_PATTERN instead of breaking the form.
  try {
    const configured = configGet().validationRegex?.email;
    return configured ? new RegExp(configured) : EMAIL_PATTERN;
  } catch {
    return EMAIL_PATTERN;
  }
};

export const isValidEmailAddress = (text: string) => configuredPattern().test(text);

const emailProblem = (email?: string) => {
  if (!email) return errorMap['auth/empty-email'];
  return isValidEmailAddress(email) ? null : errorMap['auth/invalid-email'];
};

const newPasswordProblem = (password?: string) => {
  if (!password) return errorMap['auth/empty-password'];
  return passwordValidations(password)[PasswordValidationOptions.all] ? null : errorMap['auth/weak-password'];
};

/** A refused input is reported like a failed sign-in: the forms show it the same way. */
const useCheck = (problemOf: (input?: string) => string | null) => {
  const dispatch = useDispatch();
  return (input?: string) => {
    const problem = problemOf(input);
    if (problem) dispatch(signInFailed(problem));
    return !problem;
  };
};

export const useValidateEmail = () => {
  const check = useCheck(emailProblem);
  return ({ email }: { email?: string }) => check(email);
};

export const useValidatePassword = () => {
  const check = useCheck(newPasswordProblem);
  return ({ password }: { password?: string }) => check(password);
};

interface Registration {
  mode: RegistrationMode;
  email?: string;
  password?: string;
}

const socialSignIn: Partial<Record<RegistrationMode, () => { type: string }>> = {
  [RegistrationMode.Facebook]: signInWithFacebook,
  [RegistrationMode.Google]: signInWithGoogle,
  [RegistrationMode.Apple]: signInWithApple,
};

/** Begins a registration. With a social account that is a sign-in, which makes the profile by itself. */
export const useRegister = () => {
  const dispatch = useDispatch();
  const validateEmail = useValidateEmail();
  const validatePassword = useValidatePassword();
  return ({ mode, email = '', password = '' }: Registration) => {
    dispatch(setIsRegistering(true));
    // A mode without an entry gives undefined and goes on to the email branch. There the password
    // is checked first and && stops at the first refusal: with both fields empty only the message
    // for the empty password is dispatched.
    const social = socialSignIn[mode];
    if (social) dispatch(social());
    else if (mode === RegistrationMode.Email && validatePassword({ password }) && validateEmail({ email })) {
      dispatch(registerWithEmail(email, password));
    }
  };
};
