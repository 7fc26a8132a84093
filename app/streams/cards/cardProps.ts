import { isLocked } from '../../core';
import type { ArticleSummary } from '../../framework';

/** What a card draws of an article. */
export interface ArticleCardProps {
  id: string;
  title: string;
  image: string;
  /** The date. What is drawn of it changes with the time. */
  published: string;
  /** For subscribers only. */
  plenvo: boolean;
}

export const ImageSize = { SMALL: 'small', MEDIUM: 'medium', LARGE: 'large' } as const;

export const articleThumb = ({ thumbnails }: ArticleSummary): string | undefined => thumbnails?.[ImageSize.SMALL];

export const isLive = ({ extendedProperties }: ArticleSummary): boolean => extendedProperties?.live === 'Updates';

export const summaryToArticleCardProps = (summary: ArticleSummary): ArticleCardProps => ({
  id: String(summary.id ?? ''),
  title: summary.title ?? '',
  image: articleThumb(summary) ?? '',
  published: summary.displayDate || new Date().toISOString(),
  plenvo: isLocked(summary),
});
