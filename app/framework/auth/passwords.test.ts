import { ANNA, type Answer, identity, network, restartApp, startApp, type TestApp, wait } from '../../../start/testing';
import type { Action } from '../../core';
import { watchLog } from '../testing';
import { AuthActions } from '.';

const NEW = 'Kokerboom-7';
const mobileNumber = '+27821234567';
const CHECK_PIN = 'POST /v1/authentication/authenticate';

const run = async (app: TestApp, action: Action) => {
  app.dispatch(action);
  await wait(100);
  return app.getState().authentication;
};
const complete = (app: TestApp, newPassword: string) =>
  run(app, AuthActions.completeResetPassword({ newPassword, onSuccess: () => [{ type: 'test/done' }] }));
const password = () => identity.accounts.get(ANNA)?.password;

const openLink = async (app: TestApp) => {
  await run(app, AuthActions.sendResetPasswordEmail({ email: ANNA }));
  const oobCode = identity.mails.at(-1)?.code;
  return run(app, AuthActions.prepareConfirmResetPasswordEmail({ oobCode, didDeepLink: true }));
};
const confirmPin = async (app: TestApp) => {
  network.answer(CHECK_PIN, { data: { success: true, token: identity.customTokenFor(ANNA) } });
  await run(app, AuthActions.prepareConfirmResetPasswordOTP());
  return run(app, AuthActions.confirmResetPasswordOTP({ mobileNumber, otp: '1234' }));
};

let app: TestApp;
beforeEach(async () => {
  watchLog();
  identity.addAccount(ANNA);
  app = await startApp();
});
afterEach(() => jest.restoreAllMocks());

describe.each([
  ['a link', openLink, confirmPin, 'confirmResetPasswordEmailInfo', null],
  ['a PIN', confirmPin, openLink, 'updatePasswordInfo', ANNA],
] as const)('a reset by %s', (_, thisWay, otherWay, record, signedIn) => {
  test('forgets the other way’s code, and sets only a password that keeps the rules', async () => {
    await otherWay(app);
    const { confirmResetPasswordEmailInfo: link, confirmResetPasswordOTPInfo: pin } = await thisWay(app);
    expect([link.oobCode, pin.customToken].filter(Boolean)).toHaveLength(1);
    for (const weak of ['', 'long but weak']) {
      expect((await complete(app, weak))[record]).toMatchObject({ status: 'Error', errorMessage: 'Invalid password' });
    }
    expect([password(), identity.provider.currentUser()]).toEqual([identity.PASSWORD, null]);

    const state = await complete(app, NEW);
    expect([state[record].status, password(), state.user?.email ?? null]).toEqual(['Success', NEW, signedIn]);
    expect(app.payloadsOf('test/done')).toHaveLength(1);
  });

  test('starts anew after a restart', async () => {
    await thisWay(app);
    const again = await restartApp();
    await complete(again, NEW);
    expect(again.typesSeen()).toEqual([AuthActions.completeResetPassword.type]);
  });
});

test('a password that fails after the PIN’s sign-in leaves nobody signed in, and the token serves again', async () => {
  await confirmPin(app);
  identity.failNext('updatePassword', 'auth/internal-error');
  expect(await complete(app, NEW)).toMatchObject({
    user: null,
    updatePasswordInfo: { errorMessage: 'An error has occurred. Please try again.' },
  });
  expect([(await complete(app, NEW)).updatePasswordInfo.status, password()]).toEqual(['Success', NEW]);
});

test.each<[string, Answer, string]>([
  ['a wrong PIN', { data: { error: 'OtpVerificationFailed' } }, 'Please enter the correct OTP or send a new OTP.'],
  ['another reason', { data: { success: false, error: 'constructor' } }, ''],
  ['no token', { data: { success: true } }, ''],
  ['a 500', { status: 500 }, ''],
])('a confirmation with %s fails', async (_, answer, errorMessage) => {
  network.answer(CHECK_PIN, answer);
  const state = await run(app, AuthActions.confirmResetPasswordOTP({ mobileNumber, otp: '1' }));
  expect(state.confirmResetPasswordOTPInfo).toEqual({ status: 'Error', errorMessage });
  expect(network.requests.at(-1)?.body).toEqual({ paywallId: 2, phoneNumber: mobileNumber, otp: '1' });
});

test.each([
  [{ success: false }, 'Success'],
  [{ success: true, error: 'PhoneNumberNotFound' }, 'Error'],
  ['', 'Error'],
])('the answer %j to the wish for a PIN counts as %s', async (data, status) => {
  network.answer('POST /v1/authentication/sendotp', { data });
  expect((await run(app, AuthActions.sendResetPasswordOTP({ mobileNumber }))).sendResetPasswordOTPInfo.status).toBe(
    status,
  );
});

test.each([
  ['wish for a PIN', 'POST /v1/authentication/sendotp', AuthActions.sendResetPasswordOTP, 'sendResetPasswordOTPInfo'],
  ['PIN', CHECK_PIN, AuthActions.confirmResetPasswordOTP, 'confirmResetPasswordOTPInfo'],
] as const)('a %s that gets no answer fails after half a minute', async (_, call, request, record) => {
  network.hold(call);
  await run(app, request({ mobileNumber, otp: '1234' }));
  await wait(30_000);
  expect(app.getState().authentication[record].status).toBe('Error');
});

test('the criteria follow the typing after a pause of 125 ms', async () => {
  const results = () =>
    app
      .payloadsOf(AuthActions.validatePasswordCompleted.type)
      .map(({ result }) => result.map(({ isValid }: { isValid: boolean }) => isValid));
  app.dispatch(AuthActions.prepareValidatePassword());
  await wait(125);
  expect(results()).toEqual([[false, false, false]]);

  for (const typed of ['A', 'Abc', 'Abc\nabcdefg\\']) {
    await wait(50);
    app.dispatch(AuthActions.validatePassword({ password: typed }));
  }
  await wait(124);
  expect(results()).toHaveLength(1);
  await wait(1);
  expect(results().slice(1)).toEqual([[true, true, true]]);
  expect(app.getState().authentication.validatePasswordInfo.result?.[0]?.description).toBe(
    'At least 8 characters (a-z)',
  );
});
