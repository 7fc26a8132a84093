/*
 * Tests the controls through what a user or a screen reader finds: roles, names, test ids and
 * styles. A new app is started before each test, and analytics are checked through the payloads it
 * recorded. Time-dependent behaviour is driven by advancing Jest's timers.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { startApp, type TestApp } from '../../../start/testing';
import {
  componentsTestIds,
  createIdFromPrefix,
  navigationTestIds,
  searchTestIds,
  subscriptionTestIds,
} from '../testIds';
import { AnimatedTextField } from './AnimatedTextField';
import { Button } from './Button';
import { ProgressBar } from './ProgressBar';
import { SearchInput } from './SearchInput';
import { TabView } from './TabView';
import { TrackedTouchable } from './TrackedTouchable';

const label = 'Send';

let app: TestApp;
beforeEach(async () => {
  app = await startApp();
});

/**
 * Read anew at each call, so it can also be asked in the middle of a press.
 */
const events = () => app.payloadsOf('analytics/LOG_EVENT');

it('logs a press before acting on it, each time with parameters of its own', () => {
  const presses: unknown[] = [];
  const params = { container: 'header' };
  // The handler notes how many events exist when it runs, followed by whatever arguments it was
  // given.
  render(
    <TrackedTouchable
      accessibilityLabel="Share"
      analyticsName="share"
      analyticsParams={params}
      onPress={(...given: unknown[]) => presses.push([events().length, ...given])}
    />,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Share' }));
  fireEvent.press(screen.getByRole('button', { name: 'Share' }));
  // A 1 at the first press means its event was already logged. Nothing follows the number, so the
  // press event isn't passed on.
  expect(presses).toEqual([[1], [2]]);
  expect(events().map(({ analyticsName }) => analyticsName)).toEqual(['share', 'share']);
  // Two different ids show that the second press didn't reuse the completed parameters of the
  // first.
  expect(new Set(events().map(({ analyticsParams }) => analyticsParams.eventId)).size).toBe(2);
  // The caller's object must come out without the added fields.
  expect(params).toEqual({ container: 'header' });
});

// The name of each state doubles as the prop that is set to true.
it.each(['disabled', 'loading', 'isErrored'])('neither logs nor acts while %s', (state) => {
  const onPress = jest.fn();
  render(
    <Button analyticsName="send" onPress={onPress} {...{ [state]: true }}>
      {label}
    </Button>,
  );
  fireEvent.press(screen.getByText(label));
  expect([events(), onPress.mock.calls]).toEqual([[], []]);
});

// The rows rank the states: loading over error, error over disabled, disabled over a given colour.
// A plain `style` object can set the background, but the same style inside an array leaves the
// default.
it.each([
  [{ loading: true, isErrored: true, disabled: true }, '#212121', 0.5],
  [{ isErrored: true, disabled: true }, '#e63716', 0.5],
  [{ disabled: true, backgroundColor: 'red' }, 'rgba(33, 33, 33, 0.26)', undefined],
  [{ backgroundColor: 'red' }, 'red', undefined],
  [{ style: { backgroundColor: 'blue' } }, 'blue', undefined],
  [{ style: [{ backgroundColor: 'blue' }] }, '#212121', undefined],
])('shows the strongest state of %j', (props, backgroundColor, opacity) => {
  render(
    <Button {...props} testID="button">
      {label}
    </Button>,
  );
  // An undefined opacity in a row means that it isn't checked, not that it has to be missing.
  expect(screen.getByTestId('button')).toHaveStyle({ backgroundColor, ...(opacity && { opacity }) });
});

it('tells the listener of every press on a tab', () => {
  const onTabChange = jest.fn();
  const tabs = ['Billing', 'My invoices'].map((title) => ({ title, view: `view of ${title}` }));
  // There is no tab 9, so this also covers the fallback to the first.
  render(<TabView onTabChange={onTabChange} startTab={9} tabs={tabs} />);
  expect(screen.getByRole('tab', { name: 'Billing' })).toBeSelected();
  const second = screen.getByTestId(createIdFromPrefix(navigationTestIds.TITLE_, 'My invoices'));
  fireEvent.press(second);
  fireEvent.press(second);
  // The second press hits the tab already selected and is reported all the same.
  expect(onTabChange.mock.calls).toEqual([['My invoices'], ['My invoices']]);
});

it('shows what is typed into a field and tells its caller', () => {
  const onChangeText = jest.fn();
  render(<AnimatedTextField editable onChangeText={onChangeText} placeholder="Email address" value="anna" />);
  const field = screen.getByLabelText('Email address');
  fireEvent(field, 'change', { nativeEvent: { text: 'anna@' } });
  fireEvent.changeText(field, 'anna@');
  // The `value` prop is still "anna" here: the field shows the typed text without waiting for its
  // caller.
  expect(field).toHaveDisplayValue('anna@');
  expect(onChangeText).toHaveBeenCalledWith('anna@');
});

it('offers to clear a search that holds text or the keyboard', () => {
  const clear = createIdFromPrefix(searchTestIds.CLEAR_SEARCH_BUTTON);
  const onKeyboardDrop = jest.fn();
  render(<SearchInput onKeyboardDrop={onKeyboardDrop} text="" />);
  const field = screen.getByLabelText('search input');
  // Neither text nor focus, so there is nothing to clear.
  expect(screen.queryByTestId(clear)).toBeNull();
  fireEvent(field, 'focus');
  expect(screen.getByTestId(clear)).toBeVisible();
  expect(onKeyboardDrop).not.toHaveBeenCalled();
  fireEvent(field, 'blur');
  expect(onKeyboardDrop).toHaveBeenCalledTimes(1);
  // With text the clear control would show, but loading puts the spinner in its place.
  screen.rerender(<SearchInput isLoading text="sun" />);
  expect(screen.queryByTestId(clear)).toBeNull();
});

it('says when a change of progress has ended, also one that the next cut short', () => {
  const ended: number[] = [];
  // Each render's callback holds its own number, so `ended` tells which change has reported.
  const bar = (progress: number) => (
    <ProgressBar height={4} onCompletion={() => ended.push(progress)} progress={progress} />
  );
  render(bar(40));
  // Less than the default 1100 ms, so the change to 40 is still running when 60 arrives.
  act(() => jest.advanceTimersByTime(500));
  screen.rerender(bar(60));
  // The 40 is reported at once, by being cut short; 60 has only started.
  expect(ended).toEqual([40]);
  // Long enough for the whole second change.
  act(() => jest.advanceTimersByTime(1200));
  expect(ended).toEqual([40, 60]);
});

it('names controls as automation finds them', () => {
  expect(createIdFromPrefix(componentsTestIds.MODAL_BACKDROP)).toMatch(/:id\/modalBackDrop$/);
  // Spaces in the suffix are dropped: "My Traffic" becomes "MyTraffic".
  expect(createIdFromPrefix(navigationTestIds.ROUTE_TITLE_, 'My Traffic')).toMatch(/:id\/route_title_MyTraffic$/);
  expect(createIdFromPrefix(subscriptionTestIds.ALERT_TITLE, 'sport')).toMatch(/:id\/alertTitlesport$/);
  // An empty suffix adds nothing to the id.
  expect(createIdFromPrefix(componentsTestIds.HEADER_BACK_BUTTON, '')).toMatch(/:id\/headerBackButton$/);
});
