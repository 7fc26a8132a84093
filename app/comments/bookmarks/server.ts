/*
 * Sends toggles to the profile service and works out the device's list from the one it returns. A
 * failed toggle or list request reaches the caller, while an article that can't be fetched is just
 * left out.
 */
import { redactError } from '../../core';
import { ArticleApi, type ArticleSummary, ProfileApi, type RemoteBookmark } from '../../framework';
import type { Toggle } from './types';

/**
 * The time is that of the call, in whole seconds: 1999 milliseconds become 1.
 */
export const articleSummaryToBookmark = ({ id, title }: ArticleSummary): RemoteBookmark => ({
  articleid: id,
  title: title ?? '',
  timestamp: Math.floor(Date.now() / 1000),
});

export const toggleRemoteBookmark = ({ articleSummary, added }: Toggle) =>
  added
    ? ProfileApi.addBookmark(articleSummaryToBookmark(articleSummary))
    : ProfileApi.removeBookmark(articleSummary.id);

const fetchArticle = async (id: string): Promise<ArticleSummary | undefined> => {
  try {
    // Without `await` a rejection would pass by this `catch` and make `Promise.all` in
    // `getBookmarks` fail for the whole list.
    return await ArticleApi.getArticle(id);
  } catch (error) {
    console.warn('A bookmarked article could not be fetched', redactError(error));
    return undefined;
  }
};

/**
 * The device's list as the profile has it: what the profile lacks goes, what the device lacks is fetched and stands
 * last. A profile without bookmarks leaves the list alone.
 */
export const getBookmarks = async (local: readonly ArticleSummary[]): Promise<readonly ArticleSummary[]> => {
  const remote = await ProfileApi.listBookmarks();
  if (!Array.isArray(remote) || remote.length === 0) return local;
  const localIds = new Set<unknown>(local.map(({ id }) => id));
  const remoteIds = remote.map(({ articleid }) => articleid);
  // An empty id is skipped. With 1, 2, 3 here and 9, 3, 1 in the profile, 9 is missing and the
  // result is 1, 3, 9.
  const missing = remoteIds.filter((id) => id && !localIds.has(id));
  const fetched = await Promise.all(missing.map((id) => fetchArticle(String(id))));
  return [
    ...local.filter(({ id }) => remoteIds.includes(id)),
    ...fetched.filter((article): article is ArticleSummary => Boolean(article)),
  ];
};
