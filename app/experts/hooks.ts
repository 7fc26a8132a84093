import { useCallback, useLayoutEffect, useMemo, useState } from 'react';
import { getState, useDispatch, useSelector } from '../core';
import { getCurrentSite, useIsFeatureGated } from '../core/config';
import { ExpertsActions } from './actions';
import { getExpertData, getExpertOfPage, getSelectedCategory } from './selectors';

/** The name under which the service knows the open site: "zentora" of "/zentora/". */
export const useGetSite = () =>
  useSelector((state) => {
    const [first, second] = (getCurrentSite(state)?.url ?? '').split('/');
    return first || second || '';
  });

export const useGetExpert = (expertPermatitle?: string) =>
  useSelector((state) => getExpertOfPage(state, expertPermatitle));

/** How long a page takes to open. */
const WAY_IN = 500;

/**
 * Asks before the first paint, since "none, and not loading" would be shown as a failure. When the view opens with
 * something to show (`isHeld`), it asks once the page has slid in: the answers would make the slide stutter.
 */
export const useAsking = (ask: () => void, isHeld: boolean) => {
  const [refresh] = useState(() => isHeld && ask);
  useLayoutEffect(() => {
    if (ask !== refresh) return ask();
    const timer = setTimeout(ask, WAY_IN);
    return () => clearTimeout(timer);
  }, [ask, refresh]);
};

/** Loads a site's experts, and gives the way to do so again. */
export const useLoadExperts = (site: string, isHeld = false) => {
  const dispatch = useDispatch();
  const load = useCallback(() => {
    if (site) dispatch(ExpertsActions.loadExperts(site));
  }, [dispatch, site]);
  useAsking(load, isHeld);
  return load;
};

/** The experts' state as it was when the view opened, or when the site changed: before the view's own requests. */
export const useExpertsHeldBefore = (site: string) =>
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another site is a reason to read the state again.
  useMemo(() => getExpertData(getState()), [site]);

/** The category that filters. While filtering is switched off nothing could remove it, so there is none. */
export const useCategory = () => {
  const category = useSelector(getSelectedCategory);
  return useIsFeatureGated('hasExpertQuestionFiltering') ? category : null;
};

/** Asks for the first page whenever the expert or the category changes, and gives the way to ask again. */
export const useFetchQuestions = (permatitle?: string) => {
  const dispatch = useDispatch();
  const category = useCategory();
  const fetchFirstPage = useCallback(() => {
    if (!permatitle) return;
    dispatch(
      category
        ? ExpertsActions.requestExpertQuestionsByCategory({ permatitle, category })
        : ExpertsActions.requestExpertQuestionsByPermatitle({ permatitle }),
    );
  }, [dispatch, permatitle, category]);
  useLayoutEffect(fetchFirstPage, [fetchFirstPage]);
  return fetchFirstPage;
};
