/*
 * Holds one splash animation name in the store: the action carries it, the reducer stores it and
 * the selector reads it back.
 */
import type { KnownAction, MadeBy, RootState } from '../../core/types';
import type { AlternativeBrandingState } from './types';

export const STATE_KEY = 'alternativeBranding';
export const SET_ALT_ANIM_NAME = 'alternativeBranding/SET_ALT_ANIM_NAME' as const;

export const setAltAnimName = (name?: string | null) => ({ type: SET_ALT_ANIM_NAME, payload: name });

export const selectAltAnimationName = (state: RootState) => state.alternativeBranding.alternativeAnimationName;

const initialState: AlternativeBrandingState = { alternativeAnimationName: 'alt' };

/**
 * Null and undefined become 'alt', so a configuration without a name clears an earlier one. An
 * empty string passes `??` and is stored as it is.
 */
export const alternativeBrandingReducer = (state = initialState, { type, payload }: KnownAction) =>
  type === SET_ALT_ANIM_NAME ? { ...state, alternativeAnimationName: payload ?? 'alt' } : state;

declare module '../../core/types' {
  interface Actions {
    alternativeBranding: MadeBy<typeof setAltAnimName>;
  }
}
