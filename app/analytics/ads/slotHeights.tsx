import { createContext, type ReactNode, useEffect } from 'react';

/** The last height of each slot, so that a list that is scrolled back doesn't jump. */
export const HeightCache = new Map<string, number>();

export const NamespaceContext = createContext('default');

/** Slots below it remember their heights under its name, for as long as it stands. */
export const AdCache = ({ namespace, children }: { namespace: string; children?: ReactNode }) => {
  useEffect(
    () => () => {
      for (const key of [...HeightCache.keys()]) if (key.startsWith(namespace)) HeightCache.delete(key);
    },
    [namespace],
  );
  return <NamespaceContext value={namespace}>{children}</NamespaceContext>;
};

/** The "250" of "300x250", of the size that the slot would like best. */
const getHeightOfFirstSize = (sizes?: readonly string[]) => Number.parseInt(sizes?.[0]?.split('x')[1] ?? '', 10) || 0;

interface Slot {
  sizes?: readonly string[];
  startsCollapsed?: boolean;
  cacheKey?: string;
  fixed?: boolean;
}

export const calculateInitialHeight = ({ sizes, startsCollapsed, cacheKey, fixed }: Slot): number => {
  const base = fixed || !startsCollapsed ? getHeightOfFirstSize(sizes) : 0;
  return HeightCache.get(cacheKey ?? '') ?? base;
};
