import { type ReactNode, useEffect } from 'react';
import { checkConnection, onConnectionChange } from '../../../platform/connectivity';
import { useConfig } from '../config';
import { reportConnection } from './deviceAnswer';

const HALF_A_MINUTE = 30_000;
const SHORTEST = 5000;

/** Keeps the store's answer to "is the internet there" up to date while the app is drawn. */
export const NetworkProvider = ({ children }: { children: ReactNode }) => {
  // A remote record may leave the interval out, and without one the checks would never pause.
  const asked = Number(useConfig().networkStatus.networkCheckInterval) || HALF_A_MINUTE;
  const pingInterval = Math.max(asked, SHORTEST);
  useEffect(() => {
    const check = () => void checkConnection().then(reportConnection, () => reportConnection(false));
    check();
    const timer = setInterval(check, pingInterval);
    const stopListening = onConnectionChange(reportConnection);
    return () => {
      clearInterval(timer);
      stopListening();
    };
  }, [pingInterval]);
  return children;
};
