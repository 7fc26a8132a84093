/** After the screen has drawn and moved what it had to: writing to the file takes time. */
const whenIdle = (run: () => void) => {
  if (globalThis.requestIdleCallback) globalThis.requestIdleCallback(run);
  else setTimeout(run);
};

const drop = (..._values: unknown[]) => {};

// As consoles and terminals take them.
const BRIGHT_RED = '\u001b[91m';
const USUAL_COLOUR = '\u001b[39m';

/** The framework's logger. A child is named after the file that logs; only errors are kept, in a log file of their own. */
export const OrvoLogger = {
  get: (name: string) => ({
    debug: drop,
    info: drop,
    warn: drop,
    // What copies the console to the log files leaves out what must not be stored.
    error: (...values: unknown[]) => whenIdle(() => console.error(`${BRIGHT_RED}${name}${USUAL_COLOUR}`, ...values)),
  }),
};

export type Logger = ReturnType<typeof OrvoLogger.get>;

/** A line of the framework's as a file can hold it, without its colour. Of any other line nothing. */
export const frameworkLine = (printed: string) =>
  printed.startsWith(BRIGHT_RED) ? printed.slice(BRIGHT_RED.length).replace(USUAL_COLOUR, '') : undefined;
