import type { Action } from '../core/types';
import type { DialogState } from './dialogStates';
import type { AuthUserType } from './reader/claims';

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
  userType: AuthUserType | null;
  authTime: string;
  /** "password", "google.com", "facebook.com" or "apple.com". */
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
  /** The analytics tag of the feature that asked for the sign-in. */
  feature?: unknown;
}

export interface SignInState {
  signingIn: boolean;
  /** What the forms show; empty or null when nothing went wrong. */
  error: string | null;
  reAuthLoading: boolean;
  reAuthError: string;
}

/** The three belong together: a link carries a code, a one-time PIN earned a token. */
export interface PasswordResetRequest {
  oobCode?: string;
  email?: string;
  token?: string;
}

export interface AuthNavigationState extends PasswordResetRequest {
  mode?: DialogState;
  target?: Action;
  feature?: unknown;
  analyticsParams?: Record<string, unknown>;
  authVisible: boolean;
  isModalShowing: boolean;
  isInitialRegistrationRequest: boolean;
  isRegister: boolean;
  showWelcomeOnSuccess: boolean;
  hideDismissOptions: boolean;
}

export interface AutofillFormState {
  email: string;
  showPassword: boolean;
}

/** How many locked articles a subscriber may still give away this month. */
export interface ShareSubscriberArticlesState {
  /** Not known until the service has told this reader's. */
  numberOfShares?: number;
  maxNumberOfShares?: number;
  hasFailedSharing: boolean;
  hasSucceededSharing: boolean;
}

export interface GamesScreenState {
  isOnGamesScreen: boolean;
  shouldReloadGamesWebview: boolean;
}

export interface AuthState {
  user: AuthUser | null;
  signIn: SignInState;
  navigation: AuthNavigationState;
  autofillForm: AutofillFormState;
  shareSubscriberArticles: ShareSubscriberArticlesState;
  gamesScreen: GamesScreenState;
}

declare module '../core/types' {
  interface RootState {
    auth: AuthState;
  }
}
