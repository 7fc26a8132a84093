/*
 * Drives the cancellation from the survey to its outcome, against a fake network. Most tests
 * render the dialog and press its buttons by their text; the failing cancellations dispatch the
 * action directly, as no screen is needed for them. Results are read from the request bodies, the
 * logged events, the routes and the mocked alert.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { showAlert } from '../../../platform/alert';
import { network, restartApp, wait } from '../../../start/testing';
import { cancelSubscription } from '../flow/actions';
import { bodiesSent, startAccount } from '../my-subscription/testing';
import { CancelSubscription } from './CancelSubscription';

jest.mock('../../../platform/alert', () => ({ showAlert: jest.fn() }));

// The alert mock is shared by the whole file, so its calls must be cleared for the tests that
// count them.
afterEach(() => {
  jest.restoreAllMocks();
  jest.mocked(showAlert).mockClear();
});

const REASONS = /cancellationreasons/;
const CANCEL = 'POST /v1/subscription/account/cancel';
const FAILED = 'Failed to cancel subscription';
/**
 * Awkward labels on purpose: as keys of a plain object, '2' would move to the front and
 * '__proto__' would not be stored as an entry.
 */
const cancellationReasons = [
  { Key: 'Other', Value: '6' },
  { Key: '__proto__', Value: '3' },
  { Key: '2', Value: '1' },
];

const press = (...labels: string[]) => {
  for (const label of labels) fireEvent.press(screen.getByText(label));
};
/**
 * The answer has to be set before the screen is rendered, since the dialog asks for the reasons as
 * soon as it opens.
 */
const openSurvey = async (data: object = { cancellationReasons }) => {
  const shop = await startAccount();
  network.answer(REASONS, { data });
  shop.renderScreen(CancelSubscription);
  await wait();
  return shop;
};

const essay = 'x'.repeat(5000);

// In the second row 'Other' is touched twice and so ends unticked, which leaves out the essay
// although it was typed. In the third, '2' is touched three times, ends ticked and keeps its first
// place.
test.each([
  [[], [], []],
  [
    ['2', '__proto__', 'Other', 'Other'],
    [cancellationReasons[2], cancellationReasons[1]],
    ['2', '__proto__'],
  ],
  [
    ['2', '2', 'Other', '2'],
    [cancellationReasons[2], { Key: 'Other', Value: essay }],
    ['2', essay],
  ],
])('touching %j is sent in the order first touched, and only when confirmed', async (touched, sent, counted) => {
  const shop = await openSurvey();
  network.answer(CANCEL, { data: { success: true } });
  fireEvent.changeText(screen.getByPlaceholderText('Would love to hear your feedback'), essay);
  // A double tap is no confirmation.
  press(...touched, 'Cancel my subscription', 'Cancel my subscription');
  // Outlasts the 500 ms during which the confirming button has no handler.
  await wait(1000);
  expect(network.calls(/account\/cancel/)).toEqual([]);
  press('Cancel my subscription');
  await wait();
  expect(bodiesSent(/account\/cancel/)).toEqual([
    { paywallId: 2, subscriptionNumber: 'A-S001', subscriptionStatus: 'Active', cancellationReasons: sent },
  ]);
  // Four touches log one event, no touch logs none.
  expect(shop.events('unsubscribe_survey_interacted')).toHaveLength(Math.min(touched.length, 1));
  expect(shop.events('unsubscribe_survey_answers')).toMatchObject([
    { analyticsParams: { reason: JSON.stringify(counted) } },
  ]);
  expect(shop.routes()).toEqual(['app/HOME']);
});

test('a cancellation that takes its time shows that it runs, and can be neither repeated nor undone', async () => {
  const shop = await openSurvey();
  const held = network.hold(CANCEL);
  press('Cancel my subscription');
  await wait(1000);
  press('Cancel my subscription', 'Cancel my subscription', 'Keep my subscription');
  await wait();
  // In drawing order: the cancelling button, then the one that keeps the subscription.
  const buttons = screen.getAllByRole('button').map(({ props }) => props.accessibilityState);
  expect(buttons).toMatchObject([{ busy: true }, { disabled: true }]);
  // One request in spite of the repeated presses, and the dialog was not closed by the button that
  // keeps the subscription.
  expect([held.length, shop.typesSeen().includes('auth/HIDE_AUTH')]).toEqual([1, false]);
});

test("without an answer the stored reasons show, in the service's order", async () => {
  await openSurvey();
  // The first screen must go before the restart, or its labels could be found instead of the
  // restored ones.
  screen.unmount();
  const app = await restartApp();
  network.answer(REASONS, 'no connection');
  app.renderScreen(CancelSubscription);
  await wait();
  const labels = screen.getAllByText(/^(Other|__proto__|2)$/).map(({ children }) => children[0]);
  expect(labels).toEqual(['Other', '__proto__', '2']);
  expect(showAlert).not.toHaveBeenCalled();
});

// Unlike a lost connection, an answer that lacks the list counts as a failure and closes the
// dialog.
test('an answer without a list of reasons ends in the alert', async () => {
  const shop = await openSurvey({});
  expect(showAlert).toHaveBeenCalledWith(FAILED);
  expect(shop.typesSeen()).toContain('auth/HIDE_AUTH');
});

test.each([
  [{ data: { success: false, reasons: [{ fieldMessage: 'One' }, { fieldMessage: 'Two' }] } }, 'One\nTwo'],
  [{ data: {} }, FAILED],
  [{ status: 500 }, FAILED],
  ['no connection' as const, FAILED],
])('a cancellation that meets %j is told, and changes nothing', async (answer, reason) => {
  const shop = await startAccount();
  network.answer(CANCEL, answer);
  shop.dispatch(cancelSubscription([]));
  await wait();
  // The reader sees the same general text in all four cases; the service's own messages go only
  // into the event.
  expect(jest.mocked(showAlert).mock.calls).toEqual([[FAILED]]);
  expect(shop.events('subscribe_error')).toMatchObject([
    { analyticsParams: { source: 'subscription/CANCEL_SUBSCRIPTION_FAILED', reason } },
  ]);
  expect([shop.events('unsubscribe_success'), shop.routes()]).toEqual([[], []]);
});
