// The clients of the group's backend services, and what they share.
export type {
  ArticleImage,
  ArticleModel,
  ArticleSummary,
  ArticleTypeName,
  Association,
  GiftedArticle,
  LiveArticleModel,
  PostModel,
  RelatedArticle,
} from '../../services/content';
export { ApiError, fixInconsistentServerResponse } from './ApiError';
export { ApiManager } from './ApiManager';
export { default as ArticleApi } from './ArticleApi';
export * from './articleTypes';
export { ApiConfigMap } from './clientConfigs';
export { Api, Apis, Env, EnvMap, ZqLanguage } from './environments';
