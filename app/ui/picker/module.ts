/*
 * Hands the picker's reducer to the store and names no state to persist.
 */
import type { ReduxModule } from '../../core/types';
import { reducer, STATE_KEY } from './slice';

export const PickerReduxModule: ReduxModule = {
  epics: {},
  reducers: { [STATE_KEY]: reducer },
  persistedStateKeys: [],
  attach: () => {},
};
