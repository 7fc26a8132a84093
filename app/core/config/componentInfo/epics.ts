/*
 * Loads components from the content system and keeps the paywall texts current. A load request
 * goes to ComponentApi, and its outcome returns as a success or failure action for the reducer;
 * the requested id, the cleaned items and the loading flag are spread last, so they win over
 * fields of the answer. A failed request is caught inside the switchMap, so later requests are
 * still served. For the paywall, sign-in and sign-out lead to a removal, the removal to its
 * success action, and that to a new load.
 */
import { catchError, combineLatest, defer, filter, map, of, switchMap } from 'rxjs';
import { signIns, signOuts } from '../../../auth';
import { ComponentApi } from '../../../framework';
import { APP_INIT, READY_FOR_DISPLAY } from '../../loading/actions';
import { ofType } from '../../ofType';
import type { Effect } from '../../types';
import { unhandledError } from '../../unhandledError';
import { configGet } from '../access';
import { CONFIG_FETCH_FULFILLED } from '../actions';
import { type ComponentInfo, ComponentInfoActions, ComponentInfoTypes, readItems } from './slice';

/**
 * The effects change no state themselves; they only emit these actions, which the reducer or
 * another effect picks up.
 */
const { componentLoad, componentLoadSuccess, componentLoadFailed, componentRemove, componentRemoveSuccess } =
  ComponentInfoActions;

/** Holds the locked-article and article-footer texts. */
const paywallId = () => configGet().componentInfo?.corePaywallComponentId;

/** One component at a time: a newer request takes an unanswered one's place. */
const loadComponent: Effect = (action$) =>
  action$.pipe(
    ofType(ComponentInfoTypes.COMPONENT_LOAD),
    switchMap(({ payload: id }) =>
      defer(() => ComponentApi.getComponent(id)).pipe(
        map((component) =>
          componentLoadSuccess({
            ...(component as Partial<ComponentInfo>),
            items: readItems(component),
            id,
            isLoading: false,
          }),
        ),
        catchError((error) => of(componentLoadFailed({ componentId: id, error }))),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * The reducer already drops the entry on COMPONENT_REMOVE. The success action changes no state; it
 * is the signal that the refresh below waits for.
 */
const removeComponent: Effect = (action$) =>
  action$.pipe(
    ofType(ComponentInfoTypes.COMPONENT_REMOVE),
    map(({ payload }) => componentRemoveSuccess(payload)),
    catchError(unhandledError),
  );

/**
 * Waits after APP_INIT until both the ready signal and a configuration have come, in either order.
 * From then on each further one of either loads the texts again, with the id of the configuration
 * in force at that moment.
 */
const loadArticleFooterComponentOnInit: Effect = (action$) =>
  action$.pipe(
    ofType(APP_INIT),
    switchMap(() =>
      combineLatest([action$.pipe(ofType(READY_FOR_DISPLAY)), action$.pipe(ofType(CONFIG_FETCH_FULFILLED))]),
    ),
    map(() => componentLoad(paywallId())),
    catchError(unhandledError),
  );

// The texts depend on who reads, so they are fetched anew for each reader.
const removeArticleFooterComponentOn =
  (moments: typeof signIns): Effect =>
  (action$) =>
    moments(action$).pipe(
      map(() => componentRemove(paywallId())),
      catchError(unhandledError),
    );

const removeArticleFooterComponentOnSignIn = removeArticleFooterComponentOn(signIns);
const removeArticleFooterComponentOnSignOut = removeArticleFooterComponentOn(signOuts);

/**
 * Only the paywall component comes back by itself; one removed under another id stays away until
 * it is asked for.
 */
const refreshArticleFooterComponentOnRemoval: Effect = (action$) =>
  action$.pipe(
    ofType(ComponentInfoTypes.COMPONENT_REMOVE_SUCCESS),
    filter(({ payload }) => payload === paywallId()),
    map(({ payload }) => componentLoad(payload)),
    catchError(unhandledError),
  );

/**
 * Goes through componentLoad, so it shares the single request slot with the paywall texts.
 */
const loadDeleteProfileReasonsComponent: Effect = (action$) =>
  action$.pipe(
    ofType(ComponentInfoTypes.COMPONENT_LOAD_PROFILE_REASONS),
    map(() => componentLoad(configGet().componentInfo?.coreAppConfig ?? '')),
    catchError(unhandledError),
  );

/**
 * The module registers this record, so a new effect has to be listed here to run.
 */
export const ComponentInfoEpics = {
  loadComponent,
  removeComponent,
  loadArticleFooterComponentOnInit,
  removeArticleFooterComponentOnSignIn,
  removeArticleFooterComponentOnSignOut,
  refreshArticleFooterComponentOnRemoval,
  loadDeleteProfileReasonsComponent,
};
