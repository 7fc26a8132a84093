import type { RootState } from '../core/types';
import type { AuthUser } from './types';

export const getUser = (state: RootState): AuthUser | null => state.auth?.user ?? null;

/** Whether the signed-in reader holds all of these claims. */
export const hasClaims = (state: RootState, claims: readonly string[]): boolean => {
  const user = getUser(state);
  return user !== null && claims.every((claim) => Boolean(user.claims[claim]));
};

type Reader = Pick<AuthUser, 'claims'> | null | undefined;

export const isSubscribed = (user: Reader) => 'zq_subscribed' in (user?.claims ?? {});
export const isSuspended = (user: Reader) => 'zq_suspended' in (user?.claims ?? {});
