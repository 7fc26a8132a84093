/*
 * Hands the zoom state's reducer to the store and lists its key for persisting.
 */
import type { ReduxModule } from '../../core/types';
import { reducer, STATE_KEY } from './pinchZoom';

export const PinchZoomReduxModule: ReduxModule = {
  epics: {},
  reducers: { [STATE_KEY]: reducer },
  persistedStateKeys: [STATE_KEY],
  attach: () => {},
};
