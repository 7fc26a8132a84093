import type { ArticleModel, ArticleSummary } from '../../framework';
import { Decoration } from '../../streams/ui';

/** Live, breaking or exclusive. */
export const ArticleDecoration = ({ article }: { article?: ArticleModel }) => (
  <Decoration
    isBreaking={article?.isBreakingNews ?? false}
    isExclusive={article?.isExclusiveNews ?? false}
    isLive={article?.extendedProperties?.live === 'Updates'}
  />
);

/** The card's word counts before the article's. Who says nothing counts as locked. */
export const isLockedArticle = (summary: ArticleSummary, article?: ArticleModel) =>
  summary.lockStatus?.isLocked ?? article?.lockStatus?.isLocked ?? true;
