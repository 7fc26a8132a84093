/*
 * Asks for the position permission and turns the library's answer into one word, and sets a time
 * limit on a promise.
 */
import { requestForegroundPermissionsAsync } from 'expo-location';
import type { PositionPermission } from './types';

export const requestPermission = async (): Promise<PositionPermission> => {
  const { granted, status, canAskAgain } = await requestForegroundPermissionsAsync();
  if (granted) return 'granted';
  // A question that was left without an answer is no refusal, so it isn't reported as one.
  if (status !== 'denied') return 'unavailable';
  return canAskAgain ? 'denied' : 'blocked';
};

/** The library would wait for ever. */
export const within = <Answer>(timeout: number, answer: Promise<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    // Whichever settles first counts. The work behind the promise goes on after the limit, but its
    // outcome is dropped.
    const timer = setTimeout(() => reject(new Error(`No position within ${timeout} ms`)), timeout);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
