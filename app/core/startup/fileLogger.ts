import { fileLog } from '../../../platform/fileLog';
import { redactError } from '../redact';

const SECRETS = /token|password|pin$|otp|oobcode|qduat|authorization/i;

/** A value as a line of the log can hold it: errors cut down, secrets left out. */
const describe = (value: unknown): string => {
  if (value instanceof Error) return JSON.stringify(redactError(value));
  if (typeof value !== 'object' || value === null) return String(value);
  try {
    return JSON.stringify(value, (name, inner) => {
      if (SECRETS.test(name)) return undefined;
      return inner instanceof Error ? redactError(inner) : inner;
    });
  } catch {
    return '[a value that refers to itself]';
  }
};

/** Copies the console's warnings and errors to the daily log file, which a reader can mail to us. */
export const captureConsole = () => {
  for (const [method, level] of [
    ['warn', 'WARN'],
    ['error', 'ERROR'],
  ] as const) {
    const print = console[method];
    console[method] = (...values: unknown[]) => {
      fileLog.write(level, values.map(describe).join(' '));
      print(...values);
    };
  }
  fileLog.write('WARN', '=============APP_START================');
};
