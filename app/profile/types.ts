import type { AccountSummary, Invoice } from '../framework';

export const STATE_KEY = 'profile';

/** The value is the word that the notice puts into its text. */
export const VerificationNoticeModalMode = { Email: 'email address', Mobile: 'mobile number' } as const;
export type VerificationNoticeModalMode =
  (typeof VerificationNoticeModalMode)[keyof typeof VerificationNoticeModalMode];

export const VerificationNoticeType = { Loading: 'loading', Success: 'success', Error: 'error' } as const;
export type VerificationNoticeType = (typeof VerificationNoticeType)[keyof typeof VerificationNoticeType];

/** Stands for a failed PIN call that the service has given no code for. */
export const GENERAL_VERIFICATION_ERROR = 'GeneralError';

type Sent = NonNullable<AccountSummary['subscription']>;

/** The account summary as the screens show it. `price` stays plain; the other prices are texts such as "R99/Month". */
export interface SubscriptionDetails
  extends Partial<Omit<Sent, 'paymentMethod' | 'originalPrice' | 'discountedPrice'>> {
  accountNumber: string;
  status: string;
  subscriptionNumber: string;
  subscriptionType: { amount: string; billingDate: string };
  ratePlans: Sent['ratePlans'];
  invoices: Invoice[];
  /** Null while a summary is on its way. */
  paymentMethod: Sent['paymentMethod'] | null;
  originalPrice?: string;
  discountedPrice?: string;
  billingCycleDay?: number;
}

export interface ProfileState {
  /** When this device first showed the app, or first after a sign-out (ISO 8601); empty until then. */
  localStoreLoaded: string;
  /** The last time iOS was asked whether the app may track. */
  lastSeenATTModalTimeStamp?: Date;
  lastSeenATTOpenSettingsModalTimeStamp?: Date;
  userHasSeenPreferencesUpdateNotification: boolean;

  /** The last account summary was incomplete, or did not come. */
  billingError: boolean;
  subscription: SubscriptionDetails;

  username?: string;
  usernameError?: string | null;
  saveUsernameIsLoading: boolean;
  /** The profile service only keeps a number that has been verified. */
  mobileNumber?: string;

  currentVerificationNotice: VerificationNoticeType;
  /** Why the last one-time PIN was not sent or not taken: a `ProfileError`, or a code without a text of its own. */
  currentVerificationError?: string;
}

declare module '../core/types' {
  interface RootState {
    profile: ProfileState;
  }
}
