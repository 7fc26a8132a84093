import { dispatch } from './access';
import type { MadeBy } from './types';

export const STARTUP = 'app-events/STARTUP' as const;
export const SHUTDOWN = 'app-events/SHUTDOWN' as const;

type EventType = typeof STARTUP | typeof SHUTDOWN;
const lifeCycleEvent = (type: EventType, payload: object) => ({ type, payload });

type Listener = (payload: object) => void;
const listeners = new Map<string, Listener>();

/** The app's two life-cycle events, for one direct listener each and, as actions, for the effects. */
export const Events = {
  STARTUP,
  SHUTDOWN,
  /** A second listener of the same type takes the first one's place. */
  on(type: EventType, listener: Listener) {
    listeners.set(type, listener);
  },
  un(type: EventType) {
    listeners.delete(type);
  },
  /** The listener runs before the effects see the action. */
  emit(type: EventType, payload: object) {
    listeners.get(type)?.(payload);
    dispatch(lifeCycleEvent(type, payload));
  },
};

declare module './types' {
  interface Actions {
    appEvents: MadeBy<typeof lifeCycleEvent>;
  }
}
