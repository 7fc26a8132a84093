import { SIGN_OUT } from '../auth';
import type { KnownAction, MadeBy } from '../core/types';
import { type ProfileState, SET_HAS_SEEN_ATT_MODAL, SET_LOCAL_STORE_LOADED } from './types';

export const initialState: ProfileState = { localStoreLoaded: '' };

export const setLocalStoreLoadedAction = (payload: string) => ({ type: SET_LOCAL_STORE_LOADED, payload });
export const setHasSeenATTModalAction = (payload: Date) => ({ type: SET_HAS_SEEN_ATT_MODAL, payload });

export const profileReducer = (state = initialState, action: KnownAction): ProfileState => {
  switch (action.type) {
    case SET_LOCAL_STORE_LOADED:
      return { ...state, localStoreLoaded: action.payload };
    case SET_HAS_SEEN_ATT_MODAL:
      return { ...state, lastSeenATTModalTimeStamp: action.payload };
    case SIGN_OUT:
      return initialState;
    default:
      return state;
  }
};

declare module '../core/types' {
  interface Actions {
    profile: MadeBy<typeof setLocalStoreLoadedAction | typeof setHasSeenATTModalAction>;
  }
}
