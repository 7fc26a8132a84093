import { adapter } from '../base/effects';
import { storeModule } from '../base/storeModule';
import { EnvironmentSpecifications } from '../environmentSpecifications';
import { OrvoLogger } from '../logger';
import { DevelopmentDependencies, ProductionDependencies } from './container';
import { DependencyActions, DependencyReducer } from './slice';
import { DependencyTypes } from './types';

const logger = OrvoLogger.get('dependencies.epics');

const DependencyEpics = {
  initialiseDependencies: adapter(logger, DependencyActions.initialiseDependencies.type, () =>
    DependencyActions.changeDependencies({
      ...(EnvironmentSpecifications.isDevelopmentEnvironment() ? DevelopmentDependencies : ProductionDependencies),
    }),
  ),
};

export const DependencyReduxModule = storeModule({
  epics: DependencyEpics,
  reducers: { [DependencyTypes.STATE_KEY]: DependencyReducer },
});
