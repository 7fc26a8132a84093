import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { ArticleDebug, ArticlesSelectors, loadLiveArticle, loadMoreLiveArticleItems } from '../../article';
import { getState, recordsIn, useDispatch, useSelector } from '../../core';
import type { RootState } from '../../core/types';
import type { LiveArticleModel, PostModel } from '../../framework';
import { translate } from '../../i18n';
import { beginFeed, type Feed, handleNewLiveItems, hasNewerPost, PAGE_SIZE, reachEnd, readPosts } from './feed';

/** The poll's last answer, if it is about this article. */
const recordOf = (articleId: string, state: RootState) => {
  const record = ArticlesSelectors.getLiveArticleId(state) === articleId && ArticlesSelectors.getLiveArticle(state);
  return record && Array.isArray(record.items) ? record : undefined;
};

const madeUpPost = (): PostModel => ({
  id: 10000000001,
  embedType: 'None',
  text: `THIS IS A NEW ITEM NOW ${new Date().toLocaleTimeString()}`,
  postDate: new Date().toISOString(),
});

/** Follows a live article while it is in front. A poll that brings nothing draws nothing. */
export const useLiveFeed = (articleId: string, isInFront: boolean) => {
  const dispatch = useDispatch();
  const [feed, setFeed] = useState<Feed>();
  const [begunFrom, setBegunFrom] = useState<{ record: LiveArticleModel }>();

  const begin = useCallback(
    (...before: PostModel[]) => {
      const record = recordOf(articleId, getState());
      if (!record) return;
      setFeed(beginFeed(translate('article~LIVE NEWS FEED'), [...before, ...readPosts(record.items)]));
      setBegunFrom({ record });
    },
    [articleId],
  );

  useEffect(() => {
    if (isInFront) dispatch(loadLiveArticle(articleId, PAGE_SIZE));
  }, [isInFront, articleId, dispatch]);

  // A feed without posts begins again as soon as there is a first one.
  const canBegin = useSelector((state) => {
    const record = recordOf(articleId, state);
    return Boolean(record && (!feed || (!feed.seenItemIds.size && readPosts(record.items).length)));
  });
  useLayoutEffect(() => {
    if (canBegin) begin();
  }, [canBegin, begin]);

  // A feed that has begun again asks for its next page even if the number is the same: new posts have moved the pages.
  const pageNumber = feed?.pageNumber;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new beginning (`begunFrom`) is a reason to ask again.
  useEffect(() => {
    if (isInFront && pageNumber) dispatch(loadMoreLiveArticleItems(articleId, pageNumber, PAGE_SIZE));
  }, [isInFront, articleId, pageNumber, begunFrom, dispatch]);

  const awaited = useSelector((state) => {
    const page = ArticlesSelectors.getMoreLiveArticleItems(state);
    const isOwn = page.articleId === articleId && page.pageNumber === pageNumber;
    return feed?.isFetchingMore && isOwn && (page.error || !page.loading) ? page : undefined;
  });
  useEffect(() => {
    if (!awaited) return;
    setFeed((now) => {
      if (!now?.isFetchingMore || now.pageNumber !== awaited.pageNumber) return now;
      if (awaited.error) return { ...now, isFetchingMore: false, notice: 'failed' };
      return handleNewLiveItems(now, awaited.items);
    });
  }, [awaited]);

  const newPostsAvailable = useSelector((state) => {
    const record = recordOf(articleId, state);
    if (!feed || !record) return false;
    if (ArticleDebug.SimulateNewPosts) return record !== begunFrom?.record;
    return hasNewerPost(feed, readPosts(recordsIn(record.items).slice(0, 1)));
  });

  const fetchNextPageInArticle = useCallback(() => setFeed((now) => now && reachEnd(now)), []);
  const hasFailed = feed?.notice === 'failed' && !feed.isFetchingMore;
  const askAgain = useCallback(() => {
    if (!hasFailed || !pageNumber) return;
    dispatch(loadMoreLiveArticleItems(articleId, pageNumber, PAGE_SIZE));
    setFeed((now) => now && { ...now, isFetchingMore: true });
  }, [articleId, dispatch, hasFailed, pageNumber]);
  const loadNewPosts = useCallback(() => (ArticleDebug.SimulateNewPosts ? begin(madeUpPost()) : begin()), [begin]);

  return { feed, newPostsAvailable, fetchNextPageInArticle, askAgain, loadNewPosts };
};
