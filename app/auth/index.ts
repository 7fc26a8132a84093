export { AUTH_TOKEN_UPDATED_COMPLETE, REFRESH_AUTH_TOKEN, refreshAuthToken, SHOW_AUTH, showAuth } from './actions';
export { type AuthClaim, AuthClaimId } from './claims';
export { type DialogState, DialogStates } from './dialogStates';
export { claimToPostAuthTarget, isSameTarget, isSubscriptionTarget, PostAuthTarget } from './postAuthTarget';
export { getUser, hasClaims, isSubscribed, isSuspended } from './selectors';
export { withAuthTokenRefresh } from './tokenWait';
export type { AuthRequest, AuthState, AuthUser, Claims } from './types';
