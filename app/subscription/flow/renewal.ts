// What the last subscribe call of each reader has left open: a payment that may have been booked, though the app can't
// know it yet. Only a token that is issued later can tell. Never stored: each start brings a new one.
import { isSubscribed, REFRESH_AUTH_TOKEN_COMPLETE, USER_CHANGED } from '../../auth';
import { READER_CHANGED } from '../../auth/reader';
import type { KnownAction } from '../../core/types';
import { PAYMENT_LEFT_OPEN, RENEW_CLAIMS, RENEW_CLAIMS_FAILED } from './actionTypes';

/**
 * "accepted" and "unclaimed" payments are booked, though the service couldn't write the claims of the second. No answer,
 * or that the reader's offer isn't for them, leaves it open whether they are.
 */
export type OpenOutcome = 'accepted' | 'unclaimed' | 'unanswered' | 'notEligible';

interface Renewal {
  outcome: OpenOutcome;
  /** A token has been issued since, and is on its way into the store. */
  isIssued: boolean;
  /** The token was asked for in vain. */
  hasFailed: boolean;
}

/** By the payer's uid. */
export type Renewals = Record<string, Renewal>;

export const isBooked = ({ outcome }: Renewal) => outcome === 'accepted' || outcome === 'unclaimed';

/** Keeps what `change` gives. Without any the flow has no record. */
const mapped = (renewals: Renewals | undefined, change: (renewal: Renewal, payer: string) => Renewal | undefined) => {
  const kept = Object.entries(renewals ?? {}).flatMap(([payer, renewal]) => {
    const changed = change(renewal, payer);
    return changed ? [[payer, changed]] : [];
  });
  return kept.length > 0 ? (Object.fromEntries(kept) as Renewals) : undefined;
};

export const renewalReducer = (state: Renewals | undefined, action: KnownAction): Renewals | undefined => {
  switch (action.type) {
    case PAYMENT_LEFT_OPEN: {
      const { payer, outcome, isPayerAway = false } = action.payload;
      const known = state?.[payer];
      // "Retry" sends a payment again, and its answer says nothing against an earlier one.
      const isWorse = known !== undefined && isBooked(known) && outcome !== 'accepted';
      return {
        ...state,
        [payer]: { outcome: isWorse ? known.outcome : outcome, isIssued: false, hasFailed: isPayerAway },
      };
    }
    case REFRESH_AUTH_TOKEN_COMPLETE:
      return mapped(state, (renewal) => ({ ...renewal, isIssued: true }));
    case RENEW_CLAIMS:
    case RENEW_CLAIMS_FAILED:
      return mapped(state, (renewal) => ({ ...renewal, hasFailed: action.type === RENEW_CLAIMS_FAILED }));
    case USER_CHANGED: {
      const { payload: user } = action;
      const isSettled = (renewal: Renewal) => isSubscribed(user) || (renewal.isIssued && !isBooked(renewal));
      return mapped(state, (renewal, payer) => (payer === user?.uid && isSettled(renewal) ? undefined : renewal));
    }
    // Whoever comes back has a new token, which settles all but an unclaimed payment. That one waits for their press.
    case READER_CHANGED:
      return mapped(state, (renewal) =>
        renewal.outcome === 'unclaimed' ? { ...renewal, hasFailed: true } : undefined,
      );
    default:
      return state;
  }
};
