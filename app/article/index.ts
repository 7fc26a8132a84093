export { ArticleActionTypes, getArticleActions, shareArticle } from './actions';
