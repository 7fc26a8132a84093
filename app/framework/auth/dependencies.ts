import type { RootState } from '../../core';
import { capiSettings } from '../capi/selectors';
import { CapiTypes } from '../capi/types';
import { operatorOf, selectorsOf } from '../dependencies/select';
import { createOrvoAuthService } from './service';
import { createFirebaseAuthWorker } from './worker/firebaseAuthWorker';

const selector = selectorsOf('auth');

const firebaseAuthWorker = (state: RootState) =>
  createFirebaseAuthWorker(capiSettings(CapiTypes.Domains.PROFILE, state));
const authWorker = selector(
  'workers',
  'authWorker',
  firebaseAuthWorker,
  'Worker fallback function invoked. There are no auth worker',
);

const orvoAuthService = (state: RootState) => createOrvoAuthService(authWorker(state));
const authService = selector(
  'services',
  'authService',
  orvoAuthService,
  'Service fallback function invoked. There is no auth service',
);

export const AuthDependencyCreators = { Workers: { firebaseAuthWorker }, Services: { orvoAuthService } };
export const AuthDependencySelectors = { authService, authWorker };
export const AuthDependencyOperators = { withAuthService: operatorOf(authService) };
