import { jwtDecode } from 'jwt-decode';
import type { AuthCredential, IdentityPort, IdTokenResult, User, UserListener } from '../../platform/identity';

interface Account {
  uid: string;
  email: string | null;
  /** None for an account that came from a social provider. */
  password?: string;
  emailVerified: boolean;
  claims: Record<string, unknown>;
}

interface Mail {
  operation: 'PASSWORD_RESET' | 'VERIFY_EMAIL' | 'VERIFY_AND_CHANGE_EMAIL';
  to: string;
  /** The action code of its link. */
  code: string;
  uid: string;
  /** A test may let it expire. */
  state: 'valid' | 'used' | 'expired';
}

export const PASSWORD = 'Secret-123';

/** The provider's clock, as far ahead of the device's as a test says. */
export const clock = { ahead: 0 };
/** By address; one without an address by its uid. */
export const accounts = new Map<string, Account>();
/** What the provider has mailed, oldest first. */
export const mails: Mail[] = [];
/** What a test says of the next tokens, in place of sound ones. */
export const tokens: { next?: () => Promise<IdTokenResult> } = {};

const userListeners = new Set<UserListener>();
const tokenListeners = new Set<UserListener>();
const failures = new Map<string, string>();
let current: User | null = null;
/** On the device. Whoever it refuses to let go is nobody from then on, and here again after a restart. */
let kept: User | null = null;
/** The library reports a sign-in, or a sign-out, only when the last one that it reported was another user's. */
let reported: string | undefined;
let count = 0;

/**
 * The provider keeps its reader over a restart of the app, and asks how the account stands now. One that was deleted
 * has no reader any more. Those who listened are gone.
 */
export const restart = () => {
  userListeners.clear();
  tokenListeners.clear();
  const account = [...accounts.values()].find(({ uid }) => uid === kept?.uid);
  kept = kept && account ? Object.assign(kept, { emailVerified: account.emailVerified }) : null;
  current = kept;
  reported = current?.uid;
};

export const reset = () => {
  kept = null;
  restart();
  clock.ahead = 0;
  tokens.next = undefined;
  accounts.clear();
  failures.clear();
  mails.length = 0;
};

export const addAccount = (
  email: string,
  claims: Record<string, unknown> = { zq_userType: 1, zq_registered: 'true' },
) => {
  const account: Account = { uid: `uid-${email}`, email, password: PASSWORD, emailVerified: true, claims };
  accounts.set(email, account);
  return account;
};

/** They stand in the reader's next token. */
export const giveClaims = (email: string, claims: Account['claims']) => {
  Object.assign(accounts.get(email) ?? {}, { claims });
};

/** What the profile service hands out for a confirmed PIN. */
export const customTokenFor = (email: string) => `custom-token-of-${email}`;

/** The next call of this operation fails with this code. */
export const failNext = (operation: keyof typeof requests, code: string) => void failures.set(operation, code);

/** Reports this user to the app's listeners, for a test that needs a report at a moment of its own choice. */
export const report = (user: User | null) => {
  for (const listener of [...userListeners, ...tokenListeners]) listener(user);
};

const fail = (code: string): never => {
  throw Object.assign(new Error(code), { code });
};

const issue = (account: Account, signInProvider: string): IdTokenResult => {
  const issued = Math.floor((Date.now() + clock.ahead) / 1000);
  const claims = { ...account.claims, iat: issued, exp: issued + 3600 };
  return {
    token: `${account.uid}-${++count}`,
    claims: claims as unknown as IdTokenResult['claims'],
    authTime: '',
    issuedAtTime: new Date(issued * 1000).toUTCString(),
    expirationTime: new Date((issued + 3600) * 1000).toUTCString(),
    signInProvider,
    signInSecondFactor: null,
  };
};

const userOf = (account: Account, providerId: string): User => {
  let token = issue(account, providerId);
  const read = async (isForced?: boolean) => {
    // The library itself renews a token that has run out.
    if (isForced || Date.parse(token.expirationTime) <= Date.now() + clock.ahead) {
      token = issue(account, providerId);
      if (user === current) for (const listener of tokenListeners) listener(user);
    }
    return tokens.next ? tokens.next() : token;
  };
  const user = {
    uid: account.uid,
    email: account.email,
    emailVerified: account.emailVerified,
    displayName: null,
    isAnonymous: false,
    getIdTokenResult: read,
    getIdToken: async (isForced?: boolean) => (await read(isForced)).token,
  } as User;
  return user;
};

const become = (user: User | null) => {
  current = user;
  kept = user;
  const isNews = user?.uid !== reported;
  reported = user?.uid;
  if (isNews) report(user);
  else for (const listener of tokenListeners) listener(user);
};

const signIn = (account: Account, providerId: string) => {
  const user = userOf(account, providerId);
  become(user);
  return { user, providerId };
};

const byEmail = (email: string) => accounts.get(email) ?? fail('auth/user-not-found');
const byUid = ({ uid }: { uid: string }) =>
  [...accounts.values()].find((account) => account.uid === uid) ?? fail('auth/user-not-found');
const unused = (email: string) => (accounts.has(email) ? fail('auth/email-already-in-use') : email);
const strong = (password: string) => (password.length < 6 ? fail('auth/weak-password') : password);

/** A credential names its account when it is used. */
type Credential = AuthCredential & { account: () => Account };
const credential = (providerId: string, account: () => Account) => ({ providerId, account }) as Credential;

const withPassword = (email: string, password: string) =>
  byEmail(email).password === password ? byEmail(email) : fail('auth/wrong-password');

/** Takes the tokens of `platform/socialSignIn`. Its first use makes the account. */
const social = (providerId: string) => (token: string) =>
  credential(providerId, () => {
    const { sub, email = null } = token.startsWith('{') ? JSON.parse(token) : jwtDecode(token);
    const key = email ?? `uid-${sub}`;
    if (!accounts.has(key)) accounts.set(key, { uid: `uid-${sub}`, email, emailVerified: true, claims: {} });
    return byEmail(key);
  });

const mail = (operation: Mail['operation'], to: string, { uid }: { uid: string }) => {
  mails.push({ operation, to, uid, code: `action-code-${++count}`, state: 'valid' });
};

const mailOf = (code: string) => {
  const found = mails.find((each) => each.code === code);
  if (found?.state === 'expired') fail('auth/expired-action-code');
  return found?.state === 'valid' ? found : fail('auth/invalid-action-code');
};

/** What asks the service. */
const requests = {
  createUserWithEmailAndPassword: async (email, password) => {
    const account = { password: strong(password), emailVerified: false };
    return signIn(Object.assign(addAccount(unused(email), {}), account), 'password');
  },
  signInWithEmailAndPassword: async (email, password) => signIn(withPassword(email, password), 'password'),
  signInWithCredential: async (given) => signIn((given as Credential).account(), given.providerId),
  signInWithCustomToken: async (token) => {
    const email = [...accounts.keys()].find((each) => customTokenFor(each) === token);
    return signIn(byEmail(email ?? fail('auth/invalid-custom-token')), 'custom');
  },
  fetchSignInMethodsForEmail: async (email) => (accounts.get(email)?.password ? ['password'] : []),
  reauthenticate: async (user, given) => {
    if ((given as Credential).account().uid !== user.uid) fail('auth/user-mismatch');
  },
  signOut: async () => become(null),

  sendPasswordResetEmail: async (email) => mail('PASSWORD_RESET', email, byEmail(email)),
  confirmPasswordReset: async (code, password) => {
    const found = mailOf(code);
    if (found.operation !== 'PASSWORD_RESET') fail('auth/invalid-action-code');
    byUid(found).password = strong(password);
    found.state = 'used';
  },
  updatePassword: async (user, password) => {
    byUid(user).password = strong(password);
  },
  sendEmailVerification: async (user) => mail('VERIFY_EMAIL', user.email ?? fail('auth/missing-email'), user),
  verifyBeforeUpdateEmail: async (user, newEmail) => mail('VERIFY_AND_CHANGE_EMAIL', unused(newEmail), user),
  checkActionCode: async (code) => {
    const found = mailOf(code);
    const previousEmail = found.operation === 'VERIFY_AND_CHANGE_EMAIL' ? byUid(found).email : null;
    return { operation: found.operation, data: { email: found.to, previousEmail } };
  },
  applyActionCode: async (code) => {
    const found = mailOf(code);
    if (found.operation === 'PASSWORD_RESET') fail('auth/invalid-action-code');
    const account = byUid(found);
    accounts.delete(account.email ?? account.uid);
    accounts.set(found.to, Object.assign(account, { email: found.to, emailVerified: true }));
    found.state = 'used';
  },
} satisfies Partial<IdentityPort>;

const failingWhenTold = Object.entries(requests).map(([name, request]) => [
  name,
  async (...values: unknown[]) => {
    const code = failures.get(name);
    failures.delete(name);
    if (code && name === 'signOut') current = null;
    return code ? fail(code) : (request as (...values: unknown[]) => unknown)(...values);
  },
]);

const listen = (listeners: Set<UserListener>) => (listener: UserListener) => {
  listeners.add(listener);
  if (current) listener(current);
  return () => void listeners.delete(listener);
};

/** Stands in for `platform/identity`: the identity service and its client library. */
export const provider: IdentityPort = {
  ...(Object.fromEntries(failingWhenTold) as typeof requests),
  ready: async () => {},
  currentUser: () => current,
  onAuthStateChanged: listen(userListeners),
  onIdTokenChanged: listen(tokenListeners),
  credentials: {
    apple: social('apple.com'),
    google: social('google.com'),
    facebook: social('facebook.com'),
    email: (email, password) => credential('password', () => withPassword(email, password)),
  },
};
