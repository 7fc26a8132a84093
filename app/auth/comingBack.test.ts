import { ANNA, identity, network, restartApp, startApp, type TestApp, wait } from '../../start/testing';
import { AuthActions } from '../framework/auth';
import { reauthenticateSocialWithAction, signInWithGoogle } from './actions';

const BEN = 'ben@readers.test';

const readerOf = (app: TestApp) => app.getState().auth.user?.email;
const inGoogleSheet = (email: string) => network.answer('GET /answers/social%20sign-in/google', { data: { email } });

beforeEach(() => {
  for (const method of ['warn', 'error'] as const) jest.spyOn(console, method).mockImplementation(() => {});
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
    await fail();
    const again = await restartApp();
    await wait(2000);
    expect(readerOf(again)).toBeUndefined();
  });
});

test('the Google account of the reader who is signed in stays, to prove who they are', async () => {
  const app = await startApp();
  identity.addAccount(ANNA);
  inGoogleSheet(ANNA);
  app.dispatch(signInWithGoogle());
  await wait(2000);
  identity.failNext('signInWithCredential', 'auth/network-request-failed');
  app.dispatch(signInWithGoogle());
  await wait(2000);
  app.dispatch(reauthenticateSocialWithAction({ socialAuthProviderType: 'google.com', action: { type: 'asked/FOR' } }));
  await wait();
  expect(app.typesSeen()).toContain('asked/FOR');
});
