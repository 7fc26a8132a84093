/*
 * Reads a server's event stream through a long request, whose text keeps growing, and starts anew
 * after each end.
 */
import type { Listen } from './types';

const PAUSE = 5000;

// Phones have no EventSource.
export const listen: Listen = (address, onData) => {
  const request = new XMLHttpRequest();
  let read = 0;
  request.onprogress = () => {
    // What follows the last blank line may be half an event, so it waits for the next progress.
    const events = request.responseText.split('\n\n').slice(0, -1);
    for (const event of events.slice(read)) if (event.startsWith('data: ')) onData(event.slice('data: '.length));
    read = events.length;
  };
  // Comes after a failure as well as after a normal end.
  request.onloadend = () => setTimeout(() => listen(address, onData), PAUSE);
  request.open('GET', address);
  request.send();
};
