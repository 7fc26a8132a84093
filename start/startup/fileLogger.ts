import { fileLog } from '../../platform/fileLog';
import { redactedText } from '../../platform/redact';

/** Copies the console's warnings and errors to the daily log file, which a reader can mail to us. */
export const captureConsole = () => {
  for (const [method, level] of [
    ['warn', 'WARN'],
    ['error', 'ERROR'],
  ] as const) {
    const print = console[method];
    console[method] = (...values: unknown[]) => {
      fileLog.write(level, values.map((value) => redactedText(value)).join(' '));
      print(...values);
    };
  }
  fileLog.write('WARN', '=============APP_START================');
};
