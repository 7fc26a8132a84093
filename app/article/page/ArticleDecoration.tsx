import type { ArticleModel } from '../../framework';
import { Decoration } from '../../streams/ui';

/** The headline brings most of the room between them. */
const overHeadline = { marginTop: 8, marginBottom: -5 };
const inRow = { marginVertical: 0 };

interface ArticleDecorationProps {
  article?: ArticleModel;
  /** It stands in a row with other things. */
  isInRow?: boolean;
}

/** Live, breaking or exclusive. */
export const ArticleDecoration = ({ article, isInRow = false }: ArticleDecorationProps) => (
  <Decoration
    isBreaking={article?.isBreakingNews ?? false}
    isExclusive={article?.isExclusiveNews ?? false}
    isLive={article?.extendedProperties?.live === 'Updates'}
    style={isInRow ? inRow : overHeadline}
  />
);
