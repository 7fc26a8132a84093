import { carrying } from '../../core';
import type { MadeBy } from '../../core/types';
import type { ArticleModel, ArticleSummary, LiveArticleModel } from '../../framework';

export const STATE_KEY = 'articles';

// Two of them have always been written without the "s".
export const ArticlesTypes = {
  FETCH_ARTICLE: 'articles/FETCH_ARTICLE',
  FETCH_ARTICLE_AND_NAVIGATE: 'articles/FETCH_ARTICLE_AND_NAVIGATE',
  LOAD_ARTICLE: 'articles/LOAD_ARTICLE',
  LOAD_ARTICLE_REDACTED: 'articles/LOAD_ARTICLE_REDACTED',
  LOAD_ARTICLE_FULL: 'articles/LOAD_ARTICLE_FULL',
  LOAD_ARTICLE_COMPLETE: 'article/LOAD_ARTICLE_COMPLETE',
  LOAD_ARTICLE_FAILED: 'article/LOAD_ARTICLE_FAILED',
  CLEAR_ARTICLES: 'articles/CLEAR_ARTICLES',
  SET_ARTICLE_SITE_NAME: 'articles/SET_ARTICLE_SITE_NAME',
  LOAD_LIVE_ARTICLE: 'articles/LOAD_LIVE_ARTICLE',
  LOAD_LIVE_ARTICLE_COMPLETE: 'articles/LOAD_LIVE_ARTICLE_COMPLETE',
  LOAD_LIVE_ARTICLE_FAILED: 'articles/LOAD_LIVE_ARTICLE_FAILED',
  LOAD_MORE_LIVE_ARTICLE_ITEMS: 'articles/LOAD_MORE_LIVE_ARTICLE_ITEMS',
  LOAD_MORE_LIVE_ARTICLE_ITEMS_COMPLETE: 'articles/LOAD_MORE_LIVE_ARTICLE_ITEMS_COMPLETE',
  LOAD_MORE_LIVE_ARTICLE_ITEMS_FAILED: 'articles/LOAD_MORE_LIVE_ARTICLE_ITEMS_FAILED',
} as const;

export interface LoadFailure {
  articleId?: string;
  message: string;
  /** As thrown. Whatever shows, mails or logs it goes through `redactError`. */
  error: unknown;
}

type CallOptions = Record<string, unknown>;

const aboutId =
  <Type extends string>(type: Type) =>
  (articleId: string) => ({ type, payload: { articleId } });

/** Loads an article unless it is there or on its way. */
export const fetchArticle = aboutId(ArticlesTypes.FETCH_ARTICLE);
/** Loads an article and opens its screen. */
export const fetchArticleAndNavigate = (articleId: string, onFailure?: () => void) => ({
  type: ArticlesTypes.FETCH_ARTICLE_AND_NAVIGATE,
  payload: { articleId },
  onFailure,
});
export const loadArticle = aboutId(ArticlesTypes.LOAD_ARTICLE);
export const loadArticleFromRedactedApi = aboutId(ArticlesTypes.LOAD_ARTICLE_REDACTED);
export const loadArticleFromFullApi = aboutId(ArticlesTypes.LOAD_ARTICLE_FULL);
/** Keeps an article that has arrived, by whatever way. */
export const loadArticleComplete = (article: ArticleModel | ArticleSummary) => ({
  type: ArticlesTypes.LOAD_ARTICLE_COMPLETE,
  payload: { article },
});
export const loadArticleFailed = carrying(ArticlesTypes.LOAD_ARTICLE_FAILED)<LoadFailure>;
export const clearArticles = () => ({ type: ArticlesTypes.CLEAR_ARTICLES, payload: {} });

/** Names the site whose colours the articles' header wears. */
export const setArticleSiteName = (payload: { siteName: string }) => ({
  type: ArticlesTypes.SET_ARTICLE_SITE_NAME,
  payload,
});

/** Follows a live article from now on, in place of the one that was followed. */
export const loadLiveArticle = (articleId: string, pageSize?: number, lastUpdated?: string, options?: CallOptions) => ({
  type: ArticlesTypes.LOAD_LIVE_ARTICLE,
  payload: { articleId, pageSize, lastUpdated, options },
});
export const loadLiveArticleComplete = (articleId: string, article: LiveArticleModel) => ({
  type: ArticlesTypes.LOAD_LIVE_ARTICLE_COMPLETE,
  payload: { articleId, article },
});
export const loadLiveArticleFailed = carrying(ArticlesTypes.LOAD_LIVE_ARTICLE_FAILED)<LoadFailure>;

export const loadMoreLiveArticleItems = (
  articleId: string,
  pageNumber: number,
  pageSize?: number,
  options?: CallOptions,
) => ({ type: ArticlesTypes.LOAD_MORE_LIVE_ARTICLE_ITEMS, payload: { articleId, pageNumber, pageSize, options } });
/** Takes the whole answer, whose `items` are the page. */
export const loadMoreLiveArticleItemsComplete = (items: LiveArticleModel) => ({
  type: ArticlesTypes.LOAD_MORE_LIVE_ARTICLE_ITEMS_COMPLETE,
  payload: { items },
});
export const loadMoreLiveArticleItemsFailed = carrying(ArticlesTypes.LOAD_MORE_LIVE_ARTICLE_ITEMS_FAILED)<LoadFailure>;

export const ArticlesActions = {
  fetchArticle,
  fetchArticleAndNavigate,
  loadArticle,
  loadArticleFromRedactedApi,
  loadArticleFromFullApi,
  loadArticleComplete,
  loadArticleFailed,
  clearArticles,
  setArticleSiteName,
  loadLiveArticle,
  loadLiveArticleComplete,
  loadLiveArticleFailed,
  loadMoreLiveArticleItems,
  loadMoreLiveArticleItemsComplete,
  loadMoreLiveArticleItemsFailed,
};

declare module '../../core/types' {
  interface Actions {
    articles: MadeBy<typeof import('./actions')>;
  }
}
