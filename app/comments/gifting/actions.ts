import type { ArticleSummary } from '../../framework';

export const GIFTED_ARTICLE = 'gifting/ARTICLE';

/** A gifted article has been opened through its link. */
export const giftArticle = (payload: { article: ArticleSummary }) => ({ type: GIFTED_ARTICLE, payload });
