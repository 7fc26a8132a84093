/** Calls back with each uncaught error and each promise that nobody answered for. */
export const onUncaughtError = (tell: (thrown: unknown) => void) => {
  addEventListener('error', (event) => tell(event.error));
  addEventListener('unhandledrejection', (event) => tell(event.reason));
};
