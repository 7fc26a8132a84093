/*
 * Hands the videos reducer to the store, with no state key to persist.
 */
import type { ReduxModule } from '../../core/types';
import { STATE_KEY, videosReducer } from './slice';

export const VideosReduxModule: ReduxModule = {
  epics: {},
  reducers: { [STATE_KEY]: videosReducer },
  persistedStateKeys: [],
  attach: () => {},
};
