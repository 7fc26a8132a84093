/*
 * Plays whole app sessions against a simulated identity provider and network, and checks who is
 * signed in after sign-ins and sign-outs that are slow, fail or are cut off by closing the app.
 * Tests start the app, dispatch actions, let time pass with wait and often restart it. What
 * outlasts a restart is the point: a sign-in has to, and one that was ended must not. Many tests
 * therefore compare the app's reader with the provider's current user.
 */
import { ANNA, identity, network, restartApp, startApp, type TestApp, wait } from '../../start/testing';
import { AuthActions } from '../framework/auth';
import {
  reauthenticateSocialWithAction,
  refreshAuthToken,
  signInWithEmail,
  signInWithGoogle,
  signOut,
} from './actions';
import { KorvaneAuth } from './identity/KorvaneAuth';
import { endLeaving } from './reader';

const BEN = 'ben@readers.test';

/**
 * Undefined while nobody is signed in, so [undefined, null] in the tests means that neither the
 * app nor the provider has a reader.
 */
const readerOf = (app: TestApp) => app.getState().auth.user?.email;
/**
 * Sets the account that the simulated Google sheet hands back, so it has to run before
 * signInWithGoogle is dispatched.
 */
const inGoogleSheet = (email: string) => network.answer('GET /answers/social%20sign-in/google', { data: { email } });

beforeEach(() => {
  for (const method of ['warn', 'error'] as const) jest.spyOn(console, method).mockImplementation(() => {});
});

const signInAnna = async (how: string) => {
  const app = await startApp();
  identity.addAccount(ANNA);
  inGoogleSheet(ANNA);
  app.dispatch(how === 'by Google' ? signInWithGoogle() : signInWithEmail(ANNA, identity.PASSWORD));
  await wait(2000);
  // Stops a test here if its starting point is wrong, before a later check for a missing reader
  // could pass for that reason.
  expect(readerOf(app)).toBe(ANNA);
  return app;
};

/** Whoever pressed "Google" before them, the sheet lets them in. */
const chooseBen = async (app: TestApp) => {
  identity.addAccount(BEN);
  inGoogleSheet(BEN);
  app.dispatch(signInWithGoogle());
  await wait(2000);
  expect(readerOf(app)).toBe(BEN);
};

describe.each(['by Google', 'with a password'])('a reader who came %s', (how) => {
  test('and closes the app while they are being signed out has left for good', async () => {
    const app = await signInAnna(how);
    // The request is held and never answered, so the app closes in the middle of the sign-out.
    network.hold('DELETE /v1/session');
    app.dispatch(signOut());
    await wait(300);
    // Two starts in a row: the first has to finish the sign-out, the second shows that nothing was
    // left behind to bring the reader back.
    for (const _ of ['next', 'third']) {
      const again = await restartApp();
      await wait(2000);
      expect([readerOf(again), identity.provider.currentUser()]).toEqual([undefined, null]);
      // Looks through the actions as well, because a reader who appeared for a moment and vanished
      // again would pass the check above.
      expect([...again.seenAtStart, ...again.seen].filter(({ payload }) => payload?.user)).toEqual([]);
    }
    // Having left must not keep the reader out: a new sign-in has to outlast a restart again.
    await signInAnna(how);
    expect(readerOf(await restartApp())).toBe(ANNA);
  });

  test.each([
    ['the next start', async () => restartApp({ ready: true })],
    [
      'a renewal',
      async (app: TestApp) => {
        // Stages a renewal that the provider refuses: it signs its own user out, then rejects with
        // a code. It is taken away below so that later renewals aren't refused as well.
        identity.tokens.next = async () => {
          await identity.provider.signOut();
          throw Object.assign(new Error(), { code: 'auth/user-token-expired' });
        };
        app.dispatch(refreshAuthToken());
        await wait(2000);
        identity.tokens.next = undefined;
        return app;
      },
    ],
  ])('and whose account is deleted on another device is dropped by %s, and makes no new profile', async (_, drop) => {
    const app = await signInAnna(how);
    identity.accounts.delete(ANNA);
    const dropped = await drop(app);
    await wait(2000);
    expect(readerOf(dropped)).toBeUndefined();
    const again = await restartApp();
    await wait(2000);
    // The empty list rules out a start that takes the leftover sign-in for a new reader and
    // registers a profile for the deleted account.
    expect([readerOf(again), network.calls('POST /v1/profile/register')]).toEqual([undefined, []]);
  });
});

test('who signs out, in and out again within a second has left', async () => {
  const app = await startApp({ reader: 'registered' });
  app.dispatch(signOut());
  await wait(100);
  app.dispatch(signInWithEmail(ANNA, identity.PASSWORD));
  await wait(500);
  expect(readerOf(app)).toBe(ANNA);
  // This comes about 600 ms after the first sign-out (100 + 500), so anything that ignored a
  // repeated press within a second would lose it.
  app.dispatch(signOut());
  await wait(1000);
  expect(identity.provider.currentUser()).toBeNull();
});

test.each([
  ['leaves alone who has signed in since in another tab', endLeaving, BEN],
  ['counts for whoever had asked to come in before', async () => {}, undefined],
])('a slow sign-out %s', async (_, takeMarkAway, next) => {
  const app = await startApp({ reader: 'registered' });
  const farewells = network.hold('DELETE /v1/session');
  app.dispatch(signOut());
  await wait(1000);
  identity.addAccount(BEN);
  // Ben comes in through the provider itself and not by an action of this app, as another tab
  // would bring him in. If endLeaving then clears the mark of the pending sign-out, he stays when
  // the held request is answered; with the mark in place the same answer signs him out.
  await identity.provider.signInWithEmailAndPassword(BEN, identity.PASSWORD);
  await takeMarkAway();
  await wait(1000);
  await farewells[0]?.answer({});
  await wait(1000);
  expect([readerOf(app), identity.provider.currentUser()?.email]).toEqual([next, next]);
});

test.each([
  ['is finished by the next start', undefined, undefined],
  ['concerns nobody who has signed in since', BEN, signInWithEmail(BEN, identity.PASSWORD)],
  ['is over when the same reader signs in again', ANNA, signInWithEmail(ANNA, identity.PASSWORD)],
  [
    'is over when they do so in the framework',
    ANNA,
    AuthActions.signInWithEmailAndPassword({ email: ANNA, password: identity.PASSWORD }),
  ],
])('a sign-out that fails %s', async (_, next, press) => {
  const app = await startApp({ reader: 'registered' });
  identity.addAccount(BEN);
  identity.failNext('signOut', 'auth/internal-error');
  app.dispatch(signOut());
  await wait(2000);
  // The first row presses nothing: the app must show no reader although the provider's sign-out
  // failed, and the restart has to finish it. In the other rows the sign-in takes the place of the
  // pending sign-out and must outlast the restart.
  if (press) app.dispatch(press);
  await wait(2000);
  expect(readerOf(app)).toBe(next);
  const again = await restartApp();
  await wait(2000);
  expect([readerOf(again), identity.provider.currentUser()?.email]).toEqual([next, next]);
});

test('after a sign-out that fails another Google account can be chosen', async () => {
  const app = await signInAnna('by Google');
  identity.failNext('signOut', 'auth/internal-error');
  app.dispatch(signOut());
  await wait(2000);
  await chooseBen(app);
});

test('a sign-in that succeeds while its reader is being signed out brings them back at no later start', async () => {
  const app = await startApp({ reader: 'registered' });
  const signIn = identity.provider.signInWithEmailAndPassword;
  // The sign-in succeeds two seconds late, while the session's deletion is still held, so its
  // success falls into the sign-out that was dispatched right behind it.
  jest.spyOn(identity.provider, 'signInWithEmailAndPassword').mockImplementationOnce(async (...given) => {
    await new Promise((resolve) => setTimeout(resolve, 2000));
    return signIn(...given);
  });
  network.hold('DELETE /v1/session');
  app.dispatch(signInWithEmail(ANNA, identity.PASSWORD));
  app.dispatch(signOut());
  await wait(4000);
  const again = await restartApp();
  await wait(2000);
  expect([readerOf(again), identity.provider.currentUser()]).toEqual([undefined, null]);
});

describe.each([
  ['refused', 'auth/user-disabled'],
  ['lost on its way', 'auth/network-request-failed'],
])('a Google account that is %s', (_, code) => {
  test.each([
    ['here', signInWithGoogle()],
    ['in the framework', AuthActions.signInWithGoogle({})],
  ])('%s is forgotten: another can be chosen, and the next start signs nobody in', async (_where, press) => {
    const app = await startApp();
    for (const email of [ANNA, BEN]) identity.addAccount(email);
    // The sheet hands over Anna's account, but the provider then rejects the credential with the
    // row's code.
    const fail = async () => {
      inGoogleSheet(ANNA);
      identity.failNext('signInWithCredential', code);
      app.dispatch(press);
      await wait(2000);
    };
    await fail();
    inGoogleSheet(BEN);
    app.dispatch(press);
    await wait(2000);
    expect(readerOf(app)).toBe(BEN);

    app.dispatch(AuthActions.signOut());
    await wait(2000);
    // Fails once more after Ben has left, so that the restart follows directly on a rejected
    // account.
    await fail();
    const again = await restartApp();
    await wait(2000);
    expect(readerOf(again)).toBeUndefined();
  });
});

test('a Google account that keeps its address to itself is forgotten, too', async () => {
  const app = await startApp();
  network.answer('GET /answers/social%20sign-in/google', { data: { outcome: 'no address' } });
  app.dispatch(signInWithGoogle());
  await wait(2000);
  await chooseBen(app);
});

describe.each([
  ['before', 0],
  ['after', 8000],
])('who presses twice, and is let in %s the first press fails, can prove who they are', (_, pause) => {
  test.each([
    ['here', signInWithGoogle(), KorvaneAuth.authProvider],
    ['in the framework', AuthActions.signInWithGoogle({}), identity.provider],
  ])('%s', async (_where, press, port) => {
    const app = await startApp();
    identity.addAccount(ANNA);
    inGoogleSheet(ANNA);
    // The row's port has to be the one its action goes through, or the delays below would touch
    // nothing. The real function is kept for the second press.
    const letIn = port.signInWithCredential;
    const later = (ms: number) => new Promise((done) => setTimeout(done, ms));
    jest
      .spyOn(port, 'signInWithCredential')
      .mockImplementationOnce(() => later(5000).then(() => Promise.reject(new Error())))
      .mockImplementationOnce((account) => later(pause).then(() => letIn(account)));
    // The first press fails at about 5 s. The second comes at 1 s and is let in at about 1 s with
    // a pause of 0, or at about 9 s with 8000, so its success falls before or after that failure.
    // The last wait ends at 11 s, past both.
    for (const rest of [1000, 10_000]) {
      app.dispatch(press);
      await wait(rest);
    }
    // This action is dispatched only once the proof succeeds, so seeing its type shows that the
    // failed press hasn't spoiled what the successful one left behind.
    const action = { type: 'asked/FOR' };
    app.dispatch(reauthenticateSocialWithAction({ socialAuthProviderType: 'google.com', action }));
    await wait();
    expect(app.typesSeen()).toContain('asked/FOR');
  });
});

test('who comes by Google while the last sign-out is being finished can prove who they are', async () => {
  const app = await signInAnna('by Google');
  network.hold('DELETE /v1/session');
  app.dispatch(signOut());
  await wait(300);
  const { signOut: leave } = identity.provider;
  // The provider signs out at once but returns five seconds later, so the press of Google falls
  // into the unfinished sign-out. The mock has to be in place before restartApp, whose start makes
  // the call, and the wait of 6000 ms outlasts it.
  jest.spyOn(identity.provider, 'signOut').mockImplementationOnce(async () => {
    await leave();
    await new Promise((done) => setTimeout(done, 5000));
  });
  const again = await restartApp();
  again.dispatch(signInWithGoogle());
  await wait(6000);
  expect(readerOf(again)).toBe(ANNA);
  const action = { type: 'asked/FOR' };
  again.dispatch(reauthenticateSocialWithAction({ socialAuthProviderType: 'google.com', action }));
  await wait();
  expect(again.typesSeen()).toContain('asked/FOR');
});
