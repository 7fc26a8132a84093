import type { ActionCodeInfo, AuthCredential, User } from '@firebase/auth';

export type { AuthCredential, IdTokenResult, User } from '@firebase/auth';

/** A completed sign-in. `providerId` is missing where the provider tells nothing more about the account. */
export interface SignedIn {
  user: User;
  providerId?: string | null;
}

export type UserListener = (user: User | null) => void;

/**
 * The identity service, for both sign-in stacks. It keeps the signed-in reader across starts and has one rule of its
 * own: a sign-in that is answered after a later one, or after a sign-out, fails. A failure carries a `code`, such as
 * "auth/wrong-password"; an outage of the service has that of a lost connection. A user's token is
 * `user.getIdTokenResult(isForced)`.
 */
export interface IdentityPort {
  /** Settles once the reader of the last start is known again. Until then `currentUser` says nobody. */
  ready: () => Promise<void>;
  currentUser: () => User | null;
  /** Tells who is there, then every sign-in and sign-out. Gives what ends the listening. */
  onAuthStateChanged: (listener: UserListener) => () => void;
  /** The same, and every new token. */
  onIdTokenChanged: (listener: UserListener) => () => void;

  credentials: {
    apple: (identityToken: string, nonce: string) => AuthCredential;
    google: (idToken: string, accessToken: string) => AuthCredential;
    facebook: (accessToken: string) => AuthCredential;
    email: (email: string, password: string) => AuthCredential;
  };

  createUserWithEmailAndPassword: (email: string, password: string) => Promise<SignedIn>;
  signInWithEmailAndPassword: (email: string, password: string) => Promise<SignedIn>;
  signInWithCredential: (credential: AuthCredential) => Promise<SignedIn>;
  signInWithCustomToken: (token: string) => Promise<SignedIn>;
  fetchSignInMethodsForEmail: (email: string) => Promise<string[]>;
  reauthenticate: (user: User, credential: AuthCredential) => Promise<void>;
  signOut: () => Promise<void>;

  sendPasswordResetEmail: (email: string) => Promise<void>;
  confirmPasswordReset: (code: string, password: string) => Promise<void>;
  updatePassword: (user: User, password: string) => Promise<void>;
  sendEmailVerification: (user: User) => Promise<void>;
  /** Mails a link to the new address. The address changes when that link's code is applied. */
  verifyBeforeUpdateEmail: (user: User, newEmail: string) => Promise<void>;
  checkActionCode: (code: string) => Promise<ActionCodeInfo>;
  applyActionCode: (code: string) => Promise<void>;
}
