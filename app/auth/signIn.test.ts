/*
 * Runs the whole app against a pretended identity service and network, and checks what signing in,
 * registering, proving a password again and signing out leave behind. A test starts the app,
 * dispatches the actions a screen would, lets a stated number of milliseconds pass and then
 * compares the stored user, the request header, the calls made and the order of action types. The
 * waits matter: many tests let one answer arrive after another on purpose, so changing a delay in
 * the app can move an expectation to the wrong side of it.
 */
import { filter, groupBy, map, mergeMap } from 'rxjs';
import type { IdTokenResult } from '../../platform/identity';
import { ANNA, identity, network, restartApp, startApp, type TestApp, wait } from '../../start/testing';
import { connectionChanged } from '../core/network/slice';
import type { AppStore, Effect } from '../core/types';
import { ApiConfigMap } from '../framework';
import { AuthActions } from '../framework/auth';
import {
  reauthenticateWithAction,
  refreshAuthToken,
  registerWithEmail,
  showAuth,
  signInWithEmail,
  signOut,
} from './actions';
import { errorMap } from './identity/errors';
import { withAuthTokenRefresh } from './tokenWait';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory refer to outer variables only if
 * their names begin with `mock`, so the prefix has to stay. Keys join name and site: one cookie on
 * two sites makes two entries.
 */
const mockCookies: Record<string, string> = {};
jest.mock('../../platform/cookies', () => ({
  cookies: {
    set: async (site: string, { name, value }: { name: string; value: string }) => {
      mockCookies[`${name} ${site}`] = value;
    },
    // Leaves the record as it is, so the empty values expected after a sign-out must have been
    // written through `set`.
    remove: async () => true,
  },
}));

const SESSION = 'GET /v1/session/this-phone';
const REGISTER = 'POST /v1/profile/register';
/**
 * Reads the header anew at each call, because it changes as readers come and go. A test that needs
 * an earlier token keeps it in a constant first.
 */
const headerNow = () => ApiConfigMap.profile.headers.qduat;

// Failures are provoked on purpose below, so their warnings are kept out of the output. Anna's
// account exists before each test; other addresses have to be added or registered by the test
// itself.
beforeEach(() => {
  for (const method of ['warn', 'error'] as const) jest.spyOn(console, method).mockImplementation(() => {});
  identity.addAccount(ANNA);
});

/**
 * Two seconds let the sign-in and what follows it finish. Its actions are still on record
 * afterwards, which is why callers that compare action types empty the record first with
 * `since()`.
 */
const signedIn = async () => {
  const started = await startApp();
  started.store.dispatch(signInWithEmail(ANNA, 'Secret-123'));
  await wait(2000);
  return started;
};

const userOf = ({ store }: TestApp) => store.getState().auth.user;
const callsOf = (call: string) => network.calls(call).length;

test('after a sign-in the dialog closes first, and only then the reader is led on', async () => {
  const started = await startApp();
  const { store, typesSince } = started;
  store.dispatch(showAuth({ target: { type: 'asked/FOR' } }));
  // Called for its effect: it empties the record, so that the opening of the dialog isn't among
  // the types compared below.
  typesSince();
  // The spaces around the address must be gone by the time it is stored, as the comparison with
  // the bare address shows.
  store.dispatch(signInWithEmail(` ${ANNA} `, 'Secret-123'));
  await wait(900);
  const types = typesSince();
  const success = types.indexOf('auth/SIGN_IN_SUCCESS');
  // Five types in a row are compared, not just their order, so any action that slips in between
  // fails the test.
  expect(types.slice(success, success + 5)).toEqual([
    'auth/SIGN_IN_SUCCESS',
    'analytics/LOG_EVENT',
    'auth/HIDE_AUTH',
    'asked/FOR',
    'auth/SIGN_IN_SUCCESS_ANALYTICS_COMPLETE',
  ]);
  expect(userOf(started)?.email).toBe(ANNA);
  expect(headerNow()).toMatch(/^uid-anna/);
  // `HIDE_AUTH` alone doesn't close the dialog in the store. Visibility and target are reset by
  // `HIDE_AUTH_COMPLETE`, which needs this further moment.
  await wait(200);
  expect(store.getState().auth.navigation).toMatchObject({ authVisible: false, target: undefined });
});

test('a new reader gets one profile, asked for with the newest token, and its claims', async () => {
  const started = await startApp();
  // The claims are given at the end of a slow answer. A token fetched before those 1500 ms are
  // over lacks them, so finding `zq_registered` in the store proves that a newer token was fetched
  // after the registration.
  network.answer(REGISTER, async () => {
    await new Promise((resolve) => setTimeout(resolve, 1500));
    identity.giveClaims('new@readers.test', { zq_userType: 1, zq_registered: 'true' });
    return {};
  });
  started.store.dispatch(registerWithEmail('new@readers.test', 'Secret-123'));
  await wait(5000);
  expect(callsOf(REGISTER)).toBe(1);
  expect(userOf(started)?.claims).toMatchObject({ zq_registered: 'true' });
  expect(started.typesSince()).toContain('auth/SIGN_IN_SUCCESS');
});

test('a new reader who presses twice gets one profile', async () => {
  const started = await startApp();
  // The account exists but has no claims yet, so a plain sign-in has to ask for the profile too.
  // Both presses are dispatched before the first one can finish, and still one request may go out.
  identity.addAccount('new@readers.test', {});
  network.answer(REGISTER, async () => {
    identity.giveClaims('new@readers.test', { zq_userType: 1 });
    return {};
  });
  started.store.dispatch(signInWithEmail('new@readers.test', 'Secret-123'));
  started.store.dispatch(signInWithEmail('new@readers.test', 'Secret-123'));
  await wait(5000);
  expect([userOf(started)?.email, callsOf(REGISTER)]).toEqual(['new@readers.test', 1]);
});

// Two kinds of failure times two ways to go on make four runs. The second kind has no failing
// status: the header alone marks it as a failure.
describe.each([
  ['a failing service', { status: 500 }],
  ['a success that names an exception', { headers: { 'x-exception-message': 'No paywall' } }],
])('after %s a registration says so, asks no second time by itself, and is completed by', (_, answer) => {
  test.each([
    ['a sign-in', signInWithEmail],
    ['the next press', registerWithEmail],
  ])('%s', async (_how, press) => {
    const started = await startApp();
    const email = 'new@readers.test';
    // Gives the stored address, the requests so far and the error. The count runs on through the
    // test (1, 2, 2, 3), and ten seconds leave room for an unwanted repeat to show up in it.
    const outcome = async (next: typeof press, password = 'Secret-123') => {
      started.store.dispatch(next(email, password));
      await wait(10_000);
      return [userOf(started)?.email, callsOf(REGISTER), started.store.getState().auth.signIn.error];
    };
    const failed = 'Sign in failed, please try again';
    network.answer(REGISTER, answer);
    expect(await outcome(registerWithEmail)).toEqual([undefined, 1, failed]);
    expect(await outcome(press)).toEqual([undefined, 2, failed]);
    // The account was made by the first try, though its profile wasn't. With the wrong password
    // the registration can't be taken up again, so the address counts as taken and the number of
    // requests stays at 2.
    expect(await outcome(registerWithEmail, 'Wrong-123')).toEqual([
      undefined,
      2,
      errorMap['auth/email-already-in-use'],
    ]);
    network.answer(REGISTER, {});
    expect(await outcome(press)).toEqual([email, 3, null]);
  });
});

test('a registration whose answer was lost is completed by the next press, but not another one’s profile', async () => {
  const { store } = await startApp();
  const register = async (email: string) => {
    store.dispatch(registerWithEmail(email, 'Secret-123'));
    await wait(5000);
    return store.getState().auth.signIn.error;
  };
  // Tried twice, because the first refusal must not make the second press count as the completion
  // of a registration begun here.
  for (const _ of ['once', 'again']) expect(await register(ANNA)).toBe(errorMap['auth/email-already-in-use']);
  identity.failNext('createUserWithEmailAndPassword', 'auth/network-request-failed');
  expect(await register('new@readers.test')).toBe('Sign in failed, please try again');
  // Stands for an account that the service did create although its answer got lost. The next press
  // therefore meets a taken address, and has to go on to the profile instead of refusing.
  identity.addAccount('new@readers.test', {});
  network.answer(REGISTER, {});
  expect(await register('new@readers.test')).toBeNull();
  expect(store.getState().auth.user?.email).toBe('new@readers.test');
});

test.each([
  ['a wrong password', ANNA, 'Wrong-123', errorMap['auth/wrong-password']],
  ['an unknown address', 'nobody@readers.test', 'Secret-123', errorMap['auth/user-not-found']],
])('%s is refused with the reason', async (_, email, password, text) => {
  const { store } = await startApp();
  store.dispatch(signInWithEmail(email, password));
  await wait(1000);
  expect(store.getState().auth.signIn).toMatchObject({ signingIn: false, error: text });
});

// Each row holds the password, the actions that must follow the request and the error left in the
// store. The guarded action `asked/FOR` appears in the first row alone.
test.each([
  ['the right password', 'Secret-123', ['auth/REAUTH_SUCCESS', 'asked/FOR'], ''],
  ['a wrong one', 'Wrong-123', ['auth/REAUTH_IN_FAILED'], errorMap['auth/wrong-password']],
  ['none', '', ['auth/REAUTH_IN_FAILED'], errorMap['auth/empty-password']],
])('what needs a password once more happens only with it: %s', async (_, password, answer, text) => {
  const started = await signedIn();
  started.since();
  started.store.dispatch(reauthenticateWithAction({ email: ANNA, password, action: { type: 'asked/FOR' } }));
  await wait();
  expect(started.typesSince()).toEqual(['auth/RE_AUTHENTICATE_WITH_ACTION', ...answer]);
  expect(started.store.getState().auth.signIn.reAuthError).toBe(text);
});

test('a proof that comes once its reader has left does nothing to the next one', async () => {
  const started = await signedIn();
  // The proof succeeds, but 20 seconds late. By then Anna has signed out and Ben has signed in, so
  // the action she asked for must not run in his name, nor may the loading mark stay on for him.
  jest
    .spyOn(identity.provider, 'reauthenticate')
    .mockImplementationOnce(() => new Promise((done) => setTimeout(done, 20_000)));
  started.dispatch(reauthenticateWithAction({ email: ANNA, password: 'Secret-123', action: { type: 'asked/FOR' } }));
  started.dispatch(signOut());
  await started.signIn('registered', 'ben@readers.test');
  await wait(20_000);
  expect(started.typesSeen()).not.toContain('asked/FOR');
  expect(started.getState().auth.signIn.reAuthLoading).toBe(false);
});

describe('signing out', () => {
  test('clears the user at once, then the session with the old token, then header and cookie', async () => {
    const started = await signedIn();
    // Kept now, since the header is emptied by the sign-out, while the request that deletes the
    // session must still carry this token.
    const token = headerNow();
    started.since();
    started.store.dispatch(signOut());
    // There is no wait before this on purpose: the reducer drops the user within the dispatch
    // itself, before any request is answered.
    expect(userOf(started)).toBeNull();
    await wait();
    expect(network.requests.findLast(({ call }) => call === 'DELETE /v1/session')?.headers.qduat).toBe(token);
    expect(headerNow()).toBe('');
    expect(Object.values(mockCookies)).toEqual(['', '', '']);
    expect(started.typesSince().filter((type) => type.startsWith('auth/'))).toEqual([
      'auth/SIGN_OUT',
      'auth/DELETE_USER_SESSION',
      'auth/DELETE_USER_SESSION_COMPLETE',
      // Once for each of the two listeners.
      'auth/FIREBASE_USER_STATE_CHANGE',
      'auth/FIREBASE_USER_STATE_CHANGE',
      'auth/SIGN_OUT_COMPLETE',
      'auth/AUTH_CLEAR_TOKEN_ON_SIGNOUT_COMPLETE',
    ]);
    // The header passes through two stages: an empty string right after the sign-out, and no value
    // at all a second later.
    await wait(1000);
    expect(headerNow()).toBeUndefined();
  });

  test('nothing that began before it brings the reader back, and the next reader stays', async () => {
    const started = await signedIn();
    const user = identity.provider.currentUser();
    // Deleting the session takes three seconds, so Ben signs in while Anna's sign-out is still
    // under way. Its late end must not clear his header.
    network.answer('DELETE /v1/session', () => new Promise((resolve) => setTimeout(() => resolve({}), 3000)));
    // Two things that could bring Anna back are set going: a forced token renewal begun before the
    // sign-out, and a report of her by the identity service just after it.
    void user?.getIdToken(true);
    await wait(400);
    started.store.dispatch(signOut());
    identity.report(user);
    await wait(1000);
    expect(userOf(started)).toBeNull();

    identity.addAccount('ben@readers.test');
    started.store.dispatch(signInWithEmail('ben@readers.test', 'Secret-123'));
    await wait(5000);
    expect(userOf(started)?.email).toBe('ben@readers.test');
    expect(headerNow()).toMatch(/^uid-ben/);
  });
});

test('a late report about an earlier reader changes nothing', async () => {
  const started = await signedIn();
  const anna = identity.provider.currentUser();
  identity.addAccount('ben@readers.test');
  started.store.dispatch(signInWithEmail('ben@readers.test', 'Secret-123'));
  await wait(1000);
  // Neither the earlier reader nor a report of nobody may displace Ben, who signed in without Anna
  // signing out first.
  for (const user of [anna, null]) {
    identity.report(user);
    await wait(1000);
    expect(userOf(started)?.email).toBe('ben@readers.test');
  }
});

describe('the device session', () => {
  // An empty answer and a failing service count as a refusal, just as `result: false` does. A lost
  // connection is treated differently, as a test further down shows.
  test.each([
    ['a refusal', { data: { result: false } }],
    ['an empty answer', { data: {} }],
    ['a failing service', { status: 500 }],
  ])('%s signs out and says why', async (_, answer) => {
    const started = await startApp();
    network.answer(SESSION, answer);
    started.store.dispatch(signInWithEmail(ANNA, 'Secret-123'));
    await wait(3000);
    expect(userOf(started)).toBeNull();
    const { signIn, autofillForm, navigation } = started.store.getState().auth;
    // The reducer sets the error to null on `SIGN_OUT`, so this text is here only if it was stored
    // after the sign-out. Swapping the two would leave the reader without a reason.
    expect(signIn.error).toBe(errorMap['auth/session-limit']);
    expect(autofillForm.email).toBe(ANNA);
    expect(navigation.mode).toBe('SESSION_LIMIT');
  });

  test.each([
    ['here', signOut()],
    ['through the framework', AuthActions.signOut()],
  ])('a refusal that comes after the reader has left %s says nothing to the next one', async (_, leave) => {
    const started = await startApp();
    network.answer(
      SESSION,
      () => new Promise((resolve) => setTimeout(() => resolve({ data: { result: false } }), 5000)),
    );
    // The refusal comes five seconds after the session is asked for. The reader leaves after two,
    // and the five that follow carry the test past the answer.
    started.store.dispatch(signInWithEmail(ANNA, 'Secret-123'));
    await wait(2000);
    started.store.dispatch(leave);
    await wait(5000);
    expect(started.typesSince()).not.toContain('auth/SHOW_AUTH');
  });

  // Without an answer nothing is known about the session, so the reader stays, unlike after a
  // status of 500.
  test('a lost connection signs nobody out', async () => {
    const started = await startApp();
    network.answer(SESSION, 'no connection');
    started.store.dispatch(signInWithEmail(ANNA, 'Secret-123'));
    await wait(3000);
    expect(userOf(started)?.email).toBe(ANNA);
  });
});

describe('the token', () => {
  /** Every load waits for itself, as the streams and articles do. */
  const load: Effect = (actions, state) =>
    actions.pipe(
      filter(({ type }) => type === 'test/LOAD'),
      groupBy(({ payload }) => payload),
      mergeMap((one) => one.pipe(withAuthTokenRefresh(actions, state, true))),
      map(({ payload }) => ({ type: 'test/LOADED', payload: [payload, headerNow()] })),
    );
  // The id is also what `load` groups by, so different ids wait independently of each other.
  const ask = (store: AppStore, ...ids: number[]) => {
    for (const payload of ids) store.dispatch({ type: 'test/LOAD', payload });
  };
  // Empties the record as it reads, so each call tells just the loads finished since the one
  // before. Each entry is the id with the header at the moment the load went on.
  const loaded = ({ since }: TestApp) =>
    since().flatMap(({ type, payload }) => (type === 'test/LOADED' ? [payload] : []));

  // Signs in, then starts the app again with the stored reader. Everything about them comes back
  // except the expiration, which is 0: the old token isn't relied on until a renewal has come.
  const restarted = async () => {
    const { store } = await signedIn();
    await wait(100);
    const user = store.getState().auth.user;
    const again = await restartApp({ effects: [load] });
    await wait(10);
    again.since();
    expect(again.store.getState().auth.user).toEqual({ ...user, expiration: 0 });
    return again;
  };

  test('of a restored reader is stale: the first finished update lets every load go on', async () => {
    const again = await restarted();
    ask(again.store, 1, 2);
    // Both loads are still held after 400 ms and both have gone on by 800, with the same new
    // token.
    await wait(400);
    expect(loaded(again)).toEqual([]);
    await wait(400);
    expect(loaded(again)).toEqual([
      [1, headerNow()],
      [2, headerNow()],
    ]);
    expect(headerNow()).toMatch(/^uid-anna/);
    expect(again.store.getState().auth.user?.expiration).toBeGreaterThan(Date.now());
  });

  test('that never comes holds a load for half a minute; without a connection it holds nothing', async () => {
    const again = await restarted();
    const user = identity.provider.currentUser();
    // A promise that is never settled, so that just the time limit can release the load.
    if (user) user.getIdTokenResult = () => new Promise(() => {});
    ask(again.store, 1);
    // This ends 100 ms short of the half minute. Load 2, asked for offline, goes on within its
    // dispatch, while load 1 is still held and is released during the 200 ms that follow. Neither
    // has a header, as no token has arrived since the start.
    await wait(29_900);
    expect(loaded(again)).toEqual([]);
    again.store.dispatch(connectionChanged(false));
    ask(again.store, 2);
    expect(loaded(again)).toEqual([[2, undefined]]);
    await wait(200);
    expect(loaded(again)).toEqual([[1, undefined]]);
  });

  test.each([-3_600_000, 3_600_000])(
    'on a device whose clock is %i ms off loads without asking again and again',
    async (ahead) => {
      // Set before the sign-in, so that the tokens of both starts carry times an hour off. Three
      // loads two seconds apart may cause one renewal between them: judging the new token by the
      // device's clock alone could make it look spent each time.
      identity.clock.ahead = ahead;
      const again = await restarted();
      for (const id of [1, 2, 3]) {
        ask(again.store, id);
        await wait(2000);
      }
      const types = again.since().map(({ type }) => type);
      expect(types.filter((type) => type === 'test/LOADED')).toHaveLength(3);
      expect(types.filter((type) => type === 'auth/REFRESH_AUTH_TOKEN')).toHaveLength(1);
    },
  );

  test.each([
    ['here', signInWithEmail(ANNA, identity.PASSWORD)],
    ['in the framework', AuthActions.signInWithEmailAndPassword({ email: ANNA, password: identity.PASSWORD })],
  ])('that a sign-in %s has just brought tells the clock: nothing waits for another one', async (_, signIn) => {
    // The token's times lie an hour back for this device, so a token lasting an hour would look
    // spent on arrival. The sign-in just made shows how far the clocks differ, hence no renewal is
    // expected.
    identity.clock.ahead = -3_600_000;
    identity.addAccount(ANNA);
    const app = await startApp({ effects: [load] });
    app.dispatch(signIn);
    await wait(600);
    ask(app.store, 1);
    await wait(2000);
    expect(app.typesSeen()).toContain('test/LOADED');
    expect(app.typesSeen()).not.toContain('auth/REFRESH_AUTH_TOKEN');
  });

  test('of a sign-in in another tab, 40 minutes ago, tells no clock', async () => {
    const app = await startApp({ effects: [load] });
    identity.addAccount(ANNA);
    // Makes a token issued 40 minutes ago: the service's clock is set back for the sign-in and put
    // right again afterwards.
    identity.clock.ahead = -2_400_000;
    await identity.provider.signInWithEmailAndPassword(ANNA, identity.PASSWORD);
    await wait(1000);
    identity.clock.ahead = 0;
    expect(userOf(app)?.email).toBe(ANNA);
    // 25 minutes on top of those 40 make 65, past the token's hour. Had its arrival been taken for
    // its issue, the clock would seem 40 minutes off and the token would pass as fresh; the load
    // must carry a different one.
    await wait(1_500_000);
    const old = headerNow();
    ask(app.store, 1);
    await wait(2000);
    expect(loaded(app)).toEqual([[1, expect.not.stringMatching(`^${old}$`)]]);
  });

  // Signs in at the provider directly, without an action of this app, which therefore learns of
  // the reader by a report alone.
  const inAnotherTab = async () => {
    const app = await startApp({ effects: [load], ready: true });
    identity.addAccount(ANNA);
    await identity.provider.signInWithEmailAndPassword(ANNA, identity.PASSWORD);
    return app;
  };
  // The reader is restored while offline, and the connection returns a second later, so the first
  // token arrives well after the start.
  const beforeTunnel = async () => {
    await startApp({ reader: 'registered' });
    const again = await restartApp({ effects: [load], online: false, ready: true });
    await wait(1000);
    again.dispatch(connectionChanged(true));
    return again;
  };
  test.each([
    ['in another tab', inAnotherTab],
    ['before a start in a tunnel', beforeTunnel],
  ])('of a sign-in %s isn’t sent once it has run out, on a device whose clock is behind', async (_, begin) => {
    // The service is an hour ahead, so a token lasting an hour seems to this device to last two.
    // After 3700 seconds it has run out, yet would look good for another 3500 if the device's
    // clock were believed.
    identity.clock.ahead = 3_600_000;
    const app = await begin();
    await wait(3_700_000);
    const old = headerNow();
    ask(app.store, 1);
    await wait(2000);
    expect(loaded(app)).toEqual([[1, expect.not.stringMatching(`^${old}$`)]]);
  });

  test.each([
    ['once: the load goes on with the new one', 1, /^1 uid-anna/],
    ['twice: the load goes on without', 2, /^1 undefined$/],
  ])('whose renewal fails %s', async (_, times, header) => {
    const again = await restarted();
    const user = identity.provider.currentUser();
    const renew = user?.getIdTokenResult;
    let failures = 0;
    if (user && renew) {
      // Counts forced renewals alone, as `failures++` isn't reached for the others. With `times`
      // at 1 the second try succeeds; with 2 both fail, and the load goes on without a token
      // rather than trying a third time.
      user.getIdTokenResult = (isForced) =>
        isForced && failures++ < times ? Promise.reject(new Error('Network Error')) : renew(isForced);
    }
    ask(again.store, 1);
    await wait(1000);
    expect(loaded(again).map(([id, token]) => `${id} ${token}`)).toEqual([expect.stringMatching(header)]);
  });

  test.each([
    ['was revoked', 'auth/invalid-refresh-token'],
    ['ended with a new password or the account', 'auth/user-token-expired'],
  ])('of a sign-in that %s signs out, and the load goes on without it', async (_, code) => {
    const app = await startApp({ effects: [load], reader: 'registered' });
    // An hour lets the token run out, so that the load has to ask for a new one and meets the
    // error.
    await wait(3_600_000);
    app.since();
    const user = identity.provider.currentUser();
    if (user) {
      user.getIdTokenResult = async () => {
        // For the second code the library has signed out itself.
        if (code === 'auth/user-token-expired') await identity.provider.signOut();
        throw Object.assign(new Error(), { code });
      };
    }
    ask(app.store, 1);
    await wait(1000);
    expect(loaded(app)).toEqual([[1, undefined]]);
    expect(app.store.getState().auth.user).toBeNull();
  });

  test('that was revoked of a reader who has left signs out nobody else', async () => {
    const started = await signedIn();
    identity.tokens.next = () =>
      new Promise((_, refuse) =>
        setTimeout(refuse, 5000, Object.assign(new Error(), { code: 'auth/invalid-refresh-token' })),
      );
    started.dispatch(refreshAuthToken());
    await wait();
    // Taken back once Anna's renewal has been asked for, so that Ben's tokens come normally. Her
    // refusal arrives after five seconds, when he is already signed in.
    identity.tokens.next = undefined;
    started.dispatch(signOut());
    await started.signIn('registered', 'ben@readers.test');
    await wait(5000);
    expect(userOf(started)?.email).toBe('ben@readers.test');
  });

  test.each([
    ['can not be decoded', () => Promise.reject(new Error('auth/internal-error'))],
    ['has no end', async () => ({ token: 'x', claims: { zq_userType: 1 } }) as unknown as IdTokenResult],
  ])('that %s stores nobody', async (_, next) => {
    const started = await startApp();
    // Applies to the token fetched for this sign-in. Without a readable token and its end nobody
    // may be stored, and the dialog must stop waiting.
    identity.tokens.next = next;
    started.store.dispatch(signInWithEmail(ANNA, 'Secret-123'));
    await wait(2000);
    expect(userOf(started)).toBeNull();
    expect(started.store.getState().auth.signIn.signingIn).toBe(false);
  });

  test('opens nothing by a claim of the wrong kind', async () => {
    identity.addAccount(ANNA, { zq_userType: 1, zq_subscribed: { yes: true }, zq_registered: 'true' });
    // A claim that holds an object doesn't keep the reader out: they are stored with their user
    // type and the well-formed claim.
    expect(userOf(await signedIn())).toMatchObject({ claims: { zq_registered: 'true' }, userType: 1 });
  });
});
