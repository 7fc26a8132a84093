import { type ReactNode, useEffect } from 'react';
import { checkConnection, onConnectionChange } from '../../../platform/connectivity';
import { configGet } from '../config';
import { useDispatch } from '../hooks';
import { connectionChanged } from './slice';

const HALF_A_MINUTE = 30_000;

/** Keeps the store's answer to "is the internet there" up to date while the app is drawn. */
export const NetworkProvider = ({ children }: { children: ReactNode }) => {
  const dispatch = useDispatch();
  // A remote record may leave the interval out, and without one the checks would never pause.
  const interval = configGet().networkStatus.networkCheckInterval || HALF_A_MINUTE;
  useEffect(() => {
    const tell = (isConnected: boolean) => dispatch(connectionChanged(isConnected));
    const check = () => void checkConnection().then(tell, () => tell(false));
    check();
    const timer = setInterval(check, interval);
    const stopListening = onConnectionChange(tell);
    return () => {
      clearInterval(timer);
      stopListening();
    };
  }, [dispatch, interval]);
  return children;
};
