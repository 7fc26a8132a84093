/*
 * Runs the side effects of the weather feature: it loads weather for the saved places, sends
 * changes of places to the profile service and reads the list back. A change by the reader leads
 * to a service call and also, for an add or a removal, to a weather request. A loaded list leads
 * to a weather request only if some place has no conditions yet. The state is read at the moment
 * it is needed, since places and reader can change while a request runs. Failed requests become
 * actions, so the streams live on after them.
 */
import type { StateObservable } from 'redux-observable';
import {
  catchError,
  concatMap,
  defer,
  distinctUntilChanged,
  filter,
  groupBy,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  repeat,
  startWith,
  switchMap,
  take,
  takeUntil,
  tap,
} from 'rxjs';
import { firstReaderOfLaunch, getUser, READER_CHANGED, signIns, signOuts } from '../../auth';
import {
  connectionReturns,
  isNotFound,
  keyedById,
  ofType,
  READY_FOR_DISPLAY,
  recordsOfList,
  redactError,
  showShortSnackbar,
  UPDATE_APP_STATE,
  unhandledError,
  withChangesSince,
} from '../../core';
import type { Action, ActionOf, Effect, RootState } from '../../core/types';
import { ProfileApi, WeatherApi } from '../../framework';
import { translate } from '../../i18n';
import { ArticleStreamConstants } from '../../streams';
import { WeatherActions as Actions, WeatherTypes as Types } from './actions';
import { locationToWeatherModel, weatherModelToLocation } from './mappers';
import { FORECAST_DAYS } from './readings';
import { getWeatherConditionsForLocation, getWeatherData, weatherCards } from './selectors';
import type { NewWeatherLocation, WeatherConditions } from './types';

const showLocationSnackbar = (isAdded: boolean) =>
  showShortSnackbar(
    translate(isAdded ? 'weather~Your weather location was added' : 'weather~Your weather location was removed'),
  );

/** For those who are signed in: the service refuses everybody else, whose place is kept on the phone alone. */
const tellFailure = () => showShortSnackbar(translate('traffic~An error occurred, try again later'));

/**
 * Answers are matched to places by position: with ids [A, B], `conditions[1]` and `forecasts[1]`
 * belong to B. This relies on both answers keeping the order of the ids. The two requests run one
 * after the other, and a failure of either rejects the whole result.
 */
const weatherOf = async (ids: string[]): Promise<WeatherConditions[]> => {
  const conditions = await WeatherApi.currentConditionsMultiple(ids);
  const forecasts = await WeatherApi.forecasts(ids, FORECAST_DAYS);
  return ids.map((locationId, at) => ({ locationId, currentConditions: conditions[at], forecasts: forecasts[at] }));
};

/**
 * Reducers have run before an epic sees an action, so the ids reflect the places as that action
 * left them. A newer request makes switchMap drop the answer of the older one, which may lack a
 * new place. Without places nothing is requested and an empty list is reported as loaded. The
 * inner catchError keeps a failed request from ending the outer stream.
 */
const loadWeatherDataEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.WEATHER_DATA_REQUESTED, Types.WEATHER_DATA_OUTDATED),
    map(() => weatherCards(state.value).map(({ id }) => id)),
    switchMap((ids) =>
      defer(() => (ids.length > 0 ? weatherOf(ids) : of([]))).pipe(
        map(Actions.weatherDataLoaded),
        catchError((error) => of(Actions.weatherDataFailed(redactError(error)))),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * The request covers all the places and not just the one that changed. After the last removal it
 * brings the empty list.
 */
const refreshDataOnLocationAddEpic: Effect = (actions) =>
  actions.pipe(ofType(Types.ADD_WEATHER_LOCATION, Types.REMOVE_WEATHER_LOCATION), map(Actions.weatherDataRequested));

/**
 * `defer` holds the call back until this is subscribed to, which for queued changes is when their
 * turn comes. It also turns an exception thrown while building the request into an error that
 * catchError can handle.
 */
const saveWeatherLocationToServerEpic = (location: NewWeatherLocation, isSignedIn: boolean) =>
  defer(() => ProfileApi.addWeatherLocation(locationToWeatherModel(location))).pipe(
    map(() => Actions.saveWeatherLocationToServerSuccess(location)),
    catchError((error) => {
      if (isSignedIn) tellFailure();
      return of(Actions.saveWeatherLocationToServerFailed(error, location));
    }),
  );

const deleteWeatherLocationFromServerEpic = (id: string, isSignedIn: boolean) =>
  defer(() => ProfileApi.removeWeatherLocation(id)).pipe(
    map(() => Actions.deleteWeatherLocationFromServerSuccess(id)),
    catchError((error) => {
      // What the service doesn't have won't come back.
      if (isSignedIn && !isNotFound(error)) tellFailure();
      // A place the service doesn't know gives the failed action as well; only the message is held
      // back.
      return of(Actions.deleteWeatherLocationFromServerFailed(error, id));
    }),
  );

/**
 * Shows no message of its own. The success and failed actions each have an epic below that tells
 * the reader and reads the list again.
 */
const setWeatherLocationAsPrimaryEpic = (id: string) =>
  defer(() => ProfileApi.setPrimaryWeatherLocation(id)).pipe(
    map(() => Actions.setWeatherLocationAsPrimarySuccess(id)),
    catchError((error) => of(Actions.setWeatherLocationAsPrimaryFailed(error, id))),
  );

/**
 * The changes that have to keep their order per place. Narrowing on `type` gives the payload its
 * form: a location for an add, a string for the other two.
 */
type Change = ActionOf<
  typeof Types.ADD_WEATHER_LOCATION | typeof Types.REMOVE_WEATHER_LOCATION | typeof Types.SET_PRIMARY_WEATHER_LOCATION
>;

/** Of a removal and a pin the payload is the id. */
const idOf = ({ payload }: Change) => (typeof payload === 'string' ? payload : payload.id);

/**
 * A type added to Change needs a case here, because concatMap must get an observable for each
 * change. `isSignedIn` is worked out when the change's turn comes, not when it was made.
 */
const send = (change: Change, isSignedIn: boolean): Observable<Action> => {
  switch (change.type) {
    case Types.ADD_WEATHER_LOCATION:
      return saveWeatherLocationToServerEpic(change.payload, isSignedIn);
    case Types.REMOVE_WEATHER_LOCATION:
      return deleteWeatherLocationFromServerEpic(change.payload, isSignedIn);
    case Types.SET_PRIMARY_WEATHER_LOCATION:
      return setWeatherLocationAsPrimaryEpic(change.payload);
  }
};

/**
 * The changes of one place wait their turn: a removal that overtakes the add leaves the place on the service. A
 * sign-out ends them all: they would reach the next reader's profile.
 */
const changeLocationsEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.ADD_WEATHER_LOCATION, Types.REMOVE_WEATHER_LOCATION, Types.SET_PRIMARY_WEATHER_LOCATION),
    groupBy(idOf),
    mergeMap((changes) => {
      // Belongs to the group of one place and holds the latest wish, as `tap` runs before
      // concatMap puts the change in the queue. If a removal follows while the add is still on its
      // way, this is true when the add's answer comes, and the answer is dropped. After a change
      // of reader, `repeat` subscribes anew and the groups start from false.
      let isRemoved = false;
      return changes.pipe(
        tap(({ type }) => {
          // A pin neither adds nor removes the place, so it leaves the flag alone and shows
          // neither of these messages.
          if (type === Types.SET_PRIMARY_WEATHER_LOCATION) return;
          isRemoved = type === Types.REMOVE_WEATHER_LOCATION;
          showLocationSnackbar(!isRemoved);
        }),
        concatMap((change) => send(change, Boolean(getUser(state.value)))),
        // The answer to an add would write a place again that has been removed meanwhile, and the other way round.
        filter(
          ({ type }) =>
            type !== (isRemoved ? Types.SAVE_WEATHER_LOCATION_SUCCESS : Types.DELETE_WEATHER_LOCATION_SUCCESS),
        ),
      );
    }),
    takeUntil(actions.pipe(ofType(READER_CHANGED))),
    repeat(),
    catchError(unhandledError),
  );

/**
 * Records that give no id are left out, as the list is keyed by id further on.
 */
const locationsOf = (answer: unknown) =>
  recordsOfList(answer)
    .map(weatherModelToLocation)
    .filter(({ id }) => id);

/** The profile service's list. None comes once its reader has left, or a pin has asked for a newer one. */
const loadFromServer = (actions: Observable<Action>, state: StateObservable<RootState>) =>
  withChangesSince(
    actions.pipe(ofType(Types.ADD_WEATHER_LOCATION, Types.REMOVE_WEATHER_LOCATION), map(idOf)),
    (changed) =>
      defer(() => ProfileApi.listWeatherLocations()).pipe(
        map((answer) => {
          // Places changed since the request began are taken from the state, the rest from the
          // answer. If the service answers A and B, `changed` holds B and C, and the cards are A
          // and C, the result is A from the service and C from the state. B stays removed although
          // the answer still lists it.
          const locations = [
            ...locationsOf(answer).filter(({ id }) => !changed.has(id)),
            ...weatherCards(state.value).filter(({ id }) => changed.has(id)),
          ];
          // The order is numbered after the merge, so it runs from 0 without gaps: A gets 0 and C
          // gets 1. Places from the state come last and lose the order they had.
          return Actions.loadWeatherLocationsFromServerSuccess(
            keyedById(locations.map((location, order) => ({ ...location, order }))),
          );
        }),
        catchError((error) => of(Actions.loadWeatherLocationsFromServerFailed(error))),
        takeUntil(
          actions.pipe(
            ofType(
              READER_CHANGED,
              Types.SET_PRIMARY_WEATHER_LOCATION_SUCCESS,
              Types.SET_PRIMARY_WEATHER_LOCATION_FAILED,
            ),
          ),
        ),
      ),
  );

/**
 * The action that starts this load has already been delivered when loadFromServer begins to
 * listen, so it doesn't end its own load. The answer to a later pin does, and starts a newer one.
 */
const notifyUserOnSetPrimaryLocationSuccessEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.SET_PRIMARY_WEATHER_LOCATION_SUCCESS),
    tap(() => showShortSnackbar(translate('weather~Pinned location successfully '))),
    switchMap(() => loadFromServer(actions, state)),
    catchError(unhandledError),
  );

/**
 * The list is read again after a failure too, so that the state follows what the service holds and
 * not the attempted pin.
 */
const notifyUserOnSetPrimaryLocationFailedEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.SET_PRIMARY_WEATHER_LOCATION_FAILED),
    tap(() => showShortSnackbar(translate('weather~Failed to pin location '))),
    switchMap(() => loadFromServer(actions, state)),
    catchError(unhandledError),
  );

/**
 * Loads may overlap here, as mergeMap cancels none of them. Each ends by itself on the signals
 * named in loadFromServer and turns a failed request into an action.
 */
const loadLocationsEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.LOAD_WEATHER_LOCATIONS),
    mergeMap(() => loadFromServer(actions, state)),
  );

/**
 * Only asks for the list. The request is made by loadLocationsEpic, the same way as at a start.
 */
const loadLocationsOnSignInEpic: Effect = (actions) =>
  signIns(actions).pipe(map(Actions.loadWeatherLocationsFromServer));

const loadLocationsOnAppStartEpic: Effect = (actions, state) =>
  firstReaderOfLaunch(actions, state).pipe(map(Actions.loadWeatherLocationsFromServer), catchError(unhandledError));

/**
 * Starts from the places already in the state and doesn't wait for the service's list. With no
 * places there is nothing to ask for.
 */
const loadWeatherOnAppStartEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(READY_FOR_DISPLAY),
    filter(() => weatherCards(state.value).length > 0),
    map(Actions.weatherDataRequested),
    catchError(unhandledError),
  );

/** Once for each failure: a return to the app refreshes the stories too, and so gives two signs at once. */
const retryEpic: Effect = (actions, state) =>
  merge(
    connectionReturns(state),
    actions.pipe(ofType(ArticleStreamConstants.STREAM_REFRESH_REQUESTED)),
    actions.pipe(
      ofType(UPDATE_APP_STATE),
      filter(({ payload }) => payload.current === 'active'),
    ),
  ).pipe(
    map(() => getWeatherData(state.value).error),
    filter(Boolean),
    distinctUntilChanged(),
    map(Actions.weatherDataOutdated),
  );

/** With the stories. What has failed is asked for again above. */
const refreshAfterAbsenceEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(ArticleStreamConstants.STREAMS_OUTDATED),
    filter(() => !getWeatherData(state.value).error && !getWeatherData(state.value).loading),
    // A request that is still on its way when the connection is back may never be answered.
    switchMap(() =>
      connectionReturns(state).pipe(
        startWith(undefined),
        map(Actions.weatherDataOutdated),
        takeUntil(actions.pipe(ofType(Types.WEATHER_DATA_LOADED, Types.WEATHER_DATA_FAILED))),
      ),
    ),
  );

/** The list may bring places that have no weather yet. A load that is already running doesn't ask for them. */
const loadLocationDataOnSignInEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.LOAD_WEATHER_LOCATIONS_SUCCESS),
    switchMap((loaded) =>
      getWeatherData(state.value).loading
        ? actions.pipe(ofType(Types.WEATHER_DATA_LOADED, Types.WEATHER_DATA_FAILED), take(1))
        : of(loaded),
    ),
    filter(() => weatherCards(state.value).some(({ id }) => !getWeatherConditionsForLocation(state.value, id))),
    map(Actions.weatherDataRequested),
  );

/**
 * Only clears the local state; changes still waiting to be sent are ended in changeLocationsEpic.
 */
const clearLocalWeatherOnSignOut: Effect = (actions) => signOuts(actions).pipe(map(Actions.clearWeather));

/**
 * Two of these share the refreshing by the state they find. retryEpic acts only when an error is
 * stored, and once for the same error value. refreshAfterAbsenceEpic acts only when there is
 * neither an error nor a load under way. A change to one condition has to fit the other, or a
 * single return could cause two requests or none.
 */
export const WeatherEpics = {
  loadWeatherDataEpic,
  refreshDataOnLocationAddEpic,
  changeLocationsEpic,
  notifyUserOnSetPrimaryLocationSuccessEpic,
  notifyUserOnSetPrimaryLocationFailedEpic,
  loadLocationsEpic,
  loadLocationsOnSignInEpic,
  loadLocationsOnAppStartEpic,
  loadWeatherOnAppStartEpic,
  retryEpic,
  refreshAfterAbsenceEpic,
  loadLocationDataOnSignInEpic,
  clearLocalWeatherOnSignOut,
};
