/*
 * Shows the articles for the term of the last successful question search, below an advert if one
 * is configured. The text being typed is reduced to whether there is any, so the memoised part
 * isn't drawn again for each letter. The view is reported only while this tab is shown.
 */
import { memo, useCallback } from 'react';
import { View } from 'react-native';
import { AdManager } from '../../analytics';
import { StickyAd } from '../../analytics/ui';
import { useSelector } from '../../core';
import { ArticleStream } from '../../streams/ui';
import { ThemeManager, useStyle } from '../../ui';
import { useAdConfig } from '../ExpertsAd';
import { getIsSearchingArticles, getSearchIsLoading, getSearchStream } from '../selectors';
import { page } from '../style';
import { ExpertsTypes } from '../types';
import { NoResults } from './NoResults';
import { SearchView } from './SearchView';

const STYLE = ThemeManager.defineComponent('ExpertArticles', { container: page });

const NoArticles = ({ hasSearchTerm }: { hasSearchTerm: boolean }) => {
  // The articles wait for the questions' search to finish before their own begins, so either one
  // under way counts as loading.
  const isLoading = useSelector((state) => getIsSearchingArticles(state) || getSearchIsLoading(state));
  return <NoResults hasSearchTerm={hasSearchTerm} isLoading={isLoading} />;
};

/** Stays as it is while the reader types. */
const Articles = memo(({ hasSearchTerm }: { hasSearchTerm: boolean }) => {
  const { experts: ad } = useAdConfig();
  const stream = useSelector(getSearchStream);
  // React takes a new function for a new component and would mount the empty view afresh, so the
  // function changes only with `hasSearchTerm`.
  const Empty = useCallback(() => <NoArticles hasSearchTerm={hasSearchTerm} />, [hasSearchTerm]);
  const adUnit = AdManager.resolveAdZone(ad?.adZone);
  return (
    <>
      {ad ? (
        <StickyAd
          adPageTypeKey="Category"
          adUnit={adUnit}
          adZone={adUnit}
          contentUrl={ad.contentUrl}
          name={ad.name}
          url={ad.contentUrl}
        />
      ) : null}
      <ArticleStream
        EmptyComponent={Empty}
        removeClippedSubviews={false}
        shouldShowOldResultsWhileLoading
        stream={stream}
      />
    </>
  );
});

/** The articles for the term that the questions were last found for. */
export const ExpertArticles = ({ searchText, isShown }: { searchText: string; isShown: boolean }) => (
  <View style={useStyle(STYLE).container}>
    {isShown && <SearchView tab={ExpertsTypes.ARTICLES_NAME} />}
    <Articles hasSearchTerm={searchText !== ''} />
  </View>
);
