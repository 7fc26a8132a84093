import type { HttpAnswer } from '../../services/client';

/** A successful answer that names an exception of the server. */
export class ApiError extends Error {
  name = 'ApiError';
  constructor(
    message = 'Subscription Failed',
    readonly response: Partial<HttpAnswer> = {},
    /** Repeating the call may succeed. */
    readonly retry = false,
  ) {
    super(message);
  }
}

/** Services report some failures in a header of a 2xx answer. Clients pass each answer through here first. */
export function fixInconsistentServerResponse<Answer extends HttpAnswer>(answer: Answer): Answer {
  const exception = answer.headers['x-exception-message'];
  if (answer.status >= 300 || !exception) return answer;
  console.error(`${exception} (status ${answer.status})`);
  throw new ApiError(exception, answer, exception.includes('TimeoutPolicy'));
}
