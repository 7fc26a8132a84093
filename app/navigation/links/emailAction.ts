import {
  continueResetPasswordFlow,
  getEmailActionDetails,
  getUserState,
  navToSignIn,
  navToVerifyEmail,
  rollBackEmail,
  saveEmailActionDetails,
  verifyChangeEmail,
} from '../../auth';
import { navToErrorModal } from '../../auth/verification';
import { getEmail, getOobCode } from './DeepLinkHelpers';

const Markers = {
  VerifyEmail: 'mode=verifyEmail',
  ResetPassword: 'mode=resetPassword',
  VerifyAndChangeEmail: 'mode=verifyAndChangeEmail',
  RecoverEmail: 'mode=recoverEmail',
};

/** Takes the links that the identity service mails, and says whether this was one. Any other ends a pending action. */
export const EmailActionDeepLink = (link: string): boolean => {
  const code = { oobCode: getOobCode(link) ?? '', email: getEmail(link) ?? '' };
  const user = getUserState();
  const isVerification = link.includes(Markers.VerifyEmail);
  const isChange = link.includes(Markers.VerifyAndChangeEmail);

  if ((!user || user.isAnonymous) && (isVerification || isChange)) {
    saveEmailActionDetails({ ...code, type: isVerification ? 'verify' : 'update' });
    navToSignIn();
    return true;
  }
  // A signed-in reader's link counts only as the answer to a request from this device.
  if (isVerification && getEmailActionDetails()?.email !== user?.email) {
    navToErrorModal();
    return true;
  }

  saveEmailActionDetails();
  if (isVerification) navToVerifyEmail(code);
  else if (isChange) verifyChangeEmail(code.oobCode);
  else if (link.includes(Markers.ResetPassword)) continueResetPasswordFlow(code);
  else if (link.includes(Markers.RecoverEmail)) rollBackEmail(code.oobCode);
  else return false;
  return true;
};
