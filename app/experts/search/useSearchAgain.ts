/*
 * Gives a callback that repeats the whole search while the first page is still missing, and
 * otherwise asks for the next page.
 */
import { useCallback } from 'react';
import { dispatch, getState } from '../../core';
import { ExpertsActions } from '../actions';
import { breadcrumbOf } from '../breadcrumb';
import { useGetSite } from '../hooks';
import { getSearchTerm, isFirstPageMissing } from '../selectors';

/** Asks once more for the page that did not come. */
export const useSearchAgain = () => {
  const site = useGetSite();
  return useCallback(() => {
    // Read at the time of the press, so the callback has to change only with the site.
    const state = getState();
    dispatch(
      isFirstPageMissing(state)
        ? ExpertsActions.setSearchTerm(site, getSearchTerm(state), breadcrumbOf(site.toLowerCase()))
        : ExpertsActions.requestNextPage(),
    );
  }, [site]);
};
