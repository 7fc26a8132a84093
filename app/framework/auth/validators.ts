import { DIGIT_OR_SPECIAL, EMAIL_PATTERN } from '../../auth/reader';
import { translate } from '../../i18n';
import { present, StringSpecifications, validator } from '../base/specifications';
import { AuthValidatorErrorCreators } from './errors';

const matching = (pattern: RegExp) => () => present<string>((text) => pattern.test(text));

const validPasswordCasingStructure = matching(/[A-Z]/);

export const AuthServiceSpecifications = {
  validEmailStructure: matching(EMAIL_PATTERN),
  /** Stricter than the three criteria below: no line break anywhere, and a backslash is no special character. */
  validPasswordStructure: () =>
    matching(/^.{8,}$/)()
      .and(validPasswordCasingStructure())
      .and(present<string>((text) => DIGIT_OR_SPECIAL.test(text.replaceAll('\\', '')))),
  validPasswordLengthStructure: matching(/.{8}/),
  validPasswordCasingStructure,
  validPasswordSpecialCharactersStructure: matching(DIGIT_OR_SPECIAL),
};

export const OrvoAuthValidators = {
  email: () =>
    validator(
      StringSpecifications.notEmpty().and(AuthServiceSpecifications.validEmailStructure()),
      AuthValidatorErrorCreators.invalidEmail,
    ),
  password: () =>
    validator(
      StringSpecifications.notEmpty().and(AuthServiceSpecifications.validPasswordStructure()),
      AuthValidatorErrorCreators.invalidPassword,
    ),
};

export const PasswordCriteriaDescriptions = {
  characterLength: () => translate('At least 8 characters (a-z)'),
  characterCasing: () => translate('At least 1 uppercase letter (A-Z)'),
  specialCharacters: () => translate('At least 1 number or special character (0-9 or !, @ etc)'),
};
