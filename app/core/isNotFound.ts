import { redactError } from '../../platform/redact';

/** Whether a failed call says that the service doesn't have what was asked for. */
export const isNotFound = (error: unknown) => redactError(error).status === 404;
