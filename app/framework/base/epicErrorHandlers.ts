import { EMPTY, type Observable } from 'rxjs';
import { redactedText } from '../../../platform/redact';
import type { Action } from '../../core';
import type { Logger } from '../logger';
import { ErrorHandlingUtils, isOrvoError } from './errors';

export interface Failure {
  message: string;
  orvoCode: string;
}
type ToAction = (failure: Failure) => Observable<Action>;

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

/** The error's own fields as JSON, without secrets. Where they can't be written whole, the plain ones have to do. */
const infoOf = (error: unknown, actionType: string) => {
  const written = (fields: unknown) => redactedText({ error: fields ?? null, actionType });
  try {
    const whole = written(isObject(error) ? { ...error } : error);
    if (whole.startsWith('{')) return whole;
    return written(Object.fromEntries(Object.entries(error as object).filter(([, value]) => !isObject(value))));
  } catch {
    return written({});
  }
};

/** As an effect's last handler this ends the effect for the rest of the process. */
const unexpected = (logger: Logger, actionType: string, error: unknown): Observable<Action> => {
  logger.error(`UNEXPECTED ERROR IN EPIC - INFO: ${infoOf(error, actionType)}`);
  return EMPTY;
};

/** Stands around one request, so that the effect goes on. */
const expected = (logger: Logger, actionType: string, toAction: ToAction, error: unknown) => {
  if (!isOrvoError(error)) {
    logger.error(`UNEXPECTED ERROR IN EXPECTED EPIC ERROR HANDLER - INFO: ${infoOf(error, actionType)}`);
  }
  const { message, orvoCode } = isOrvoError(error) ? error : ErrorHandlingUtils.createDefaultError();
  return toAction({ message, orvoCode });
};

export const EpicErrorHandlers = {
  unexpected,
  unexpected_: (logger: Logger) => (actionType: string) => (error: unknown) => unexpected(logger, actionType, error),
  expected,
  expected_: (logger: Logger) => (actionType: string) => (toAction: ToAction) => (error: unknown) =>
    expected(logger, actionType, toAction, error),
};
