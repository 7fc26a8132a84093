/*
 * Runs the timers in the started app. The tests dispatch a fetched configuration that carries
 * their own timers, then check the figures on the screen, the cards in the store or the warnings.
 * One of them restarts the app, to see that a closed timer is remembered.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { network, REMOTE_CONFIG, restartApp, startApp, type TestApp, wait } from '../../../start/testing';
import { ConfigActions, type TimerRecord } from '../../core/config';
import { ArticleStreamActions } from '../../streams';
import { TimerContainer } from './TimerContainer';

const MINUTE = 60_000;
const DAY = 1440 * MINUTE;
/**
 * A negative offset lies in the past.
 */
const from = (ms: number) => new Date(Date.now() + ms).toISOString();
/**
 * Only texts made wholly of digits count, which leaves out headers and units. A card gives three
 * figures, such as 02 03 59, and no card gives an empty text.
 */
const figures = () =>
  screen
    .queryAllByText(/^\d+$/)
    .map(({ props }) => props.children)
    .join(' ');
/**
 * The timers are unknown here so that broken lists can be loaded as well; the rest of the
 * configuration stays as it is.
 */
const load = (app: TestApp, timers: unknown) =>
  app.dispatch(ConfigActions.configFetchedFulfilled({ ...app.getState().config, timers: timers as TimerRecord[] }));
const exams = { timerId: 'exams', header: 'Exams', countdownTo: '2099-01-01' };

let warn: jest.SpyInstance;
// Keeps the expected warnings out of the output and lets the last test look at them.
beforeEach(() => {
  warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
});

// The timers are made by functions so that their dates count from the moment a test runs, not from
// when this table was built.
test.each<[string, () => TimerRecord, string]>([
  ['cuts fractions off', () => ({ countdownTo: from(2 * DAY + 239.9 * MINUTE) }), '02 03 59'],
  ['counts up', () => ({ countFrom: from(-123 * DAY) }), '123 00 00'],
  ['stops at its target', () => ({ countdownTo: from(-DAY), countFrom: from(-2 * DAY) }), '00 00 00'],
  ['waits for its time', () => ({ ...exams, showAfter: from(DAY) }), ''],
  ['is over', () => ({ ...exams, showTill: from(-1) }), ''],
  ['has an unreadable date', () => ({ countdownTo: 'soon' }), ''],
  [
    'has an unreadable and a good one',
    () => ({ countdownTo: 'soon', showTill: 'later', countFrom: from(-DAY) }),
    '01 00 00',
  ],
])('a timer %s', async (_, timer, expected) => {
  const app = await startApp();
  load(app, [timer()]);
  app.render(<TimerContainer />);
  expect(figures()).toBe(expected);
});

test('a card stands still until any stream is refreshed', async () => {
  const app = await startApp();
  load(app, [{ countFrom: from(0) }]);
  app.render(<TimerContainer />);
  await wait(5 * MINUTE);
  expect(figures()).toBe('00 00 00');
  // The refresh puts a new list in the store, which draws the card again: five minutes after its
  // start it shows 00 00 05.
  app.dispatch(ArticleStreamActions.streamRefreshRequested({ name: '/sport/', type: 'category' }));
  expect(figures()).toBe('00 00 05');
});

test('a closed timer stays closed over a failed load, until the editors drop it', async () => {
  const first = await startApp();
  load(first, [exams]);
  first.render(<TimerContainer />);
  fireEvent.press(screen.getByLabelText('Hide Exams'));
  await wait(1000);

  network.answer(REMOTE_CONFIG, 'no connection');
  const app = await restartApp({ config: null });
  app.dispatch(ConfigActions.performImmediateFetchAndActivate());
  await wait(1000);
  // Even the failed load ends in this action, with the built-in document. The cleaning epic has to
  // pass over it, or the closed timer would come back with the next load.
  expect(app.typesSeen()).toContain('config/CONFIG_FETCH_FULFILLED');
  load(app, [exams]);
  expect(app.getState().timers.timers).toEqual([]);
  // This empty list does count: it clears the stored choice, and the same timer is shown again by
  // the load after it.
  load(app, []);
  load(app, [exams]);
  expect(app.getState().timers.timers).toHaveLength(1);
});

// Text has no map to call, and a null entry has no header to read: either one throws while the
// timers are parsed.
test.each([['text'], [[null]]])('after the timers %j the next load is served', async (broken) => {
  const app = await startApp();
  load(app, broken);
  expect(warn).toHaveBeenCalledWith(expect.stringContaining('Failed to load timers: '));
  load(app, [exams]);
  expect(app.getState().timers.timers).toHaveLength(1);
});
