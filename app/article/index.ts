export {
  ArticleActionTypes,
  getArticleActions,
  LOAD_ARTICLE_COMPLETE,
  loadArticleComplete,
  shareArticle,
} from './actions';
