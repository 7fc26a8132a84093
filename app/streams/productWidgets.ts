import type { StreamConfigEntry } from './template/StreamTemplate';
import { WidgetType } from './types';

/** What stands between the articles, by stream. Positions count the layout's sections. */
export const productWidgets: StreamConfigEntry[] = [
  {
    streams: ['/zentora/topstories/mobile', '/zentora/topstories'],
    widgets: [
      { type: WidgetType.NOTIFICATION, position: 0, key: 'NOTIFICATIONS_CONTAINER' },
      { type: WidgetType.TIMER, position: 1, key: 'TIMER_CONTAINER' },
      { type: WidgetType.IN_FOCUS, position: 2, key: 'IN_FOCUS_CONTAINER' },
      { type: WidgetType.STREAM_TICKER, position: 6, key: 'STREAM_TICKER_CONTAINER' },
    ],
  },
  {
    streams: ['Mercora/Markets/Currencies', 'Mercora/Markets/Commodities', 'Mercora/Markets/Equities'],
    widgets: [{ type: WidgetType.MARKET, position: 0, key: 'MARKETS_CONTAINER' }],
  },
  { streams: ['search'], defaultTemplate: [{ type: WidgetType.ARTICLE, position: 0, count: 15 }] },
];
