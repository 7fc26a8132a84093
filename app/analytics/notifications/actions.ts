/** The push service has registered this device under a token. */
export const SET_PUSH_TOKEN = 'push-notifications/SET_PUSH_TOKEN';
export const APPS_FLYER_TOKEN_UPDATED = 'push-notifications/APPS_FLYER_TOKEN_UPDATED';

export const setPushwooshToken = (payload: { token: string }) => ({ type: SET_PUSH_TOKEN, payload });
export const appsFlyerTokenUpdated = () => ({ type: APPS_FLYER_TOKEN_UPDATED });
