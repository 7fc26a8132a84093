import { OrvoConfigReduxTypes } from '../adapters/actions';
import { AuthActions } from '../auth/slice';
import { adapter } from '../base/effects';
import { storeModule } from '../base/storeModule';
import { OrvoConfigSelectors } from '../configSelectors';
import { EnvironmentSpecifications } from '../environmentSpecifications';
import { OrvoLogger } from '../logger';
import { CapiActions, CapiDefaults, CapiReducer } from './slice';
import { CapiTypes } from './types';

const environmentsOfThisBuild = () => {
  if (EnvironmentSpecifications.isBetaEnvironment()) return CapiDefaults.beta;
  return EnvironmentSpecifications.isDevelopmentEnvironment() ? CapiDefaults.development : CapiDefaults.production;
};

const CapiEpics = {
  initialiseDomains: adapter(OrvoLogger.get('capi.epics'), CapiActions.initialiseDomains.type, ({ capiOrvoConfig }) =>
    CapiActions.changeEnvironments({ activeEnvironments: environmentsOfThisBuild(), capiOrvoConfig }),
  ),
};

const logger = OrvoLogger.get('capi.adapters');

const CapiAdapters = {
  initialiseDomains: adapter(logger, OrvoConfigReduxTypes.ReduxType.ORVO_CONFIG_LOAD_COMPLETE, (_, state) =>
    CapiActions.initialiseDomains({ capiOrvoConfig: OrvoConfigSelectors.capiDomains(state) }),
  ),
  setAuthorisationToken: adapter(logger, AuthActions.userUpdated.type, ({ user }) =>
    CapiActions.changeHeaders([[CapiTypes.HeaderKeys.USER_TOKEN, user?.token ?? '']]),
  ),
};

export const CapiReduxModule = storeModule({
  // Renamed, since one of the adapters is also called `initialiseDomains` and would replace it.
  epics: { chooseEnvironments: CapiEpics.initialiseDomains, ...CapiAdapters },
  reducers: { [CapiTypes.STATE_KEY]: CapiReducer },
});
