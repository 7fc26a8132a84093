import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { MadeBy } from '../../core';
import { ProductionDependencies } from './container';
import { type Creators, type DependencyTable, DependencyTypes } from './types';

export const DependencyReduxState = { initialState: ProductionDependencies };

interface Change {
  services?: Partial<Creators<'services'>>;
  workers?: Partial<Creators<'workers'>>;
}

const overlaid = (table: DependencyTable, { services, workers }: Change): DependencyTable => ({
  services: { ...table.services, ...services },
  workers: { ...table.workers, ...workers },
});

const DependencyReducers = {
  initialiseDependencies: () => {},
  changeDependencies: (table: DependencyTable, { payload }: PayloadAction<Change>) => overlaid(table, payload),
  changeServices: (table: DependencyTable, { payload }: PayloadAction<Pick<Change, 'services'>>) =>
    overlaid(table, { services: payload.services }),
  changeWorkers: (table: DependencyTable, { payload }: PayloadAction<Pick<Change, 'workers'>>) =>
    overlaid(table, { workers: payload.workers }),
};

/** Holds functions, so it is never stored. */
export const { actions: DependencyActions, reducer: DependencyReducer } = createSlice({
  name: DependencyTypes.STATE_KEY,
  initialState: DependencyReduxState.initialState,
  reducers: DependencyReducers,
});

declare module '../../core/types' {
  interface Actions {
    dependencies: MadeBy<typeof DependencyActions>;
  }
}
