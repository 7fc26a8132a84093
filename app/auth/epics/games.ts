/*
 * Keeps a subscriber's token fresh, above all while the games pages are open. Entering the games
 * screen sends startRefreshTimer and leaving it sends stopRefreshTimer, and each tick between them
 * becomes refreshAuthToken. The move to the background stops the timer too, and the return starts
 * it again if the games screen is still open.
 */
import { catchError, filter, map, mergeMap, takeUntil, timer } from 'rxjs';
import { isReturn, ofType, UPDATE_APP_STATE, unhandledError } from '../../core';
import { ConfigSelectors } from '../../core/config';
import type { Effect } from '../../core/types';
import { refreshAuthToken, shouldReloadGamesWebview, startRefreshTimer, stopRefreshTimer } from '../actions';
import * as Types from '../actionTypes';
import { isSubscribed } from '../reader/claims';
import { getUser, isOnGamesScreen, isSubscribedAndTokenExpired } from '../selectors';

/**
 * This holds on every screen, not just for games: a subscriber who returns with an expired token
 * gets a new one.
 */
const refreshAuthTokenOnAppForegroundEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(UPDATE_APP_STATE),
    filter((action) => isReturn(action) && isSubscribedAndTokenExpired(state.value)),
    map(refreshAuthToken),
  );

// The games pages run in a web view for longer than a token lives.

const isOnGamesScreenEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.IS_ON_GAMES_SCREEN),
    map(({ payload }) => (payload ? startRefreshTimer() : stopRefreshTimer())),
  );

const refreshAuthTokenOnTimerEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.START_REFRESH_TIMER),
    filter(() => isSubscribed(getUser(state.value))),
    mergeMap(() => {
      // A missing or unreadable end parses to NaN, which is falsy, so the first tick is then due
      // now.
      const due = Date.parse(getUser(state.value)?.expirationTime ?? '') || Date.now();
      const every = ConfigSelectors.getConfig(state.value).games?.tokenTimerMS || Types.oneHourInMS;
      // A Date as first argument is a point in time, not a span, and one in the past fires at
      // once. The stop sits inside, so it ends the running timer while the effect goes on
      // listening for the next start.
      return timer(new Date(due), every).pipe(takeUntil(actions.pipe(ofType(Types.STOP_REFRESH_TIMER))));
    }),
    map(refreshAuthToken),
    catchError(unhandledError),
  );

const pauseRefreshAuthTokenTimerOnAppBackgroundEpic: Effect = (actions) =>
  actions.pipe(
    ofType(UPDATE_APP_STATE),
    filter(({ payload }) => payload.current === 'background' && payload.previous === 'inactive'),
    map(stopRefreshTimer),
  );

/**
 * The pause sends only stopRefreshTimer and leaves the games screen's flag as it was, which is how
 * the return knows that a timer is wanted.
 */
const restartRefreshAuthTokenTimerOnAppForegroundIfRequiredEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(UPDATE_APP_STATE),
    filter((action) => isReturn(action) && isOnGamesScreen(state.value)),
    mergeMap(() => [startRefreshTimer(), shouldReloadGamesWebview(true)]),
  );

export const GamesEpics = {
  refreshAuthTokenOnAppForegroundEpic,
  isOnGamesScreenEpic,
  refreshAuthTokenOnTimerEpic,
  pauseRefreshAuthTokenTimerOnAppBackgroundEpic,
  restartRefreshAuthTokenTimerOnAppForegroundIfRequiredEpic,
};
