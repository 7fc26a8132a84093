import type { MadeBy } from '../types';

export const APP_INIT = 'app/APP_INIT' as const;
export const SPLASH_ANIMATION_COMPLETED = 'app/SPLASH_ANIMATION_COMPLETED' as const;
export const BACKGROUND_LOAD_COMPLETED = 'app/BACKGROUND_LOAD_COMPLETED' as const;
export const READY_FOR_DISPLAY = 'app/READY_FOR_DISPLAY' as const;

export const AppLoadingTypes = {
  APP_INIT,
  SPLASH_ANIMATION_COMPLETED,
  BACKGROUND_LOAD_COMPLETED,
  READY_FOR_DISPLAY,
} as const;

export const appInit = () => ({ type: APP_INIT });
export const completeSplashAnimation = () => ({ type: SPLASH_ANIMATION_COMPLETED });
export const completeBackgroundLoad = () => ({ type: BACKGROUND_LOAD_COMPLETED });
export const appReadyForDisplay = () => ({ type: READY_FOR_DISPLAY });

export const AppLoadingActions = { appInit, completeSplashAnimation, completeBackgroundLoad, appReadyForDisplay };

declare module '../types' {
  interface Actions {
    loading: MadeBy<typeof import('./actions')>;
  }
}
