import { startApp, wait } from '../../../start/testing';
import type { RootState } from '../../core';
import { AuthActions, AuthSelectors } from '../auth';
import { CapiActions, CapiState } from '../capi/slice';
import { EnvironmentSpecifications } from '../environmentSpecifications';
import { watchLog } from '../testing';
import { DependencySelectors, ProductionDependencies } from './container';
import { DependencyActions } from './slice';

afterEach(() => jest.restoreAllMocks());

test('a swapped worker serves the next request, built from the state of that instant', async () => {
  const app = await startApp();
  const tokens: unknown[] = [];
  const authWorker = (state: RootState) => ({
    ...ProductionDependencies.workers.authWorker(state),
    signOut: async () => void tokens.push(state.capi.headers.qduat),
  });
  app.dispatch(DependencyActions.changeWorkers({ workers: { authWorker } }));
  app.dispatch(AuthActions.signOut());
  app.dispatch(
    CapiActions.changeHeaders([
      ['qduat', 'first'],
      ['qduat', 'second'],
    ]),
  );
  app.dispatch(AuthActions.signOut());
  await wait();
  expect([tokens, AuthSelectors.signOutInfo(app.getState()).status]).toEqual([['', 'second'], 'Success']);
  expect(app.getState().dependencies.workers.productsWorker).toBe(ProductionDependencies.workers.productsWorker);
});

test('a creator that throws ends the effect that used it', async () => {
  const logged = watchLog();
  const app = await startApp();
  const authService = jest
    .fn(ProductionDependencies.services.authService)
    .mockImplementationOnce(() => JSON.parse('{'));
  app.dispatch(DependencyActions.changeServices({ services: { authService } }));
  for (const request of [AuthActions.signOut(), AuthActions.signOut(), AuthActions.refreshToken()])
    app.dispatch(request);
  await wait(100);
  expect(app.getState().authentication).toMatchObject({
    signOutInfo: { status: 'Busy' },
    refreshTokenInfo: { status: 'Error' },
  });
  expect(logged('UNEXPECTED ERROR IN EPIC')).toHaveLength(1);
});

test('a state without the slices gives the production objects, and says so', async () => {
  const logged = watchLog();
  jest.useFakeTimers();
  expect(DependencySelectors.authService({} as RootState).signOut).toBeDefined();
  expect(AuthSelectors.user({} as RootState)).toBeNull();
  await wait(100);
  expect([...new Set(logged('fallback'))]).toEqual([
    'auth.dependencies.selectors Service fallback function invoked. There is no auth service in state; Falling back to production defaults',
    'auth.dependencies.selectors Worker fallback function invoked. There are no auth worker in state; Falling back to production defaults',
    'capi.selectors State slice fallback invoked. There is no capi entry in global state; falling back to initial state',
    'auth.selectors State slice fallback invoked. There is no authentication entry in global state; falling back to initial state',
  ]);
});

test('a beta build takes the "dev" addresses but for the content; a hole gets the built-in one', async () => {
  jest.spyOn(EnvironmentSpecifications, 'isBetaEnvironment').mockReturnValue(true);
  const addresses = { prod: 'https://prod.test', dev: 'https://dev.test' };
  const app = await startApp({
    config: { capiDomains: { cms: addresses, profile: addresses, markets: { prod: addresses.prod } } },
  });
  const { markets, sport } = CapiState.initialState.activeCapiDomains;
  expect(app.getState().capi).toMatchObject({
    activeCapiEnvironments: { cms: 'prod', profile: 'dev', markets: 'dev' },
    activeCapiDomains: { cms: addresses.prod, profile: addresses.dev, markets, sport },
  });
});
