import { Accuracy, getCurrentPositionAsync } from 'expo-location';
import { requestPermission, within } from './common';
import type { PositionPort } from './types';

/** A browser's question can be left standing, and after a yes the library waits for a first fix. */
const QUESTION_MS = 20_000;

export const position: PositionPort = {
  requestPermission: () => within(QUESTION_MS, requestPermission()),
  current: (limits) => {
    // The library hands on to the browser what it doesn't know; by itself it takes a fix of any age.
    const options = { accuracy: Accuracy.Balanced, ...limits };
    return within(limits.timeout, getCurrentPositionAsync(options));
  },
};
