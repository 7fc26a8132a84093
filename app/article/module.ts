import type { ReduxModule } from '../core/types';
import { activateArticleEpic, shareArticleEpic } from './activeArticle/epics';
import { STATE_KEY as ACTION_KEY, activateArticleReducer } from './activeArticle/slice';
import { STATE_KEY } from './articles/actions';
import * as articlesEpics from './articles/epics';
import { articlesReducer } from './articles/slice';

export const ArticlesReduxModule: ReduxModule = {
  epics: { ...articlesEpics },
  reducers: { [STATE_KEY]: articlesReducer },
  persistedStateKeys: [],
  attach: () => {},
};

export const ArticleActionReduxModule: ReduxModule = {
  epics: { shareArticleEpic, activateArticleEpic },
  reducers: { [ACTION_KEY]: activateArticleReducer },
  persistedStateKeys: [],
  attach: () => {},
};
