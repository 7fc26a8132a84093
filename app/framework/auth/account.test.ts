/** @jest-environment node */
// The whole store on the real clock, with the real identity library, its emulator and the twins.
import { runInThisContext } from 'node:vm';
import type { Persistor } from 'redux-persist';
import { startServices } from '../../../services/local/testing';
import type { Action, AppStore } from '../../core';
import type { AuthState } from '.';

jest.unmock('../../../platform/identity');

/**
 * The modules are required inside a function so that they load only when `beforeAll` calls it,
 * after the real `fetch` is in place and the services run. The types in the casts load nothing.
 * Where two modules export the same name, the later one wins.
 */
const load = () => {
  require('../../../product');
  return {
    ...(require('../../../start/modules') as typeof import('../../../start/modules')),
    ...(require('../../../start/targetConfig') as typeof import('../../../start/targetConfig')),
    ...(require('../../core/store/createStore') as typeof import('../../core/store/createStore')),
    ...(require('../../core/config') as typeof import('../../core/config')),
    ...(require('../providers') as typeof import('../providers')),
    ...(require('../subscriptions/slice') as typeof import('../subscriptions/slice')),
    ...(require('.') as typeof import('.')),
  };
};

let services: Awaited<ReturnType<typeof startServices>>;
let app: ReturnType<typeof load>;
let AuthActions: typeof app.AuthActions;
let store: AppStore;
/**
 * Undefined until the first `start`, which is why the calls on it are optional.
 */
let persistor: Persistor | undefined;

/**
 * Asks every 20 milliseconds and gives up after about a thousand tries, so some 20 seconds plus
 * the time of the checks. The condition may be asynchronous, and the error prints its source to
 * show which wait failed.
 */
const until = async (isSo: () => unknown) => {
  for (let tries = 0; !(await isSo()); tries += 1) {
    if (tries > 1000) throw new Error(`Waited in vain for ${isSo}`);
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
};
const state = () => store.getState().authentication;

/**
 * Called again, this acts as a restart of the app. The old persistor is paused and its pending
 * writes are flushed first, so the new store reads the last state from storage.
 */
const start = async () => {
  persistor?.pause();
  await persistor?.flush();
  ({ store, persistor } = app.createStore(app.moduleList));
  // The stored state must be back before the configuration and the start of the app act on the
  // store.
  await until(() => persistor?.getState().bootstrapped);
  app.indexConfig(app.builtInConfig as never);
  store.dispatch(app.ConfigActions.configFetchedFulfilled(app.builtInConfig as never));
  await app.initOrvoApp();
};

/** Gives the record once the request has had its outcome. */
const run = async <Payload>(request: (payload: Payload) => Action, payload: Payload, record: keyof AuthState) => {
  // Either outcome ends the wait, so a failed request doesn't throw and has to be judged by its
  // record. A request that calls neither would hang until Jest's own time limit.
  await new Promise<void>((done) => store.dispatch(request({ ...payload, onSuccess: done, onFail: done })));
  return state()[record];
};
const SUCCESS = { status: 'Success' };

const signOut = async () => {
  store.dispatch(AuthActions.signOut());
  await until(() => state().signOutInfo.status !== 'Busy');
};
/**
 * Success in `signInInfo` doesn't yet mean that the user is in the store, hence the second wait.
 * The expectation inside makes every use of this helper a check as well.
 */
const signIn = async (email: string, password: string) => {
  expect(await run(AuthActions.signInWithEmailAndPassword, { email, password }, 'signInInfo')).toEqual(SUCCESS);
  await until(() => state().user?.email === email);
};
const asNewReader = async () => {
  const reader = await services.ask<{ email: string; password: string }>('/readers', { kind: 'registered' });
  await signIn(reader.email, reader.password);
  return reader;
};
const codeMailedTo = async (address: string) => {
  const mails = await services.ask<{ to: string }[]>('/mails');
  // The mail is decoded as a whole, because the code may sit inside an encoded link, where its
  // equals sign reads %3D. If no mail went to the address, nothing matches and the fallback is
  // returned.
  const mail = decodeURIComponent(JSON.stringify(mails.find(({ to }) => to === address)));
  return /oobCode=([\w-]+)/.exec(mail)?.[1] ?? '';
};
/**
 * Takes the first text in the list and its first four characters as the PIN.
 */
const lastPin = async () => (await services.ask<{ text: string }[]>('/texts'))[0]?.text.slice(0, 4) ?? '';

// The order matters: `load` needs the real `fetch` and the running services, and `start` needs the
// loaded modules. The long limit covers the start of the services.
beforeAll(async () => {
  // Jest's global fetch is a phone's and never answers.
  Object.assign(globalThis, runInThisContext('({ fetch, Headers, Response })'));
  for (const level of ['log', 'warn', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  services = await startServices();
  await services.readers();
  app = load();
  ({ AuthActions } = app);
  await start();
}, 120_000);
// The tests share one store, so each must leave it without a signed-in reader.
afterEach(signOut);
// The persistor is paused before the services stop, so no further state is queued for writing.
afterAll(() => {
  persistor?.pause();
  services.stop();
});

test('a change of address is closed by the next sign-in, after a restart', async () => {
  const { email, password } = await asNewReader();
  const newEmail = 'moved@readers.test';
  // The request itself has succeeded at this point, but the record stays busy until a sign-in with
  // the new address closes the change.
  const busy = { status: 'Busy' };
  expect(await run(AuthActions.startUpdateEmail, { password, newEmail }, 'updateEmailInfo')).toEqual(busy);
  expect(await services.requests('v1UserLogupdaterequestPost')).toMatchObject([
    { body: { newEmailAddress: newEmail, paywallId: 2 } },
  ]);
  const oobCode = await codeMailedTo(newEmail);
  expect(await run(AuthActions.processUpdateEmail, { oobCode, newEmail: email }, 'updateEmailInfo')).toEqual(busy);
  // Processing the link signs the reader out, so the new address has to be used to come back.
  expect(state().user).toBeNull();

  // The new store knows of the open change only from storage. Without this restart the test would
  // pass even if the busy record weren't kept.
  await start();
  await signIn(newEmail, password);
  await until(() => state().updateEmailInfo.status !== 'Busy');
  expect(state().updateEmailInfo).toEqual(SUCCESS);
  // Exactly one closing request may be sent.
  expect(await services.requests('v1UserCompletecurrentrequestGet')).toHaveLength(1);
});

test('after a change that has failed a sign-in closes nothing', async () => {
  const { email, password } = await asNewReader();
  // The services keep the requests of earlier tests too, so the count taken here marks where this
  // test begins.
  const before = (await services.ask<{ operation: string }[]>('/requests')).length;
  const newEmail = 'other@readers.test';
  expect(await run(AuthActions.startUpdateEmail, { password: 'Wrong-123', newEmail }, 'updateEmailInfo')).toMatchObject(
    {
      errorMessage: expect.stringMatching(/^Please enter the correct email\/password/),
    },
  );
  const mismatch = await run(AuthActions.processUpdateEmail, { oobCode: 'any', newEmail }, 'updateEmailInfo');
  await signOut();
  await signIn(email, password);
  // The failed record must be the same after signing out and in again: a sign-in closes only a
  // change that is still busy.
  expect([mismatch, state().updateEmailInfo]).toEqual([{ status: 'Error', errorMessage: '' }, mismatch]);
  const since = (await services.ask<{ operation: string }[]>('/requests')).slice(before);
  // Neither the request for the change nor the one that closes it may have been sent.
  expect(since.filter(({ operation }) => operation.startsWith('v1User'))).toEqual([]);
});

test('a captured mobile number later resets the password', async () => {
  const { email } = await asNewReader();
  const mobileNumber = '+27835550199';
  const confirm = (otp: string) =>
    run(AuthActions.confirmCaptureMobileNumberOTP, { mobileNumber, otp }, 'confirmCaptureMobileNumberOTPInfo');
  expect(await run(AuthActions.sendCaptureMobileNumberOTP, { mobileNumber }, 'sendCaptureMobileNumberOTPInfo')).toEqual(
    SUCCESS,
  );
  // Five digits can't equal the four-digit PIN by chance. The right PIN must still be accepted
  // after this wrong one.
  expect(await confirm('00000')).toMatchObject({ errorMessage: 'Please enter the correct OTP or send a new OTP.' });
  expect(await confirm(await lastPin())).toEqual(SUCCESS);
  // The reset has to work for somebody who isn't signed in, with the captured number as the only
  // link to the account.
  await signOut();

  await run(AuthActions.sendResetPasswordOTP, { mobileNumber }, 'sendResetPasswordOTPInfo');
  // The next step gets nothing but the new password, so it relies on what this confirmation has
  // left behind.
  await run(AuthActions.confirmResetPasswordOTP, { mobileNumber, otp: await lastPin() }, 'confirmResetPasswordOTPInfo');
  expect(await run(AuthActions.completeResetPassword, { newPassword: 'Kokerboom-7' }, 'updatePasswordInfo')).toEqual(
    SUCCESS,
  );
  await signOut();
  // Signing in with the new password is the real proof that the reset reached the account.
  await signIn(email, 'Kokerboom-7');
});

test('a new reader registers, has a link checked, proves who they are and gets a new token', async () => {
  const reader = { email: 'nomsa@readers.test', password: 'Kokerboom-7' };
  expect(await run(AuthActions.registerWithEmailAndPassword, reader, 'registerInfo')).toEqual(SUCCESS);
  await run(AuthActions.sendVerificationEmail, {}, 'sendVerificationEmailInfo');
  const check = (oobCode: string) =>
    run(AuthActions.confirmVerificationEmail, { oobCode }, 'confirmVerificationEmailInfo');
  expect(await check('none')).toMatchObject({ errorMessage: 'This link is invalid, or has already been used' });
  expect(await check(await codeMailedTo(reader.email))).toMatchObject(SUCCESS);
  // The same credentials as at registration must be accepted while the reader is still signed in.
  expect(await run(AuthActions.reauthenticateWithEmailAndPassword, reader, 'reauthenticateInfo')).toEqual(SUCCESS);

  // The emulator's tokens differ by their second.
  await new Promise((resolve) => setTimeout(resolve, 1100));
  // Kept for comparison, because a success status alone wouldn't show that the token has changed.
  const old = state().user?.token;
  store.dispatch(AuthActions.refreshToken());
  await until(() => state().refreshTokenInfo.status === 'Success' && state().user?.token !== old);
  // The new token must also have reached the request headers, or later calls would go out with the
  // old one. `emailVerified` is still false, as the link has only been checked.
  expect(state().user).toMatchObject({ emailVerified: false, token: store.getState().capi.headers.qduat });
});

// Apple hands over the reader's name only at the first authorisation, so the second round checks
// that signing in works without it.
test('the emulator takes Apple’s token, at the first authorisation and at the next', async () => {
  for (const _ of ['first', 'next']) {
    expect(await run(AuthActions.signInWithApple, {}, 'signInInfo')).toEqual(SUCCESS);
    await until(() => state().user?.signInProvider === 'apple');
    await signOut();
  }
});

test('a promotion is checked for anybody, and then for the reader', async () => {
  await asNewReader();
  const code = { promoCode: 'summer49', paymentTypeId: 4 };
  const promotions = () => store.getState().subscriptions.promotions;
  // The general check must be through before the reader's own check is sent; each one sets a flag
  // of its own.
  store.dispatch(app.SubscriptionActions.validatePromotion(code));
  await until(() => promotions().isValidated);
  store.dispatch(app.SubscriptionActions.validateUserPromotion(code));
  await until(() => promotions().isEligible);
  // The second check must leave the result of the first in place, and the end date must be a
  // `Date` rather than text.
  expect(promotions()).toMatchObject({
    ...code,
    errorMessage: null,
    validatedPromotion: { isActive: true, endDate: expect.any(Date) },
  });
});
