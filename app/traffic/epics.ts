import type { StateObservable } from 'redux-observable';
import {
  catchError,
  concatMap,
  defer,
  filter,
  groupBy,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  repeat,
  retry,
  startWith,
  switchMap,
  takeUntil,
  throwError,
} from 'rxjs';
import { getPushPreferences, setUserPushPreferences, setUserPushPreferencesFailed } from '../analytics';
import { firstReaderOfLaunch, getUser, READER_CHANGED, signIns, signOuts } from '../auth';
import {
  asText,
  isNotFound,
  ofType,
  READY_FOR_DISPLAY,
  recordsOfList,
  showShortSnackbar,
  unhandledError,
  withChangesSince,
} from '../core';
import type { Action, ActionOf, Effect, RootState } from '../core/types';
import { ProfileApi, TrafficApi, type TrafficLocationModel, type TrafficRegion } from '../framework';
import { translate } from '../i18n';
import { TrafficActions as Actions, TrafficTypes as Types } from './actions';
import { locationToTraffic, regionsOf, trafficToLocation } from './mappers';
import { getLocations } from './selectors';
import type { TrafficLocation } from './types';

type State = StateObservable<RootState>;
type Choice = Pick<TrafficLocation, 'id' | 'alerts'>;

/** Of a removal the payload is the id. */
const idOf = ({ payload }: ActionOf<typeof Types.UPDATE_LOCATION | typeof Types.DELETE_LOCATION>) =>
  typeof payload === 'string' ? payload : payload.id;

const tellFailure = () => showShortSnackbar(translate('traffic~An error occurred, try again later'));

/** The regions that have a topic. */
const listRegions = () =>
  defer(() => TrafficApi.listRegions()).pipe(map((answer) => regionsOf(answer).filter(({ pushtopic }) => pushtopic)));

/** Only the profile service's list may switch the topic of the whole country. */
const isOwnTopic = ({ pushtopic }: TrafficRegion) => pushtopic !== 'topic_traffic_all';

/** All push preferences as they are now, with the topics of these areas on or off as the areas say. */
const topicsSet = (state: State, regions: TrafficRegion[], areas: Choice[]) => {
  const alertsOf = new Map(areas.map(({ id, alerts }) => [id, alerts === true]));
  const topics = regions.filter(({ id }) => alertsOf.has(id)).map(({ id, pushtopic }) => [pushtopic, alertsOf.get(id)]);
  return setUserPushPreferences({ ...getPushPreferences(state.value), ...Object.fromEntries(topics) });
};

/** The last step of an update, a delete and a load; `before` is what led to it. */
const pushStep = (before: unknown, onRegions: (regions: TrafficRegion[]) => Action) =>
  listRegions().pipe(
    map(onRegions),
    catchError((error) => of(setUserPushPreferencesFailed({ error, location: before }))),
  );

/** An area that the service doesn't have is as good as removed. */
const removeStep = (id: string) =>
  defer(() => ProfileApi.removeTrafficLocation(id)).pipe(
    map(() => Actions.deleteLocationFromServerSuccess(id)),
    catchError((error) =>
      of(
        isNotFound(error)
          ? Actions.deleteLocationFromServerSuccess(id)
          : Actions.deleteLocationFromServerFailed(error, id),
      ),
    ),
  );

const isUnanswered = (error: unknown) => (error as { code?: string })?.code === 'ECONNABORTED';

/** A request that got no answer in time isn't repeated: the reader has waited long enough. */
const unlessUnanswered = (error: unknown) => (isUnanswered(error) ? throwError(() => error) : of(error));

/** Tried twice: the former record has just been removed, so a failure loses the area. */
const addStep = (area: TrafficLocation) =>
  defer(() => ProfileApi.addTrafficLocation(locationToTraffic(area))).pipe(
    retry({ count: 1, delay: unlessUnanswered }),
    map(() => Actions.saveLocationToServerSuccess(area)),
    catchError((error) => of(Actions.saveLocationToServerFailed(error, area))),
  );

/**
 * The service can't change a record: it is removed and added again. A removal without an answer may still arrive, and
 * would take what was added after it.
 */
const updateTrafficLocationEpic = (area: TrafficLocation, state: State) =>
  removeStep(area.id).pipe(
    mergeMap((removal) =>
      removal.type === Types.DELETE_LOCATION_FAILED && isUnanswered(removal.payload.error)
        ? of(Actions.saveLocationToServerFailed(removal.payload.error, area))
        : addStep(area),
    ),
    mergeMap((result) => {
      const isAdded = result.type === Types.SAVE_LOCATION_SUCCESS;
      if (!isAdded) tellFailure();
      return pushStep(result, (regions) => {
        if (isAdded && area.alerts) showShortSnackbar(translate('traffic~Your traffic alerts have been switched on'));
        else if (isAdded) showShortSnackbar(translate('traffic~Your traffic alerts have been switched off'));
        return topicsSet(state, regions.filter(isOwnTopic), getLocations(state.value));
      });
    }),
  );

const deleteTrafficLocationFromServerEpic = (id: string, state: State) =>
  removeStep(id).pipe(
    mergeMap((result) => {
      const isRemoved = result.type === Types.DELETE_LOCATION_SUCCESS;
      if (!isRemoved) tellFailure();
      return pushStep(result, (regions) => {
        if (isRemoved) showShortSnackbar(translate('traffic~Your traffic location was removed'));
        return topicsSet(state, regions.filter(isOwnTopic), isRemoved ? [{ id, alerts: false }] : []);
      });
    }),
  );

/** The changes of one area wait their turn. A sign-out ends them all: they would reach the next reader's profile. */
const changeAreasEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.UPDATE_LOCATION, Types.DELETE_LOCATION),
    groupBy(idOf),
    mergeMap(
      concatMap(({ payload }) =>
        typeof payload === 'string'
          ? deleteTrafficLocationFromServerEpic(payload, state)
          : updateTrafficLocationEpic(payload, state),
      ),
    ),
    takeUntil(actions.pipe(ofType(READER_CHANGED))),
    repeat(),
    catchError(unhandledError),
  );

/**
 * The topics follow the list. Those that no area uses are switched off: a sign-out without a connection leaves them on,
 * and so does a removal on another device.
 */
const topicsLoaded = (state: State, regions: TrafficRegion[], listed: TrafficLocation[]) => {
  const areas = new Set(listed.map(({ id }) => id));
  const used = new Set(regions.filter(({ id }) => areas.has(id)).map(({ pushtopic }) => pushtopic));
  const unused = regions.filter((region) => isOwnTopic(region) && !used.has(region.pushtopic));
  return topicsSet(state, regions, [...unused.map(({ id }) => ({ id, alerts: false })), ...listed]);
};

/** The areas show as soon as they are there. */
const loadFromServer = (actions: Observable<Action>, state: State) =>
  mergeMap((trigger) =>
    withChangesSince(actions.pipe(ofType(Types.UPDATE_LOCATION, Types.DELETE_LOCATION), map(idOf)), (changed) =>
      defer(() => ProfileApi.listTrafficLocations()).pipe(
        map((answer): Partial<TrafficLocationModel>[] => recordsOfList(answer)),
        mergeMap((models) => {
          const listed = () => [
            ...models.filter(({ regionId }) => !changed.has(asText(regionId))),
            ...getLocations(state.value)
              .filter(({ id }) => changed.has(id))
              .map(locationToTraffic),
          ];
          return pushStep(trigger, (regions) => topicsLoaded(state, regions, listed().map(trafficToLocation))).pipe(
            startWith(Actions.setLocationsFromApi(listed())),
          );
        }),
        catchError((error) => of(Actions.loadLocationsFromServerFailed(error))),
        takeUntil(actions.pipe(ofType(READER_CHANGED))),
      ),
    ),
  );

const loadLocationsEpic: Effect = (actions, state) =>
  actions.pipe(ofType(Types.LOAD_LOCATIONS), loadFromServer(actions, state));

const loadLocationsOnSignInEpic: Effect = (actions) => signIns(actions).pipe(map(Actions.loadLocationsFromServer));

const loadLocationsOnAppStartEpic: Effect = (actions, state) =>
  firstReaderOfLaunch(actions, state).pipe(map(Actions.loadLocationsFromServer), catchError(unhandledError));

const removePushSubscriptionsOnUserLogout: Effect = (actions, state) =>
  merge(actions.pipe(ofType(READY_FOR_DISPLAY)), signOuts(actions)).pipe(
    switchMap(() => {
      if (getUser(state.value)) return of({ type: Types.TRY_UNSET_TRAFFIC_PUSH_WHEN_LOGGED_IN });
      return listRegions().pipe(
        // Somebody may have signed in meanwhile, and the topics are theirs.
        filter(() => !getUser(state.value)),
        map((regions) => {
          const switchedOff = regions.map(({ id }) => ({ id, alerts: false }));
          return topicsSet(state, regions.filter(isOwnTopic), switchedOff);
        }),
      );
    }),
    catchError(unhandledError),
  );

const clearLocationsOnSignOutEpic: Effect = (actions) => signOuts(actions).pipe(map(Actions.clearLocations));

export const TrafficEpics = {
  changeAreasEpic,
  loadLocationsEpic,
  loadLocationsOnSignInEpic,
  loadLocationsOnAppStartEpic,
  removePushSubscriptionsOnUserLogout,
  clearLocationsOnSignOutEpic,
};
