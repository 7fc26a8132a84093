import { recordsIn } from '../../core';
import type { PostModel } from '../../framework';
import { maybeNumber, maybeText, timeOf } from '../values';

export const PAGE_SIZE = 10;
/** New posts push known ones on to later pages. A service that repeats itself for longer than this has no more. */
const MOST_PAGES_IN_VAIN = 30;

export interface Marker {
  type: 'start' | 'end';
  text: string;
}
export type LiveFeedItem = Marker | PostModel;

export const isMarker = (item: LiveFeedItem): item is Marker => 'type' in item;

/** A post without an id is known by its time and its words. */
export const keyOf = (item: LiveFeedItem) =>
  isMarker(item) ? item.type : String(item.id ?? [item.postDate, item.text, item.embedHtml, item.largeImageUrl]);

export const readPosts = (items: unknown): PostModel[] =>
  recordsIn(items).map((post) => ({
    id: maybeNumber(post.id),
    postDate: maybeText(post.postDate),
    text: maybeText(post.text),
    embedType: maybeText(post.embedType),
    embedHtml: maybeText(post.embedHtml),
    largeImageUrl: maybeText(post.largeImageUrl),
    smallImageUrl: maybeText(post.smallImageUrl),
    relatedUrl: maybeText(post.relatedUrl),
    relatedText: maybeText(post.relatedText),
    sportEventType: maybeText(post.sportEventType),
  }));

/** The posts that a reader has before them, and how far the paging has come. */
export interface Feed {
  items: LiveFeedItem[];
  seenItemIds: ReadonlySet<string>;
  /** When the first post that has a time was written. */
  newestAt?: number;
  /** The page that is asked for, one step ahead of the reader. */
  pageNumber: number;
  pagesInVain: number;
  /** The reader has come to the end of the list, and has got nothing more yet. */
  isFetchingMore: boolean;
  isLastPage: boolean;
  endMarkerAdded: boolean;
  /** What is said in the place of more posts: the page has failed, or there is no post yet. */
  notice?: 'failed' | 'empty';
}

const withPosts = (feed: Feed, posts: PostModel[]): Feed => {
  const seenItemIds = new Set(feed.seenItemIds);
  const fresh = posts.filter((post) => !seenItemIds.has(keyOf(post)) && seenItemIds.add(keyOf(post)));
  if (!fresh.length) return feed;
  const newestAt = feed.newestAt ?? fresh.map(({ postDate }) => timeOf(postDate)).find((time) => time !== undefined);
  return { ...feed, items: [...feed.items, ...fresh], seenItemIds, newestAt, pagesInVain: 0, isFetchingMore: false };
};

export const beginFeed = (title: string, posts: PostModel[]) =>
  withPosts(
    {
      items: [{ type: 'start', text: title }],
      seenItemIds: new Set(),
      pageNumber: 1,
      pagesInVain: 0,
      isFetchingMore: false,
      isLastPage: false,
      endMarkerAdded: false,
    },
    posts,
  );

const withEndMarker = (feed: Feed): Feed => ({
  ...feed,
  items: [...feed.items, { type: 'end', text: '' }],
  isFetchingMore: false,
  endMarkerAdded: true,
});

export const reachEnd = (feed: Feed): Feed => {
  if (feed.isFetchingMore || feed.endMarkerAdded || feed.notice) return feed;
  return feed.isLastPage ? withEndMarker(feed) : { ...feed, isFetchingMore: true };
};

/**
 * Appends the page that the reader waits for. When it adds nothing they go on waiting, for the next one: a list tells
 * of its end only once for each length.
 */
export const handleNewLiveItems = (feed: Feed, page: unknown[]): Feed => {
  const isOlder = ({ postDate }: PostModel) => (timeOf(postDate) ?? 0) <= (feed.newestAt ?? Number.POSITIVE_INFINITY);
  const older = readPosts(page).filter(isOlder);
  const next = withPosts({ ...feed, notice: undefined, pagesInVain: feed.pagesInVain + 1 }, older);
  if (page.length >= PAGE_SIZE && next.pagesInVain < MOST_PAGES_IN_VAIN) {
    return { ...next, pageNumber: feed.pageNumber + 1 };
  }
  if (!next.seenItemIds.size) return { ...next, isFetchingMore: false, notice: 'empty' };
  return next.isFetchingMore ? withEndMarker({ ...next, isLastPage: true }) : { ...next, isLastPage: true };
};

/** A post without a time counts as written now, but only until it is shown. */
export const hasNewerPost = ({ seenItemIds, newestAt = 0 }: Feed, [first]: PostModel[]) =>
  first !== undefined && !seenItemIds.has(keyOf(first)) && (timeOf(first.postDate) ?? Date.now()) > newestAt;
