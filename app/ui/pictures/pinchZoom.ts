/*
 * Keeps what zooming pictures share in the store: whether the reader has zoomed, how many showings
 * were counted, and the current scale. The viewer dispatches each scale and also watches the
 * stored one, so a return to 1 from elsewhere puts the picture back to its own size.
 */
import type { KnownAction, MadeBy, RootState } from '../../core/types';

export const STATE_KEY = 'pinchZoom';

export interface PinchZoomState {
  /** How many expanded showings have been counted for the hint. */
  currentZoomIndicatorDisplayCount: number;
  /** Once the reader has zoomed, the hint is over for good. */
  hasPinchedAndZoomed: boolean;
  /**
   * One scale for all pictures, not one for each. Exactly 1 means at rest.
   */
  imageScale: number;
}

/**
 * Merges the slice into the core's types, so that selectors and dispatched actions are checked
 * without the core importing this module.
 */
declare module '../../core/types' {
  interface RootState {
    pinchZoom: PinchZoomState;
  }
  interface Actions {
    pinchZoom: MadeBy<typeof PinchZoomActions>;
  }
}

/**
 * Without `as const` the types would widen to `string`, and the reducer's switch could no longer
 * tell the payloads apart.
 */
export const PinchZoomTypes = {
  SET_HAS_PINCHED_AND_ZOOMED_ARTICLE_IMAGE: 'pinchZoom/SET_HAS_PINCHED_AND_ZOOMED_ARTICLE_IMAGE',
  SET_CURRENT_ZOOM_INDICATOR_DISPLAY_COUNT: 'pinchZoom/SET_CURRENT_ZOOM_INDICATOR_DISPLAY_COUNT',
  SET_IMAGE_SCALE: 'pinchZoom/SET_IMAGE_SCALE',
} as const;

export const PinchZoomActions = {
  setHasPinchedAndZoomed: () => ({ type: PinchZoomTypes.SET_HAS_PINCHED_AND_ZOOMED_ARTICLE_IMAGE }),
  setCurrentZoomIndicatorDisplayCount: (count: number) => ({
    type: PinchZoomTypes.SET_CURRENT_ZOOM_INDICATOR_DISPLAY_COUNT,
    payload: count,
  }),
  setImageScale: (scale: number) => ({ type: PinchZoomTypes.SET_IMAGE_SCALE, payload: scale }),
};

const initialState: PinchZoomState = {
  currentZoomIndicatorDisplayCount: 0,
  hasPinchedAndZoomed: false,
  imageScale: 1,
};

export const reducer = (state = initialState, action: KnownAction): PinchZoomState => {
  switch (action.type) {
    case PinchZoomTypes.SET_HAS_PINCHED_AND_ZOOMED_ARTICLE_IMAGE:
      return { ...state, hasPinchedAndZoomed: true };
    case PinchZoomTypes.SET_CURRENT_ZOOM_INDICATOR_DISPLAY_COUNT:
      // Stored as given: adding one and stopping at the most is left to whoever dispatches.
      return { ...state, currentZoomIndicatorDisplayCount: action.payload };
    case PinchZoomTypes.SET_IMAGE_SCALE:
      return { ...state, imageScale: action.payload };
    default:
      return state;
  }
};

export const selectPinchZoomState = (state: RootState) => state[STATE_KEY];
