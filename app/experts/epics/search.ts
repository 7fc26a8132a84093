/*
 * Runs the search for experts: each change of term starts a wait, then a request for the first
 * page. The end of the list sends `REQUEST_NEXT_PAGE`, which is checked against the state and
 * becomes `FETCH_MORE_SEARCHES` with the held term, and that loads the further page. A new term
 * ends whichever of the two is under way.
 */
import { catchError, filter, map, of, switchMap, takeUntil, tap, timer } from 'rxjs';
import { Analytics, AnalyticsData, AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { type Effect, ofType, type RootState, unhandledError } from '../../core';
import { ExpertsApi } from '../../framework';
import { ExpertsActions } from '../actions';
import * as Types from '../actionTypes';
import { toSearchResults } from '../records';
import {
  getCanLoadMoreSearchResults,
  getPageNumber,
  getSearchIsLoading,
  getSearchResults,
  getSearchTerm,
  isFirstPageMissing,
} from '../selectors';

/**
 * In milliseconds. Terms typed 700 apart each cancel the wait before them, so only the last is
 * sent.
 */
const QUIET_PERIOD = 750;

/**
 * Used inside the inner streams of both searches, so that the epics go on listening after an
 * error.
 */
const failed = () => of(ExpertsActions.searchExpertsFailed());

const logQuery = (breadcrumb: string, query: string) => {
  const params = { [AnalyticsParams.BREADCRUMB]: breadcrumb, [AnalyticsParams.QUERY]: query };
  // A cleared search field isn't logged as a query.
  if (query) Analytics.logEvent(new AnalyticsData(AnalyticsEvents.EXPERTS_SEARCH_QUERY, params));
};

/** The wait stands inside the switch: a new term voids the running search at once, not after its own quiet period. */
const searchEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.SET_SEARCH_TERM),
    switchMap(({ payload: { site, searchTerm, breadCrumb } }) =>
      timer(QUIET_PERIOD).pipe(
        tap(() => logQuery(breadCrumb, searchTerm)),
        switchMap(() => ExpertsApi.searchByDomain(site, searchTerm)),
        map((page) => ExpertsActions.receiveSearchResults(toSearchResults(page))),
        catchError(failed),
      ),
    ),
    catchError(unhandledError),
  );

/** After a failed search the results are those of an earlier term, which no page of this one continues. */
const showsEarlierTerm = (state: RootState) => isFirstPageMissing(state) && getSearchResults(state).length > 0;

/**
 * The loading check drops repeated reports of the list's end while a page is on its way.
 */
const canLoadMore = (state: RootState) =>
  !getSearchIsLoading(state) && getCanLoadMoreSearchResults(state) && !showsEarlierTerm(state);

const RequestNextPageEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.REQUEST_NEXT_PAGE),
    filter(() => canLoadMore(state.value)),
    map(() => ExpertsActions.fetchMoreSearches(getSearchTerm(state.value))),
    catchError(unhandledError),
  );

const loadMoreEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.FETCH_MORE_SEARCHES),
    switchMap(({ payload: { searchTerm } }) => {
      // Read before the wait, so the request keeps the page that was next when it was asked for.
      const pageNumber = getPageNumber(state.value);
      return timer(QUIET_PERIOD).pipe(
        switchMap(() => ExpertsApi.search(searchTerm, pageNumber)),
        map((page) => ExpertsActions.receiveLoadMore(toSearchResults(page))),
        catchError(failed),
        takeUntil(actions.pipe(ofType(Types.SET_SEARCH_TERM))),
      );
    }),
    catchError(unhandledError),
  );

export const SearchEpics = { searchEpic, RequestNextPageEpic, loadMoreEpic };
