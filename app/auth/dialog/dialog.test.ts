/*
 * Drives the auth dialog through the store of a started app. Actions go in, and the checks read
 * the `auth.navigation` state, the calls of a fake `goBack` or the types of the dispatched
 * actions. The tests render no screen themselves, so `showing` tells the navigation service what
 * is in front. The waits let the delayed part of a closing or a sign-out run out.
 */
import { network, startApp, wait } from '../../../start/testing';
import { NavigationService } from '../../navigation';
import { hideAuth, showAuth, signInSuccess, signOut } from '../actions';
import { DialogStates } from '../dialogStates';
import type { AuthUser } from '../types';

const goBack = jest.fn();
/**
 * The cast lets three methods pass for a whole navigator. Steps back end in `goBack`, where they
 * can be counted.
 */
const showing = (name: string) =>
  NavigationService.init({ getCurrentRoute: () => ({ name }), canGoBack: () => true, goBack } as never);

beforeEach(() => {
  // The cases share one mock: without this, the step of the first would count against the 0 of the
  // second.
  goBack.mockClear();
});

test.each([
  ['closes while it is in front', 'app/AuthDialog', 1],
  ['that the reader closed by its cross leaves the article open', 'app/ArticleTabs', 0],
])('the dialog %s', async (_, route, steps) => {
  const { store } = await startApp();
  store.dispatch(showAuth({ mode: DialogStates.SignIn }));
  // Set after the opening and before the success, so that the success meets the route of its case.
  showing(route);
  store.dispatch(signInSuccess({ email: 'anna@readers.test' } as AuthUser));
  // Checked without a wait: the step back has to fall within the dispatch, while `authVisible` has
  // a second to follow.
  expect(goBack).toHaveBeenCalledTimes(steps);
  await wait(1000);
  expect(store.getState().auth.navigation.authVisible).toBe(false);
});

test('a request made while the last dialog closes is not forgotten with it', async () => {
  const { store } = await startApp();
  store.dispatch(showAuth({ mode: DialogStates.SignIn, target: { type: 'old' } }));
  store.dispatch(hideAuth());
  await wait(500);
  store.dispatch(showAuth({ mode: DialogStates.SignUpComment, target: { type: 'new' } }));
  await wait(1000);
  expect(store.getState().auth.navigation).toMatchObject({ authVisible: true, target: { type: 'new' } });
});

test.each([
  ['made before it is forgotten', undefined],
  ['made since it began stays', { type: 'new' }],
])('at the end of a sign-out a request %s', async (_, target) => {
  // The held answer keeps the sign-out unfinished, so that a new request can come in between.
  const farewells = network.hold('DELETE /v1/session');
  const { store } = await startApp({ reader: 'registered' });
  store.dispatch(showAuth({ mode: DialogStates.SignIn, target: { type: 'old' } }));
  store.dispatch(signOut());
  await wait(3000);
  if (target) store.dispatch(showAuth({ mode: DialogStates.SignUpGeneral, target }));
  await farewells[0]?.answer({});
  await wait(1000);
  expect(store.getState().auth.navigation).toMatchObject({ authVisible: Boolean(target) });
  // Without a new request the old target must be gone as well, not merely hidden.
  expect(store.getState().auth.navigation.target).toEqual(target);
});

test.each([
  ['who subscribes may cancel', DialogStates.CancelSubscription, { zq_subscribed: 'true' }, 1],
  ['whose subscription is paused is asked to reactivate it', DialogStates.SignUpGeneral, { zq_suspended: 'true' }, 1],
  ['who is signed in may sign in as another', DialogStates.SignIn, { zq_registered: 'true' }, 1],
])('a reader %s', async (_, mode, reader, opened) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const { store, typesSince } = await startApp({ reader });
  store.dispatch(showAuth({ mode }));
  // Exactly one navigation: the request is neither turned down nor carried out twice.
  expect(typesSince().filter((type) => type === 'navigation/NAVIGATE')).toHaveLength(opened);
});
