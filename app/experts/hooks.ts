import { useCallback, useLayoutEffect, useMemo } from 'react';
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

/** Loads a site's experts, and gives the way to do so again. It asks before the first paint: "none, and not loading" reads as a failure. */
export const useLoadExperts = (site: string) => {
  const dispatch = useDispatch();
  const load = useCallback(() => {
    if (site) dispatch(ExpertsActions.loadExperts(site));
  }, [dispatch, site]);
  useLayoutEffect(load, [load]);
  return load;
};

/** The slice as a view found it, when it opened or the site changed. Its list stays until the view's own load ends. */
export const useExpertsHeldBefore = (site: string) =>
  // biome-ignore lint/correctness/useExhaustiveDependencies: read anew for each site.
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
