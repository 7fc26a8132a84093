import { useEffect, useRef } from 'react';
import { getUser, isSubscribed } from '../../auth';
import { useConnectionReturn, useDispatch, useSelector } from '../../core';
import { AppFeatures, ComponentInfoSelectors, useConfig, useIsFeatureGated } from '../../core/config';
import { type ArticleSummary, createArticleId } from '../../framework';
import { LiveArticleView } from '../../live/ui';
import { ErrorBoundary } from '../../ui/ui';
import { fetchArticle } from '../articles/actions';
import { ArticlesSelectors, UNKNOWN } from '../articles/slice';
import { LockedArticleContainer } from '../locked/LockedArticleContainer';
import { ArticleError } from './ArticleError';
import { ArticlePlaceholder } from './ArticlePlaceholder';
import { ArticleWebView, openLinksInPage } from './ArticleWebView';
import { NewsArticle } from './NewsArticle';
import { presentationOf, shorthandUrl } from './presentation';
import { useArticlePresses } from './useArticlePresses';

interface ArticleViewSelectorProps {
  /** The reader has this page before them. Only then is its article asked for and drawn in full. */
  active: boolean;
  articleSummary: ArticleSummary;
  isGiftedArticle?: boolean;
  /** The surrounding screen has asked for the article: a failure that is there when the page opens is the answer. */
  isAskedFor?: boolean;
}

const ChosenView = ({ active, articleSummary, isGiftedArticle, isAskedFor }: ArticleViewSelectorProps) => {
  const dispatch = useDispatch();
  const key = createArticleId(articleSummary);
  const article = useSelector((state) => ArticlesSelectors.article(key, state));
  const isLoading = useSelector((state) => Boolean(ArticlesSelectors.loading(key, state)));
  const hasFailed = useSelector((state) => Boolean(ArticlesSelectors.error(key, state)));
  const footerInfo = useSelector((state) => ComponentInfoSelectors.componentItemByName(state, 'ArticleFooter'));
  const lockedStates = useSelector((state) => ComponentInfoSelectors.componentItemByName(state, 'LockedStates'));
  const presses = useArticlePresses(articleSummary, article);
  const presentation = presentationOf({
    articleSummary,
    article,
    hasFailed,
    isLoading,
    active,
    isGiftedArticle,
    isSubscribed: useSelector((state) => isSubscribed(getUser(state))),
    webViewSites: useConfig().articles?.webViewSites ?? [],
    forceWebViews: AppFeatures.FORCE_ARTICLE_WEBVIEWS,
    sportLiveArticles: useIsFeatureGated('sportLiveArticles'),
    disableNativeLiveArticles: useIsFeatureGated('disableNativeLiveArticles'),
  });

  // A sign-in clears all articles and all failures. A page that had failed then has no button to try again any more.
  const isForgotten = !article && !isLoading && !hasFailed;
  const isAnswered = useRef(isAskedFor && hasFailed);
  // biome-ignore lint/correctness/useExhaustiveDependencies: an article that was cleared (`isForgotten`) has to be fetched again.
  useEffect(() => {
    if (active && !article && !isAnswered.current) dispatch(fetchArticle(key || UNKNOWN));
    isAnswered.current = false;
  }, [active, key, article, isForgotten, dispatch]);
  useConnectionReturn(() => {
    if (active && hasFailed) dispatch(fetchArticle(key || UNKNOWN));
  });

  const shown = article ?? articleSummary;
  switch (presentation) {
    case 'error':
      return <ArticleError articleSummary={articleSummary} />;
    case 'native':
      return article ? (
        <NewsArticle
          {...presses}
          active={active}
          article={article}
          articleFooterInfo={footerInfo}
          articleSummary={articleSummary}
          lockedStatesInfo={lockedStates}
        />
      ) : null;
    case 'locked':
      return <LockedArticleContainer {...presses} active={active} article={article} articleSummary={articleSummary} />;
    case 'placeholder':
      return <ArticlePlaceholder active={active} articleSummary={articleSummary} />;
    case 'webSite':
      return (
        <ArticleWebView
          active={active}
          article={shown}
          injectedScript={openLinksInPage}
          onNavigationRequest={presses.onWebLinkPress}
        />
      );
    case 'shorthand':
      return <ArticleWebView active={active} article={shown} url={shorthandUrl({ article, articleSummary })} />;
    case 'live':
      return (
        <LiveArticleView
          active={active}
          article={articleSummary}
          isGiftedArticle={isGiftedArticle}
          onAccreditationPress={presses.onAccreditationPress}
          onSponsorPress={presses.onSponsorPress}
        />
      );
    case 'web':
      return <ArticleWebView active={active} article={shown} />;
  }
};

/** Draws an article, wherever it was opened from, in the way that fits it and its reader. */
export const ArticleViewSelector = (props: ArticleViewSelectorProps) => (
  <ErrorBoundary renderError={() => <ArticleError articleSummary={props.articleSummary} />}>
    <ChosenView {...props} />
  </ErrorBoundary>
);
