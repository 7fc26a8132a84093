import type { ReduxModule } from '../../types';
import {
  loadArticleFooterComponentOnInit,
  loadComponent,
  loadDeleteProfileReasonsComponent,
  refreshArticleFooterComponentOnRemoval,
  removeArticleFooterComponentOnSignIn,
  removeArticleFooterComponentOnSignOut,
  removeComponent,
} from './epics';
import { ComponentInfoTypes, componentInfoReducer } from './slice';

export const ComponentInfoReduxModule: ReduxModule = {
  epics: {
    loadComponent,
    removeComponent,
    loadArticleFooterComponentOnInit,
    removeArticleFooterComponentOnSignIn,
    removeArticleFooterComponentOnSignOut,
    refreshArticleFooterComponentOnRemoval,
    loadDeleteProfileReasonsComponent,
  },
  reducers: { [ComponentInfoTypes.STATE_KEY]: componentInfoReducer },
  persistedStateKeys: [],
  attach: () => {},
};
