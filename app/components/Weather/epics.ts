import {
  catchError,
  combineLatest,
  defer,
  filter,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  switchMap,
  take,
  takeUntil,
  tap,
} from 'rxjs';
import { firstReaderOfLaunch, getUser, signIns, signOuts } from '../../auth';
import {
  APP_INIT,
  Duration,
  keyedById,
  ofType,
  READY_FOR_DISPLAY,
  recordsOfList,
  redactError,
  showSnackbar,
  unhandledError,
} from '../../core';
import type { Action, Effect } from '../../core/types';
import { ProfileApi, WeatherApi } from '../../framework';
import { translate } from '../../i18n';
import { WeatherActions as Actions, WeatherTypes as Types } from './actions';
import { locationToWeatherModel, weatherModelToLocation } from './mappers';
import { FORECAST_DAYS } from './readings';
import { weatherCards } from './selectors';
import type { WeatherConditions } from './types';

const tell = (text: string) => showSnackbar({ text, duration: Duration.LENGTH_SHORT });

const showLocationSnackbar = (isAdded: boolean) =>
  tell(translate(isAdded ? 'weather~Your weather location was added' : 'weather~Your weather location was removed'));

/** For those who are signed in: the service refuses everybody else, whose place is kept on the phone alone. */
const tellFailure = () => tell(translate('traffic~An error occurred, try again later'));

const weatherOf = async (ids: string[]): Promise<WeatherConditions[]> => {
  const conditions = await WeatherApi.currentConditionsMultiple(ids);
  const forecasts = await WeatherApi.forecasts(ids, FORECAST_DAYS);
  return ids.map((locationId, at) => ({ locationId, currentConditions: conditions[at], forecasts: forecasts[at] }));
};

const loadWeatherDataEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.WEATHER_DATA_REQUESTED),
    map(() => weatherCards(state.value).map(({ id }) => id)),
    switchMap((ids) =>
      defer(() => (ids.length > 0 ? weatherOf(ids) : of([]))).pipe(
        map(Actions.weatherDataLoaded),
        catchError((error) => of(Actions.weatherDataFailed(redactError(error)))),
      ),
    ),
    catchError(unhandledError),
  );

const refreshDataOnLocationAddEpic: Effect = (actions) =>
  actions.pipe(ofType(Types.ADD_WEATHER_LOCATION, Types.REMOVE_WEATHER_LOCATION), map(Actions.weatherDataRequested));

const saveWeatherLocationToServerEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.ADD_WEATHER_LOCATION),
    mergeMap(({ payload: location }) => {
      showLocationSnackbar(true);
      const isSignedIn = Boolean(getUser(state.value));
      const removals = actions.pipe(
        ofType(Types.REMOVE_WEATHER_LOCATION),
        filter(({ payload }) => payload === location.id),
      );
      return defer(() => ProfileApi.addWeatherLocation(locationToWeatherModel(location))).pipe(
        map(() => Actions.saveWeatherLocationToServerSuccess(location)),
        catchError((error) => {
          if (isSignedIn) tellFailure();
          return of(Actions.saveWeatherLocationToServerFailed(error, location));
        }),
        // The answer would write the place again.
        takeUntil(merge(removals, signOuts(actions))),
      );
    }),
    catchError(unhandledError),
  );

const deleteWeatherLocationFromServerEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.REMOVE_WEATHER_LOCATION),
    mergeMap(({ payload: id }) => {
      showLocationSnackbar(false);
      const isSignedIn = Boolean(getUser(state.value));
      return defer(() => ProfileApi.removeWeatherLocation(id)).pipe(
        map(() => Actions.deleteWeatherLocationFromServerSuccess(id)),
        catchError((error) => {
          // What the service doesn't have won't come back.
          if (isSignedIn && redactError(error).status !== 404) tellFailure();
          return of(Actions.deleteWeatherLocationFromServerFailed(error, id));
        }),
      );
    }),
    catchError(unhandledError),
  );

const setWeatherLocationAsPrimaryEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.SET_PRIMARY_WEATHER_LOCATION),
    mergeMap(({ payload: id }) =>
      defer(() => ProfileApi.setPrimaryWeatherLocation(id)).pipe(
        map(() => Actions.setWeatherLocationAsPrimarySuccess(id)),
        catchError((error) => of(Actions.setWeatherLocationAsPrimaryFailed(error, id))),
        takeUntil(signOuts(actions)),
      ),
    ),
    catchError(unhandledError),
  );

const locationsOf = (answer: unknown) =>
  keyedById(
    recordsOfList(answer)
      .map(weatherModelToLocation)
      .filter(({ id }) => id)
      .map((location, order) => ({ ...location, order })),
  );

/** Takes the profile service's list at each trigger. The newest one counts, and none after a sign-out. */
const loadFromServer = (actions: Observable<Action>) =>
  switchMap(() =>
    defer(() => ProfileApi.listWeatherLocations()).pipe(
      map((answer) => Actions.loadWeatherLocationsFromServerSuccess(locationsOf(answer))),
      catchError((error) => of(Actions.loadWeatherLocationsFromServerFailed(error))),
      takeUntil(signOuts(actions)),
    ),
  );

const notifyUserOnSetPrimaryLocationSuccessEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.SET_PRIMARY_WEATHER_LOCATION_SUCCESS),
    tap(() => tell(translate('weather~Pinned location successfully '))),
    loadFromServer(actions),
    catchError(unhandledError),
  );

const notifyUserOnSetPrimaryLocationFailedEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.SET_PRIMARY_WEATHER_LOCATION_FAILED),
    tap(() => tell(translate('weather~Failed to pin location '))),
    loadFromServer(actions),
    catchError(unhandledError),
  );

const loadLocationsOnSignInEpic: Effect = (actions) => signIns(actions).pipe(loadFromServer(actions));

const loadLocationsOnAppStartEpic: Effect = (actions, state) =>
  firstReaderOfLaunch(actions, state).pipe(loadFromServer(actions), catchError(unhandledError));

const loadWeatherOnAppStartEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(READY_FOR_DISPLAY),
    filter(() => weatherCards(state.value).length > 0),
    map(Actions.weatherDataRequested),
    catchError(unhandledError),
  );

const loadLocationDataOnSignInEpic: Effect = (actions) =>
  actions.pipe(
    ofType(APP_INIT),
    switchMap(() => combineLatest([signIns(actions), actions.pipe(ofType(Types.LOAD_WEATHER_LOCATIONS_SUCCESS))])),
    take(1),
    map(Actions.weatherDataRequested),
  );

const clearLocalWeatherOnSignOut: Effect = (actions) => signOuts(actions).pipe(map(Actions.clearWeather));

export const WeatherEpics = {
  loadWeatherDataEpic,
  refreshDataOnLocationAddEpic,
  saveWeatherLocationToServerEpic,
  deleteWeatherLocationFromServerEpic,
  setWeatherLocationAsPrimaryEpic,
  notifyUserOnSetPrimaryLocationSuccessEpic,
  notifyUserOnSetPrimaryLocationFailedEpic,
  loadLocationsOnSignInEpic,
  loadLocationsOnAppStartEpic,
  loadWeatherOnAppStartEpic,
  loadLocationDataOnSignInEpic,
  clearLocalWeatherOnSignOut,
};
