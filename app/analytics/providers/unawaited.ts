import { createLogger, redactError } from '../../core';

const logger = createLogger('Analytics');

/** For calls of an SDK whose outcome changes nothing here. */
export const unawaited = (call: Promise<unknown>) => {
  call.catch((error) => logger.warn('An analytics service refused a call', redactError(error)));
};
