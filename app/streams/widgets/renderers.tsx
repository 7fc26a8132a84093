import { createContext, type ReactElement } from 'react';
import { AdContainer } from '../../analytics/ui';
import { ArticleCardContainer } from '../cards/ArticleCardContainer';
import { type ArticleItem, type StreamItem, WidgetType } from '../types';
import { InFocusContainer } from './InFocus';

/** Whether the reader is looking at the list. For rows that do something only then, such as the market indicators. */
export const StreamIsActiveContext = createContext(false);

interface RowProps {
  item: StreamItem;
  streamIndex: number;
}

/**
 * How each kind of row is drawn; a kind without an entry draws nothing. The widgets of other features have their
 * line here once they are built.
 */
export const StreamWidgetRenderers: Partial<Record<string, (row: RowProps) => ReactElement>> = {
  [WidgetType.AD]: (row) => <AdContainer {...row} />,
  [WidgetType.ARTICLE]: ({ item }) => <ArticleCardContainer item={item as unknown as ArticleItem} />,
  [WidgetType.IN_FOCUS]: () => <InFocusContainer />,
};
