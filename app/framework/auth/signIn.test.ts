/*
 * Runs the framework's authentication against a whole started app, with a fake identity provider,
 * network and social sheets. Actions go in through the store, and the tests then look at the
 * slice, the types of the actions seen, the mails and the network calls. Much of it concerns
 * timing: slow answers, readers who change halfway, and two sign-in stacks that must agree on who
 * is there.
 */
import type { IdTokenResult, User } from '../../../platform/identity';
import { socialSignIn } from '../../../platform/socialSignIn';
import { ANNA, identity, network, restartApp, startApp, type TestApp, wait } from '../../../start/testing';
import { getUser, signOut } from '../../auth';
import type { Action } from '../../core';
import { watchLog } from '../testing';
import { AuthActions, AuthSelectors } from '.';
import { AuthEpics } from './epics';

const { PASSWORD } = identity;
const anna = { email: ANNA, password: PASSWORD };
const BEN = 'ben@readers.test';
const MOVED = 'moved@readers.test';

/**
 * Dispatches the actions back to back, without waiting in between, and gives the slice as it
 * stands 600 ms later. Called without actions it just lets pending work finish.
 */
const run = async (app: TestApp, ...actions: Action[]) => {
  // Starts a new stretch of seen actions, so that outcomes afterwards shows this run's and not
  // those of earlier ones.
  app.since();
  for (const action of actions) app.dispatch(action);
  // The app's own sign-in lets half a second pass after the provider's last report.
  await wait(600);
  return app.getState().authentication;
};
/**
 * Reduces the seen types to outcomes: 'authentication/signInFailure' becomes 'signInFailure' and
 * 'test/Error' becomes 'Error'. Requests are left out for want of the ending, and types that begin
 * with "user" by the lookahead, since reports of the listener would blur the order. The filter
 * removes the capture group that did not match.
 */
const outcomes = (app: TestApp) =>
  app.typesSeen().flatMap(
    (type) =>
      type
        .match(/^(?:authentication\/(?!user)(\w+(?:Success|Failure))|test\/(\w+))$/)
        ?.slice(1)
        .filter(Boolean) ?? [],
  );
/**
 * Decides how the next social sheet of this maker ends: with an address, without one, or
 * cancelled.
 */
const sheetEnds = (maker: string, data: object) => network.answer(`GET /answers/social%20sign-in/${maker}`, { data });
const qduat = (app: TestApp) => app.getState().capi.headers.qduat;

afterEach(() => jest.restoreAllMocks());

// The groups are merged by spreading, where a second member of the same name silently replaces the
// first and lowers the count. Adding an action or an effect on purpose means raising its number
// here.
test('no two families of actions or groups of effects hide each other’s names', () => {
  expect([Object.keys(AuthActions).length, Object.keys(AuthEpics).length]).toEqual([77, 58]);
});

// Goes through both directions: the framework signs out and in, then the app's own action signs
// out. After each step both stacks must name the same reader, and the request header must empty
// when nobody is left.
test('both stacks know the same reader, whichever signs them in or out', async () => {
  const app = await startApp({ reader: 'subscriber' });
  const readers = () => [getUser(app.getState())?.email, AuthSelectors.userEmail(app.getState())];
  expect(readers()).toEqual([ANNA, ANNA]);
  expect(AuthSelectors.userHasClaim_('zq_articles')(app.getState())).toBe(true);
  expect(qduat(app)).toMatch(/^uid-anna/);

  expect((await run(app, AuthActions.signOut())).signOutInfo.status).toBe('Success');
  expect([readers(), qduat(app)]).toEqual([[undefined, undefined], '']);
  await run(app, AuthActions.signInWithEmailAndPassword(anna));
  expect(readers()).toEqual([ANNA, ANNA]);
  app.dispatch(signOut());
  await wait(2000);
  expect([readers(), qduat(app), AuthSelectors.userClaims(app.getState())]).toEqual([[undefined, undefined], '', []]);
});

test('a callback runs after the slice has the outcome, and its actions follow in order', async () => {
  // The callbacks read the status at the moment they run and put it in an action type.
  // 'test/Error' and 'test/Success' therefore prove that the slice was updated first; 'Idle' or
  // 'Busy' would mean they ran too early.
  const app = await startApp();
  identity.addAccount(ANNA);
  const status = () => ({ type: `test/${AuthSelectors.signInInfo(app.getState()).status}` });
  const callbacks = { onSuccess: () => [status(), { type: 'test/second' }], onFail: () => [status()] };
  // The failing run comes first, so the bare success record expected below also shows that the old
  // error message is gone.
  await run(app, AuthActions.signInWithEmailAndPassword({ ...anna, password: 'Wrong-123', ...callbacks }));
  expect(outcomes(app)).toEqual(['signInFailure', 'Error']);
  const { signInInfo } = await run(app, AuthActions.signInWithEmailAndPassword({ ...anna, ...callbacks }));
  expect([outcomes(app), signInInfo]).toEqual([['signInSuccess', 'Success', 'second'], { status: 'Success' }]);
});

// Two e-mail sign-ins compete while a Google one runs beside them. The first e-mail request must
// leave no trace: one signInSuccess and 'second', with no 'first'. The single failure is the
// cancelled Google sheet, which the later e-mail requests did not displace.
test('the latest request of a type wins, and leaves other types alone', async () => {
  const app = await startApp();
  identity.addAccount(ANNA);
  sheetEnds('google', { outcome: 'cancel' });
  const byEmail = (name: string) =>
    AuthActions.signInWithEmailAndPassword({ ...anna, onSuccess: () => [{ type: `test/${name}` }] });
  await run(app, AuthActions.signInWithGoogle({}), byEmail('first'), byEmail('second'));
  // Sorted because the two kinds of request may finish in either order.
  expect(outcomes(app).sort()).toEqual(['second', 'signInFailure', 'signInSuccess']);
});

// The first callback gives a string where a list of actions is due, which breaks the effect that
// runs callbacks after a failure. In the second run signInFailure still arrives, so the sign-in
// effect lives on, but 'late' does not, and the log holds just the one error.
test('a callback that fails ends its own effect for good, and no other', async () => {
  const logged = watchLog();
  const app = await startApp();
  // Empty fields are refused by the service's own check, so this fails without any account. The
  // casts at the calls let through return values that the type forbids.
  const refused = (onFail: () => never) => AuthActions.signInWithEmailAndPassword({ email: '', password: '', onFail });
  await run(
    app,
    refused(() => 'no list' as never),
  );
  await run(
    app,
    refused(() => [{ type: 'test/late' }] as never),
  );
  expect(outcomes(app)).toEqual(['signInFailure']);
  expect(logged('UNEXPECTED')).toEqual([
    'signIn.auth.epics UNEXPECTED ERROR IN EPIC - INFO: {"error":{},"actionType":"authentication/signInFailure"}',
  ]);
});

// Each row gives a request, the flow whose record must show the failure, and the exact message. An
// empty message is an outcome too: the closed Google sheet fails without text, while the closed
// Facebook sheet has one.
test.each([
  [
    'a bad address before a bad password',
    AuthActions.signInWithEmailAndPassword({ email: 'a', password: 'a' }),
    'signIn',
    'Invalid email address',
  ],
  [
    'a password that no new one may be',
    AuthActions.signInWithEmailAndPassword({ ...anna, password: 'old' }),
    'signIn',
    'Invalid password',
  ],
  [
    'a taken address',
    AuthActions.registerWithEmailAndPassword(anna),
    'register',
    'This email address is already in use. Please try again.',
  ],
  ['a closed Google sheet', AuthActions.signInWithGoogle({}), 'signIn', ''],
  ['a closed Facebook sheet', AuthActions.signInWithFacebook({}), 'signIn', 'User cancelled the login process'],
  [
    'Apple without an address',
    AuthActions.signInWithApple({}),
    'signIn',
    expect.stringMatching(/^Your Apple preferences/),
  ],
  ['a sign-out of nobody', AuthActions.signOut(), 'signOut', 'Please sign in to continue'],
  ['a new token for nobody', AuthActions.refreshToken(), 'refreshToken', 'Please sign in to continue'],
  ['proof of nobody', AuthActions.reauthenticateWithApple({}), 'reauthenticate', 'Please sign in to continue'],
] as const)('%s is refused', async (_, request, flow, errorMessage) => {
  // Nobody is signed in, though an account for the address exists. The registration row needs that
  // account, and the last three rows need the empty session.
  const app = await startApp();
  identity.addAccount(ANNA);
  sheetEnds('google', { outcome: 'cancel' });
  sheetEnds('facebook', { outcome: 'cancel' });
  sheetEnds('apple', { outcome: 'no address' });
  const state = await run(app, request);
  expect([state[`${flow}Info`], state.user]).toEqual([{ status: 'Error', errorMessage }, null]);
});

// At a start the provider may still answer null for a reader it is about to restore. The sign-in
// has to wait for ready before it asks, or it would open a sheet for somebody who is already
// signed in.
test('a signed-in reader sees no sheet, also while the last start’s reader is not known yet', async () => {
  const app = await startApp({ reader: 'registered' });
  const sheet = jest.spyOn(socialSignIn.google, 'signIn');
  const unknown = jest.spyOn(identity.provider, 'currentUser').mockReturnValue(null);
  // For 50 ms currentUser gives null. Then the timer restores the real method and resolves ready
  // in one go, so whoever waited finds the reader.
  jest
    .spyOn(identity.provider, 'ready')
    .mockReturnValue(new Promise((known) => setTimeout(() => known(unknown.mockRestore()), 50)));
  const { signInInfo } = await run(app, AuthActions.signInWithGoogle({}));
  expect([signInInfo.errorMessage, sheet.mock.calls]).toEqual(['You have already signed in', []]);
});

// The provider accepts the account, but the framework refuses a reader without an address and
// records an error in two flows. The e-mail sign-in that follows must not be told that somebody is
// already there.
test('an account without an address blocks no later sign-in', async () => {
  const app = await startApp();
  identity.addAccount(ANNA);
  sheetEnds('facebook', { outcome: 'no address' });
  expect(await run(app, AuthActions.signInWithFacebook({}))).toMatchObject({
    signInInfo: { errorMessage: 'No email address available' },
    updateUserInfo: { status: 'Error', errorMessage: '' },
  });
  expect((await run(app, AuthActions.signInWithEmailAndPassword(anna))).user?.email).toBe(ANNA);
});

test('Apple tells the address once, and its reader can still come back and prove who they are', async () => {
  const app = await startApp();
  identity.addAccount(ANNA);
  sheetEnds('apple', { email: ANNA });
  await run(app, AuthActions.signInWithApple({}));
  await run(app, AuthActions.signOut());
  // Confirms the premise: asked again, the sheet withholds the address, so the next sign-in must
  // succeed without it.
  expect((await socialSignIn.apple.request([])).email).toBeNull();
  expect((await run(app, AuthActions.signInWithApple({}))).user).toMatchObject({
    email: ANNA,
    signInProvider: 'apple',
  });
  expect((await run(app, AuthActions.reauthenticateWithApple({}))).reauthenticateInfo.status).toBe('Success');
});

// Two halves: a restart after the sign-out must find nobody, and a Google sign-out that rejects
// must not turn the framework's own sign-out into a failure.
test('a reader who came by Google stays signed out at the next start, and its failure fails no sign-out', async () => {
  const app = await startApp();
  identity.addAccount(ANNA);
  sheetEnds('google', { email: ANNA });
  expect((await run(app, AuthActions.signInWithGoogle({}))).user?.signInProvider).toBe('google');
  await run(app, AuthActions.signOut());
  const again = await restartApp();
  expect(identity.provider.currentUser()).toBeNull();

  await again.signIn();
  jest.spyOn(socialSignIn.google, 'signOut').mockRejectedValue(new Error());
  expect((await run(again, AuthActions.signOut())).signOutInfo.status).toBe('Success');
});

// Covers both ends of a slow token. If fetching it fails, the known reader stays and only
// updateUserInfo shows the error. If it arrives after the sign-out, it must be dropped.
test('a token that comes after the sign-out brings nobody back; one that fails keeps the reader', async () => {
  watchLog();
  const app = await startApp({ reader: 'registered' });
  const user = identity.provider.currentUser();
  // Fetched while tokens still work, because the later part needs a real one to deliver late.
  const token = (await user?.getIdTokenResult()) as IdTokenResult;
  identity.tokens.next = () => Promise.reject(new Error());
  identity.report(user);
  expect(await run(app)).toMatchObject({ user: { email: ANNA }, updateUserInfo: { status: 'Error' } });

  // The token takes 50 ms and the sign-out follows at once, so the report is still in progress
  // when the reader leaves.
  identity.tokens.next = () => new Promise((resolve) => setTimeout(resolve, 50, token));
  identity.report(user);
  await identity.provider.signOut();
  expect([(await run(app)).user, qduat(app)]).toEqual([null, '']);
});

// Each case slows one provider operation, changes the reader while it hangs, and checks that its
// late end does nothing to the newcomer.
describe('what a reader had begun leaves the next one alone', () => {
  const later = async () => {
    await new Promise((done) => setTimeout(done, 5000));
  };
  // Slows or fails just the first call of the operation; later calls behave normally. The spy is
  // set before the app starts.
  const begin = async (operation: 'reauthenticate' | 'applyActionCode' | 'updatePassword', answer = later) => {
    watchLog();
    network.answer(/v1\/user/, { data: {} });
    jest.spyOn(identity.provider, operation).mockImplementationOnce(answer);
    return startApp({ reader: 'registered' });
  };
  // The request hangs for 5000 ms. After 1000 ms the first reader leaves and BEN comes in, and
  // another 5000 ms go by, so the old operation has ended under BEN's session before the check.
  const handOver = async (app: TestApp, action: Action) => {
    app.dispatch(action);
    await wait(1000);
    app.dispatch(signOut());
    await app.signIn('registered', BEN);
    await wait(5000);
    expect(getUser(app.getState())?.email).toBe(BEN);
  };

  test('a change of address', async () => {
    const app = await begin('reauthenticate');
    await handOver(app, AuthActions.startUpdateEmail({ password: PASSWORD, newEmail: MOVED }));
    // No mail and no call for the user means that the change stopped after the proof of identity
    // and did not go on in BEN's name.
    expect([identity.mails, network.calls(/v1\/user/)]).toEqual([[], []]);
  });

  test('the end of a change of address', async () => {
    const app = await begin('applyActionCode');
    // The link is requested straight from the provider, so that the action below gets a code that
    // really exists.
    await identity.provider.verifyBeforeUpdateEmail(identity.provider.currentUser() as User, MOVED);
    const oobCode = identity.mails.at(-1)?.code ?? '';
    await handOver(app, AuthActions.processUpdateEmail({ oobCode, newEmail: ANNA }));
  });

  // The link names the reader who began as its previous address, so the change of reader is the
  // one reason left for making no call.
  test('a link whose check comes late', async () => {
    watchLog();
    const app = await startApp({ reader: 'registered' });
    const checked = { operation: 'VERIFY_AND_CHANGE_EMAIL', data: { email: MOVED, previousEmail: ANNA } } as const;
    jest.spyOn(identity.provider, 'checkActionCode').mockImplementationOnce(() => later().then(() => checked));
    await handOver(app, AuthActions.processUpdateEmail({ oobCode: 'a code', newEmail: ANNA }));
    expect(network.calls(/v1\/user/)).toEqual([]);
  });

  test('a new password that is refused after a PIN', async () => {
    const app = await begin('updatePassword', () => later().then(() => Promise.reject(new Error())));
    // The app started with a reader, and this way in by a token begins signed out. The refusal
    // then comes about 5 s later, when the undoing sign-out would hit BEN.
    await run(app, AuthActions.signOut());
    const customToken = identity.customTokenFor(ANNA);
    await handOver(app, AuthActions.updatePasswordWithCustomToken({ customToken, newPassword: 'Kokerboom-7' }));
  });
});

// The columns are the owner of the link, the calls expected, and the addresses left afterwards. In
// the first row the moved account stands last because it is entered anew under its new address.
test.each([
  ['a reader’s own link moves them', ANNA, ['GET /v1/user/executecurrentrequest'], [BEN, MOVED]],
  ['somebody else’s link moves nobody', BEN, [], [ANNA, BEN]],
])('%s to a new address', async (_, owner, executed, addresses) => {
  network.answer(/v1\/user/, { data: {} });
  const app = await startApp({ reader: 'registered' });
  identity.addAccount(BEN);
  // Takes the account itself rather than the current user, because in the second row its owner is
  // not signed in.
  await identity.provider.verifyBeforeUpdateEmail(identity.accounts.get(owner) as unknown as User, MOVED);
  const oobCode = identity.mails.at(-1)?.code ?? '';
  await run(app, AuthActions.processUpdateEmail({ oobCode, newEmail: ANNA }));
  expect([network.calls(/v1\/user/), [...identity.accounts.keys()]]).toEqual([executed, addresses]);
});

// Setting up Google throws during the start. The error must be logged, and the reader must still
// reach the state through the listener.
test('a provider that fails at the start keeps the listener from nothing', async () => {
  const logged = watchLog();
  jest.spyOn(socialSignIn.google, 'configure').mockImplementation(() => {
    throw new Error('No Google here');
  });
  const app = await startApp({ reader: 'registered' });
  expect([AuthSelectors.userEmail(app.getState()), logged('Google')]).toEqual([ANNA, ['Error: No Google here']]);
});
