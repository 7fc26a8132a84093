import { frameworkLine } from '../../app/framework/logger';
import { fileLog } from '../../platform/fileLog';
import { redactedText } from '../../platform/redact';

/** Copies the console's warnings and errors to the daily log files, which a reader can mail to us. */
export const captureConsole = () => {
  for (const [method, level] of [
    ['warn', 'WARN'],
    ['error', 'ERROR'],
  ] as const) {
    const print = console[method];
    console[method] = (...values: unknown[]) => {
      const line = values.map((value) => redactedText(value)).join(' ');
      const ofFramework = frameworkLine(line);
      if (ofFramework === undefined) fileLog.write(level, line);
      else fileLog.write(level, ofFramework, 'framework');
      print(...values);
    };
  }
  fileLog.write('WARN', '=============APP_START================');
};
