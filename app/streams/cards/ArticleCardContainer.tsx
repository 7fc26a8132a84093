import { createContext, memo, useContext } from 'react';
import {
  Analytics,
  AnalyticsData,
  AnalyticsEvents,
  AnalyticsParams,
  generateArticleAnalyticsParams,
} from '../../analytics';
import { getState } from '../../core';
import type { ArticleSummary } from '../../framework';
import { navigateTo, RouteActions } from '../../navigation';
import { getStream } from '../state/selectors';
import type { ArticleItem, StreamDescriptor } from '../types';
import { summaryToArticleCardProps } from './cardProps';
import { StandardArticleListCard } from './StandardArticleListCard';

/** The stream that a list gives its rows; null outside any list. */
export const ArticleStreamContext = createContext<StreamDescriptor | null>(null);

const openFromStream = (item: ArticleItem, descriptor: StreamDescriptor | null) => {
  // Read now and not while drawing, so that paging draws no card again.
  const { articles, stream } = getStream(getState(), descriptor?.name ?? '');
  const selected = articles.findIndex(({ id }) => id === item.id);
  Analytics.logEvent(
    new AnalyticsData(
      AnalyticsEvents.ARTICLE_LINK,
      generateArticleAnalyticsParams(item, {
        [AnalyticsParams.POSITION]: selected,
        [AnalyticsParams.BREADCRUMB_SOURCE]: stream,
      }),
    ),
  );
  // An article that has just left its stream opens alone.
  const opened = selected < 0 ? { articles: [item], selected: 0 } : { articles, selected };
  navigateTo(RouteActions.ArticleTabs(opened, descriptor?.type));
};

/** An article's row in a stream. It draws again when its record has changed: a further page keeps those before it. */
export const ArticleCardContainer = memo(({ item }: { item: ArticleItem }) => {
  const descriptor = useContext(ArticleStreamContext);
  return (
    <StandardArticleListCard
      article={item}
      handleButtonClick={() => openFromStream(item, descriptor)}
      item={summaryToArticleCardProps(item)}
    />
  );
});

interface BookmarkContainerProps {
  item: ArticleSummary;
  articles: ArticleSummary[];
}

/** An article's row among the reader's bookmarks. */
export const BookmarkContainer = memo(({ item, articles }: BookmarkContainerProps) => {
  const open = () => {
    const selected = articles.indexOf(item);
    Analytics.logEvent(
      new AnalyticsData(
        AnalyticsEvents.ARTICLE_LINK,
        generateArticleAnalyticsParams(item, { [AnalyticsParams.POSITION]: selected }),
      ),
    );
    navigateTo(RouteActions.ArticleTabs({ articles, selected }));
  };
  return <StandardArticleListCard article={item} handleButtonClick={open} item={summaryToArticleCardProps(item)} />;
});
