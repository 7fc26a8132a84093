import type { AuthUser } from '../types';

const MINUTE = 60_000;

/** How far this device's clock runs ahead of the identity provider's. Unknown until this page has been given a token. */
let ahead: number | undefined;

export const isClockKnown = () => ahead !== undefined;
export const forgetClock = () => {
  ahead = undefined;
};

/** Call it with the time of issue of a token that this page has just been given, by a sign-in or a renewal. */
export const learnClock = (issuedAt: number) => {
  const difference = Date.now() - issuedAt;
  // A smaller difference is only the time that the answer was on its way.
  ahead = Math.abs(difference) > MINUTE ? difference : 0;
};

/**
 * Whether requests may go out with the stored reader's token. Goes by the provider's clock: on a phone whose clock is
 * an hour off every new token would look expired, and each answer would ask for the next one.
 */
export const isTokenFresh = (user: Pick<AuthUser, 'expiration'> | null) =>
  user !== null && user.expiration > 0 && user.expiration > Date.now() - (ahead ?? 0);
