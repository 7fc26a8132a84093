import type { ArticleModel } from '../framework';
import type { AdSlotProps } from './adConfig';

export interface ArticleAdProps extends AdSlotProps {
  article?: ArticleModel;
  contentUrl?: string;
  /** Stands in a live article. */
  live?: boolean;
}

/** A banner's place in an article. It takes no room until there are banners. */
export const ArticleAd = (_props: ArticleAdProps) => null;
