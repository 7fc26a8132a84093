import { useCallback, useEffect, useLayoutEffect } from 'react';
import { View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { AnalyticsEvents, AnalyticsParams, useFirstEdit } from '../../analytics';
import { getState, type RootState, useConnectionReturn, useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { navigateTo, RouteActions } from '../../navigation';
import { rowColumn, ThemeManager, useStyle } from '../../ui';
import { ErrorBoundary, SearchInput } from '../../ui/ui';
import { ExpertsActions } from '../actions';
import { breadcrumbOf } from '../breadcrumb';
import { useHeaderTitle } from '../header';
import { useExpertsHeldBefore, useGetSite, useLoadExperts } from '../hooks';
import { SearchTabs } from '../search/SearchTabs';
import * as Selectors from '../selectors';
import { page } from '../style';
import { ExpertsTypes } from '../types';
import { Experts } from './Experts';

const STYLE = ThemeManager.defineComponent('Experts.ExpertsListingScreen', { container: page, searchStrip: rowColumn });

const isSearching = (state: RootState) =>
  Selectors.getSearchIsLoading(state) ||
  (Selectors.getSearchBarName(state) === ExpertsTypes.ARTICLES_NAME && Selectors.getIsSearchingArticles(state));

/** An expert's page loads the list again. The cards beneath it stay meanwhile, and with them the reader's place. */
const useIsFirstLoad = (site: string) => {
  const heldBefore = useExpertsHeldBefore(site);
  return useSelector((state) => {
    const experts = Selectors.getExperts(state);
    return Selectors.getIsLoadingExperts(state) && (experts === heldBefore.experts || experts.length === 0);
  });
};

const ExpertsListing = ({ active }: { active: boolean }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('experts');
  const dispatch = useDispatch();
  const site = useGetSite();
  const searchTerm = useSelector(Selectors.getSearchTerm);
  const isBusy = useSelector(isSearching);
  // When the list comes back unchanged, no card is drawn: each would ask again while an expert's page is sliding in.
  const experts = useSelector(Selectors.getExperts, shallowEqual);
  const isLoading = useIsFirstLoad(site);
  const breadcrumb = breadcrumbOf(site.toLowerCase());
  const noteEdit = useFirstEdit(AnalyticsEvents.EXPERTS_SEARCH_INTERACTED, {
    [AnalyticsParams.BREADCRUMB]: breadcrumb,
  });

  const load = useLoadExperts(site);
  // Experts who couldn't be loaded are asked for again when the listing is next shown, or the connection is back.
  const loadMissing = useCallback(() => {
    const state = getState();
    if (active && !Selectors.getIsLoadingExperts(state) && Selectors.getExperts(state).length === 0) load();
  }, [active, load]);
  useEffect(loadMissing, [loadMissing]);
  useConnectionReturn(loadMissing);
  useLayoutEffect(() => {
    dispatch(ExpertsActions.setSite(site.toLowerCase()));
  }, [dispatch, site]);
  const title = searchTerm ? 'Experts Search Results' : 'Experts';
  useHeaderTitle(active ? title : undefined);

  const search = (text: string) => {
    noteEdit();
    dispatch(ExpertsActions.setSearchTerm(site, text, breadcrumb));
  };
  const browse = useCallback(
    () => navigateTo(RouteActions.ExpertsBrowse({ [AnalyticsParams.BREADCRUMB]: breadcrumb })),
    [breadcrumb],
  );

  return (
    <View style={styles.container}>
      <View style={styles.searchStrip}>
        <SearchInput
          deactivateSearchBox={() => search('')}
          isLoading={searchTerm !== '' && isBusy}
          onChange={search}
          placeholderText={t('Search health advice')}
          text={searchTerm}
        />
      </View>
      {searchTerm ? (
        <SearchTabs active={active} searchText={searchTerm} />
      ) : (
        <Experts breadcrumb={breadcrumb} experts={experts} isLoading={isLoading} onBrowsePress={browse} />
      )}
    </View>
  );
};

/** A site's experts and the search among their answers. It is a page of a pager, and `active` while it is the shown one. */
export const ExpertsListingScreen = ({ active = true }: { active?: boolean }) => (
  <ErrorBoundary name="ExpertsListingScreen">
    <ExpertsListing active={active} />
  </ErrorBoundary>
);
