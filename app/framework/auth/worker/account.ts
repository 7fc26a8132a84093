import { identity, type User } from '../../../../platform/identity';
import { type HttpAnswer, LONGEST_READ } from '../../../../services/client';
import { CapiApis, hasBody } from '../../capi/apis';
import { type CapiSettings, CapiTypes } from '../../capi/types';
import { CapiAuthErrorCreators, OrvoAuthErrorCreators } from '../errors';
import { signedInUser, watchReader } from './shared';

export interface PinRequest {
  paywallId: number;
  mobileNumber: string;
}
export interface PinAnswer extends PinRequest {
  otp: string;
}

/** An answer without a body must not pass for one without an `error`. */
const bodyOf = <Data>(answer: HttpAnswer<Data>) => {
  if (!hasBody(answer)) throw new Error('The answer has no body');
  return answer.data;
};

/** The profile service knows the reader by their token. The identity library renews one that has run out. */
const asReader = async (user: User) => ({ headers: { [CapiTypes.HeaderKeys.USER_TOKEN]: await user.getIdToken() } });

/** A PIN costs nothing when it is asked for again. */
const LIMITED = { timeout: LONGEST_READ };

export const createResetPasswordAuthWorker = (settings: CapiSettings) => {
  const api = CapiApis.authentication(settings);
  return {
    sendResetPasswordEmail: ({ email }: { email: string }) => identity.sendPasswordResetEmail(email),
    confirmResetPasswordEmail: ({ oobCode, newPassword }: { oobCode: string; newPassword: string }) =>
      identity.confirmPasswordReset(oobCode, newPassword),
    sendResetPasswordOTP: async ({ paywallId, mobileNumber: phoneNumber }: PinRequest) => {
      const { error } = bodyOf(await api.v1AuthenticationSendotpPost({ paywallId, phoneNumber }, LIMITED));
      if (error) throw CapiAuthErrorCreators.resetPasswordSendOTPFailed();
    },
    confirmResetPasswordOTP: async ({ paywallId, mobileNumber: phoneNumber, otp }: PinAnswer) => {
      const answer = await api.v1AuthenticationAuthenticatePost({ paywallId, phoneNumber, otp }, LIMITED);
      const { success, error, token } = bodyOf(answer);
      if (!success) throw CapiAuthErrorCreators.confirmOTPFailedServerError(error);
      if (!token) throw CapiAuthErrorCreators.resetPasswordConfirmOTPFailed();
      return { customToken: token };
    },
  };
};

export const createUpdatePasswordAuthWorker = () => ({
  updatePassword: async ({ newPassword }: { newPassword: string }) =>
    identity.updatePassword(await signedInUser(), newPassword),
});

/** Nothing is undone when a later step fails. */
export const createUpdateEmailAuthWorker = (settings: CapiSettings) => {
  const api = CapiApis.user(settings);
  return {
    startUpdateEmail: async ({ newEmail, paywallId }: { newEmail: string; paywallId: number }) => {
      const user = await signedInUser();
      await identity.verifyBeforeUpdateEmail(user, newEmail);
      await api.v1UserLogupdaterequestPost({ newEmailAddress: newEmail, paywallId }, await asReader(user));
    },
    /** `email` has to be the address that the reader has now, before the code is applied. */
    processUpdateEmail: async ({ oobCode, email }: { oobCode: string; email: string }) => {
      const user = await signedInUser();
      if (user.email !== email) throw OrvoAuthErrorCreators.emailMismatch();
      const isStillThere = await watchReader();
      const { data } = await identity.checkActionCode(oobCode);
      // The profile service carries out the signed-in reader's own request, whatever the link.
      const isOwn = data.previousEmail?.toLowerCase() === email.toLowerCase();
      if (!isOwn || !isStillThere()) throw OrvoAuthErrorCreators.emailMismatch();
      await api.v1UserExecutecurrentrequestGet(await asReader(user));
      await identity.applyActionCode(oobCode);
    },
    completeUpdateEmail: async () => {
      await api.v1UserCompletecurrentrequestGet(await asReader(await signedInUser()));
    },
  };
};

export const createCaptureMobileNumberAuthWorker = (settings: CapiSettings) => {
  const api = CapiApis.profile(settings);
  return {
    sendCaptureMobileNumberOTP: async ({ mobileNumber: phoneNumber }: PinRequest) => {
      const reader = await asReader(await signedInUser());
      const { error } = bodyOf(await api.v1ProfileSendotpforphonenumberupdatePost({ phoneNumber }, reader));
      if (error) throw CapiAuthErrorCreators.captureMobileNumberSendOTPFailed();
    },
    confirmCaptureMobileNumberOTP: async ({ mobileNumber: phoneNumber, otp }: PinAnswer) => {
      const reader = await asReader(await signedInUser());
      const answer = await api.v1ProfileCheckotpandupdatephoneNumberPost({ phoneNumber, otp }, reader);
      const { success, error } = bodyOf(answer);
      if (error || !success) throw CapiAuthErrorCreators.confirmOTPFailedServerError(error);
    },
  };
};

export const createVerifyEmailAddressAuthWorker = () => ({
  sendVerificationEmail: async () => identity.sendEmailVerification(await signedInUser()),
  /** Only checks the code: the user stays as they are. */
  confirmVerificationEmail: async ({ oobCode }: { oobCode: string }) => {
    await identity.checkActionCode(oobCode);
  },
});
