/*
 * Knows a single article, "1", and answers with its id alone; for another id, found receives
 * undefined.
 */
import { ArticlesApi } from '../content';
import { answer, found } from './answer';
import { environmentsOf, type Twin } from './twin';

export const content: Twin = {
  name: 'content',
  at: environmentsOf('content'),
  routes(app) {
    answer(app, ArticlesApi, {
      v2ArticlesArticleIdGet: (id) => found(id === '1' ? { id } : undefined, `Article ${id}`),
    });
  },
};
