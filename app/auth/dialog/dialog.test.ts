import { NavigationService } from '../../navigation';
import { hideAuth, showAuth, signInSuccess } from '../actions';
import { DialogStates } from '../dialogStates';
import { startStore } from '../testing/startStore';
import type { AuthUser } from '../types';

jest.mock('../identity/authProvider', () => ({
  NativeFirebaseAuthProvider: jest.requireActual('../testing/identity').provider,
}));
jest.mock('../../../platform/cookies', () => ({ cookies: { set: async () => {} } }));

const goBack = jest.fn();
const showing = (name: string) =>
  NavigationService.init({ getCurrentRoute: () => ({ name }), canGoBack: () => true, goBack } as never);

beforeEach(() => {
  jest.useFakeTimers();
  goBack.mockClear();
});
afterEach(() => jest.useRealTimers());

test.each([
  ['closes while it is in front', 'app/AuthDialog', 1],
  ['that the reader closed by its cross leaves the article open', 'app/ArticleTabs', 0],
])('the dialog %s', async (_, route, steps) => {
  const { store } = startStore();
  store.dispatch(showAuth({ mode: DialogStates.SignIn }));
  showing(route);
  store.dispatch(signInSuccess({ email: 'anna@readers.test' } as AuthUser));
  expect(goBack).toHaveBeenCalledTimes(steps);
  await jest.advanceTimersByTimeAsync(1000);
  expect(store.getState().auth.navigation.authVisible).toBe(false);
});

test('a request made while the last dialog closes is not forgotten with it', async () => {
  const { store } = startStore();
  store.dispatch(showAuth({ mode: DialogStates.SignIn, target: { type: 'old' } }));
  store.dispatch(hideAuth());
  await jest.advanceTimersByTimeAsync(500);
  store.dispatch(showAuth({ mode: DialogStates.SignUpComment, target: { type: 'new' } }));
  await jest.advanceTimersByTimeAsync(1000);
  expect(store.getState().auth.navigation).toMatchObject({ authVisible: true, target: { type: 'new' } });
});
