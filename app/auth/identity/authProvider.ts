import { identity, type User } from '../../../platform/identity';
import { translate } from '../../i18n';
import { namedError } from './errors';
import { createSignInProviders, type SignInProvider } from './signInProviders';

export type { User } from '../../../platform/identity';

/** The outcome of a sign-in: no user when the reader called it off. */
export interface SignedIn {
  user: User | null;
  providerId?: string | null;
}

const noUser = () => namedError('no_user', translate('error~user does not exist'));

/** The signed-in user, or an error at once. Some operations also need their address. */
const present = (needsEmail = false): User => {
  const user = identity.currentUser();
  if (!user || (needsEmail && !user.email)) throw noUser();
  return user;
};

/** The identity provider as the app's own sign-in speaks with it: the port, about whoever is signed in. */
export const NativeFirebaseAuthProvider = {
  ...identity,
  getProviders: createSignInProviders,

  reauthenticate: (email: string, password: string) =>
    identity.reauthenticate(present(true), identity.credentials.email(email, password)),
  reauthenticateWithProvider: async (provider: SignInProvider) => {
    const user = present();
    const credential = await provider.getCredentialWithReauth?.();
    if (!credential) throw namedError('no_access_token', translate('error~Sign in failed, please try again'));
    return identity.reauthenticate(user, credential);
  },
  sendEmailVerification: () => identity.sendEmailVerification(present(true)),
  verifyBeforeUpdateEmail: (newEmail: string) => identity.verifyBeforeUpdateEmail(present(true), newEmail),
  updatePassword: (password: string) => identity.updatePassword(present(), password),
};

export type AuthProvider = typeof NativeFirebaseAuthProvider;
