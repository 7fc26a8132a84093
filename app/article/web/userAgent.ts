/*
 * Keeps one string in the store: setUserAgent carries it, the reducer puts it in place of the
 * whole slice, and selectUserAgent reads it back. The slice has to be mounted under STATE_KEY,
 * since the selector looks there.
 */
import type { KnownAction, MadeBy, RootState } from '../../core/types';

export const STATE_KEY = 'user-agent';
export const SET_USER_AGENT = 'user-agent/SET_USER_AGENT' as const;

interface UserAgentState {
  /** Nothing until the platform has answered. */
  userAgent?: string;
}

declare module '../../core/types' {
  interface RootState {
    'user-agent': UserAgentState;
  }
  interface Actions {
    userAgent: MadeBy<typeof setUserAgent>;
  }
}

export const setUserAgent = (payload: string) => ({ type: SET_USER_AGENT, payload });

export const userAgentReducer = (state: UserAgentState = {}, { type, payload }: KnownAction): UserAgentState =>
  type === SET_USER_AGENT ? { userAgent: payload } : state;

/** For every web view that the app draws. */
export const selectUserAgent = (state: RootState) => state[STATE_KEY].userAgent;
