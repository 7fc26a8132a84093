import type { MadeBy } from '../../core/types';

/** The push service has registered this device under a token. */
export const SET_PUSH_TOKEN = 'push-notifications/SET_PUSH_TOKEN' as const;
export const APPS_FLYER_TOKEN_UPDATED = 'push-notifications/APPS_FLYER_TOKEN_UPDATED' as const;

export const setPushwooshToken = (payload: { token: string }) => ({ type: SET_PUSH_TOKEN, payload });
export const appsFlyerTokenUpdated = () => ({ type: APPS_FLYER_TOKEN_UPDATED });

declare module '../../core/types' {
  interface Actions {
    pushNotifications: MadeBy<typeof import('./actions')>;
  }
}
