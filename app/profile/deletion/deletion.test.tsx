/*
 * Drives the whole deletion through the real screens, with the network answered by hand, and
 * checks which requests go out, which screen ends up in front and who is still signed in. The
 * helpers build on each other: pay sets the account summary, openDetails starts the app on the
 * profile page, toSurvey gives consent, and deleteWithPassword completes the survey. Since
 * openDetails loads the account, pay has to come before it, or be followed by a new request for
 * the subscription details. Several tests hold an answer back, to see what happens when the reader
 * leaves first.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { network, startApp, type TestApp, wait } from '../../../start/testing';
import { PASSWORD } from '../../../start/testing/identity';
import { getUser, KorvaneAuth, signOut, userChanged } from '../../auth';
import { READY_FOR_DISPLAY } from '../../core';
import { getNavigator, navigateBack, RouteActions, RouteNames } from '../../navigation';
import { Navigator } from '../../navigation/ui';
import { MyProfileDetailsScreen } from '../details/MyProfileDetailsScreen';
import { DeleteProfileConfirmationModal } from './DeleteProfileConfirmationModal';
import { DPSurveyModal } from './DPSurveyModal';
import { DPErrorNoticeModal, DPLoaderModal } from './notices';

const CANCEL = 'POST /v1/subscription/account/cancel';
const DELETE = 'POST /v1/profile/delete';
const REASONS = /components/;
const success = { data: { success: true } };
/**
 * The id echoes the last part of the requested path. "Other" is the item marked with property2,
 * and its text later turns up as the Key of the cancellation.
 */
const reasons = (id: string) => ({
  data: {
    id,
    items: [
      { name: 'ProfileDeletionReasons', items: [{ text: 'Too much news' }, { text: 'Other', property2: 'true' }] },
    ],
  },
});

const Empty = () => null;
/**
 * The page and the dialogs are the real ones, while the tab is an empty stand-by to land on after
 * a deletion. The loader alone is set to close with its reader.
 */
const screens = {
  tabs: [{ name: RouteNames.StreamsTab, component: Empty }],
  pages: [{ name: RouteNames.MyProfileDetails, component: MyProfileDetailsScreen }],
  dialogs: [
    { name: RouteNames.DeleteProfileConfirmation, component: DeleteProfileConfirmationModal },
    { name: RouteNames.DeleteProfileConfirmationSurvey, component: DPSurveyModal },
    { name: RouteNames.DeleteProfileLoader, component: DPLoaderModal, closesWithReader: true },
    { name: RouteNames.DeleteProfileErrorNotice, component: DPErrorNoticeModal },
  ],
  forceUpdate: Empty,
};

// Everything succeeds by default, so a test only has to replace the answers it is about.
beforeEach(() => {
  for (const method of ['log', 'warn', 'error'] as const) jest.spyOn(console, method).mockImplementation(() => {});
  network.answer(REASONS, ({ call }) => reasons(call.replace(/.*\//, '')));
  network.answer(CANCEL, success);
  network.answer(DELETE, success);
});

const inFront = () => getNavigator()?.getCurrentRoute()?.name;
/**
 * The wait lets navigation and requests set off by the press settle before the next query.
 */
const press = async (name: string, role = 'button') => {
  fireEvent.press(screen.getByRole(role, { name }));
  await wait(1000);
};
const goBack = async () => {
  act(navigateBack);
  await wait(1000);
};

const pay = (paymentMethodTypeId: number, status = 'Active') =>
  network.answer(/getaccountsummary/, {
    data: { basicInfo: {}, subscription: { status, subscriptionNumber: 'S1', paymentMethod: { paymentMethodTypeId } } },
  });

const openDetails = async (reader: 'registered' | 'subscriber') => {
  const app = await startApp({
    reader,
    config: { infoModals: [], brandServiceEmail: 'desk@zentora.example' },
    gates: { showDeleteProfileButtonAndroid: true },
  });
  app.render(<Navigator screens={screens} />);
  app.dispatch({ type: READY_FOR_DISPLAY });
  await wait(1000);
  app.dispatch(RouteActions.MyProfileDetails());
  await wait(1000);
  return app;
};

/**
 * One label serves two buttons: the first press hits the one on the profile page, the last the one
 * in the consent dialog.
 */
const toSurvey = async () => {
  await press('Delete my profile');
  await press('I hereby agree to the above when deleting my profile.', 'switch');
  await press('Delete my profile');
};

const deleteWithPassword = async () => {
  await toSurvey();
  await press('Too much news', 'radio');
  fireEvent.changeText(screen.getByLabelText('Password'), PASSWORD);
  await press('Delete my profile');
};

const isSignedIn = (app: TestApp) => getUser(app.getState()) !== null;

// The arrays are compared in order, so the second row also proves that the cancellation goes out
// before the deletion. A registered reader has nothing to cancel, and a subscription with status
// CANCELLED isn't cancelled a second time.
test.each([
  ['registered', 4, 'Suspended', [DELETE]],
  ['subscriber', 4, 'Active', [CANCEL, DELETE]],
  ['subscriber', 5, 'CANCELLED', [DELETE]],
] as const)('a %s reader who pays by %i, %s: %j, then home and signed out', async (reader, type, status, calls) => {
  pay(type, status);
  const app = await openDetails(reader);
  await deleteWithPassword();
  expect(network.calls(/cancel$|delete$/)).toEqual(calls);
  expect([inFront(), isSignedIn(app)]).toEqual([RouteNames.StreamsTab, false]);
  expect(app.snackbars).toContain('Your profile was successfully deleted');
});

test('who pays through SAP is told whom to ask; through Vodacom, nothing', async () => {
  pay(1);
  const app = await openDetails('subscriber');
  await press('Delete my profile');
  expect(screen.getByText('or you can send an email to desk@zentora.example')).toBeTruthy();
  expect(screen.queryByRole('switch')).toBeNull();

  pay(2);
  await goBack();
  // The summary from the start of the app is still in the store, so the new payment method takes
  // effect only after this request. It has no dialog assigned, which is why the press leaves the
  // profile page in front.
  app.dispatch({ type: 'profile/REQUEST_SUBSCRIPTION_DETAILS_ACTION' });
  await wait();
  await press('Delete my profile');
  expect(inFront()).toBe(RouteNames.MyProfileDetails);
});

test('what a store bills is neither cancelled nor deleted', async () => {
  pay(6);
  const app = await openDetails('subscriber');
  // The process is started directly, past the dialogs, to show that it refuses by itself and sends
  // neither request.
  app.dispatch({ type: 'subscription/START_DELETE_PROFILE_PROCESS', payload: [] });
  await wait(1000);
  expect([inFront(), network.calls(/cancel$|delete$/)]).toEqual([RouteNames.DeleteProfileErrorNotice, []]);
  await goBack();
  expect(inFront()).toBe(RouteNames.MyProfileDetails);
});

test.each([CANCEL, DELETE])(
  'when %s fails behind a closed loader, the page stays and the next try works',
  async (call) => {
    pay(4);
    const app = await openDetails('subscriber');
    // Holding the request keeps the deletion in progress, so the loader can be closed before the
    // failure arrives. The error notice has to appear all the same, with the reader still signed
    // in.
    const held = network.hold(call);
    await deleteWithPassword();
    expect(inFront()).toBe(RouteNames.DeleteProfileLoader);
    await goBack();
    await held[0]?.answer({ data: { success: false } });
    await wait(1000);
    expect([inFront(), isSignedIn(app)]).toEqual([RouteNames.DeleteProfileErrorNotice, true]);
    await goBack();
    expect(inFront()).toBe(RouteNames.MyProfileDetails);

    // From here on the same call succeeds, so the second run has to get through from the profile
    // page without a restart.
    network.answer(call, success);
    await deleteWithPassword();
    expect(isSignedIn(app)).toBe(false);
    // The reader picked "Too much news", yet the service is told the "Other" key with the fixed
    // text.
    expect(network.requests.find((request) => request.call === CANCEL)?.body).toEqual({
      paywallId: 2,
      subscriptionNumber: 'S1',
      subscriptionStatus: 'Active',
      cancellationReasons: [{ Key: 'Other', Value: 'Delete my profile' }],
    });
  },
);

// In the first case nothing is pressed, so the loader is still open at sign-out and has to vanish
// with its reader. In the second it is already gone. Either way the late success must not sign out
// the next reader or show them a message.
test.each([
  ['closes with its reader', async () => {}],
  ['has been closed', goBack],
])('the answer to a deletion whose loader %s does nothing to the next reader', async (_, leave) => {
  pay(4);
  const app = await openDetails('registered');
  const held = network.hold(DELETE);
  await deleteWithPassword();
  await leave();
  app.dispatch(signOut());
  await app.signIn('registered', 'ben@readers.test');
  expect(inFront()).toBe(RouteNames.MyProfileDetails);
  await held[0]?.answer(success);
  await wait(1000);
  expect([inFront(), getUser(app.getState())?.email]).toEqual([RouteNames.MyProfileDetails, 'ben@readers.test']);
  expect(app.snackbars).toEqual([]);
});

test('reasons that come late fill the open survey', async () => {
  await openDetails('registered');
  // The reasons are requested by the press on the profile page, so holding them here opens the
  // survey without any. The extra press on delete then checks that no deletion starts without a
  // choice.
  const held = network.hold(REASONS);
  await toSurvey();
  await press('Delete my profile');
  expect(network.calls(DELETE)).toEqual([]);
  await held[0]?.answer(reasons(held[0].call.replace(/.*\//, '')));
  expect(screen.getAllByRole('radio', { checked: false })).toHaveLength(2);
});

test.each([
  ['"Keep my profile"', () => press('Keep my profile'), []],
  ['the way back', goBack, [DELETE]],
])('after %s during a social sign-in, its success asks for %j', async (_, leave, calls) => {
  const app = await openDetails('registered');
  const user = getUser(app.getState());
  // Changing the provider on the signed-in user is enough to make the survey offer Google instead
  // of a password.
  app.dispatch(userChanged(user && { ...user, signInProvider: 'google.com' }));
  // The promise's resolver is kept outside, so the sign-in can succeed after the reader has left
  // the survey.
  let succeed = () => {};
  jest.spyOn(KorvaneAuth, 'reAuthenticateWithProvider').mockReturnValueOnce(
    new Promise((done) => {
      succeed = done;
    }),
  );
  // With the deletion held, the loader stays open in the second case, and the extra step back at
  // the end closes it.
  network.hold(DELETE);
  await toSurvey();
  await press('Too much news', 'radio');
  await press('Continue with Google');
  await leave();
  succeed();
  await wait(1000);
  expect(network.calls(DELETE)).toEqual(calls);
  if (calls.length) await goBack();
  expect(inFront()).toBe(RouteNames.MyProfileDetails);
});
