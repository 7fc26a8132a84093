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

/** Both ways of binding a runner, which takes a block and lets nothing but an `OrvoError` out of it. */
const bindings = <Runner>(runner: (map: (error: unknown) => OrvoError) => Runner) => {
  const executeBlockAndMap_ = (defaultError: OrvoError) => (mappers: Mapper[]) =>
    runner((error) => mapError(error, defaultError, mappers));
  return {
    executeBlockAndMap_,
    executeBlockAndMapWithDefault_: (mappers: Mapper[] = []) => executeBlockAndMap_(createDefaultError())(mappers),
  };
};

export const ErrorHandlingAsync = bindings((map) => async <Result>(block: () => Result | Promise<Result>) => {
  try {
    return await block();
  } catch (error) {
    throw map(error);
  }
});

/** For blocks that complete at once. */
export const ErrorHandling = bindings((map) => <Result>(block: () => Result) => {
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
