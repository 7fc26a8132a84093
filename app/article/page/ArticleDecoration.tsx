import type { ArticleModel } from '../../framework';
import { Decoration } from '../../streams/ui';

/** Live, breaking or exclusive. */
export const ArticleDecoration = ({ article }: { article?: ArticleModel }) => (
  <Decoration
    isBreaking={article?.isBreakingNews ?? false}
    isExclusive={article?.isExclusiveNews ?? false}
    isLive={article?.extendedProperties?.live === 'Updates'}
  />
);
