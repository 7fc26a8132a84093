import type { IdTokenResult, User } from '../../../platform/identity';
import { Analytics, AnalyticsData, AnalyticsEvents } from '../../analytics';
import { createLogger, redactError } from '../../core';
import { ProfileApi } from '../../framework';
import { learnClock } from '../reader';
import type { AuthUser } from '../types';
import { createAuthUserFromFirebaseUser } from './authUser';

const logger = createLogger('auth');

interface Identified {
  token: IdTokenResult;
  /** Null when the profile that every reader needs could not be made. */
  reader: AuthUser | null;
}

/** The token with which a profile was last asked for. The renewed token is reported too, and must not ask again. */
let registration = { token: '', isDone: false };

const hasProfile = ({ claims }: IdTokenResult) => 'zq_userType' in claims;

const renew = async (user: User) => {
  const token = await user.getIdTokenResult(true);
  learnClock(Date.parse(token.issuedAtTime));
  return token;
};

/** The first sign-in of a new user: the profile service is told, and from then on the token says what they may read. */
const register = async (user: User, held: IdTokenResult, paywallId?: number): Promise<Identified> => {
  if (registration.token === held.token) {
    return { token: held, reader: registration.isDone ? createAuthUserFromFirebaseUser(user, held) : null };
  }
  try {
    logger.log('setUser - no userType refreshToken...');
    const fresh = await renew(user);
    // The same reader's other sign-in has made the profile meanwhile: they pressed twice.
    if (hasProfile(fresh)) return { token: fresh, reader: createAuthUserFromFirebaseUser(user, fresh) };
    registration = { token: fresh.token, isDone: false };
    logger.log('setUser - register with api');
    await ProfileApi.register(fresh.token, paywallId);
    logger.log('setUser - registered refreshing jwt');
    const token = await renew(user);
    registration = { token: token.token, isDone: true };
    const reader = createAuthUserFromFirebaseUser(user, token);
    logger.log('setUser - registered token refreshed');
    Analytics.logEvent(new AnalyticsData(AnalyticsEvents.REGISTER_SUCCESS));
    return { token, reader };
  } catch (error) {
    console.error('Failed to register profile', redactError(error));
    return { token: held, reader: null };
  }
};

/** Reads who the provider's user is, with a new token if asked. */
export const identify = async (user: User, isForced: boolean, paywallId?: number): Promise<Identified> => {
  const held = await user.getIdTokenResult();
  if (!hasProfile(held)) return register(user, held, paywallId);
  const token = isForced ? await renew(user) : held;
  return { token, reader: createAuthUserFromFirebaseUser(user, token) };
};
