import type { IdTokenResult, User } from '@firebase/auth';
import type { AuthProvider, SignedIn } from '../../app/auth/identity/authProvider';

interface Account {
  uid: string;
  email: string | null;
  password: string;
  claims: Record<string, unknown>;
}

export const PASSWORD = 'Secret-123';

type Listener = (user: User | null) => void;

/** The provider's clock, as far ahead of the device's as a test says. */
export const clock = { ahead: 0 };
export const accounts = new Map<string, Account>();
let listeners: Listener[] = [];
let current: User | null = null;
let count = 0;

export const reset = () => {
  clock.ahead = 0;
  tokens.next = undefined;
  accounts.clear();
  listeners = [];
  current = null;
};

/** The provider keeps its reader over a restart of the app; those who listened are gone. */
export const restart = () => {
  listeners = [];
};

/** What a test says of the next tokens, in place of sound ones. */
export const tokens: { next?: () => Promise<IdTokenResult> } = {};

const issue = (account: Account): IdTokenResult => {
  const issued = Math.floor((Date.now() + clock.ahead) / 1000);
  const claims = { ...account.claims, iat: issued, exp: issued + 3600 };
  return {
    token: `${account.uid}-${++count}`,
    claims: claims as unknown as IdTokenResult['claims'],
    authTime: '',
    issuedAtTime: new Date(issued * 1000).toUTCString(),
    expirationTime: new Date((issued + 3600) * 1000).toUTCString(),
    signInProvider: 'password',
    signInSecondFactor: null,
  };
};

const userOf = (account: Account): User => {
  let token = issue(account);
  const read = async (isForced?: boolean) => {
    if (isForced) {
      token = issue(account);
      report(user);
    }
    return tokens.next ? tokens.next() : token;
  };
  const user = {
    uid: account.uid,
    email: account.email,
    emailVerified: true,
    getIdTokenResult: read,
    getIdToken: async (isForced?: boolean) => (await read(isForced)).token,
  } as User;
  return user;
};

/** Tells the app what a provider would. Nothing else keeps the two apart when a test wants a wrong order. */
export const report = (user: User | null) => {
  for (const listener of listeners) listener(user);
};

const become = (user: User | null) => {
  current = user;
  report(user);
  return { user } as SignedIn;
};

export const addAccount = (
  email: string,
  claims: Record<string, unknown> = { zq_userType: 1, zq_registered: 'true' },
) => {
  const account = { uid: `uid-${email}`, email, password: PASSWORD, claims };
  accounts.set(email, account);
  return account;
};

/** They stand in the reader's next token. */
export const giveClaims = (email: string, claims: Account['claims']) => {
  Object.assign(accounts.get(email) ?? {}, { claims });
};

const fail = (code: string) => Object.assign(new Error(code), { code });

const check = (email: string, password: string) => {
  const account = accounts.get(email);
  if (!account) throw fail('auth/user-not-found');
  if (account.password !== password) throw fail('auth/wrong-password');
  return account;
};

const signIn = async (email: string, password: string) => become(userOf(check(email, password)));

const none = async () => null;

/** Stands in for the identity service and its client library. */
export const provider = {
  getProviders: () => [
    {
      name: 'email',
      signIn: async (data: { email: string; password: string }) => ({ user: await signIn(data.email, data.password) }),
      getCredential: none,
      signOut: none,
    },
  ],
  ready: async () => {},
  currentUser: () => current,
  onAuthStateChanged: (listener: Listener) => {
    listeners.push(listener);
    if (current) listener(current);
  },
  onIdTokenChanged: () => {},
  reauthenticate: async (email: string, password: string) => void check(email, password),
  createUserWithEmailAndPassword: async (email: string, password: string) => {
    if (accounts.has(email)) throw fail('auth/email-already-in-use');
    return become(userOf(Object.assign(addAccount(email, {}), { password })));
  },
  signOut: async () => {
    become(null);
  },
} as unknown as AuthProvider;
