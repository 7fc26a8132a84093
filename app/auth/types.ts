import type { Action } from '../core/types';
import type { DialogState } from './dialogStates';

export const STATE_KEY = 'auth';

/** The claims of the identity token by name. A claim is set when its value is neither empty nor zero. */
export type Claims = Record<string, unknown>;

/** The signed-in reader. */
export interface AuthUser {
  displayName: string;
  email: string;
  emailVerified: boolean;
  isAnonymous: boolean;
  metadata: unknown;
  phoneNumber: string;
  photoURL: string;
  uid: string;
  claims: Claims;
  userType: number | null;
  authTime: string;
  signInProvider: string;
  expirationTime: string;
  /** When the token counts as stale, in milliseconds since 1970: a minute before it expires. 0 after a restart. */
  expiration: number;
  issuedAtTime: string;
}

/** What opened the sign-in dialog, and where a success leads. */
export interface AuthRequest {
  mode?: DialogState;
  target?: Action;
  analyticsParams?: Record<string, unknown>;
  showWelcomeOnSuccess?: boolean;
  feature?: unknown;
}

export interface AuthState {
  user: AuthUser | null;
}

declare module '../core/types' {
  interface RootState {
    auth: AuthState;
  }
}
