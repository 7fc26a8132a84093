/*
 * Keeps the address of the film that has the turn, or null. Players dispatch a start or an end
 * with their own address, and the reducer accepts an end only from the film that is current.
 */
import type { KnownAction, MadeBy, RootState } from '../../core/types';

/**
 * Has to equal the property name in RootState below, as the selector reads the state by it.
 */
export const STATE_KEY = 'videos';
/**
 * Without as const, the type field of the actions would widen to string and could no longer tell
 * them apart.
 */
export const SET_CURRENTLY_PLAYING = 'videos/SET_CURRENTLY_PLAYING' as const;
export const UNSET_CURRENTLY_PLAYING = 'videos/UNSET_CURRENTLY_PLAYING' as const;

interface VideosState {
  /** The address of the one video that may play. */
  currentlyPlaying: string | null;
}

/**
 * Merges this slice into the core's own interfaces, so that the core needs no import from here.
 */
declare module '../../core/types' {
  interface RootState {
    videos: VideosState;
  }
  interface Actions {
    videos: MadeBy<typeof setCurrentlyPlaying | typeof unsetCurrentlyPlaying>;
  }
}

export const setCurrentlyPlaying = (payload: string) => ({ type: SET_CURRENTLY_PLAYING, payload });
export const unsetCurrentlyPlaying = (payload: string) => ({ type: UNSET_CURRENTLY_PLAYING, payload });

const none: VideosState = { currentlyPlaying: null };

export const videosReducer = (state = none, { type, payload }: KnownAction): VideosState => {
  if (type === SET_CURRENTLY_PLAYING) return { currentlyPlaying: payload };
  // One that stops late must not stop the one that has started since.
  if (type === UNSET_CURRENTLY_PLAYING && state.currentlyPlaying === payload) return none;
  // The same object goes back for a foreign action or a late end, so nothing that selects from it
  // renders again.
  return state;
};

export const selectCurrentlyPlaying = (state: RootState) => state[STATE_KEY].currentlyPlaying;
