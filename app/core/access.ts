import type { Action, AppStore, RootState } from './types';

// The store reaches code outside screens and effects through here, so that no feature imports
// the store, which imports every feature.
let store: AppStore | undefined;

export const provideStore = (created: AppStore) => {
  store = created;
};

/** The whole state now. Before the store exists, a record without slices. */
export const getState = (): RootState => store?.getState() ?? ({} as RootState);

export const dispatch = <A extends Action>(action: A): A => {
  store?.dispatch(action);
  return action;
};
