/*
 * Reads the authentication slice for screens and effects. Each selector goes through one accessor
 * that falls back to the initial state, and the user selectors build on the one for the user,
 * giving undefined or an empty list when nobody is signed in.
 */
import type { RootState } from '../../core';
import { OrvoLogger } from '../logger';
import { authInitialState } from './slice';
import { AuthActionStatus, type AuthClaim, type AuthState, type OrvoAuthUser } from './types';

const logger = OrvoLogger.get('auth.selectors');
/**
 * One shared array, so a signed-out reader gives the same reference at each call and subscribers
 * that compare by identity see no change.
 */
const NO_CLAIMS: AuthClaim[] = [];

const sliceFallback = () => {
  logger.error(
    'State slice fallback invoked. There is no authentication entry in global state; falling back to initial state',
  );
  return authInitialState;
};

/**
 * The fallback logs an error at each read for as long as the slice is missing.
 */
const authState = (state: RootState) => state.authentication ?? sliceFallback();

/** `user`, and each flow's record under its own name: `signInInfo`. */
const members = Object.fromEntries(
  Object.keys(authInitialState).map((name) => [name, (state: RootState) => authState(state)[name as keyof AuthState]]),
) as { [Name in keyof AuthState]: (state: RootState) => AuthState[Name] };

const ofUser =
  <Field extends keyof OrvoAuthUser>(field: Field) =>
  (state: RootState): OrvoAuthUser[Field] | undefined =>
    members.user(state)?.[field];

const userClaims = (state: RootState) => members.user(state)?.claims ?? NO_CLAIMS;
const userHasClaim = (claim: AuthClaim, state: RootState) => userClaims(state).includes(claim);

export const AuthSelectors = {
  sliceFallback,
  authState,
  ...members,
  isBusyUpdatingEmail: (state: RootState) => members.updateEmailInfo(state).status === AuthActionStatus.Busy,
  userId: ofUser('uid'),
  userDisplayName: ofUser('displayName'),
  userEmail: ofUser('email'),
  userEmailVerified: ofUser('emailVerified'),
  userToken: ofUser('token'),
  userTokenExpirationTime: ofUser('tokenExpirationTime'),
  userSignInProvider: ofUser('signInProvider'),
  userClaims,
  userHasClaim,
  // Curried form of userHasClaim, for callers that need a selector taking the state alone.
  userHasClaim_: (claim: AuthClaim) => (state: RootState) => userHasClaim(claim, state),
};
