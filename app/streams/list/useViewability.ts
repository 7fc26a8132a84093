import { useEffect, useRef, useState } from 'react';
import type { ViewabilityConfigCallbackPairs, ViewToken } from 'react-native';
import { afterInteractions, useDispatch } from '../../core';
import { ArticleStreamActions } from '../state/actions';
import { type ArticleItem, type ArticlesVisibleReport, type StreamItem, WidgetType } from '../types';
import { rowKey } from './rowKey';
import { createVisibilityChannel } from './visibility';

type Token = ViewToken<StreamItem>;

const ADVERT = { itemVisiblePercentThreshold: 1, minimumViewTime: 1 };
const ARTICLE = { itemVisiblePercentThreshold: 75, minimumViewTime: 1000 };

const appeared = (changed: Token[], type: string) =>
  changed.filter(({ isViewable, item }) => isViewable && item.type === type);

/** Reports what the reader sees. What comes into sight in a page beside the shown one waits until it is shown. */
export const useViewability = (stream: string, rows: StreamItem[], active: boolean, query?: string) => {
  const dispatch = useDispatch();
  const now = useRef({ stream, rows, active });
  now.current = { stream, rows, active };
  // A first page may take the place of many. Who had read on beyond it gets a new list, which begins at its top: the
  // old one would stand at its end, and ask for the next page. So does who had read on in the results of another search.
  const place = useRef({ row: 0, listKey: 0 });
  const found = useRef({ rows, query });
  const isOtherSearch = found.current.rows !== rows && found.current.query !== query;
  if (found.current.rows !== rows) found.current = { rows, query };
  if (isOtherSearch || place.current.row >= rows.length) place.current = { row: 0, listKey: place.current.listKey + 1 };

  const [kept] = useState(() => {
    const visibility = createVisibilityChannel();
    const queue: ArticlesVisibleReport[] = [];
    const send = (report: ArticlesVisibleReport) =>
      afterInteractions(() => dispatch(ArticleStreamActions.articlesVisibleInStream(report)));

    // Hears of every row of which the least bit is in sight.
    const onAdverts = ({ viewableItems, changed }: { viewableItems: Token[]; changed: Token[] }) => {
      place.current.row = viewableItems[0]?.index ?? place.current.row;
      for (const { item, index } of appeared(changed, WidgetType.AD)) {
        visibility.report(rowKey(item, index ?? 0), true, now.current.active);
      }
    };
    const onArticles = ({ changed }: { changed: Token[] }) => {
      const seen = appeared(changed, WidgetType.ARTICLE);
      if (seen.length === 0) return;
      const articles = now.current.rows.filter(({ type }) => type === WidgetType.ARTICLE);
      const date = new Date();
      const report: ArticlesVisibleReport = {
        stream: now.current.stream,
        articles: seen.map(({ item }) => ({
          article: item as unknown as ArticleItem,
          position: articles.findIndex(({ key }) => key === item.key) + 1,
          total: articles.length,
          date,
        })),
      };
      if (now.current.active) send(report);
      else queue.push(report);
    };

    return {
      channel: visibility.channel,
      pairs: [
        { viewabilityConfig: ADVERT, onViewableItemsChanged: onAdverts },
        { viewabilityConfig: ARTICLE, onViewableItemsChanged: onArticles },
      ] as unknown as ViewabilityConfigCallbackPairs,
      becomeActive: () => {
        visibility.deliver();
        for (const report of queue.splice(0)) send(report);
      },
    };
  });

  useEffect(() => {
    if (active) kept.becomeActive();
  }, [active, kept]);

  return { ...kept, listKey: place.current.listKey };
};
