/*
 * Carries the election's requests from action to action. A fetch of the component becomes a load
 * with the id from the configuration, and the load ends in success or failure. A fetch of the
 * details ends in their receipt, if the election is still the same by then.
 */
import { catchError, defer, filter, map, of, switchMap } from 'rxjs';
import { type Effect, ofType, unhandledError } from '../../core';
import { ComponentApi, SpecialProjectsApi } from '../../framework';
import { ElectionsActions as Elections, ElectionsTypes as Types } from './actions';
import { NATIONAL } from './types';

/**
 * The id is read when the action arrives, so a configuration that came later than the start is
 * used.
 */
const loadElectionTicker: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.ELECTION_COMPONENT_FETCH),
    map(() => Elections.electionComponentLoad(state.value.config.componentInfo?.coreAppConfig ?? '')),
    catchError(unhandledError),
  );

/**
 * A newer load cancels the wait for an older one. The inner `catchError` turns a failed request
 * into an action; caught only outside, the error would end the stream that listens for loads.
 * `defer` also brings an exception thrown by the call itself onto that path.
 */
const loadComponent: Effect = (actions) =>
  actions.pipe(
    ofType(Types.ELECTION_COMPONENT_LOAD),
    switchMap(({ payload: id }) =>
      defer(() => ComponentApi.getComponent(id)).pipe(
        map((component) => Elections.electionTickerLoadSuccessAction({ ...component, id })),
        catchError((error) => of(Elections.electionTickerLoadFailedAction(id, error))),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * The filter looks at the state when the answer arrives, not when the request left: results for
 * 2019 are dropped if the store has moved on to 2024 or holds no election.
 */
const fetchElectionDetailsEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.ELECTION_FETCH_ELECTION_DETAILS),
    switchMap(({ payload: { electionType, year, options } }) =>
      defer(() =>
        electionType === NATIONAL
          ? SpecialProjectsApi.getNationalProvincialElectionDetailByTypeAndYear(electionType, year, options)
          : SpecialProjectsApi.getElectionDetailByTypeAndYear(electionType, year, options),
      ).pipe(
        // The component may have ended this election meanwhile.
        filter(() => state.value.elections.electionType === electionType && state.value.elections.year === year),
      ),
    ),
    map(Elections.receiveElectionDetails),
    catchError(unhandledError),
  );

export const ElectionsEpics = { loadElectionTicker, loadComponent, fetchElectionDetailsEpic };
