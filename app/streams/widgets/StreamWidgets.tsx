import type { ReactElement } from 'react';
import { AdContainer } from '../../analytics/ui';
import { createSlot } from '../../core';
import { ArticleCardContainer } from '../cards/ArticleCardContainer';
import { StreamTicker } from '../ticker/StreamTicker';
import { type ArticleItem, type StreamItem, WidgetType } from '../types';
import { InFocusContainer } from './InFocus';

interface RowProps {
  item: StreamItem;
  streamIndex: number;
}

export type Renderers = Partial<Record<string, (row: RowProps) => ReactElement>>;

/** How the streams' own kinds of row are drawn. */
export const StreamWidgetRenderers: Renderers = {
  [WidgetType.AD]: (row) => <AdContainer {...row} />,
  [WidgetType.ARTICLE]: ({ item }) => <ArticleCardContainer item={item as unknown as ArticleItem} />,
  [WidgetType.IN_FOCUS]: () => <InFocusContainer />,
  [WidgetType.STREAM_TICKER]: () => <StreamTicker />,
};

/** The rows of other features: the list is start/screens/widgets.tsx. */
export const streamWidgets = createSlot<Renderers>({});

const Widget = (row: RowProps) => streamWidgets.useValue()[row.item.type]?.(row) ?? null;

/** A kind that nobody draws, or nobody yet, draws nothing. */
export const drawRow = (row: RowProps) => StreamWidgetRenderers[row.item.type]?.(row) ?? <Widget {...row} />;
