/*
 * Keeps three facts about navigation in the store: whether the navigator is ready, whether a modal
 * is open, and which actions were delayed. Delayed actions line up in order of arrival; unknown
 * actions return the same state object.
 */
import type { KnownAction } from '../core/types';
import { RouteNames } from './routeNames';
import type { NavigationState } from './types';

const initialState: NavigationState = { isModalOpen: false, isReady: false, delayedActions: [] };

export const navigationReducer = (state = initialState, action: KnownAction): NavigationState => {
  switch (action.type) {
    case RouteNames.NAVIGATION_READY:
      return { ...state, isReady: true };
    case RouteNames.NAVIGATION_DELAY:
      return { ...state, delayedActions: [...state.delayedActions, action.payload] };
    case RouteNames.OPEN_MODAL:
      return { ...state, isModalOpen: true };
    case RouteNames.CLOSE_MODAL_SUCCESS:
      return { ...state, isModalOpen: false };
    default:
      return state;
  }
};
