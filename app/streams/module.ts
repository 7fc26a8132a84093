/*
 * Groups the epics and reducers of the streams into modules for the store. The ticker is the one
 * whose state is listed to be persisted; the others name no keys, and `attach` does nothing in any
 * of them.
 */
import type { ReduxModule } from '../core/types';
import { KeywordEpics } from './lists/keyword';
import { ContentTabsEpics, SiteEpics } from './site/epics';
import { contentTabsReducer, siteReducer } from './site/slices';
import { ArticleStreamEpics } from './state/epics';
import { articleStreamsReducer } from './state/slice';
import { TickerEpics } from './ticker/epics';
import { STATE_KEY as TICKER_KEY, reducer as tickerReducer } from './ticker/slice';

/**
 * Both groups are spread into one object, so an epic in `KeywordEpics` would replace one of the
 * same name before it.
 */
export const ArticleStreamReduxModule: ReduxModule = {
  epics: { ...ArticleStreamEpics, ...KeywordEpics },
  reducers: { articleStreams: articleStreamsReducer },
  persistedStateKeys: [],
  attach: () => {},
};

/**
 * The reducer and the persisted key share `TICKER_KEY`, so they can't drift apart.
 */
export const StreamTickerReduxModule: ReduxModule = {
  epics: TickerEpics,
  reducers: { [TICKER_KEY]: tickerReducer },
  persistedStateKeys: [TICKER_KEY],
  attach: () => {},
};

export const ContentTabsReduxModule: ReduxModule = {
  epics: ContentTabsEpics,
  reducers: { contentTabs: contentTabsReducer },
  persistedStateKeys: [],
  attach: () => {},
};

export const SiteReduxModule: ReduxModule = {
  epics: SiteEpics,
  reducers: { site: siteReducer },
  persistedStateKeys: [],
  attach: () => {},
};
