import { ZQUtils } from '../../core';
import type { ArticleSummary } from '../../framework';

/** What a card draws of an article. */
export interface ArticleCardProps {
  id: string;
  title: string;
  image: string;
  published: string;
  /** For subscribers only. */
  plenvo: boolean;
}

export const ImageSize = { SMALL: 'small', MEDIUM: 'medium', LARGE: 'large' } as const;

export const articleThumb = ({ thumbnails }: ArticleSummary): string | undefined => thumbnails?.[ImageSize.SMALL];

/** An article whose lock status is unknown counts as locked. */
export const isLocked = ({ lockStatus }: ArticleSummary): boolean => lockStatus?.isLocked ?? true;

export const isLive = ({ extendedProperties }: ArticleSummary): boolean => extendedProperties?.live === 'Updates';

const made = new Map<string, ArticleCardProps>();

/** Made when an article is first drawn, and the same record from then on. */
export const summaryToArticleCardProps = (summary: ArticleSummary): ArticleCardProps => {
  const id = String(summary.id ?? '');
  const known = made.get(id);
  if (known) return known;
  const props: ArticleCardProps = {
    id,
    title: summary.title ?? '',
    image: articleThumb(summary) ?? '',
    published: ZQUtils.getTimeStamp(summary.displayDate || new Date()),
    plenvo: isLocked(summary),
  };
  made.set(id, props);
  return props;
};
