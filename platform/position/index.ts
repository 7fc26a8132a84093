/*
 * Gets one fix on phones: a stored one that is young enough, or else a new one.
 */
import { Accuracy, getCurrentPositionAsync, getLastKnownPositionAsync } from 'expo-location';
import { requestPermission, within } from './common';
import type { PositionPort } from './types';

const fix = async (maxAge: number) =>
  (await getLastKnownPositionAsync({ maxAge })) ?? getCurrentPositionAsync({ accuracy: Accuracy.Balanced });

export const position: PositionPort = {
  requestPermission,
  // The limit spans both steps, the look at the stored fix and the wait for a new one.
  current: ({ timeout, maximumAge }) => within(timeout, fix(maximumAge)),
};
