import type { ReduxModule } from '../core/types';
import * as loading from './epics/loading';
import { dropFormerReadersTokenEpic, refreshTokenEpic, respondToTokenRefreshedEpic } from './epics/token';
import * as writing from './epics/writing';
import { commentsReducer, STATE_KEY } from './slice';

const CommentsEpics = {
  ...loading,
  ...writing,
  refreshTokenEpic,
  dropFormerReadersTokenEpic,
  respondToTokenRefreshedEpic,
};

export const CommentsReduxModule: ReduxModule = {
  epics: CommentsEpics,
  reducers: { [STATE_KEY]: commentsReducer },
  persistedStateKeys: [],
  attach: () => {},
};
