/*
 * Turns the provider's user and token into the plain record that the app keeps as the reader. The
 * claims are filtered first, and both the user type and the expiry are then read from what is
 * left. Missing texts become empty strings.
 */
import type { IdTokenResult, User } from '../../../platform/identity';
import { createLogger } from '../../core';
import { getUserType } from '../reader/claims';
import type { AuthUser, Claims } from '../types';

const logger = createLogger('auth');

/**
 * Taken off the expiry: an `exp` of 1,700,000,000 seconds gives 1,699,999,940,000 milliseconds,
 * one minute before the token ends.
 */
const MINUTE = 60_000;

const isClaimValue = (value: unknown) => ['boolean', 'number', 'string'].includes(typeof value);

/** The group's own claims are texts, numbers or truth values. Anything else opens nothing. */
const readClaims = (claims: Claims): Claims =>
  Object.fromEntries(
    Object.entries(claims).filter(([name, value]) => {
      // Claims without the prefix pass unchecked, whatever their type, which is why `exp` gets its
      // own test below.
      const isSound = !name.startsWith('zq_') || isClaimValue(value);
      if (!isSound) logger.warn(`The claim ${name} has a value of the wrong kind`);
      return isSound;
    }),
  );

/** The reader as the app knows them. Fails for a token that says nothing about its end. */
export const createAuthUserFromFirebaseUser = (user: User, token: IdTokenResult): AuthUser => {
  const claims = readClaims(token.claims ?? {});
  const expires = claims.exp;
  if (typeof expires !== 'number' || !Number.isFinite(expires)) throw new Error('The identity token has no end');
  return {
    displayName: user.displayName || '',
    email: user.email || '',
    emailVerified: user.emailVerified,
    isAnonymous: user.isAnonymous,
    metadata: user.metadata ? { ...user.metadata } : '',
    phoneNumber: user.phoneNumber || '',
    photoURL: user.photoURL || '',
    uid: user.uid || '',
    claims,
    userType: getUserType(claims),
    authTime: token.authTime || '',
    signInProvider: token.signInProvider || '',
    expirationTime: token.expirationTime || '',
    expiration: expires * 1000 - MINUTE,
    issuedAtTime: token.issuedAtTime || '',
  };
};
