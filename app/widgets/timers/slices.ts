/*
 * Holds the cards on show and, apart from them, the reader's choices about timers. Removing a card
 * changes only the first; the epic follows it with an update of the second, and that is what the
 * filter reads at the next load.
 */
import type { KnownAction } from '../../core';
import * as Timers from './actions';
import type { TimerDefinition, TimersState, UserTimersState } from './types';

/**
 * An added card replaces the one with its id and moves to the end: a and b, with a added again,
 * become b and a. Cards that the addition doesn't name stay.
 */
const withCards = ({ timers }: TimersState, added: TimerDefinition[]) => ({
  timers: [...timers.filter(({ timerId }) => !added.some((card) => card.timerId === timerId)), ...added],
});

export const timerReducer = (state: TimersState = { timers: [] }, action: KnownAction): TimersState => {
  switch (action.type) {
    case Timers.ADD_TIMER_CARD:
      return withCards(state, [action.payload]);
    case Timers.ADD_MANY_TIMER_CARDS:
      return withCards(state, action.payload);
    case Timers.REMOVE_TIMER_CARD:
      return { timers: state.timers.filter(({ timerId }) => timerId !== action.payload.timerId) };
    // Cards have no clock: a new list draws them again.
    case Timers.REFRESH_TIMER:
      return { timers: [...state.timers] };
    default:
      return state;
  }
};

export const userTimerSettingsReducer = (
  state: UserTimersState = { settings: [] },
  action: KnownAction,
): UserTimersState => {
  const { settings } = state;
  switch (action.type) {
    case Timers.UPDATE_USER_TIMER_SETTING: {
      // A first choice about a timer is appended; a later one takes the place of the old, so
      // updates don't pile up.
      const at = settings.findIndex(({ timerId }) => timerId === action.payload.timerId);
      if (at < 0) return { settings: [...settings, action.payload] };
      return { settings: settings.map((setting, index) => (index === at ? action.payload : setting)) };
    }
    case Timers.CLEAN_USER_TIMER_SETTINGS:
      // The payload holds the ids to keep, so an empty one clears every choice.
      return { settings: settings.filter(({ timerId }) => action.payload.includes(timerId)) };
    default:
      return state;
  }
};

/**
 * Both selectors take their own slice, not the whole state.
 */
export const timersSelector = (slice: TimersState) => slice.timers;
export const userTimerSettingsSelector = (slice: UserTimersState) => slice.settings;
