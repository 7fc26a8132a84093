/*
 * Builds one object of authentication operations from small factories that share the same worker.
 * Simple methods pass their arguments on, while those given a new password or a new address test
 * it first, and a refusal there ends the call before the worker hears of it. Longer operations
 * await several worker calls in a fixed order and watch whether the reader has changed meanwhile,
 * since somebody else may sign in during a slow call. The object keeps no state of its own.
 */
import { ErrorHandlingAsync } from '../base/errors';
import { OrvoAuthErrorCreators } from './errors';
import type { EmailAndPassword, PasswordCriterion } from './types';
import { AuthServiceSpecifications, OrvoAuthValidators, PasswordCriteriaDescriptions } from './validators';
import type { PinAnswer, PinRequest } from './worker/account';
import type { AuthWorker } from './worker/firebaseAuthWorker';
import { watchReader } from './worker/shared';

interface Over {
  authWorker: AuthWorker;
}

const withErrorHandler_ = ErrorHandlingAsync.executeBlockAndMapWithDefault_();

const checkEmail = (email: string) => OrvoAuthValidators.email().validate(email);
const checkPassword = (password: string) => OrvoAuthValidators.password().validate(password);

/** The rules for new passwords hold at a sign-in too. */
const afterChecks =
  <Result>(operation: (given: EmailAndPassword) => Promise<Result>) =>
  ({ email, password }: EmailAndPassword) =>
    withErrorHandler_(() => {
      // The address goes first, so when both are bad its error is the one reported: 'a' with
      // password 'a' gives "Invalid email address".
      checkEmail(email);
      checkPassword(password);
      return operation({ email, password });
    });

const createRegisterOrvoAuthService = ({ authWorker }: Over) => ({
  registerWithEmailAndPassword: afterChecks((given) => authWorker.registerWithEmailAndPassword(given)),
});

const createSignInOrvoAuthService = ({ authWorker }: Over) => ({
  signInWithEmailAndPassword: afterChecks((given) => authWorker.signInWithEmailAndPassword(given)),
  // With the social ways there is nothing typed to check, so the worker's promise goes back to the
  // caller as it is.
  signInWithApple: () => authWorker.signInWithApple(),
  signInWithGoogle: () => authWorker.signInWithGoogle(),
  signInWithFacebook: () => authWorker.signInWithFacebook(),
  // Two steps that must both succeed: the token signs the reader in, then the password is
  // replaced. A failure of the second undoes the first.
  signInWithCustomTokenAndUpdatePassword: async (given: { customToken: string; newPassword: string }) => {
    const { customToken, newPassword } = given;
    // Tested before the sign-in, so a password that breaks the rules does not use the token.
    checkPassword(newPassword);
    await authWorker.signInWithCustomToken({ customToken });
    // The watch starts after the sign-in because it must follow the reader whom the token brought.
    // Started earlier, it would take that very sign-in for a change of reader.
    const isStillThere = await watchReader();
    try {
      await authWorker.updatePassword({ newPassword });
    } catch (error) {
      // If the reader stayed signed in, every further try would be refused.
      if (isStillThere()) await authWorker.signOut().catch(() => {});
      // The caller gets the reason why the password was refused. A failing sign-out is swallowed
      // above, so it cannot take the place of this error.
      throw error;
    }
  },
});

const createRefreshTokenAuthService = ({ authWorker }: Over) => ({ refreshToken: () => authWorker.refreshToken() });

const createReauthenticateAuthService = ({ authWorker }: Over) => ({
  reauthenticateWithEmailAndPassword: ({ password }: { password: string }) =>
    withErrorHandler_(() => {
      checkPassword(password);
      return authWorker.reauthenticateWithEmailAndPassword({ password });
    }),
  reauthenticateWithApple: () => authWorker.reauthenticateWithApple(),
  reauthenticateWithGoogle: () => authWorker.reauthenticateWithGoogle(),
  reauthenticateWithFacebook: () => authWorker.reauthenticateWithFacebook(),
});

const createUpdateEmailAuthService = ({ authWorker }: Over) => ({
  // Proves who the reader is, then asks for the change of address. Both typed values are checked
  // before the first call, the current password by the same rules as a new one.
  startUpdateEmail: ({ password, newEmail, paywallId }: { password: string; newEmail: string; paywallId: number }) =>
    withErrorHandler_(async () => {
      checkPassword(password);
      checkEmail(newEmail);
      // Taken before the proof, which may be slow. If the reader signs out and another signs in
      // while it runs, the watch reports that the first one is gone.
      const isStillThere = await watchReader();
      await authWorker.reauthenticateWithEmailAndPassword({ password });
      // Without this stop the change would be requested for whoever is signed in by now, and that
      // reader's account would get the new address.
      if (!isStillThere()) throw OrvoAuthErrorCreators.noUser();
      await authWorker.startUpdateEmail({ newEmail, paywallId });
    }),
  processUpdateEmail: ({ oobCode, newEmail }: { oobCode: string; newEmail: string }) =>
    withErrorHandler_(async () => {
      checkEmail(newEmail);
      // The watch must begin before the code is processed, so that the sign-out below reaches the
      // reader who started this and not one who came in during the wait.
      const isStillThere = await watchReader();
      await authWorker.processUpdateEmail({ oobCode, email: newEmail });
      // The change ends the session of the reader who began it. When somebody else is there by
      // now, they stay signed in and the call still succeeds.
      if (isStillThere()) await authWorker.signOut();
    }),
  completeUpdateEmail: () => authWorker.completeUpdateEmail(),
});

const createResetPasswordAuthService = ({ authWorker }: Over) => ({
  sendResetPasswordEmail: (given: { email: string }) => authWorker.sendResetPasswordEmail(given),
  confirmResetPasswordEmail: async (given: { oobCode: string; newPassword: string }) => {
    // The identity service would accept a weaker password, with which every later sign-in is refused.
    checkPassword(given.newPassword);
    await authWorker.confirmResetPasswordEmail(given);
  },
  sendResetPasswordOTP: (given: PinRequest) => authWorker.sendResetPasswordOTP(given),
  confirmResetPasswordOTP: (given: PinAnswer) => authWorker.confirmResetPasswordOTP(given),
});

/**
 * Pairs each description with its rule. The order of the rows is the order of the result, which
 * the state promises as length, casing and special characters.
 */
const criteria = [
  [PasswordCriteriaDescriptions.characterLength, AuthServiceSpecifications.validPasswordLengthStructure],
  [PasswordCriteriaDescriptions.characterCasing, AuthServiceSpecifications.validPasswordCasingStructure],
  [PasswordCriteriaDescriptions.specialCharacters, AuthServiceSpecifications.validPasswordSpecialCharactersStructure],
] as const;

const createValidatePasswordAuthService = () => ({
  // Gives one entry per criterion, met or not, and throws nothing for a weak password, unlike
  // checkPassword. Descriptions and rules are made anew at each call.
  validatePassword: ({ password }: { password?: string }): PasswordCriterion[] =>
    criteria.map(([describe, rule]) => ({ description: describe(), isValid: rule().isSatisfiedBy(password) })),
});

const createSignOutAuthService = ({ authWorker }: Over) => ({ signOut: () => authWorker.signOut() });

const createCaptureMobileNumberAuthService = ({ authWorker }: Over) => ({
  // Names its fields one by one, so anything else on the given object, such as callbacks, stays
  // out of the worker's call.
  sendCaptureMobileNumberOTP: ({ paywallId, mobileNumber }: PinRequest) =>
    withErrorHandler_(() => authWorker.sendCaptureMobileNumberOTP({ paywallId, mobileNumber })),
  confirmCaptureMobileNumberOTP: ({ paywallId, mobileNumber, otp }: PinAnswer) =>
    withErrorHandler_(() => authWorker.confirmCaptureMobileNumberOTP({ paywallId, mobileNumber, otp })),
});

const createVerifyEmailAddressAuthService = ({ authWorker }: Over) => ({
  sendVerificationEmail: () => withErrorHandler_(() => authWorker.sendVerificationEmail()),
  confirmVerificationEmail: ({ oobCode }: { oobCode: string }) =>
    withErrorHandler_(() => authWorker.confirmVerificationEmail({ oobCode })),
});

/** Checks what the reader typed before anything leaves the device, and chains the worker's steps. */
export const createOrvoAuthService = (authWorker: AuthWorker) => ({
  ...createRegisterOrvoAuthService({ authWorker }),
  ...createSignInOrvoAuthService({ authWorker }),
  ...createRefreshTokenAuthService({ authWorker }),
  ...createReauthenticateAuthService({ authWorker }),
  ...createUpdateEmailAuthService({ authWorker }),
  ...createResetPasswordAuthService({ authWorker }),
  ...createValidatePasswordAuthService(),
  ...createSignOutAuthService({ authWorker }),
  ...createCaptureMobileNumberAuthService({ authWorker }),
  ...createVerifyEmailAddressAuthService({ authWorker }),
});

/**
 * Derived from the factory, so a method added above is part of the type without a second
 * declaration.
 */
export type AuthService = ReturnType<typeof createOrvoAuthService>;
