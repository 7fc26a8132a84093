/*
 * Joins the browser's online state with the switch "No connection": both must allow a connection,
 * and listeners get the joined state, worked out afresh at each event.
 */
import { hasNoConnection, NO_CONNECTION } from './noConnection.web';

const isConnected = () => navigator.onLine && !hasNoConnection();

export const checkConnection = async (): Promise<boolean> => isConnected();

export const onConnectionChange = (tell: (isConnected: boolean) => void): (() => void) => {
  // Its signal takes all three listeners off at once.
  const listening = new AbortController();
  const report = () => tell(isConnected());
  addEventListener('online', report, listening);
  addEventListener('offline', report, listening);
  addEventListener('storage', ({ key }) => key === NO_CONNECTION && report(), listening);
  return () => listening.abort();
};
