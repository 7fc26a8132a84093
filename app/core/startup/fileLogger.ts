import { fileLog } from '../../../platform/fileLog';
import { redactedJson } from '../redact';

const toText = (value: unknown) => (typeof value === 'object' && value !== null ? redactedJson(value) : String(value));

/** Copies the console's warnings and errors to the daily log file, which a reader can mail to us. */
export const captureConsole = () => {
  for (const [method, level] of [
    ['warn', 'WARN'],
    ['error', 'ERROR'],
  ] as const) {
    const print = console[method];
    console[method] = (...values: unknown[]) => {
      fileLog.write(level, values.map(toText).join(' '));
      print(...values);
    };
  }
  fileLog.write('WARN', '=============APP_START================');
};
