/*
 * Bundles the Formula One reducer and epics into one module for the store, with no state keys to
 * persist.
 */
import type { ReduxModule } from '../core/types';
import { STATE_KEY } from './formulaOne/actions';
import { FormulaOneEpics } from './formulaOne/epics';
import { formulaOneReducer } from './formulaOne/slice';

export const FormulaOneReduxModule: ReduxModule = {
  epics: FormulaOneEpics,
  reducers: { [STATE_KEY]: formulaOneReducer },
  persistedStateKeys: [],
  attach: () => {},
};
