/*
 * Judges a new password by three rules and returns the answers keyed by number, with one more for
 * all of them together.
 */
import { DIGIT_OR_SPECIAL } from './reader/inputPatterns';

export const PasswordValidationOptions = { length: 0, specialCharacters: 1, upperCase: 2, all: 3 } as const;

const SHORTEST = 8;

/** Which rules a new password keeps, by the numbers of `PasswordValidationOptions`. */
export const passwordValidations = (password: string) => {
  const length = password.length >= SHORTEST;
  const specialCharacters = DIGIT_OR_SPECIAL.test(password);
  // Only the plain letters A to Z count: "École123" has no capital by this rule.
  const upperCase = /[A-Z]/.test(password);
  return {
    [PasswordValidationOptions.length]: length,
    [PasswordValidationOptions.specialCharacters]: specialCharacters,
    [PasswordValidationOptions.upperCase]: upperCase,
    [PasswordValidationOptions.all]: length && specialCharacters && upperCase,
  };
};
