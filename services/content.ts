import { apiClass } from './client';
import { get } from './operation';
export const ArticlesApi = apiClass({
  v2ArticlesArticleIdGet: get('/v2/articles/{articleId}').gives<{ id: string }>(),
});
