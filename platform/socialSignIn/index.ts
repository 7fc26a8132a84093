import { v4 } from 'uuid';
import { ask, record } from '../recorder';
import type { SocialSignInPort } from './types';

// Stands in for the three makers' SDKs. The scene of the local services says how each sheet ends, and the identity
// emulator takes the tokens made here.

type Maker = 'google' | 'facebook' | 'apple';

interface Ending {
  outcome?: 'success' | 'cancel' | 'failure' | 'no address';
  email?: string;
  name?: string;
}

interface Account {
  sub: string;
  email?: string;
  email_verified?: boolean;
  name: string;
}

const sheet = async (maker: Maker): Promise<Account | null> => {
  record('social sign-in', maker, {});
  const {
    outcome,
    email = `lerato.${maker}@readers.test`,
    name = 'Lerato Mokoena',
  } = (await ask<Ending>('social sign-in', maker)) ?? {};
  if (outcome === 'cancel') return null;
  if (outcome === 'failure') throw new Error(`The ${maker} sign-in failed`);
  const account = { sub: `${maker}-${email}`, name };
  return outcome === 'no address' ? account : { ...account, email, email_verified: true };
};

const held: Partial<Record<Maker, Account | null>> = {};

/** The accounts that Apple has told their address. */
const authorised = new Set<string>();

const encoded = (part: object) => {
  const bytes = String.fromCharCode(...new TextEncoder().encode(JSON.stringify(part)));
  return btoa(bytes).replace(/=+$/, '').replace(/\+/g, '-').replace(/\//g, '_');
};
const unsignedToken = (claims: Account) => `${encoded({ alg: 'none', typ: 'JWT' })}.${encoded(claims)}.`;

export const socialSignIn: SocialSignInPort = {
  google: {
    configure: (options) => record('social sign-in', 'configure', options),
    hasAccount: () => Boolean(held.google),
    signIn: async () => {
      held.google = await sheet('google');
      return held.google !== null;
    },
    tokens: async () => ({ idToken: JSON.stringify(held.google), accessToken: v4() }),
    signOut: async () => {
      held.google = null;
    },
  },
  facebook: {
    logIn: async () => {
      held.facebook = await sheet('facebook');
      return { isCancelled: held.facebook === null };
    },
    accessToken: async () => (held.facebook ? JSON.stringify(held.facebook) : null),
    logOut: async () => {
      held.facebook = null;
    },
  },
  apple: {
    request: async () => {
      const account = await sheet('apple');
      if (!account) throw new Error('The reader closed the sheet');
      const isFirst = !authorised.has(account.sub);
      authorised.add(account.sub);
      return { identityToken: unsignedToken(account), email: (isFirst && account.email) || null, nonce: v4() };
    },
  },
};
