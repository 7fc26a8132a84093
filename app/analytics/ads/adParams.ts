import { useMemo } from 'react';
import type { AdKeywords } from '../adConfig';

/** Each key once, at its first place and with its last value, as text. A pair without a value is left out. */
export const customTargeting = (keywords: AdKeywords = []): Record<string, string> =>
  Object.fromEntries(
    keywords.filter(([, value]) => value !== undefined && value !== null).map(([key, value]) => [key, String(value)]),
  );

export const useGetAdParams = (keywords?: AdKeywords) =>
  useMemo(() => {
    const targeting = customTargeting(keywords);
    return { targeting, flatKeywords: Object.entries(targeting).map(([key, value]) => `${key}=${value}`) };
  }, [keywords]);
