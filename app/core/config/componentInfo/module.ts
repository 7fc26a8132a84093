/*
 * Hands the effects and the reducer to the store; with no persisted key, the texts are loaded
 * anew.
 */
import type { ReduxModule } from '../../types';
import { ComponentInfoEpics } from './epics';
import { ComponentInfoTypes, componentInfoReducer } from './slice';

export const ComponentInfoReduxModule: ReduxModule = {
  epics: ComponentInfoEpics,
  reducers: { [ComponentInfoTypes.STATE_KEY]: componentInfoReducer },
  persistedStateKeys: [],
  attach: () => {},
};
