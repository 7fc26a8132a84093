import { useSyncExternalStore } from 'react';

/** A place for something that is handed over later. Components that read it are drawn again when it is filled. */
export const createSlot = <Value>(first: Value) => {
  let value = first;
  const listeners = new Set<() => void>();
  const get = () => value;
  const subscribe = (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  };
  return {
    get,
    fill: (next: Value) => {
      value = next;
      for (const listener of listeners) listener();
    },
    useValue: () => useSyncExternalStore(subscribe, get),
  };
};
