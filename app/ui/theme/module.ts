/*
 * Registers the theme reducer under its state key, with nothing persisted or attached.
 */
import type { ReduxModule } from '../../core/types';
import { STATE_KEY, themeReducer } from './slice';

export const ThemeReduxModule: ReduxModule = {
  epics: {},
  reducers: { [STATE_KEY]: themeReducer },
  persistedStateKeys: [],
  attach: () => {},
};
