import type { ReduxModule } from '../../core/types';
import { EmailChangeEpics } from './epics';
import { emailChangeReducer } from './slice';
import { STATE_KEY } from './types';

/** Nothing of it is kept: it holds the codes of mailed links. */
export const UserModule: ReduxModule = {
  reducers: { [STATE_KEY]: emailChangeReducer },
  epics: EmailChangeEpics,
  persistedStateKeys: [],
  attach: () => {},
};
