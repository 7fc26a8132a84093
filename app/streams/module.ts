import type { ReduxModule } from '../core/types';
import { loadTappedKeyword } from './lists/keyword';
import { pageChangeEpic, siteSelectedEpic } from './site/epics';
import { contentTabsReducer, siteReducer } from './site/slices';
import { ArticleStreamEpics } from './state/epics';
import { articleStreamsReducer } from './state/slice';
import { loadComponent, loadStreamTicker } from './ticker/epics';
import { STATE_KEY as TICKER_KEY, reducer as tickerReducer } from './ticker/slice';

export const ArticleStreamReduxModule: ReduxModule = {
  epics: { ...ArticleStreamEpics, loadTappedKeyword },
  reducers: { articleStreams: articleStreamsReducer },
  persistedStateKeys: [],
  attach: () => {},
};

export const StreamTickerReduxModule: ReduxModule = {
  epics: { loadStreamTicker, loadComponent },
  reducers: { [TICKER_KEY]: tickerReducer },
  persistedStateKeys: [TICKER_KEY],
  attach: () => {},
};

export const ContentTabsReduxModule: ReduxModule = {
  epics: { pageChangeEpic },
  reducers: { contentTabs: contentTabsReducer },
  persistedStateKeys: [],
  attach: () => {},
};

export const SiteReduxModule: ReduxModule = {
  epics: { siteSelectedEpic },
  reducers: { site: siteReducer },
  persistedStateKeys: [],
  attach: () => {},
};
