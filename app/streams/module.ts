import type { ReduxModule } from '../core/types';
import { loadTappedKeyword } from './lists/keyword';
import { pageChangeEpic, siteSelectedEpic } from './site/epics';
import { contentTabsReducer, siteReducer } from './site/slices';
import { ArticleStreamEpics } from './state/epics';
import { articleStreamsReducer } from './state/slice';

export const ArticleStreamReduxModule: ReduxModule = {
  epics: { ...ArticleStreamEpics, loadTappedKeyword },
  reducers: { articleStreams: articleStreamsReducer },
  persistedStateKeys: [],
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
