import { ProfileError } from '../../../services/profile';
import { type IdentityErrorCode, identityErrors } from '../../auth/reader';
import type { TextKey } from '../../i18n';
import { errorCreator, type Mapper } from '../base/errors';

export const FirebaseAuthErrorTypes = {
  OrvoCode: Object.fromEntries(Object.entries(identityErrors).map(([name, [code]]) => [name, code])) as Record<
    keyof typeof identityErrors,
    IdentityErrorCode
  >,
};

export const firebaseErrorMapper: Mapper = (error) => {
  const thrown = (error as { code?: unknown } | null | undefined)?.code;
  const [code, key] = Object.values(identityErrors).find(([known]) => known === thrown) ?? [];
  return code && errorCreator(code, key)();
};

export const OrvoAuthErrorTypes = {
  OrvoCode: {
    NoUser: 'no_user',
    MapUserDataFailed: 'failed_to_map_user_data',
    RetrieveIdTokenResultFailed: 'failed_to_retrieve_id_token_result',
    AlreadySignedIn: 'already_signed_in',
    NoEmail: 'user_no_email',
    EmailMismatch: 'email_mismatch',
    AdditionalInfoNotFound: 'user_additional_info_not_found',
    Unknown: 'unknown_error',
  },
} as const;
const Own = OrvoAuthErrorTypes.OrvoCode;

export const OrvoAuthErrorCreators = {
  noUser: errorCreator(Own.NoUser, 'error~Please sign in to continue'),
  mapUserDataFailed: errorCreator(Own.MapUserDataFailed),
  retrieveIdTokenResultFailed: errorCreator(Own.RetrieveIdTokenResultFailed),
  alreadySignedIn: errorCreator(Own.AlreadySignedIn, 'error~You have already signed in'),
  noEmail: errorCreator(Own.NoEmail, 'error~No email address available'),
  emailMismatch: errorCreator(Own.EmailMismatch),
  additionalInfoNotFound: errorCreator(Own.AdditionalInfoNotFound),
};

export const AppleAuthErrorTypes = {
  OrvoCode: { MissingIdToken: 'missing_id_token', MissingEmail: 'missing_email' },
} as const;

export const AppleAuthErrorCreators = {
  missingIdToken: errorCreator(AppleAuthErrorTypes.OrvoCode.MissingIdToken),
  missingEmail: errorCreator(
    AppleAuthErrorTypes.OrvoCode.MissingEmail,
    'error~Your Apple preferences do not allow us to access your email address. Please sign up using your email address.',
  ),
};

export const FacebookAuthErrorTypes = {
  OrvoCode: { UserCancelled: 'user_cancelled', MissingAccessToken: 'missing_access_token' },
} as const;

export const FacebookAuthErrorCreators = {
  userCancelled: errorCreator(FacebookAuthErrorTypes.OrvoCode.UserCancelled, 'error~User cancelled the login process'),
  missingAccessToken: errorCreator(
    FacebookAuthErrorTypes.OrvoCode.MissingAccessToken,
    'error~Something went wrong obtaining access token',
  ),
};

export const CapiAuthErrorTypes = {
  OrvoCode: {
    ResetPasswordSendOTPFailed: 'auth/reset-password-send-otp-failed',
    ResetPasswordConfirmOTPFailed: 'auth/reset-password-confirm-otp-failed',
    ResetPasswordConfirmOTPFailedServerError: 'auth/reset-password-confirm-otp-failed-server-error',
    CaptureMobileNumberSendOTPFailed: 'auth/capture-mobile-number-send-otp-failed',
  },
} as const;
const Capi = CapiAuthErrorTypes.OrvoCode;

const refusedPinKeys = new Map<unknown, TextKey>([
  [ProfileError.OtpVerificationFailed, 'profile~Please enter the correct OTP or send a new OTP.'],
  [
    ProfileError.PhoneNumberAlreadyInUse,
    'profile~This mobile number is already in use. Please enter a different number.',
  ],
]);

export const CapiAuthErrorCreators = {
  resetPasswordSendOTPFailed: errorCreator(Capi.ResetPasswordSendOTPFailed),
  resetPasswordConfirmOTPFailed: errorCreator(Capi.ResetPasswordConfirmOTPFailed),
  /** Also for the PIN of a new mobile number. */
  confirmOTPFailedServerError: (serverError?: string) =>
    errorCreator(Capi.ResetPasswordConfirmOTPFailedServerError, refusedPinKeys.get(serverError))(),
  captureMobileNumberSendOTPFailed: errorCreator(Capi.CaptureMobileNumberSendOTPFailed),
};

export const AuthValidatorErrorTypes = {
  OrvoCode: { InvalidEmail: 'invalid_email', InvalidPassword: 'invalid_password' },
} as const;

export const AuthValidatorErrorCreators = {
  invalidEmail: errorCreator(AuthValidatorErrorTypes.OrvoCode.InvalidEmail, 'error~Invalid email address'),
  invalidPassword: errorCreator(AuthValidatorErrorTypes.OrvoCode.InvalidPassword, 'error~Invalid password'),
};
