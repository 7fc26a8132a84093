/*
 * Registers the timers with the store: the reader's choices are persisted, and stored entries that
 * are no records are dropped, while the cards come anew from the configuration.
 */
import { isRecord, type ReduxModule } from '../../core';
import { TimersEpics } from './epics';
import { timerReducer, userTimerSettingsReducer } from './slices';
import { STATE_KEY, USER_SETTING_STATE_KEY, type UserTimersState } from './types';

export const TimersReduxModule: ReduxModule = {
  epics: TimersEpics,
  reducers: { [STATE_KEY]: timerReducer, [USER_SETTING_STATE_KEY]: userTimerSettingsReducer },
  persistedStateKeys: [USER_SETTING_STATE_KEY],
  persistRules: {
    [USER_SETTING_STATE_KEY]: { check: ({ settings }: UserTimersState) => ({ settings: settings.filter(isRecord) }) },
  },
  attach: () => {},
};
