import { type RefObject, useEffect, useRef } from 'react';
import type { View } from 'react-native';

/** Keeps the keyboard's focus out of a page that stands beside the shown one. */
export const useInert = (isInert: boolean): RefObject<View | null> | undefined => {
  const page = useRef<View>(null);
  useEffect(() => {
    (page.current as unknown as HTMLElement).inert = isInert;
  }, [isInert]);
  return page;
};
