/**
 * Gives the shapes of the two slices, cards and choices, and adds them to the root state under
 * names that must match the two keys.
 */
export const STATE_KEY = 'timers';
export const USER_SETTING_STATE_KEY = 'userTimers';

/** A configured timer. Its instants are milliseconds since 1970. */
export interface TimerDefinition {
  timerId: string;
  header: string;
  countdownTo?: number;
  countFrom?: number;
  showTill?: number;
  showAfter?: number;
}

export interface UserTimerSetting {
  timerId: string;
  /**
   * The filter hides a timer only when this is true.
   */
  doNotShowAgain: boolean;
}

export interface TimersState {
  timers: TimerDefinition[];
}

export interface UserTimersState {
  settings: UserTimerSetting[];
}

declare module '../../core/types' {
  interface RootState {
    timers: TimersState;
    userTimers: UserTimersState;
  }
}
