import type { KnownAction, RootState } from '../types';
import { BACKGROUND_LOAD_COMPLETED, READY_FOR_DISPLAY, SPLASH_ANIMATION_COMPLETED } from './actions';

export const STATE_KEY = 'loading';

export interface LoadingState {
  splashAnimationComplete: boolean;
  backgroundLoadComplete: boolean;
  appReadyForDisplay: boolean;
}

declare module '../types' {
  interface RootState {
    loading: LoadingState;
  }
}

const initialState: LoadingState = {
  splashAnimationComplete: false,
  backgroundLoadComplete: false,
  appReadyForDisplay: false,
};

export const appLoadingReducer = (state = initialState, action: KnownAction): LoadingState => {
  switch (action.type) {
    case SPLASH_ANIMATION_COMPLETED:
      return { ...state, splashAnimationComplete: true };
    case BACKGROUND_LOAD_COMPLETED:
      return { ...state, backgroundLoadComplete: true };
    case READY_FOR_DISPLAY:
      return { ...state, appReadyForDisplay: true };
    default:
      return state;
  }
};

export const selectLoading = (state: RootState) => state.loading;
export const selectAppReadyForDisplay = (state: RootState) => state.loading.appReadyForDisplay;
