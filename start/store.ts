/*
 * Builds the store and its persistor on import, from the module list and the leading effects.
 */
import { createStore } from '../app/core/store/createStore';
import { leadingEffects, moduleList } from './modules';

export const { store, persistor } = createStore(moduleList, leadingEffects);
