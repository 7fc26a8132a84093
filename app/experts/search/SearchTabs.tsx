/*
 * Shows questions and articles as two pages of a pager whose position is kept in the store, not in
 * the component. A swipe or a tap dispatches the key of the page, and the selector turns that key
 * back into an index on the next render.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { Pager, PagerPage } from '../../ui/pager/ui';
import { ExpertsActions } from '../actions';
import { getSearchBarName } from '../selectors';
import { ExpertsTypes } from '../types';
import { ExpertArticles } from './ExpertArticles';
import { EXPERTS_NAME, ExpertSearchScreen } from './ExpertSearch';
import { renderTabBar } from './TabBar';

const { ARTICLES_NAME } = ExpertsTypes;

/** What a term finds: questions, and beside them articles. */
export const SearchTabs = ({ searchText, active }: { searchText: string; active: boolean }) => {
  const { t } = useTranslation('experts');
  const dispatch = useDispatch();
  // The initialiser runs once for each mount, so the pager gets the same array on every render.
  const [routes] = useState(() => [
    { key: EXPERTS_NAME, title: t('EXPERTS') },
    { key: ARTICLES_NAME, title: t('ARTICLES') },
  ]);
  // Any name other than the articles key gives 0, so the questions are shown until that key is
  // chosen.
  const index = useSelector(getSearchBarName) === ARTICLES_NAME ? 1 : 0;
  return (
    <Pager
      keyboardDismissMode="none"
      navigationState={{ index, routes }}
      onIndexChange={(shown) => dispatch(ExpertsActions.setSearchBarName(routes[shown]?.key ?? ''))}
      renderScene={({ route }) => {
        // A scene is told that it is shown only when its tab is the chosen one and the whole
        // search is active.
        const isShown = route.key === routes[index]?.key;
        return (
          <PagerPage isShown={isShown}>
            {route.key === ARTICLES_NAME ? (
              <ExpertArticles isShown={active && isShown} searchText={searchText} />
            ) : (
              <ExpertSearchScreen isShown={active && isShown} />
            )}
          </PagerPage>
        );
      }}
      renderTabBar={renderTabBar}
    />
  );
};
