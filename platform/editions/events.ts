/*
 * Hands each event to the listeners of its name, at once and in the order they were added. A
 * function added twice is called twice, and each `remove` takes off only its own entry.
 */
import type { LibraryEvents } from './types';

type Name = keyof LibraryEvents;

const listeners = new Set<{ name: Name; hear: (payload: never) => void }>();

/** The library tells of every change to bookmarks and downloads here. */
export const EPubActivityEmitter = {
  addListener<Event extends Name>(name: Event, hear: (payload: LibraryEvents[Event] | string) => void) {
    const listener = { name, hear };
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  },
  emit<Event extends Name>(name: Event, payload: LibraryEvents[Event] | string) {
    // Goes through a copy, so a listener added during an event first hears the next one.
    for (const listener of [...listeners]) if (listener.name === name) listener.hear(payload as never);
  },
};
