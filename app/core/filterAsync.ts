import { concatMap, defer, EMPTY, type MonoTypeOperatorFunction, of } from 'rxjs';

/** Keeps the items for which the test resolves to exactly true. Items are tested one at a time, in their order. */
export const filterAsync = <T>(test: (item: T, index: number) => Promise<unknown>): MonoTypeOperatorFunction<T> => {
  let index = 0;
  return concatMap((item: T) =>
    defer(() => test(item, index++)).pipe(concatMap((answer) => (answer === true ? of(item) : EMPTY))),
  );
};
