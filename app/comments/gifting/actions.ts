import type { MadeBy } from '../../core/types';
import type { ArticleSummary } from '../../framework';

export const GIFTED_ARTICLE = 'gifting/ARTICLE' as const;

/** A gifted article has been opened through its link. */
export const giftArticle = (payload: { article: ArticleSummary }) => ({ type: GIFTED_ARTICLE, payload });

declare module '../../core/types' {
  interface Actions {
    gifting: MadeBy<typeof import('./actions')>;
  }
}
