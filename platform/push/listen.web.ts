import type { Listen } from './types';

const PAUSE = 5000;

export const listen: Listen = (address, onData) => {
  const stream = new EventSource(address);
  stream.onmessage = ({ data }) => onData(data);
  // The browser tries again by itself after a lost connection, but not after a refusal.
  stream.onerror = () => stream.readyState === EventSource.CLOSED && setTimeout(() => listen(address, onData), PAUSE);
};
