import type { ReduxModule } from '../types';
import { showATTModalEpic } from './epics';

export const AppTrackingTransparencyReduxModule: ReduxModule = {
  epics: { showATTModalEpic },
  reducers: {},
  persistedStateKeys: [],
  attach: () => {},
};
