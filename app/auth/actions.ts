import type { AuthRequest } from './types';

export const SHOW_AUTH = 'auth/SHOW_AUTH';
export const REFRESH_AUTH_TOKEN = 'auth/REFRESH_AUTH_TOKEN';
export const AUTH_TOKEN_UPDATED_COMPLETE = 'auth/AUTH_TOKEN_UPDATED_COMPLETE';

/** Opens the sign-in dialog. Its fields stand beside the type. */
export const showAuth = (
  { mode, target, analyticsParams, showWelcomeOnSuccess, feature }: AuthRequest,
  isInitialRegistrationRequest = false,
) => ({
  type: SHOW_AUTH,
  mode,
  target,
  analyticsParams,
  isInitialRegistrationRequest,
  showWelcomeOnSuccess,
  feature,
});

export const refreshAuthToken = () => ({ type: REFRESH_AUTH_TOKEN });
