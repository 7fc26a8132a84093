export {
  ArticleActionCreators,
  ArticleActionSelectors,
  ArticleActionTypes,
  activateArticle,
  articleLinkVisible,
  getActiveArticle,
  getArticleActions,
  getCommentStatus,
  shareArticle,
  type VisibleLink,
} from './activeArticle/slice';
export {
  ArticlesActions,
  ArticlesTypes,
  fetchArticle,
  fetchArticleAndNavigate,
  loadArticleComplete,
  loadArticleFromFullApi,
  loadLiveArticle,
  loadMoreLiveArticleItems,
} from './articles/actions';
export { ArticlesSelectors } from './articles/slice';
export { ArticleDebug } from './debug';
export {
  ArticleUrlHelpers,
  getArticleSummary,
  isArticleOnSite,
  useShouldShowComments,
  useShouldShowSynopsis,
} from './urls';
export { clearAuthToken, setAuthToken } from './WebDomainCookies';
export { selectUserAgent } from './web/userAgent';
