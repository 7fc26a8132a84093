/*
 * Builds the sign-in providers behind one interface, so that callers can treat them alike. Google,
 * Facebook and Apple yield a credential that the caller still has to sign in with, while the
 * e-mail provider signs in directly and returns the user. The sheets are wrapped once for the
 * whole module, so a sign-in and a renewed proof of identity share the one that is open.
 */
import { type AuthCredential, identity } from '../../../platform/identity';
import { socialSignIn } from '../../../platform/socialSignIn';
import { redactError } from '../../core';
import { translate } from '../../i18n';
import { AuthProviderType } from '../reader/claims';
import type { SignedIn } from './authProvider';
import { namedError } from './errors';

/** The e-mail provider completes the sign-in itself; the others bring a credential, or none when it was called off. */
type SignInAnswer = { credential: AuthCredential | null } | { user: SignedIn };

/** What a reader types. The sheets of the social providers need nothing. */
export type Credentials = { email: string; password: string } | null;

export interface SignInProvider {
  name: AuthProviderType;
  signIn: (data: Credentials) => Promise<SignInAnswer>;
  /** Signs in without asking the reader, where that is possible. */
  getCredential: () => Promise<AuthCredential | null>;
  /** Lets the reader prove once more who they are. */
  getCredentialWithReauth?: () => Promise<AuthCredential | null>;
  signOut: () => Promise<void>;
}

const none = async () => null;
const nothingToDo = async () => {};

/**
 * Logs a failure and gives null instead. A silent sign-in can then go on to the next provider, and
 * a sign-out that fails here doesn't reject the caller's wait for all of them.
 */
const orNone =
  <Answer>(ask: () => Promise<Answer | null>) =>
  async () => {
    try {
      return await ask();
    } catch (error) {
      console.error(redactError(error));
      return null;
    }
  };

/** A second press joins the sheet that is open. */
const oneSheet = <Answer>(ask: () => Promise<Answer>) => {
  let open: Promise<Answer> | null = null;
  return () => {
    // Cleared after success and failure alike. Otherwise each later press would get the old answer
    // again, for example that of a cancelled sheet.
    open ??= ask().finally(() => {
      open = null;
    });
    return open;
  };
};

const { google, facebook, apple } = socialSignIn;

const googleCredential = async () => {
  const { idToken, accessToken } = await google.tokens();
  return identity.credentials.google(idToken, accessToken);
};
const askGoogle = oneSheet(async () => ((await google.signIn()) ? googleCredential() : null));
const googleAgain = orNone(askGoogle);

const GoogleProvider = (): SignInProvider => ({
  name: AuthProviderType.Google,
  // An account already held on the device answers without a sheet. A null credential means that
  // the sheet gave no sign-in, and the caller ends quietly.
  signIn: async () => ({ credential: google.hasAccount() ? await googleCredential() : await askGoogle() }),
  getCredential: orNone(async () => (google.hasAccount() ? googleCredential() : null)),
  getCredentialWithReauth: async () => {
    // Thrown outside the wrapper, so it reaches the caller as an error and not as null.
    if (!google.hasAccount()) throw new Error('auth/internal-error');
    return googleAgain();
  },
  signOut: async () => {
    await orNone(google.signOut)();
  },
});

const askFacebook = oneSheet(async () => {
  const { isCancelled } = await facebook.logIn(['public_profile', 'email']);
  const token = isCancelled ? null : await facebook.accessToken();
  // Cancelling and a missing token both leave the credential null; the flag lets `signIn` report
  // them with different errors.
  return { isCancelled, credential: token ? identity.credentials.facebook(token) : null };
});

const FacebookProvider = (): SignInProvider => ({
  name: AuthProviderType.Facebook,
  signIn: async () => {
    const { isCancelled, credential } = await askFacebook();
    if (isCancelled) throw namedError('cancel_auth_error', translate('error~User cancelled the login process'));
    if (!credential) {
      throw namedError('no_access_token', translate('error~Something went wrong obtaining access token'));
    }
    return { credential };
  },
  getCredential: none,
  getCredentialWithReauth: orNone(async () => (await askFacebook()).credential),
  signOut: async () => {
    await orNone(facebook.logOut)();
  },
});

const EmailProvider = (): SignInProvider => ({
  name: AuthProviderType.Email,
  signIn: async (data) => {
    // Absent data is sent as empty strings, so the refusal comes from the identity service.
    const { user } = await identity.signInWithEmailAndPassword(data?.email ?? '', data?.password ?? '');
    return { user: { user, providerId: 'password' } };
  },
  getCredential: none,
  signOut: nothingToDo,
});

const askApple = oneSheet(async () => {
  const { identityToken, nonce } = await apple.request(['EMAIL', 'FULL_NAME']);
  // The token is bound to the nonce of its request, so the two have to travel together.
  return identityToken ? identity.credentials.apple(identityToken, nonce) : null;
});

const AppleProvider = (): SignInProvider => ({
  name: AuthProviderType.Apple,
  signIn: async () => {
    const credential = await askApple();
    // Unlike with Google, a null credential counts as a failure here.
    if (!credential) throw new Error('Apple Response Missing identityToken');
    return { credential };
  },
  getCredential: none,
  getCredentialWithReauth: orNone(askApple),
  signOut: nothingToDo,
});

/** In the order in which a silent sign-in tries them. */
export const createSignInProviders = (): SignInProvider[] => [
  GoogleProvider(),
  FacebookProvider(),
  EmailProvider(),
  AppleProvider(),
];
