/*
 * Decides after the start whether the app has to be locked. From `APP_INIT` on it waits for the
 * first `READY_FOR_DISPLAY` and the first `CONFIG_FETCH_FULFILLED`, in either order, and then
 * compares the two versions in the state. `forkJoin` answers only when its sources complete, which
 * is why each one needs `take(1)`.
 */
import { filter, forkJoin, map, switchMap, take } from 'rxjs';
import { CONFIG_FETCH_FULFILLED } from '../config/actions';
import { getVersion } from '../deviceInfo/slice';
import { APP_INIT, READY_FOR_DISPLAY } from '../loading/actions';
import { ofType } from '../ofType';
import type { Effect, ReduxModule } from '../types';
import { FORCE_UPDATE_STATE_KEY, forceUpdateReducer, outOfDateAppDetected } from './slice';
import { isOutOfDate } from './version';

/** Once per launch: an app older than the configuration's minimum is locked until it is updated. */
const forceUpdateEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(APP_INIT),
    switchMap(() =>
      forkJoin([READY_FOR_DISPLAY, CONFIG_FETCH_FULFILLED].map((type) => actions.pipe(ofType(type), take(1)))),
    ),
    filter(() => isOutOfDate(state.value.config.minimumRequiredVersion, getVersion(state.value))),
    map(outOfDateAppDetected),
  );

/**
 * No key is persisted, so the lock is decided anew at each launch.
 */
export const ForceUpdateReduxModule: ReduxModule = {
  epics: { forceUpdateEpic },
  reducers: { [FORCE_UPDATE_STATE_KEY]: forceUpdateReducer },
  persistedStateKeys: [],
  attach: () => {},
};
