/*
 * Loads the countdown in two steps: a fetch action becomes a load action with the component id
 * from the configuration, and the load action calls the service and ends in success or failure.
 */
import { catchError, defer, map, of, switchMap } from 'rxjs';
import { type Effect, ofType, unhandledError } from '../../core';
import { ComponentApi } from '../../framework';
import { COMPONENT_FETCH, COMPONENT_LOAD, streamTickerFailed, streamTickerLoad, streamTickerSuccess } from './slice';

/**
 * Reads the id when the action arrives, so a configuration loaded since the start counts.
 */
const loadStreamTicker: Effect = (actions, state) =>
  actions.pipe(
    ofType(COMPONENT_FETCH),
    map(() => streamTickerLoad(state.value.config.componentInfo?.coreAppConfig ?? '')),
    catchError(unhandledError),
  );

/**
 * A newer load drops the answer of one still running. The inner catchError turns a failure into an
 * action, which keeps the outer stream alive for the next load; defer brings errors thrown by the
 * call itself there too. The requested id overrides the component's own.
 */
const loadComponent: Effect = (actions) =>
  actions.pipe(
    ofType(COMPONENT_LOAD),
    switchMap(({ payload: id }) =>
      defer(() => ComponentApi.getComponent(id)).pipe(
        map((component) => streamTickerSuccess({ ...component, id })),
        catchError((error) => of(streamTickerFailed({ componentId: id, error }))),
      ),
    ),
    catchError(unhandledError),
  );

export const TickerEpics = { loadStreamTicker, loadComponent };
