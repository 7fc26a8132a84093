import { useEffect, useRef } from 'react';
import { useSelector } from '../hooks';

/** Runs a task when the connection is back: for what has failed without one. */
export const useConnectionReturn = (task: () => void) => {
  const isConnected = useSelector(({ network }) => network.isConnected);
  const before = useRef(isConnected);
  const latest = useRef(task);
  latest.current = task;
  useEffect(() => {
    if (before.current === false && isConnected) latest.current();
    before.current = isConnected;
  }, [isConnected]);
};
