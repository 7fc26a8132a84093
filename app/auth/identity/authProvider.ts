import {
  type AuthCredential,
  applyActionCode,
  checkActionCode,
  confirmPasswordReset,
  createUserWithEmailAndPassword,
  EmailAuthProvider,
  fetchSignInMethodsForEmail,
  getAdditionalUserInfo,
  onAuthStateChanged,
  onIdTokenChanged,
  reauthenticateWithCredential,
  sendEmailVerification,
  sendPasswordResetEmail,
  signInWithCredential,
  signInWithCustomToken,
  signOut,
  type User,
  type UserCredential,
  updatePassword,
  verifyBeforeUpdateEmail,
} from '@firebase/auth';
import { identity } from '../../../platform/identity';
import { translate } from '../../i18n';
import { namedError } from './errors';
import { createSignInProviders, type SignInProvider } from './signInProviders';

export type { User } from '@firebase/auth';

/** A completed sign-in. `providerId` is missing where the provider tells nothing more about the account. */
export interface SignedIn {
  user: User | null;
  providerId?: string | null;
}

const signedIn = (result: UserCredential): SignedIn => ({
  user: result.user,
  providerId: getAdditionalUserInfo(result)?.providerId,
});

const noUser = () => namedError('no_user', translate('error~user does not exist'));

/** The signed-in user, or an error at once. Some operations also need their address. */
const present = (needsEmail = false): User & { email: string } => {
  const user = identity().currentUser;
  if (!user || (needsEmail && !user.email)) throw noUser();
  return user as User & { email: string };
};

type Listener = (user: User | null) => void;

/** The identity provider, as far as the app speaks with it. */
export const NativeFirebaseAuthProvider = {
  getProviders: createSignInProviders,
  /** Settles once the reader of the last start is known again. */
  ready: () => identity().authStateReady(),
  currentUser: () => identity().currentUser,
  onAuthStateChanged: (listener: Listener) => onAuthStateChanged(identity(), listener),
  onIdTokenChanged: (listener: Listener) => onIdTokenChanged(identity(), listener),

  signInWithCredential: async (credential: AuthCredential) =>
    signedIn(await signInWithCredential(identity(), credential)),
  signInWithCustomToken: async (token: string) => signedIn(await signInWithCustomToken(identity(), token)),
  createUserWithEmailAndPassword: async (email: string, password: string) =>
    signedIn(await createUserWithEmailAndPassword(identity(), email, password)),
  fetchSignInMethodsForEmail: (email: string) => fetchSignInMethodsForEmail(identity(), email),
  signOut: () => signOut(identity()),

  reauthenticate: (email: string, password: string) =>
    reauthenticateWithCredential(present(true), EmailAuthProvider.credential(email, password)),
  reauthenticateWithProvider: async (provider: SignInProvider) => {
    const user = present();
    const credential = await provider.getCredentialWithReauth?.();
    if (!credential) throw namedError('no_access_token', translate('error~Sign in failed, please try again'));
    return reauthenticateWithCredential(user, credential);
  },

  checkActionCode: (code: string) => checkActionCode(identity(), code),
  applyActionCode: (code: string) => applyActionCode(identity(), code),
  sendEmailVerification: () => sendEmailVerification(present(true)),
  verifyBeforeUpdateEmail: (newEmail: string) => verifyBeforeUpdateEmail(present(true), newEmail),
  updatePassword: (password: string) => updatePassword(present(), password),
  sendPasswordResetEmail: (email: string) => sendPasswordResetEmail(identity(), email),
  confirmPasswordReset: (code: string, password: string) => confirmPasswordReset(identity(), code, password),
};

export type AuthProvider = typeof NativeFirebaseAuthProvider;
