/*
 * Bundles the newsletter epics and reducer for the store; nothing is persisted, so each start
 * begins empty.
 */
import type { ReduxModule } from '../core/types';
import { STATE_KEY } from './actionTypes';
import { NewsletterEpics } from './epics';
import { newsletterReducer } from './slice';

export const NewsletterReduxModule: ReduxModule = {
  epics: NewsletterEpics,
  reducers: { [STATE_KEY]: newsletterReducer },
  persistedStateKeys: [],
  attach: () => {},
};
