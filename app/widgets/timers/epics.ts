/*
 * Ties the timers to events elsewhere in the app. A fetched configuration is used twice: to pick
 * the cards to show, and to forget choices about timers that are no longer configured. Closing a
 * card becomes a stored choice, and a refresh of any stream has the cards drawn again.
 */
import { catchError, filter, map, mergeMap } from 'rxjs';
import { type Effect, ofType, unhandledError } from '../../core';
import { CONFIG_FETCH_FULFILLED, ConfigProvider } from '../../core/config';
import { ArticleStreamConstants } from '../../streams';
import * as Timers from './actions';
import { filterTimers, parseConfigTimers } from './rules';
import { userTimerSettingsSelector } from './slices';

const parseTimersFromConfig: Effect = (actions, state) =>
  actions.pipe(
    ofType(CONFIG_FETCH_FULFILLED),
    mergeMap(({ payload }) => {
      // Caught inside mergeMap, because an error that got out would end the stream it came from. A
      // broken list thus costs a warning, and the next load is still served.
      try {
        const due = filterTimers(parseConfigTimers(payload.timers), userTimerSettingsSelector(state.value.userTimers));
        if (due.length > 1) return [Timers.addManyTimerCards(due)];
        return [due[0] ? Timers.addTimerCard(due[0]) : Timers.timersTerminate()];
      } catch (error) {
        console.warn(`Failed to load timers: ${error}`);
        return [];
      }
    }),
    catchError(unhandledError),
  );

/**
 * A missing list counts as an empty one, so every choice is forgotten. A list that is no array is
 * held back by the filter and leaves the choices alone.
 */
const cleanUserTimers: Effect = (actions) =>
  actions.pipe(
    ofType(CONFIG_FETCH_FULFILLED),
    // A failed load gives the built-in document itself, which says nothing about the timers that there are.
    filter(
      ({ payload }) => payload !== (ConfigProvider.defaultsSource as object) && Array.isArray(payload.timers ?? []),
    ),
    map(({ payload }) => Timers.cleanUserTimerSettings(payload.timers)),
    catchError(unhandledError),
  );

/**
 * The reducer merely takes the card away; without this choice the next load would bring it back.
 */
const removeTimer: Effect = (actions) =>
  actions.pipe(
    ofType(Timers.REMOVE_TIMER_CARD),
    map(({ payload }) => Timers.updateUserTimerSetting(payload.timerId, true)),
  );

const refreshTimerTimer: Effect = (actions) =>
  actions.pipe(ofType(ArticleStreamConstants.STREAM_REFRESH_REQUESTED), map(Timers.refreshTimerCards));

export const TimersEpics = { parseTimersFromConfig, cleanUserTimers, removeTimer, refreshTimerTimer };
