/*
 * Mounts the home screen in a stack navigator next to an empty screen, leaves it, comes back, and
 * checks which stream is active then and what the return dispatched. The round trips share one
 * store and run in order, so each starts from the state that the one before it left.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act } from '@testing-library/react-native';
import { startApp, wait } from '../../../start/testing';
import { pageChange, setIndex } from '../site/slices';
import { ArticleStreamActions, ArticleStreamConstants as types } from '../state/actions';
import { getActiveStream } from '../state/selectors';
import { HomeScreen } from './HomeScreen';

const Stack = createStackNavigator();
const navigation = createNavigationContainerRef<{ home: undefined; other: undefined }>();
const Other = () => null;

test('back at home its shown page is the active stream again, whatever was activated meanwhile', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const { dispatch, getState, render, since } = await startApp();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen component={HomeScreen} name="home" />
        <Stack.Screen component={Other} name="other" />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await wait(1000);
  // Page 1 is chosen first, so that choosing index 0 in the last round trip is a real change.
  dispatch(pageChange({ toPage: 1, fromPage: 0, swipe: true }));
  const leaveFor = async (visit: () => void) => {
    act(() => navigation.navigate('other'));
    await wait(1000);
    visit();
    // Drops what the visit itself dispatched, so that the list read below begins with the way
    // back.
    since();
    act(() => navigation.goBack());
    await wait(1000);
    const told = since().map(({ type }) => type);
    return [getActiveStream(getState()), told.filter((type) => /STREAM_ACTIVATED|SCREEN_VIEW$/.test(type))];
  };
  const first = getActiveStream(getState());
  const traffic = { source: 'traffic', stream: 'traffic', type: 'keyword', siteId: 'zentora' };
  // With nothing changed meanwhile, the active stream still equals the shown page's address and no
  // activation is sent.
  expect(await leaveFor(() => {})).toEqual([first, []]);
  expect(await leaveFor(() => dispatch(ArticleStreamActions.activateStream(traffic)))).toEqual([
    first,
    [types.STREAM_ACTIVATED],
  ]);
  // As a request for another tab does.
  const [shown, told] = await leaveFor(() => dispatch(setIndex(0)));
  expect(shown).not.toBe(first);
  expect(told).toEqual([types.STREAM_ACTIVATED]);
});
