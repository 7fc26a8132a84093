/*
 * Runs the errands that involve a mail through a whole test app: resetting a password, verifying
 * an address and changing it. A typical test starts the app, has the fake identity provider send a
 * mail, then opens its link or dispatches the matching action. It checks what the reader sees,
 * what the store holds and whether the code was used. Failures, delays and held answers have to be
 * set up before the step they affect. Several tests let a second reader sign in halfway, to show
 * that unfinished work of the first doesn't reach them.
 */
import { ANNA, identity, network, restartApp, startApp, type TestApp, wait } from '../../start/testing';
import { NavigationService, RouteNames } from '../navigation';
import { deepLink } from '../navigation/links';
import { confirmedPasswordReset, forgotPassword, setIsRegistering, signInWithEmail, signOut } from './actions';
import { UserActions } from './emailChange';

/**
 * This text and the next are compared in full, so a changed wording in the app fails these tests.
 */
const OOPS = 'Oops, something went wrong. Please try again.';
const USED = 'This link is invalid, or has already been used';
const NEW_ADDRESS = 'anna+news@readers.test';
const password = 'Kokerboom-7';

/**
 * By default the link belongs to the latest mail at the moment of the call, so it has to be built
 * after the mail was sent. Passing a code and an address gives a link that no mail contains.
 */
const linkOf = (mode: string, { code, to } = identity.mails.at(-1) ?? { code: '', to: '' }) =>
  `https://id.example/action?${new URLSearchParams({ mode, oobCode: code, email: to })}`;
/**
 * A later mail changes the answer. A test that needs an earlier code has to keep it in a variable
 * first.
 */
const lastCode = () => identity.mails.at(-1)?.code ?? '';
const opened = (app: TestApp) => app.payloadsOf(RouteNames.NAVIGATE).map(({ route }) => route);
const notices = (app: TestApp) =>
  app.payloadsOf('profile/UPDATE_CURRENT_VERIFICATION_NOTICE_ACTION').map(({ notice }) => notice);

const goBack = jest.fn();
/**
 * Puts one screen in front. Going back is possible from it, so the goBack mock shows whether the
 * app has closed that screen.
 */
const showing = (key: string) =>
  NavigationService.init({ getCurrentRoute: () => ({ key, name: key }), canGoBack: () => true, goBack } as never);

// The goBack mock is shared by the whole suite, so its calls are cleared to keep each count to its
// own test.
beforeEach(() => {
  goBack.mockClear();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

describe('a forgotten password', () => {
  // The mail is requested in here, so a failure meant for it has to be set with failNext before
  // this is called.
  const asked = async () => {
    const app = await startApp();
    identity.addAccount(ANNA);
    app.dispatch(forgotPassword(ANNA));
    await wait();
    return app;
  };

  // An unknown address is the quiet case: the failed action is dispatched, but no snackbar is
  // expected.
  test.each([
    ['auth/too-many-requests', ['Too many unsuccessful sign in attempts. Please try again later.']],
    ['auth/network-request-failed', [OOPS]],
    ['auth/user-not-found', []],
  ])('a mail that fails with %s says %j', async (code, said) => {
    identity.failNext('sendPasswordResetEmail', code);
    const app = await asked();
    expect(app.typesSeen()).toContain('auth/FORGOT_PASSWORD_FAILED');
    expect(app.snackbars).toEqual(said);
  });

  test('the link signs in with the new password, once, and not as a registration', async () => {
    const app = await asked();
    // Set beforehand so that the last expectation means something: even with the registering flag
    // on, the reset must not lead to the screen for a new subscriber's mobile number.
    app.dispatch(setIsRegistering(true));
    await deepLink(linkOf('resetPassword'));
    // Opening the link only puts mode, code and address into the navigation state. The password is
    // set by the dispatches below.
    const { mode, oobCode, email } = app.getState().auth.navigation;
    expect(mode).toBe('RESET_PASSWORD');
    // The first round uses up the code and signs in. The second sends the same code again and
    // fails, yet the reader stays signed in.
    for (const _ of [1, 2]) {
      app.dispatch(confirmedPasswordReset({ oobCode, email, password }));
      await wait(3000);
    }
    expect(app.getState().auth.user?.email).toBe(ANNA);
    expect(app.snackbars).toEqual(['Your password was created, now please sign in.', USED]);
    expect(app.payloadsOf('auth/CONFIRMED_PASSWORD_RESET_FAILED')).toEqual([USED]);
    expect(opened(app)).not.toContain(RouteNames.EnterMobileNumberNewSubscriber);
  });

  // These resets carry a token instead of a code and an address. A made-up token has to leave the
  // account's old password in place.
  test.each([
    [identity.customTokenFor(ANNA), password, 'Your password was created.'],
    ['made-up', identity.PASSWORD, OOPS],
  ])('with the token %s the password is %s', async (token, kept, said) => {
    const app = await asked();
    app.dispatch(confirmedPasswordReset({ oobCode: '', email: '', token, password }));
    await wait(1000);
    expect([identity.accounts.get(ANNA)?.password, app.snackbars]).toEqual([kept, [said]]);
  });
});

// The first reader's profile registration is held open while Ben signs in, and is answered only
// then. Ben has to remain the user and keep his own password, although the reset was still under
// way when he arrived.
test('a reset by PIN that lasts sets no other reader’s password', async () => {
  const app = await startApp();
  const ben = 'ben@readers.test';
  identity.addAccount('new@readers.test', {});
  // The hold has to be in place before the dispatch. Its first request is read further down, after
  // the wait that lets it arrive.
  const profiles = network.hold('POST /v1/profile/register');
  const token = identity.customTokenFor('new@readers.test');
  app.dispatch(confirmedPasswordReset({ oobCode: '', email: '', token, password }));
  await wait(1000);
  await app.signIn('registered', ben);
  await profiles[0]?.answer({});
  await wait(1000);
  expect([app.getState().auth.user?.email, identity.accounts.get(ben)?.password]).toEqual([ben, identity.PASSWORD]);
});

describe('verifying the address', () => {
  // The account is made unverified before the sign-in, so the user who reaches the store is
  // unverified as well. The verification mail is sent only once that sign-in has had two seconds
  // to settle.
  const asked = async () => {
    const app = await startApp();
    identity.addAccount(ANNA).emailVerified = false;
    app.dispatch(signInWithEmail(ANNA, identity.PASSWORD));
    await wait(2000);
    app.dispatch(UserActions.sendEmailVerification(ANNA, true, 'verify'));
    await wait();
    return app;
  };
  const isVerified = (app: TestApp) => app.getState().auth.user?.emailVerified;

  // The limit is exact. After 999 ms the dialog is closed but no notice has been given, and one
  // millisecond later both notices are there.
  test('the link closes the dialog, and a second later the notice turns from waiting to success', async () => {
    const app = await asked();
    expect(opened(app)).toEqual([RouteNames.VerifyEmailDialog]);
    // Without the dialog in front, the goBack count below couldn't show that the link closes it.
    showing(RouteNames.VerifyEmailDialog);
    await deepLink(linkOf('verifyEmail'));
    await wait(999);
    expect([goBack.mock.calls.length, notices(app)]).toEqual([1, []]);
    await wait(1);
    expect([notices(app), isVerified(app)]).toEqual([['loading', 'success'], true]);
  });

  test('a mail that fails says so and opens nothing', async () => {
    identity.failNext('sendEmailVerification', 'auth/network-request-failed');
    const app = await asked();
    expect([app.snackbars, opened(app), app.getState().user.emailActionDetails]).toEqual([[OOPS], [], undefined]);
  });

  test('a mail that is sent once its reader has left opens nothing for the next one', async () => {
    const send = identity.provider.sendEmailVerification;
    jest.spyOn(identity.provider, 'sendEmailVerification').mockImplementationOnce(async (user) => {
      await new Promise((done) => setTimeout(done, 5000));
      return send(user);
    });
    const app = await asked();
    // The mail is still five seconds away, so the sign-out and Ben's sign-in both fall between the
    // request and its sending. The mail does go out, hence the count of one, but it must open no
    // dialog and leave no request in Ben's state.
    app.dispatch(signOut());
    await app.signIn('registered', 'ben@readers.test');
    await wait(5000);
    expect([identity.mails.length, opened(app), app.getState().user.emailActionDetails]).toEqual([1, [], undefined]);
  });

  // The rows hold functions and not finished links, because the accounts and mails they use exist
  // only while the test runs.
  test.each([
    ['a made-up code', () => linkOf('verifyEmail', { code: 'made-up', to: ANNA })],
    ['no code', () => 'https://id.example/action?mode=verifyEmail'],
    [
      "another reader's code",
      () => {
        const { uid, email } = identity.addAccount('ben@readers.test');
        // Ben's mail becomes the last one, so linkOf takes its code. That code is valid for his
        // account, but Anna is the one signed in.
        identity.mails.push({ operation: 'VERIFY_EMAIL', to: email ?? '', code: 'bens', uid, state: 'valid' });
        return linkOf('verifyEmail');
      },
    ],
  ])('a link with %s applies nothing, and the next one works', async (_, link) => {
    const app = await asked();
    await deepLink(link());
    await wait(1000);
    expect([notices(app), isVerified(app)]).toEqual([['loading', 'error'], false]);
    // A refused link must not use up a code, and that includes Ben's valid one.
    expect(identity.mails.filter(({ state }) => state === 'used')).toEqual([]);

    // The new mail is now the last, so the next linkOf yields a code that belongs to Anna.
    app.dispatch(UserActions.sendEmailVerification(ANNA, false, 'verify'));
    await wait();
    await deepLink(linkOf('verifyEmail'));
    await wait(1000);
    expect(isVerified(app)).toBe(true);
  });

  test('an address that was verified elsewhere counts as such from the next start on', async () => {
    expect(isVerified(await asked())).toBe(false);
    // Adding the address again gives it a verified account, as if the link had been opened on
    // another device. The restart is what brings this into the app.
    identity.addAccount(ANNA);
    const again = await restartApp();
    await wait(1000);
    expect(isVerified(again)).toBe(true);
    // The other direction isn't taken over: the account is unverified again, yet after another
    // restart the reader still counts as verified.
    identity.addAccount(ANNA).emailVerified = false;
    const third = await restartApp();
    await wait(1000);
    expect(isVerified(third)).toBe(true);
  });

  // The foreign link makes the app forget that a verification was asked for. The genuine link
  // after it goes straight to the error, without the loading notice, and verifies nothing.
  test('any other link forgets the request', async () => {
    const app = await asked();
    await deepLink('https://elsewhere.example/', async () => undefined);
    await deepLink(linkOf('verifyEmail'));
    await wait(1000);
    expect([notices(app), isVerified(app)]).toEqual([['error'], false]);
  });

  // While nobody is signed in, the link leads to the sign-in and gives no notice. After the
  // sign-in the waiting verification is applied and its details are removed from the store.
  test('signed out, the link waits for the sign-in', async () => {
    const app = await asked();
    app.dispatch(signOut());
    await wait(2000);
    await deepLink(linkOf('verifyEmail'));
    expect([app.getState().auth.navigation.mode, notices(app)]).toEqual(['SIGN_IN', []]);
    app.dispatch(signInWithEmail(ANNA, identity.PASSWORD));
    await wait(3000);
    expect([isVerified(app), app.getState().user.emailActionDetails]).toEqual([true, undefined]);
  });
});

describe('changing the address', () => {
  // Asks for the change with the given password and screen in front, by default the right password
  // and the form itself. The profile service answers with success unless a test sets another
  // answer afterwards.
  const asked = async (currentPassword = identity.PASSWORD, inFront: string = RouteNames.ChangeEmailDialog) => {
    network.answer(/v1\/user\//, { data: { success: true } });
    const app = await startApp({ reader: 'registered' });
    showing(inFront);
    app.dispatch(UserActions.requestUpdateEmail({ email: NEW_ADDRESS, currentPassword }));
    await wait(1000);
    return app;
  };
  const signInPrompts = (app: TestApp) => app.typesSeen().filter((type) => type === 'auth/SHOW_AUTH').length;

  test('it outlives the sign-out, and only the new address completes it', async () => {
    const app = await asked();
    expect([goBack.mock.calls.length, opened(app)]).toEqual([1, [RouteNames.VerifyEmailDialog]]);
    await deepLink(linkOf('verifyAndChangeEmail'));
    await wait(1000);
    expect(app.payloadsOf(RouteNames.NAVIGATE).at(-1)).toMatchObject({ data: { oobCode: lastCode() } });

    // Applying the change ends Anna's session: the user is null afterwards, and the address isn't
    // filled into the sign-in form.
    app.dispatch(UserActions.verifyChangeEmailAction({ oobCode: lastCode() }));
    await wait(2000);
    expect(app.getState().auth).toMatchObject({ user: null, autofillForm: { email: '' } });
    await app.signIn('registered', 'ben@readers.test');
    app.dispatch(signOut());
    await wait(2000);
    // Up to here there have been two sign-outs and two prompts to sign in. Ben's sign-in has not
    // completed the change, as the missing snackbar shows.
    expect([signInPrompts(app), app.snackbars]).toEqual([2, []]);

    app.dispatch(signInWithEmail(NEW_ADDRESS, identity.PASSWORD));
    await wait(2000);
    app.dispatch(signOut());
    await wait(2000);
    // Still two prompts: with the change completed, this third sign-out brings up no dialog.
    expect([signInPrompts(app), app.snackbars]).toEqual([2, ['Your email address was successfully updated.']]);
    // One call for each stage, in this order, although another reader came and went between the
    // second and the third.
    expect(network.calls(/v1\/user\//)).toEqual([
      'POST /v1/user/logupdaterequest',
      'GET /v1/user/executecurrentrequest',
      'GET /v1/user/completecurrentrequest',
    ]);
  });

  test('its link, pressed again while it is applied and before that sign-in, isn’t applied once more', async () => {
    const app = await asked();
    app.dispatch(UserActions.verifyChangeEmailAction({ oobCode: lastCode() }));
    // The first round opens the link right after the change was confirmed, the second two seconds
    // later, when the reader has been signed out.
    for (const _ of ['still here', 'signed out']) {
      await deepLink(linkOf('verifyAndChangeEmail'));
      await wait(2000);
    }
    app.dispatch(signInWithEmail(NEW_ADDRESS, identity.PASSWORD));
    await wait(2000);
    expect(app.snackbars).toEqual(['Your email address was successfully updated.']);
    expect(opened(app)).not.toContain(RouteNames.VerifyChangeEmail);
    expect(app.getState().user.emailActionDetails).toBeUndefined();
  });

  test('a change that was never completed doesn’t swallow the link of the next one', async () => {
    const app = await asked();
    app.dispatch(UserActions.verifyChangeEmailAction({ oobCode: lastCode() }));
    await wait(2000);
    // Set after the general success in asked, so the completion fails from here on. The first
    // change therefore stays uncompleted while the next one is requested.
    network.answer(/completecurrentrequest/, { status: 500 });
    app.dispatch(signInWithEmail(NEW_ADDRESS, identity.PASSWORD));
    await wait(2000);
    app.dispatch(UserActions.requestUpdateEmail({ email: 'third@readers.test', currentPassword: identity.PASSWORD }));
    await wait(1000);
    app.dispatch(signOut());
    await wait(2000);
    // This link comes from the mail for the third address. It is opened while signed out, so its
    // screen can appear only after the sign-in that follows.
    await deepLink(linkOf('verifyAndChangeEmail'));
    app.dispatch(signInWithEmail(NEW_ADDRESS, identity.PASSWORD));
    await wait(2000);
    expect(opened(app)).toContain(RouteNames.VerifyChangeEmail);
  });

  // The last value is the number of snackbars. The form shows the message itself and needs none,
  // while the verification dialog needs one.
  test.each([
    ['the form has it under the field', RouteNames.ChangeEmailDialog, 0],
    ['a resend has it in a snackbar', RouteNames.VerifyEmailDialog, 1],
  ])('a wrong password mails nothing: %s', async (_, inFront, snackbars) => {
    const app = await asked('not it', inFront);
    // The message is in the store for both screens, and only the snackbar differs.
    expect(app.getState().user).toMatchObject({
      updateRequestStatus: null,
      updateRequestErrorMessage: expect.stringContaining('correct email/password'),
    });
    expect([identity.mails, goBack.mock.calls, app.snackbars.length]).toEqual([[], [], snackbars]);
  });

  // Longer than the waits in asked, so the password check ends only after the hand-over.
  const later = () => new Promise<void>((done) => setTimeout(done, 20_000));
  const BEN = 'ben@readers.test';
  const handOver = async (app: TestApp) => {
    app.dispatch(signOut());
    await app.signIn('registered', BEN);
  };

  test('a password that is checked once its reader has left changes nothing of the next one', async () => {
    // The spy has to come first, because asked already sends the request that checks the password.
    jest.spyOn(identity.provider, 'reauthenticate').mockImplementationOnce(later);
    const app = await asked();
    await handOver(app);
    await wait(20_000);
    expect([identity.mails, network.calls(/v1\/user\//), opened(app)]).toEqual([[], [], []]);
    expect(app.getState().user.updateRequestStatus).toBeNull();
  });

  test('the dialog with the password doesn’t open once its reader has left', async () => {
    const app = await asked(identity.PASSWORD, RouteNames.StreamsTab);
    app.since();
    app.dispatch(UserActions.requestUpdateEmail({ email: NEW_ADDRESS, currentPassword: identity.PASSWORD }));
    // The hand-over starts half a second into the second request, before the dialog is due.
    await wait(500);
    await handOver(app);
    expect([opened(app), app.getState().user.updateRequestStatus]).toEqual([[], null]);
  });

  test('a change that the profile service carries out late is applied, and the next reader stays', async () => {
    const app = await asked();
    // The service's answer is held until Ben has signed in. By then the change has been carried
    // out there, so it must still be applied at the provider: the code ends as used. Ben stays
    // signed in, and the new address is kept for the sign-in that will complete the change.
    const [executing] = [network.hold(/executecurrentrequest/)];
    app.dispatch(UserActions.verifyChangeEmailAction({ oobCode: lastCode() }));
    await wait();
    await handOver(app);
    // The request is still unanswered here, but Ben must not find the loading state it began with.
    expect(app.getState().user.isVerifyRequestLoading).toBe(false);
    await executing[0]?.answer({ data: { success: true } });
    await wait(2000);
    expect(identity.mails.at(-1)?.state).toBe('used');
    expect(app.getState()).toMatchObject({
      auth: { user: { email: BEN } },
      user: { currentUpdateEmailRequestDetails: { email: NEW_ADDRESS } },
    });
  });

  // Anna's code is valid, but Ben is signed in when it is used. The refusal comes before the
  // profile service is asked to carry out anything, and the code stays valid for Anna.
  test("another reader's link changes neither account", async () => {
    const app = await asked();
    const code = lastCode();
    await handOver(app);
    app.dispatch(UserActions.verifyChangeEmailAction({ oobCode: code }));
    await wait(2000);
    expect(app.getState().user).toMatchObject({ isVerifyRequestLoading: false, verifyRequestErrorMessage: USED });
    expect([network.calls(/executecurrentrequest/), identity.mails.at(-1)?.state]).toEqual([[], 'valid']);
  });

  // Confirming a valid code signs the reader out. A made-up one has to be refused before that
  // point, so Anna stays signed in.
  test('a made-up code signs nobody out', async () => {
    const app = await asked();
    app.dispatch(UserActions.verifyChangeEmailAction({ oobCode: 'made-up' }));
    await wait(2000);
    expect(app.getState().user).toMatchObject({ isVerifyRequestLoading: false, verifyRequestErrorMessage: USED });
    expect(app.getState().auth.user?.email).toBe(ANNA);
  });

  // Both links are opened while signed out. The recovery link leaves nothing waiting, while the
  // change is kept with its type, code and address, and its screen comes last, after the sign-in.
  test('signed out, its link waits with its address, and a recovery link does not', async () => {
    const app = await startApp();
    await deepLink(linkOf('recoverEmail', { code: 'back', to: ANNA }));
    await deepLink(linkOf('verifyAndChangeEmail', { code: 'on', to: NEW_ADDRESS }));
    await wait(1000);
    expect(app.getState().user.emailActionDetails).toEqual({ type: 'update', oobCode: 'on', email: NEW_ADDRESS });
    await app.signIn();
    expect(opened(app)).toEqual([RouteNames.AuthDialog, RouteNames.RollbackEmailDialog, RouteNames.VerifyChangeEmail]);
  });

  // With both addresses present, previousEmail is the one shown. With only email, that one is
  // shown instead.
  test.each([
    [{ email: ANNA, previousEmail: NEW_ADDRESS }, NEW_ADDRESS],
    [{ email: ANNA }, ANNA],
  ])('a recovery code with %j tells of a change to %s', async (data, shown) => {
    const app = await startApp();
    app.dispatch(UserActions.receiveActionCodeInfo({ actionCodeInfo: { operation: 'RECOVER_EMAIL', data } }));
    expect(app.getState().user.newEmailAddressFromActionCode).toBe(shown);
  });
});
