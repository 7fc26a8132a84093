/*
 * Declares the Redux modules for articles, the active article, the user agent and the web views,
 * each with its epics and reducers. None names state to persist, and only the user agent's module
 * does work when it is attached.
 */
import { getUserAgent } from '../../platform/userAgent';
import { redactError } from '../core';
import type { ReduxModule } from '../core/types';
import { ApiManager } from '../framework';
import { ActiveArticleEpics } from './activeArticle/epics';
import { STATE_KEY as ACTION_KEY, activateArticleReducer } from './activeArticle/slice';
import { STATE_KEY } from './articles/actions';
import { ArticlesEpics } from './articles/epics';
import { articlesReducer } from './articles/slice';
import { WebEpics } from './web/toast';
import { setUserAgent, STATE_KEY as USER_AGENT_KEY, userAgentReducer } from './web/userAgent';

export const ArticlesReduxModule: ReduxModule = {
  epics: ArticlesEpics,
  reducers: { [STATE_KEY]: articlesReducer },
  persistedStateKeys: [],
  attach: () => {},
};

export const ArticleActionReduxModule: ReduxModule = {
  epics: ActiveArticleEpics,
  reducers: { [ACTION_KEY]: activateArticleReducer },
  persistedStateKeys: [],
  attach: () => {},
};

export const UserAgentReduxModule: ReduxModule = {
  epics: {},
  reducers: { [USER_AGENT_KEY]: userAgentReducer },
  persistedStateKeys: [],
  // Returns before the user agent is known. Until the promise settles, the store holds what its
  // reducer starts with.
  attach: ({ dispatch }) => {
    // The second handler catches a failed lookup, not an error thrown by the first handler.
    getUserAgent().then(
      (userAgent) => {
        dispatch(setUserAgent(userAgent));
        // `ApiManager` is told separately, as the dispatch above only reaches the store.
        ApiManager.setUserAgent(userAgent);
      },
      (error) => console.warn('The web views keep their own user agent', redactError(error)),
    );
  },
};

export const WebReduxModule: ReduxModule = {
  epics: WebEpics,
  reducers: {},
  persistedStateKeys: [],
  attach: () => {},
};
