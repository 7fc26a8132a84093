/*
 * Puts the tracking effect into the store, with no state.
 */
import type { ReduxModule } from '../types';
import { TrackingEpics } from './epics';

export const AppTrackingTransparencyReduxModule: ReduxModule = {
  epics: TrackingEpics,
  reducers: {},
  persistedStateKeys: [],
  attach: () => {},
};
