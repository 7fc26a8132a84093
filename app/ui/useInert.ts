import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Phones pass over what is hidden from screen readers by themselves. */
export const useInert = (_isInert: boolean): RefObject<View | null> | undefined => undefined;
