import { filter, forkJoin, map, of, switchMap, take, tap } from 'rxjs';
import { Analytics, AnalyticsData, AnalyticsEvents } from '../../analytics';
import { setLocalStoreLoadedAction } from '../../profile';
import { CONFIG_FETCH_FULFILLED } from '../config/actions';
import { ofType } from '../ofType';
import type { Effect } from '../types';
import {
  APP_INIT,
  appReadyForDisplay,
  BACKGROUND_LOAD_COMPLETED,
  READY_FOR_DISPLAY,
  SPLASH_ANIMATION_COMPLETED,
} from './actions';

/** The first screen shows once the splash has run, the start-up work has begun and a configuration is there. */
const appLoadingEpic: Effect = (actions) =>
  actions.pipe(
    ofType(APP_INIT),
    switchMap(() =>
      forkJoin(
        [SPLASH_ANIMATION_COMPLETED, BACKGROUND_LOAD_COMPLETED, CONFIG_FETCH_FULFILLED].map((type) =>
          actions.pipe(ofType(type), take(1)),
        ),
      ),
    ),
    map(appReadyForDisplay),
  );

/** Notes the first launch, and the first one after a sign-out, which empties the profile. */
const appLocalStoreLoadedEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(READY_FOR_DISPLAY),
    filter(() => state.value.profile?.localStoreLoaded === ''),
    tap(() => Analytics.logEvent(new AnalyticsData(AnalyticsEvents.LOCAL_STORE_INITIAL_LOAD, {}))),
    switchMap(() => of(setLocalStoreLoadedAction(new Date().toISOString()))),
  );

export const AppLoadingEpics = { appLoadingEpic, appLocalStoreLoadedEpic };
