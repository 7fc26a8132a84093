/*
 * Builds the one store and its persistor on first import; later imports share them.
 */
import { leadingEffects, moduleList } from '../modules';
import { createStore } from './createStore';

export const { store, persistor } = createStore(moduleList, leadingEffects);
