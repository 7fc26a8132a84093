export * from './actions';
export * from './actionTypes';
export { DialogStates } from './dialogStates';
export * from './emailChange';
export {
  continueResetPasswordFlow,
  getEmailActionDetails,
  getUserState,
  navToGiftArticle,
  navToReg,
  navToSignIn,
  navToVerifyEmail,
  rollBackEmail,
  saveEmailActionDetails,
  verifyChangeEmail,
} from './entryPoints';
export { errorMap } from './identity/errors';
export { KorvaneAuth } from './identity/KorvaneAuth';
export { displayTextFromProviderMap } from './identity/providerNames';
export { isProviderEnabled, someSocialAuthProvidersAreEnabled } from './identity/providers';
export { PasswordValidationOptions, passwordValidations } from './passwordRules';
export { claimToPostAuthTarget, isSameTarget, isSubscriptionTarget, PostAuthTarget } from './postAuthTarget';
export * from './reader';
export { firstReaderOfLaunch, signIns, signOuts } from './readerChanges';
export * as LegacyAuthSelectors from './selectors';
export { isSubscribedAndTokenExpired } from './selectors';
export { withAuthTokenRefresh } from './tokenWait';
export type * from './types';
export { isValidEmailAddress, useRegister, useValidateEmail, useValidatePassword } from './UserReaders';
