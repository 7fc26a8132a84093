/*
 * Joins the loading, writing and token epics and the comments reducer into one Redux module, with
 * none of its state persisted.
 */
import type { ReduxModule } from '../core/types';
import { LoadingEpics } from './epics/loading';
import { TokenEpics } from './epics/token';
import { WritingEpics } from './epics/writing';
import { commentsReducer, STATE_KEY } from './slice';

const CommentsEpics = { ...LoadingEpics, ...WritingEpics, ...TokenEpics };

export const CommentsReduxModule: ReduxModule = {
  epics: CommentsEpics,
  reducers: { [STATE_KEY]: commentsReducer },
  persistedStateKeys: [],
  attach: () => {},
};
