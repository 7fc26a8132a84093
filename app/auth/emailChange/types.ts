export const STATE_KEY = 'user';

export const VERIFY_EMAIL_LOADING = 'user/REQUEST_UPDATE_EMAIL_RESPONSE/loading';

/** Why a link was mailed: to verify the address, the same after a purchase, or to change to a new one. */
export type VerifyEmailMode = 'verify' | 'verify subscribed' | 'update';

/** A mail that was asked for on this device, or a link that waits for the reader's sign-in. */
export interface EmailActionDetails {
  type: 'verify' | 'update';
  /** Empty until the link is opened. */
  oobCode: string;
  email: string;
}

export interface UserState {
  updateRequestStatus: typeof VERIFY_EMAIL_LOADING | null;
  updateRequestErrorMessage: string;
  isVerifyRequestLoading: boolean;
  verifyRequestErrorMessage: string;
  /** What the address was changed to, as a recovery link tells it. */
  newEmailAddressFromActionCode?: string;
  /** The new address of a change that waits for the reader's sign-in with it. */
  currentUpdateEmailRequestDetails?: { email?: string };
  emailActionDetails?: EmailActionDetails;
}

declare module '../../core/types' {
  interface RootState {
    user: UserState;
  }
}
