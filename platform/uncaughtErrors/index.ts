/** Calls back with each uncaught error, before the runtime's own handler ends the app or shows its red screen. */
export const onUncaughtError = (tell: (thrown: unknown) => void) => {
  const previous = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((...reported) => {
    tell(reported[0]);
    try {
      previous(...reported);
    } catch {
      // The error has been reported; what the runtime's handler throws about it adds nothing.
    }
  });
};
