import * as connectivity from '../../../platform/connectivity';
import { builtInConfig } from '../../../start/targetConfig';
import { startApp, wait } from '../../../start/testing';
import { ConfigActions } from '../config';
import { NetworkProvider } from './NetworkProvider';

test('the connection is checked as often as the configuration says, also once a newer one has come', async () => {
  const check = jest.spyOn(connectivity, 'checkConnection').mockResolvedValue(true);
  jest.spyOn(connectivity, 'onConnectionChange').mockReturnValue(() => {});
  const app = await startApp();
  app.render(<NetworkProvider>{null}</NetworkProvider>);
  const checksWithin = async (milliseconds: number) => {
    check.mockClear();
    await wait(milliseconds);
    return check.mock.calls.length;
  };
  expect(await checksWithin(60_000)).toBe(2);
  const every = (networkCheckInterval: unknown) =>
    app.dispatch(
      ConfigActions.configFetchedFulfilled({ ...builtInConfig, networkStatus: { networkCheckInterval } } as never),
    );
  every(10_000);
  expect(await checksWithin(60_000)).toBe(6);
  // Seconds in place of milliseconds.
  every(30);
  expect(await checksWithin(60_000)).toBe(12);
  every('soon');
  expect(await checksWithin(60_000)).toBe(2);
});
