import { useEffect, useRef } from 'react';
import { useScrollEnd } from '../../../platform/scrollEnd';
import { dispatch, getState, useSelector } from '../../core';
import { ExpertsActions } from '../actions';
import { getSearchHasFailed, getSearchResults, getSearchStream } from '../selectors';

const requestNextPage = () => void dispatch(ExpertsActions.requestNextPage());

/** The properties with which the list of results asks for its next page. */
export const useNextPage = () => {
  // A list tells of its end once for each length, and a new term often finds as much as the one before.
  const toldAt = useRef<number>(undefined);
  const firstPage = useSelector(getSearchStream);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each first page brings a stream of its own.
  useEffect(() => {
    if (toldAt.current === getSearchResults(getState()).length) requestNextPage();
  }, [firstPage]);

  return {
    onEndReached: () => {
      toldAt.current = getSearchResults(getState()).length;
      // The failure under the results makes the list longer. A page that fails would be asked for without end.
      if (!getSearchHasFailed(getState())) requestNextPage();
    },
    ...useScrollEnd(() => getSearchHasFailed(getState()) && requestNextPage()),
  };
};
