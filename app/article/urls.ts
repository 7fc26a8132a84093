import { getState } from '../core';
import { PlatformConstants, useConfig } from '../core/config';
import type { ArticleSummary } from '../framework';

/** An address with stray percent signs can't be decoded; it then counts as it is written. */
const normalise = (address = '') => {
  try {
    return encodeURI(decodeURI(address));
  } catch {
    return address;
  }
};

export const isArticleUrl = (record: Pick<ArticleSummary, 'articleUrl'>, address?: string) =>
  normalise(record.articleUrl) === normalise(address);

const isArticleUrlInAnyCase = (record: Pick<ArticleSummary, 'articleUrl'>, address?: string) =>
  normalise(record.articleUrl).toLowerCase() === normalise(address).toLowerCase();

/** The pattern by which the address is one of the product's own articles, if it is. */
export const isArticleOnSite = (address: string) =>
  PlatformConstants.instance.articleMatchers.find((pattern) => pattern.test(address));

/** The record that a stream or a bookmark already holds of the article at this address. */
export const getArticleSummary = (address: string): ArticleSummary | undefined => {
  const { articleStreams, bookmarks } = getState();
  const { activeStream, streams } = articleStreams;
  const active = activeStream ? streams[activeStream] : undefined;
  const lists = [
    ...(active ? [active.articles] : []),
    ...Object.values(streams).map(({ articles }) => articles),
    Object.values(bookmarks.savedBookmarks),
  ] as ArticleSummary[][];
  const search = (matches: typeof isArticleUrl) => {
    for (const list of lists) {
      const found = list.find((record) => matches(record, address));
      if (found) return found;
    }
  };
  // Addresses reach this in lower case from the views of the pager.
  return search(isArticleUrl) ?? search(isArticleUrlInAnyCase);
};

/** The site that an article belongs to: "zentora" of "zentora/sport/rugby". */
export const siteKeyOf = (article?: Pick<ArticleSummary, 'categoryBreadcrumb'> | null) =>
  article?.categoryBreadcrumb?.split('/')[0];

export const useShouldShowSynopsis = (siteKey?: string) => {
  const { sitesWithSynopsis } = useConfig();
  return Boolean(siteKey && sitesWithSynopsis?.includes(siteKey));
};

export const useShouldShowComments = (siteKey?: string) => {
  const { comments, showCommentsBlackList } = useConfig();
  return Boolean(comments?.enable && siteKey && !showCommentsBlackList?.includes(siteKey));
};

export const ArticleUrlHelpers = {
  useShouldShowSynopsis,
  useShouldShowComments,
  isArticleUrl,
  isArticleOnSite,
  getArticleSummary,
};
