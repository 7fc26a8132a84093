/*
 * Runs the dialog frame in a real stack navigator, with fake timers moving both its transition and
 * its clock. `open` mounts the navigator and goes to the dialog; the tests then press its parts or
 * send keyboard events, and read the current route, the logged events or the frame's padding.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, StyleSheet, Text, TextInput } from 'react-native';
import { device } from '../../../platform/device';
import { Analytics } from '../../analytics';
import { componentsTestIds, createIdFromPrefix } from '../testIds';
import { OrvoModal, type OrvoModalProps } from './OrvoModal';

const Stack = createStackNavigator();
const navigation = createNavigationContainerRef<Record<string, object | undefined>>();
const backdrop = createIdFromPrefix(componentsTestIds.MODAL_BACKDROP);
const close = createIdFromPrefix(componentsTestIds.MODAL_CLOSE);
/**
 * Matches what `open` passes to the dialog; the check allows further fields.
 */
const closed = { analyticsName: 'dialog_close', analyticsParams: { reason: 'test' } };

const Page = () => <Text>Page</Text>;

/**
 * The given props are spread after the defaults, so a test can override the analytics values too.
 */
const open = (props: OrvoModalProps) => {
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ presentation: 'transparentModal' }}>
        <Stack.Screen component={Page} name="Page" />
        <Stack.Screen name="Dialog">
          {() => (
            <OrvoModal analyticsCloseEvent="dialog_close" analyticsParams={{ reason: 'test' }} {...props}>
              <TextInput accessibilityLabel="Password" />
            </OrvoModal>
          )}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // `Page` is the first route, so the dialog has a screen to go back to.
  act(() => navigation.navigate('Dialog'));
};

const logEvent = jest.spyOn(Analytics, 'logEvent').mockImplementation();

beforeEach(() => {
  // Must come before `open`, because the dialog notes the time at which it opens.
  jest.useFakeTimers();
  logEvent.mockClear();
});

it.each([backdrop, close])('logs and goes back one screen, also when %s is pressed twice', (part) => {
  const onHide = jest.fn();
  open({ onHide });
  // No time has passed since opening, so this press counts as the second half of a double press
  // and is ignored.
  fireEvent.press(screen.getByTestId(backdrop));
  expect(navigation.getCurrentRoute()?.name).toBe('Dialog');
  // The dialog counts as rising while less than 400 ms have passed, so at exactly 400 the backdrop
  // works.
  act(() => jest.advanceTimersByTime(400));
  const pressed = screen.getByTestId(part);
  fireEvent.press(pressed);
  expect(logEvent).toHaveBeenCalledWith(expect.objectContaining(closed));
  expect(navigation.getCurrentRoute()?.name).toBe('Page');
  // The dialog has lost the focus, so its `close` no longer goes back.
  fireEvent.press(pressed);
  expect(navigation.getCurrentRoute()?.name).toBe('Page');
  // `onHide` runs when the dialog unmounts, which waits for the closing transition.
  act(() => jest.runAllTimers());
  expect(onHide).toHaveBeenCalledTimes(1);
});

it('stays open where the backdrop may not close it', () => {
  open({ disableDismissOnBackdropPress: true });
  act(() => jest.advanceTimersByTime(400));
  fireEvent.press(screen.getByTestId(backdrop));
  expect(logEvent).not.toHaveBeenCalled();
  expect(navigation.getCurrentRoute()?.name).toBe('Dialog');
});

it("stands above Android's keyboard, also where iOS leaves that to the content", () => {
  const os = jest.replaceProperty(device, 'os', 'android');
  open({ enableKeyboardAvoidingView: false });
  // Climbs from the input to the outer frame, known by its `flex-end`, and reads the padding that
  // lifts the card. Hidden elements are included because the dialog may be covered by another
  // screen.
  const lift = () => {
    let frame = screen.getByLabelText('Password', { includeHiddenElements: true }).parent;
    while (frame && StyleSheet.flatten(frame.props.style)?.justifyContent !== 'flex-end') frame = frame.parent;
    return StyleSheet.flatten(frame?.props.style).paddingBottom;
  };
  // A height of 0 stands for hiding. The `Did` events are the ones heard when the device is not
  // iOS.
  const keyboard = (height: number) =>
    act(() => DeviceEventEmitter.emit(height ? 'keyboardDidShow' : 'keyboardDidHide', { endCoordinates: { height } }));
  keyboard(300);
  expect(lift()).toBe(300);
  keyboard(0);
  expect(lift()).toBe(0);

  // What happens while another dialog covers it shows once it is back.
  keyboard(300);
  // `push` lays a second `Page` over the dialog, so the dialog stays mounted but loses the focus.
  act(() => navigation.dispatch(StackActions.push('Page')));
  keyboard(0);
  // The listeners went with the focus, so the old height remains until the return reads the
  // keyboard afresh.
  expect(lift()).toBe(300);
  act(() => navigation.goBack());
  expect(lift()).toBe(0);
  os.restore();
});
