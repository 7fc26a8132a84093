import { defer, filter, map, race, switchMap, tap } from 'rxjs';
import { isReturn, UPDATE_APP_STATE } from '../appState/slice';
import { STARTUP } from '../events';
import { ofType } from '../ofType';
import type { ActionType, Effect } from '../types';
import { ConfigActions, ConfigTypes } from './actions';
import { loadConfig, timeDelayedLoadConfigWithoutFetch } from './ConfigLoader';
import { indexConfig } from './siteIndex';

const checkForConfigUpdateOnStartUp: Effect = (action$) =>
  action$.pipe(ofType(STARTUP), map(ConfigActions.performFetch));

const checkForConfigUpdateOnForeground: Effect = (action$) =>
  action$.pipe(ofType(UPDATE_APP_STATE), filter(isReturn), map(ConfigActions.performFetch));

/**
 * The server has five seconds; then the values of an earlier fetch are used, and the late answer by the next load.
 * A newer request starts the race afresh.
 */
const loadOn =
  (type: ActionType, force: boolean): Effect =>
  (action$) =>
    action$.pipe(
      ofType(type),
      switchMap(() =>
        race(
          defer(timeDelayedLoadConfigWithoutFetch),
          defer(() => loadConfig(force)),
        ),
      ),
      // Before anyone hears of the document: they look its sections up at once.
      tap((document) => indexConfig(document)),
      map(ConfigActions.configFetchedFulfilled),
    );

const performFetch = loadOn(ConfigTypes.CONFIG_PERFORM_FETCH, false);
const performImmediateFetchAndActivate = loadOn(ConfigTypes.CONFIG_PERFORM_IMMEDIATE_FETCH_AND_ACTIVATE, true);

export const ConfigEpics = {
  checkForConfigUpdateOnStartUp,
  checkForConfigUpdateOnForeground,
  performFetch,
  performImmediateFetchAndActivate,
};
