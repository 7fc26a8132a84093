import { initializeApp } from '@firebase/app';
import {
  type Auth,
  applyActionCode,
  checkActionCode,
  confirmPasswordReset,
  connectAuthEmulator,
  createUserWithEmailAndPassword,
  EmailAuthProvider,
  FacebookAuthProvider,
  fetchSignInMethodsForEmail,
  GoogleAuthProvider,
  getAdditionalUserInfo,
  initializeAuth,
  OAuthProvider,
  onAuthStateChanged,
  onIdTokenChanged,
  type Persistence,
  reauthenticateWithCredential,
  sendEmailVerification,
  sendPasswordResetEmail,
  signInWithCredential,
  signInWithCustomToken,
  signInWithEmailAndPassword,
  signOut,
  type User,
  type UserCredential,
  updateCurrentUser,
  updatePassword,
  verifyBeforeUpdateEmail,
} from '@firebase/auth';
import { deployment } from '../../deployments';
import type { IdentityPort, SignedIn } from './types';

/** The emulator's addresses hold these names, too. */
const SERVICE = /(identitytoolkit|securetoken)\.googleapis\.com\//;
/** Asked at every start, for a reader who is signed in already. */
const ROUTINE = /\/accounts:lookup|\/token\b/;

/** Passes on what says something about the account. Forms have texts of their own for too many tries. */
const heard = async (answer: Response, isRoutine: boolean) => {
  if (answer.ok || (answer.status < 500 && !isRoutine)) return answer;
  const body = await answer.text();
  if (answer.status >= 500 || answer.status === 429 || body.includes('TOO_MANY_ATTEMPTS_TRY_LATER'))
    throw new TypeError(`The identity service can't answer: ${answer.status}`);
  return new Response(body, { status: answer.status });
};

/**
 * At a start the library drops its reader for good on any failure but a lost connection, so an outage has to look like
 * one. The library can be given no `fetch` of its own on phones.
 */
const bearOutages = () => {
  const send = globalThis.fetch;
  globalThis.fetch = (asked, options) => {
    const answer = send(asked, options);
    const address = String(asked);
    return SERVICE.test(address) ? answer.then((given) => heard(given, ROUTINE.test(address))) : answer;
  };
};

const open = (persistence: Persistence): Auth => {
  bearOutages();
  const auth = initializeAuth(initializeApp(deployment.identity), { persistence });
  const emulator = deployment.addresses.identity;
  if (emulator) connectAuthEmulator(auth, emulator, { disableWarnings: true });
  return auth;
};

const LOST_CONNECTION = 'auth/network-request-failed';

/** A form may show the message of an error that it doesn't know, and the library's is only the code. */
const inWords =
  (request: (...given: never[]) => Promise<unknown>) =>
  (...given: never[]) =>
    request(...given).catch((error) => {
      if (error?.code === LOST_CONNECTION)
        error.message = 'The server could not be reached. Please check your connection.';
      throw error;
    });

/** The port on the library's client, which is made at the first call and keeps its reader in `persistence`. */
export const connect = (persistence: Persistence): IdentityPort => {
  let client: Auth | undefined;
  const auth = () => {
    if (client) return client;
    client = open(persistence);
    // Another tab signs out, too, and the library itself when it finds a sign-in revoked.
    onAuthStateChanged(client, (user) => {
      if (user || !latest || undone) return;
      askedBeforeLeaving = latest.at;
      latest = undefined;
    });
    return client;
  };
  let asked = 0;
  /** The last sign-in that had been asked for at the last sign-out. */
  let askedBeforeLeaving = 0;
  let latest: { at: number; user: User } | undefined;
  let undone: Promise<void> | undefined;
  /** Brings back the reader of the latest sign-in, or nobody. Another one may be answered meanwhile. */
  const undo = async () => {
    const rightful = latest;
    await updateCurrentUser(auth(), rightful?.user ?? null);
    if (latest !== rightful) await undo();
  };
  /** A slow sign-in that is answered after a later one, or after a sign-out, must not replace who is there since. */
  const signedIn = async (call: Promise<UserCredential>): Promise<SignedIn> => {
    const at = ++asked;
    const result = await call;
    const { user } = result;
    const isOvertaken = latest && at < latest.at && user.uid !== latest.user.uid;
    if (isOvertaken || at <= askedBeforeLeaving) {
      const own = undo().finally(() => {
        if (undone === own) undone = undefined;
      });
      undone = own;
      await own;
      throw Object.assign(new Error('The reader has gone on since this sign-in'), { code: 'auth/user-cancelled' });
    }
    latest = { at, user };
    await undone;
    return { user, providerId: getAdditionalUserInfo(result)?.providerId };
  };
  const requests = {
    createUserWithEmailAndPassword: (email, password) =>
      signedIn(createUserWithEmailAndPassword(auth(), email, password)),
    signInWithEmailAndPassword: (email, password) => signedIn(signInWithEmailAndPassword(auth(), email, password)),
    signInWithCredential: (credential) => signedIn(signInWithCredential(auth(), credential)),
    signInWithCustomToken: (token) => signedIn(signInWithCustomToken(auth(), token)),
    fetchSignInMethodsForEmail: (email) => fetchSignInMethodsForEmail(auth(), email),
    reauthenticate: async (user, credential) => {
      await reauthenticateWithCredential(user, credential);
    },
    signOut: () => {
      latest = undefined;
      askedBeforeLeaving = asked;
      return signOut(auth());
    },

    sendPasswordResetEmail: (email) => sendPasswordResetEmail(auth(), email),
    confirmPasswordReset: (code, password) => confirmPasswordReset(auth(), code, password),
    updatePassword,
    sendEmailVerification,
    verifyBeforeUpdateEmail,
    checkActionCode: (code) => checkActionCode(auth(), code),
    applyActionCode: (code) => applyActionCode(auth(), code),
  } satisfies Partial<IdentityPort>;
  return {
    ready: () => auth().authStateReady(),
    currentUser: () => auth().currentUser,
    onAuthStateChanged: (listener) => onAuthStateChanged(auth(), listener),
    onIdTokenChanged: (listener) => onIdTokenChanged(auth(), listener),

    credentials: {
      apple: (idToken, rawNonce) => new OAuthProvider('apple.com').credential({ idToken, rawNonce }),
      google: (idToken, accessToken) => GoogleAuthProvider.credential(idToken, accessToken),
      facebook: (accessToken) => FacebookAuthProvider.credential(accessToken),
      email: (email, password) => EmailAuthProvider.credential(email, password),
    },

    ...(Object.fromEntries(
      Object.entries(requests).map(([name, request]) => [name, inWords(request)]),
    ) as typeof requests),
  };
};
