import { useEffect, useRef } from 'react';
import { useScrollEnd } from '../../../platform/scrollEnd';
import { dispatch, getState, useSelector } from '../../core';
import { ExpertsActions } from '../actions';
import { getSearchHasFailed, getSearchResults, getSearchStream } from '../selectors';

const requestNextPage = () => void dispatch(ExpertsActions.requestNextPage());

/** The properties with which the list of results asks for its next page. */
export const useNextPage = () => {
  // A list reports its end once for each length. When a new search finds as many results as the one before, the end
  // isn't reported again, and the next page is asked for here.
  const toldAt = useRef<number>(undefined);
  const firstPage = useSelector(getSearchStream);
  // biome-ignore lint/correctness/useExhaustiveDependencies: every new search brings another `firstPage`, and only that is a reason to check.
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
