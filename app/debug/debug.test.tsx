/*
 * Drives the debug panel inside a started app with a scripted network, and checks what its
 * controls do beyond the panel: which requests fail, what the store believes, which token is sent.
 * The tests press controls by label or text and then let pending work settle with wait() before
 * they look.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { crashReporter } from '../../platform/crashReporter';
import { httpFetch } from '../../services/http';
import { network, startApp, wait } from '../../start/testing';
import { getUser, signOut } from '../auth';
import { reportConnection, selectIsConnected } from '../core';
import { TrafficApi } from '../framework';
import { ChaosMonkey } from './ChaosMonkey';
import { Debug } from './Debug';
import { QuickSignIn } from './sections/QuickSignIn';

const PROVINCES = /provinces/;

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => {
  // The flag lives on a shared object, so a test that stopped halfway would otherwise leave the
  // injector on for the next one.
  ChaosMonkey.enabled = false;
  jest.restoreAllMocks();
});

const flip = (name: string) => fireEvent.press(screen.getByLabelText(name));
const outcomeOf = async (request: Promise<unknown>) => {
  // Both endings become plain words, and the handlers are attached before the wait, so a lost
  // request never counts as an unhandled rejection.
  const outcome = request.then(
    () => 'answered',
    () => 'lost',
  );
  await wait();
  return outcome;
};

// The two draws sit on either side of the limit: 0.24 loses the request, while 0.25 already lets
// it through.
test.each([
  [0.24, 'lost'],
  [0.25, 'answered'],
])(
  'with the injector on, a request that draws %s is %s; other hosts and later requests are spared',
  async (draw, end) => {
    const app = await startApp();
    app.renderScreen(Debug);
    network.answer(PROVINCES, { data: [] });
    jest.spyOn(globalThis, 'fetch').mockResolvedValue({} as Response);
    jest.spyOn(Math, 'random').mockReturnValue(draw);

    flip('Chaos Monkey');
    expect(await outcomeOf(TrafficApi.listProvinces())).toBe(end);
    expect(await outcomeOf(httpFetch('http://127.0.0.1/logo.svg'))).toBe(end);
    // Answered even with a draw of 0.24, since the injector leaves this host alone.
    expect(await outcomeOf(httpFetch('https://elsewhere.test/logo.svg'))).toBe('answered');

    flip('Chaos Monkey');
    expect(await outcomeOf(TrafficApi.listProvinces())).toBe('answered');
  },
);

test('"Is Online" holds until the device’s connection really changes', async () => {
  const app = await startApp();
  app.renderScreen(Debug);
  const after = (answer: boolean) => {
    act(() => reportConnection(answer));
    return selectIsConnected(app.getState());
  };
  expect(after(true)).toBe(true);
  flip('Is Online');
  // The first report repeats the true that was already known, so the switch's false stands. The
  // report of false is a real change, and the true after it is another, which brings the app back
  // online.
  expect([after(true), after(false), after(true)]).toEqual([false, false, true]);
});

test('an expired token is what the next request carries, and a sign-out empties the open details', async () => {
  const app = await startApp({ reader: 'subscriber' });
  app.renderScreen(Debug);
  fireEvent.press(screen.getByText('Show'));
  expect(screen.getByLabelText('zq_subscribed')).toBeTruthy();

  fireEvent.press(screen.getByText('Expire'));
  await outcomeOf(TrafficApi.listProvinces());
  expect(JSON.stringify(network.requests.at(-1)?.headers)).toContain('expired-token');

  // The void keeps act from receiving the dispatch's result, so act stays synchronous and the wait
  // below lets the sign-out finish.
  act(() => void app.dispatch(signOut()));
  await wait();
  // The details are still open here, but empty: had they closed, the row labelled "Token Info"
  // would be back and would match.
  expect(screen.queryByText(/Token (Info|JSON)/)).toBeNull();
});

test('a configuration full of holes and a failing crash reporter leave the panel whole', async () => {
  // The missing parts reach the selectors and address builders as undefined, and each section has
  // to draw something in their place.
  const holes = { version: undefined, ads: undefined, pushNotifications: {}, lotame: {}, featureGates: { odd: 'yes' } };
  const app = await startApp({ config: holes as never });
  jest.spyOn(crashReporter, 'setUserId').mockRejectedValue(new Error('down'));
  const recordError = jest.spyOn(crashReporter, 'recordError').mockRejectedValue(new Error('down') as never);
  app.renderScreen(Debug);
  fireEvent.press(screen.getByText('Native Crash'));
  fireEvent.press(screen.getByText('View Config'));
  await wait();

  expect(recordError).toHaveBeenCalledWith(new Error('Custom Error'));
  expect(screen.getByText('ConfigVersion:')).toBeTruthy();
  // The address can't be built from an empty lotame record, so the field is blank instead of the
  // screen failing.
  expect(screen.getByLabelText('Lotame ingress url').props.value).toBe('');
  expect(screen.queryByLabelText('Dev Test')).toBeNull();
});

test('a quick sign-in uses the configured account, and then offers the way out', async () => {
  const app = await startApp({
    config: { quickSignIn: { subbedWithAppleEmail: 'apple@readers.test', subbedWithApplePassword: 'pw' } as never },
  });
  app.render(<QuickSignIn />);
  fireEvent.press(screen.getByText('Subbed with apple'));
  expect(JSON.stringify(app.seen)).toContain('apple@readers.test');

  await act(() => app.signIn('registered'));
  fireEvent.press(screen.getByText('Sign out'));
  await wait();
  expect(getUser(app.getState())).toBeFalsy();
});
