import type { ProtectedStoragePort } from './types';

/** A call takes several steps, so each waits for the one before it, however that ends. */
export const inTurn = (storage: ProtectedStoragePort): ProtectedStoragePort => {
  let last: Promise<unknown> = Promise.resolve();
  const next = <Result>(call: () => Promise<Result>) => {
    const result = last.then(call);
    last = result.catch(() => {});
    return result;
  };
  return {
    getItem: (name) => next(() => storage.getItem(name)),
    setItem: (name, value) => next(() => storage.setItem(name, value)),
    removeItem: (name) => next(() => storage.removeItem(name)),
  };
};
