import { dispatch } from './access';

export const STARTUP = 'app-events/STARTUP';
export const SHUTDOWN = 'app-events/SHUTDOWN';

type Listener = (payload: object) => void;
const listeners = new Map<string, Listener>();

/** The app's two life-cycle events, for one direct listener each and, as actions, for the effects. */
export const Events = {
  STARTUP,
  SHUTDOWN,
  /** A second listener of the same type takes the first one's place. */
  on(type: string, listener: Listener) {
    listeners.set(type, listener);
  },
  un(type: string) {
    listeners.delete(type);
  },
  /** The listener runs before the effects see the action. */
  emit(type: string, payload: object) {
    listeners.get(type)?.(payload);
    dispatch({ type, payload });
  },
};
