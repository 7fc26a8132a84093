/*
 * Reads the signed-in user from the auth state; the other selectors go through getUser, so only
 * that one knows where the user is kept.
 */
import type { RootState } from '../../core/types';
import type { AuthUser } from '../types';

export const getUser = (state: RootState): AuthUser | null => state.auth.user;
export const selectUserEmail = (state: RootState) => getUser(state)?.email;
export const selectSignInProvider = (state: RootState) => getUser(state)?.signInProvider;

/** Whether the signed-in reader holds all of these claims. */
export const hasClaims = (state: RootState, claims: readonly string[]): boolean => {
  // For an empty list every gives true, so it is the null check that makes the answer false when
  // nobody is signed in.
  const user = getUser(state);
  return user !== null && claims.every((claim) => Boolean(user.claims[claim]));
};
