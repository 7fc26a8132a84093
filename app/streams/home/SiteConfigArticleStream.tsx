import { memo } from 'react';
import type { SitemapEntry } from '../../core/config';
import { ArticleStream, type ArticleStreamProps } from '../list/ArticleStream';
import { type StreamDescriptor, StreamType } from '../types';

const descriptors = new Map<string, StreamDescriptor>();

/** One record per stream for the life of the process: a new one would make the list ask again. */
export const getInitialPayload = (name: string): StreamDescriptor => {
  const known = descriptors.get(name);
  if (known) return known;
  const made: StreamDescriptor = { name, type: StreamType.CATEGORY };
  descriptors.set(name, made);
  return made;
};

interface SiteConfigArticleStreamProps extends Partial<Omit<ArticleStreamProps, 'stream'>> {
  config: SitemapEntry;
}

/** The stream of a row of the site tree. */
export const SiteConfigArticleStream = memo(({ config, ...rest }: SiteConfigArticleStreamProps) => (
  <ArticleStream {...rest} stream={getInitialPayload(config.url ?? '')} />
));
