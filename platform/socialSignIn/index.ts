import AsyncStorage from '@react-native-async-storage/async-storage';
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
  // Another account than the usual one, which the identity emulator would keep without an address for good.
  if (outcome === 'no address') return { sub: `${maker}-withheld`, name };
  return { sub: `${maker}-${email}`, name, email, email_verified: true };
};

const held: Partial<Record<Maker, Account | null>> = {};

/** Google's SDK keeps its account until the sign-out. Without one, its reader couldn't prove who they are. */
const GOOGLE_ACCOUNT = 'social-sign-in:google';
const recallGoogleAccount = async () => {
  const kept = JSON.parse((await AsyncStorage.getItem(GOOGLE_ACCOUNT)) ?? 'null');
  if (held.google === undefined) held.google = kept;
};

/** The accounts that Apple has told their address. */
const authorised = new Set<string>();

const encoded = (part: object) => {
  const bytes = String.fromCharCode(...new TextEncoder().encode(JSON.stringify(part)));
  return btoa(bytes).replace(/=+$/, '').replace(/\+/g, '-').replace(/\//g, '_');
};
const unsignedToken = (claims: Account) => `${encoded({ alg: 'none', typ: 'JWT' })}.${encoded(claims)}.`;

export const socialSignIn: SocialSignInPort = {
  google: {
    configure: (options) => {
      record('social sign-in', 'configure', options);
      recallGoogleAccount().catch(() => {});
    },
    hasAccount: () => Boolean(held.google),
    signIn: async () => {
      const account = await sheet('google');
      if (!account) return false;
      held.google = account;
      await AsyncStorage.setItem(GOOGLE_ACCOUNT, JSON.stringify(account));
      return true;
    },
    tokens: async () => ({ idToken: JSON.stringify(held.google), accessToken: v4() }),
    signOut: async () => {
      held.google = null;
      await AsyncStorage.removeItem(GOOGLE_ACCOUNT);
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
