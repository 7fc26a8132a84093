import type { ReduxModule } from '../../core';

/** None of the framework's modules has anything to attach. */
export const storeModule = (given: Partial<Omit<ReduxModule, 'attach'>>): ReduxModule => ({
  epics: {},
  reducers: {},
  persistedStateKeys: [],
  attach: () => {},
  ...given,
});
