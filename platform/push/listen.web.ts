/*
 * Keeps one EventSource open while there is a connection, and closes it when there is none.
 */
import { hasNoConnection } from '../connectivity/noConnection.web';
import type { Listen } from './types';

const PAUSE = 5000;

export const listen: Listen = (address, onData) => {
  let stream: EventSource | undefined;
  const leave = () => {
    stream?.close();
    stream = undefined;
  };
  const followConnection = () => {
    if (hasNoConnection()) return leave();
    // A storage event or a late timer may come while a stream is open; a second one would hand on
    // each message twice.
    if (stream) return;
    stream = new EventSource(address);
    stream.onmessage = ({ data }) => onData(data);
    // The browser's own next try doesn't come after a refusal.
    stream.onerror = () => {
      leave();
      setTimeout(followConnection, PAUSE);
    };
  };
  // Browsers send this event for changes made by other pages of the same origin.
  addEventListener('storage', followConnection);
  followConnection();
};
