import type { ErrorInfo } from 'react';
import { crashReporter } from '../../../platform/crashReporter';
import { redactError } from '../../core';

/** A failure as text, without what a thrown record may carry besides its message. */
const asText = (failure: unknown) => JSON.stringify(typeof failure === 'string' ? failure : redactError(failure));

/** Tells the console and the crash reporter what failed while drawing. No step stops the others. */
export const reportDrawingFailure = async (failure: unknown, info: ErrorInfo, boundary?: string) => {
  if (boundary) console.error(`Error boundary Catch: ${boundary}`);
  console.error(info);
  console.error(redactError(failure));

  const steps: [report: () => unknown, about: unknown][] = [
    [() => crashReporter.log(JSON.stringify(info)), info],
    [() => crashReporter.log(asText(failure)), redactError(failure)],
    [() => crashReporter.recordError(failure instanceof Error ? failure : new Error(asText(failure))), info],
  ];
  for (const [report, about] of steps) {
    try {
      await report();
    } catch (error) {
      console.error(redactError(error), about);
    }
  }
};
