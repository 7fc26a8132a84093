import { type TextKey, translate } from '../../i18n';
import { specification } from './specifications';

/** The framework's one kind of error. `name` is its code too; `message` is fit for a reader, or empty. */
export interface OrvoError extends Error {
  orvoCode: string;
}

/** Gives nothing for what it doesn't recognise. */
export type Mapper = (error: unknown) => OrvoError | undefined;

export const isOrvoError = (error: unknown): error is OrvoError =>
  typeof error === 'object' && error !== null && 'orvoCode' in error;

export const ErrorHandlingSpecifications = { orvoError: () => specification(isOrvoError) };

const createOrvoError = ({ orvoCode, message = '' }: { orvoCode: string; message?: string }): OrvoError =>
  Object.assign(new Error(message), { name: orvoCode, orvoCode });

const createDefaultError = () => createOrvoError({ orvoCode: 'unknown error' });

const mapError = (error: unknown, defaultError: OrvoError, mappers: Mapper[]): OrvoError => {
  if (isOrvoError(error)) return error;
  for (const mapper of mappers) {
    const mapped = mapper(error);
    if (mapped && mapped !== defaultError) return mapped;
  }
  return defaultError;
};

export const ErrorHandlingUtils = { createOrvoError, createDefaultError, mapError };

/** The maker of one error. Its text is in the language of the moment at which it is made. */
export const errorCreator = (orvoCode: string, key?: TextKey) => () =>
  createOrvoError({ orvoCode, message: key && translate(key) });

type Bound = [defaultError: OrvoError, mappers: Mapper[]];
type Runner<Before extends unknown[] = []> = <Result>(...given: [...Before, block: () => Result]) => Result;
type AsyncRunner<Before extends unknown[] = []> = <Result>(
  ...given: [...Before, block: () => Result | Promise<Result>]
) => Promise<Result>;

/**
 * Both ways of binding a runner, which takes a block and lets nothing but an `OrvoError` out of it. The first takes the
 * default error, the mappers and the block one at a time, together, or the block alone later.
 */
const bindings = <Run extends Runner | AsyncRunner, RunBound>(runner: (map: (error: unknown) => OrvoError) => Run) => {
  const bind = (defaultError: OrvoError) => (mappers: Mapper[]) =>
    runner((error) => mapError(error, defaultError, mappers));
  const executeBlockAndMap_ = (defaultError: OrvoError, mappers?: Mapper[], block?: () => unknown) => {
    if (!mappers) return bind(defaultError);
    const run = bind(defaultError)(mappers);
    return block ? run(block) : run;
  };
  return {
    executeBlockAndMap_: executeBlockAndMap_ as typeof bind & ((...bound: Bound) => Run) & RunBound,
    executeBlockAndMapWithDefault_: (mappers: Mapper[] = []) => bind(createDefaultError())(mappers),
  };
};

export const ErrorHandlingAsync = bindings<AsyncRunner, AsyncRunner<Bound>>((map) => async (block) => {
  try {
    return await block();
  } catch (error) {
    throw map(error);
  }
});

/** For blocks that complete at once. */
export const ErrorHandling = bindings<Runner, Runner<Bound>>((map) => (block) => {
  try {
    return block();
  } catch (error) {
    throw map(error);
  }
});

type Operation = (...values: never[]) => Promise<unknown>;

/** The same operations, each of which runs inside the handler. */
export const handledBy = <Operations extends Record<string, Operation>>(
  handler: (block: () => Promise<unknown>) => Promise<unknown>,
  operations: Operations,
) =>
  Object.fromEntries(
    Object.entries(operations).map(([name, operation]) => [
      name,
      (...values: never[]) => handler(() => operation(...values)),
    ]),
  ) as Operations;
