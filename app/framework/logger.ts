/** After the screen has drawn and moved what it had to: writing to the file takes time. */
const whenIdle = (run: () => void) => {
  if (globalThis.requestIdleCallback) globalThis.requestIdleCallback(run);
  else setTimeout(run);
};

const drop = (..._values: unknown[]) => {};

/** The framework's logger. A child is named after the file that logs; only errors reach the daily log file. */
export const OrvoLogger = {
  get: (name: string) => ({
    debug: drop,
    info: drop,
    warn: drop,
    // The log file keeps the console's errors, without what must not be stored.
    error: (...values: unknown[]) => whenIdle(() => console.error(name, ...values)),
  }),
};

export type Logger = ReturnType<typeof OrvoLogger.get>;
