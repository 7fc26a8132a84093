import { identity } from '../../../../platform/identity';
import { type HttpAnswer, LONGEST_READ } from '../../../../services/client';
import { CapiApis, hasBody } from '../../capi/apis';
import type { CapiSettings } from '../../capi/types';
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
      await identity.verifyBeforeUpdateEmail(await signedInUser(), newEmail);
      await api.v1UserLogupdaterequestPost({ newEmailAddress: newEmail, paywallId });
    },
    /** `email` has to be the address that the reader has now, before the code is applied. */
    processUpdateEmail: async ({ oobCode, email }: { oobCode: string; email: string }) => {
      if ((await signedInUser()).email !== email) throw OrvoAuthErrorCreators.emailMismatch();
      const isStillThere = await watchReader();
      const { data } = await identity.checkActionCode(oobCode);
      // The profile service carries out the signed-in reader's own request, whatever the link.
      const isOwn = data.previousEmail?.toLowerCase() === email.toLowerCase();
      if (!isOwn || !isStillThere()) throw OrvoAuthErrorCreators.emailMismatch();
      await api.v1UserExecutecurrentrequestGet();
      await identity.applyActionCode(oobCode);
    },
    completeUpdateEmail: async () => {
      await signedInUser();
      await api.v1UserCompletecurrentrequestGet();
    },
  };
};

/** The profile service knows the reader by the token among the headers. */
export const createCaptureMobileNumberAuthWorker = (settings: CapiSettings) => {
  const api = CapiApis.profile(settings);
  return {
    sendCaptureMobileNumberOTP: async ({ mobileNumber: phoneNumber }: PinRequest) => {
      const { error } = bodyOf(await api.v1ProfileSendotpforphonenumberupdatePost({ phoneNumber }));
      if (error) throw CapiAuthErrorCreators.captureMobileNumberSendOTPFailed();
    },
    confirmCaptureMobileNumberOTP: async ({ mobileNumber: phoneNumber, otp }: PinAnswer) => {
      const { success, error } = bodyOf(await api.v1ProfileCheckotpandupdatephoneNumberPost({ phoneNumber, otp }));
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
