/*
 * Runs the app to check that what a reader has saved is gone once they leave, and that a sign-in
 * sets the features going for the new one. The tests sign in or out through the app's own actions,
 * the framework's, another tab or a reset by PIN, wait, and then look at the store and at the
 * actions that went out. withSavedThings provides a subscriber with a bookmark and a place for
 * weather and traffic, saved tells which of these are still held, and timesForgotten counts the
 * clearing.
 */
import { ANNA, identity, network, restartApp, startApp, type TestApp, wait } from '../../start/testing';
import { clearArticles } from '../article/articles/actions';
import { toggleBookmark } from '../comments/bookmarks/actions';
import { WeatherActions } from '../components/Weather';
import { connectionChanged } from '../core';
import { ComponentInfoTypes } from '../core/config/componentInfo/slice';
import { AuthActions } from '../framework/auth';
import { TrafficActions } from '../traffic';
import { confirmedPasswordReset, refreshAuthToken, signInWithEmail, signOut } from '.';

const place = { id: '11', name: 'Cape Town', persistedToServer: true };
/**
 * Two actions by which the tests recognise a clearing. timesForgotten gives one count for each, so
 * [1, 1] means that both went out once.
 */
const forgotten = [clearArticles().type, ComponentInfoTypes.COMPONENT_REMOVE];
const timesForgotten = (app: TestApp) => forgotten.map((type) => app.payloadsOf(type).length);

/**
 * Searches the JSON of the three slices for the saved words, in the order bookmarks, weather,
 * traffic. It knows these words only: a slice that holds another reader's place still gives false.
 */
const saved = (app: TestApp) => {
  const { bookmarks, weather, traffic } = app.getState();
  return [bookmarks, weather.locationData, traffic].map((slice) => /Rain|Cape Town/.test(JSON.stringify(slice)));
};
const withSavedThings = async () => {
  const app = await startApp({ reader: 'subscriber', ready: true });
  app.dispatch(toggleBookmark({ id: '7', title: 'Rain' }, true));
  app.dispatch(WeatherActions.addWeatherLocation(place));
  app.dispatch(TrafficActions.updateLocation(place));
  await wait(100);
  // Without this check a later [false, false, false] could mean that nothing had been saved in the
  // first place.
  expect(saved(app)).toEqual([true, true, true]);
  app.since();
  return app;
};

beforeEach(() => {
  for (const level of ['warn', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
});
// Also undoes the spy that one test puts on updatePassword, which would otherwise reach the tests
// after it.
afterEach(() => jest.restoreAllMocks());

test('the features follow the framework’s sign-in once the app’s own reader is there', async () => {
  identity.addAccount(ANNA);
  const app = await startApp({ ready: true });
  await wait(1000);
  app.dispatch(AuthActions.signInWithEmailAndPassword({ email: ANNA, password: identity.PASSWORD }));
  await wait(400);
  // At 400 ms nothing has been cleared yet; 2000 ms later each of the two actions has gone out
  // once.
  expect(timesForgotten(app)).toEqual([0, 0]);
  await wait(2000);
  expect(timesForgotten(app)).toEqual([1, 1]);
  expect(network.calls(/weather/i)).not.toEqual([]);
  expect(network.calls(/traffic/i)).not.toEqual([]);
  expect(app.typesSeen()).not.toContain('auth/SIGN_IN_SUCCESS');
});

test('a refused sign-in of the framework leaves nothing waiting', async () => {
  const app = await startApp({ ready: true });
  app.dispatch(AuthActions.signInWithEmailAndPassword({ email: ANNA, password: '' }));
  await wait(100);
  await app.signIn();
  // A leftover of the refused attempt would show here as a further round of clearing.
  expect(timesForgotten(app)).toEqual([1, 1]);
});

test.each([
  ['the app’s own', signOut()],
  ['the framework’s', AuthActions.signOut()],
  ['a revoked reader’s', refreshAuthToken()],
])('%s sign-out leaves nothing for the next reader', async (_, action) => {
  const app = await withSavedThings();
  // Needed for the third row, where the refused renewal is what turns refreshAuthToken into a
  // sign-out. The first two rows dispatch a sign-out themselves.
  identity.tokens.next = () => Promise.reject(Object.assign(new Error(), { code: 'auth/invalid-refresh-token' }));
  app.dispatch(action);
  await wait(2000);
  expect(saved(app)).toEqual([false, false, false]);
  expect(timesForgotten(app)).toEqual([1, 1]);
});

test('a sign-out of the framework without a connection is finished at the next start', async () => {
  const app = await withSavedThings();
  app.dispatch(connectionChanged(false));
  app.dispatch(AuthActions.signOut());
  await wait(2000);
  // The first app is never told that the connection is back, so the clearing can't be put down to
  // that.
  const again = await restartApp({ ready: true });
  await wait(2000);
  expect(saved(again)).toEqual([false, false, false]);
});

test.each([
  ['of the framework', (app: TestApp) => app.dispatch(AuthActions.signOut())],
  ['in another tab', () => identity.provider.signOut()],
])('a sign-out %s without a connection is finished when the connection is back', async (_, leave) => {
  const app = await withSavedThings();
  app.dispatch(connectionChanged(false));
  // The provider's sign-out returns a promise, which is dropped here; the test relies on the wait
  // below instead.
  void leave(app);
  await wait(2000);
  app.dispatch(connectionChanged(true));
  await wait(100);
  expect(app.getState().auth.user).toBeNull();
  expect(saved(app)).toEqual([false, false, false]);
  expect(timesForgotten(app)).toEqual([1, 1]);
});

test('a reset by PIN that fails after its sign-in leaves nobody signed in, and nothing of theirs', async () => {
  identity.addAccount(ANNA);
  const app = await startApp({ ready: true });
  jest
    .spyOn(identity.provider, 'updatePassword')
    .mockImplementation(() => new Promise((_, refuse) => setTimeout(refuse, 3000, new Error('Refused'))));
  const customToken = identity.customTokenFor(ANNA);
  app.dispatch(AuthActions.updatePasswordWithCustomToken({ customToken, newPassword: 'Kokerboom-7' }));
  await wait(2000);
  // The refusal comes 3 seconds after the password call, so at 2 seconds the reader is signed in
  // and one round of clearing has run. At 5 seconds the failure has ended the sign-in and a second
  // round has followed, hence [2, 2].
  expect([app.getState().auth.user?.email, timesForgotten(app)]).toEqual([ANNA, [1, 1]]);
  await wait(3000);
  expect([app.getState().auth.user, timesForgotten(app)]).toEqual([null, [2, 2]]);
});

const BEN = 'ben@readers.test';
const resetByPin = () =>
  confirmedPasswordReset({ oobCode: '', email: '', token: identity.customTokenFor(BEN), password: 'Kokerboom-7' });

test.each([
  ['sets the password', () => {}],
  ['fails to set it', () => identity.failNext('updatePassword', 'auth/weak-password')],
])('a reset by PIN that %s is a sign-in for the features', async (_, prepare) => {
  identity.addAccount(BEN);
  const app = await startApp({ ready: true });
  // Set up only after the start, just before the reset that is to meet the failure.
  prepare();
  app.dispatch(resetByPin());
  await wait(2000);
  // Holds for both rows: after this action a password that can't be set still leaves the reader
  // signed in, unlike the framework's reset in the test above, which ends with nobody.
  expect(app.getState().auth.user?.email).toBe(BEN);
  expect(timesForgotten(app)).toEqual([1, 1]);
  expect(network.calls(/weather/i)).not.toEqual([]);
  expect(app.typesSeen()).not.toContain('auth/SIGN_IN_SUCCESS');
});

test.each([
  ['a reset by PIN', resetByPin()],
  ['a sign-in', signInWithEmail(BEN, identity.PASSWORD)],
])('%s for another profile first forgets what the former reader has saved', async (_, action) => {
  const app = await withSavedThings();
  identity.addAccount(BEN);
  // Knysna is a word that saved doesn't look for, so the new reader's own place can be in the
  // store while saved gives false for weather.
  network.answer('GET /v1/weather', { data: [{ locationId: '12', locationName: 'Knysna' }] });
  app.dispatch(action);
  await wait(2000);
  expect(saved(app)).toEqual([false, false, false]);
  expect(JSON.stringify(app.getState().weather.locationData)).toMatch('Knysna');
  // Two rounds: one for the former reader's leaving and one for the new reader's sign-in.
  expect(timesForgotten(app)).toEqual([2, 2]);
});

test('so does a sign-in before the app knows that the connection is back', async () => {
  const app = await withSavedThings();
  identity.addAccount(BEN);
  app.dispatch(connectionChanged(false));
  // Only the app's own idea of the connection says offline, so the sign-in gets through, and the
  // former reader's things have to go although no return of the connection was announced.
  app.dispatch(signInWithEmail(BEN, identity.PASSWORD));
  await wait(2000);
  expect([app.getState().auth.user?.email, ...saved(app)]).toEqual([BEN, false, false, false]);
});
