/*
 * Names the actions of the timers and makes them, for the epics, the reducers and the card's
 * button. The declaration at the end derives the action types from this module's own exports, so
 * creators needn't be listed a second time.
 */
import { carrying, type MadeBy } from '../../core';
import type { TimerRecord } from '../../core/config';
import { idOf } from './rules';
import type { TimerDefinition } from './types';

/**
 * The const assertions keep each name a literal type, by which a switch on the type can tell the
 * payloads apart.
 */
export const ADD_TIMER_CARD = 'timers/ADD' as const;
export const ADD_MANY_TIMER_CARDS = 'timers/ADD_MANY' as const;
export const REMOVE_TIMER_CARD = 'timers/REMOVE' as const;
export const REFRESH_TIMER = 'timers/REFRESH' as const;
export const TIMER_ACTION_TERMINATE = 'timers/ACTION_TERMINATE' as const;
export const UPDATE_USER_TIMER_SETTING = 'timers/UPDATE_USER_SETTING' as const;
export const CLEAN_USER_TIMER_SETTINGS = 'timers/CLEAN_USER_SETTINGS' as const;

/**
 * Nothing is called with a card here: the type argument only fixes which payload the creator
 * accepts.
 */
export const addTimerCard = carrying(ADD_TIMER_CARD)<TimerDefinition>;
export const addManyTimerCards = carrying(ADD_MANY_TIMER_CARDS)<TimerDefinition[]>;
export const removeTimerCard = (timerId: string) => ({ type: REMOVE_TIMER_CARD, payload: { timerId } });
export const refreshTimerCards = () => ({ type: REFRESH_TIMER, payload: {} });
/**
 * Sent when a loaded configuration leaves no timer to show.
 */
export const timersTerminate = () => ({ type: TIMER_ACTION_TERMINATE, payload: {} });
/**
 * With true the timer is left out at later loads; a stored false lets it through like no choice at
 * all.
 */
export const updateUserTimerSetting = (timerId: string, doNotShowAgain: boolean) => ({
  type: UPDATE_USER_TIMER_SETTING,
  payload: { timerId, doNotShowAgain },
});
/** Forgets the reader's choices about all timers but these. */
export const cleanUserTimerSettings = (configured?: TimerRecord[]) => ({
  type: CLEAN_USER_TIMER_SETTINGS,
  payload: (configured ?? []).map(idOf),
});

declare module '../../core/types' {
  interface Actions {
    timers: MadeBy<typeof import('./actions')>;
  }
}
