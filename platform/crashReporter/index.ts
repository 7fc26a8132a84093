import { record } from '../recorder';
import { redactError } from '../redact';

// Stands in for the crash-reporting SDK: the same three calls, told to the recorder.
export const crashReporter = {
  setUserId: async (id: string) => record('crash reports', 'setUserId', { id }),
  log: (line: string) => record('crash reports', 'log', { line }),
  recordError: (error: unknown) => record('crash reports', 'recordError', { ...redactError(error) }),
};
