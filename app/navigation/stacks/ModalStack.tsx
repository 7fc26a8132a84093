import { CardStyleInterpolators, createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { useContext, useState } from 'react';
import { Easing, Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useReducedMotion } from '../../../platform/reducedMotion';
import { useUserId } from '../../auth/reader';
import { useTheme } from '../../ui';
import { MODAL_ROOT } from '../service';
import { AppStackContainer, pageOptions } from './AppStack';
import { DialogFrame } from './frames/frames';
import { ScreenTransitions } from './ScreenTransitions';
import { optionsOf, type Page, ScreensContext } from './screens';

/**
 * The backdrop fades, and on Android phones rises a little, as all pages there do. A dialog's card rises and leaves in
 * the same time by itself.
 */
const dialogTransition: StackNavigationOptions = {
  cardStyleInterpolator:
    // `device.os` would call the browser Android too.
    Platform.OS === 'android'
      ? CardStyleInterpolators.forFadeFromBottomAndroid
      : ({ current }) => ({ cardStyle: { opacity: current.progress } }),
  transitionSpec: {
    open: { animation: 'timing', config: { duration: 300, easing: Easing.bezier(0.2, 0.8, 0.2, 1) } },
    close: { animation: 'timing', config: { duration: 200, easing: Easing.bezier(0.4, 0, 1, 1) } },
  },
};

const Stack = createStackNavigator();

const logsGoingBack = (name: string, pages: Page[]) =>
  name === MODAL_ROOT || name.startsWith('app-v2/') || pages.some((page) => page.name === name);

/** How often a reader has left. Somebody who signs in while nobody is there changes nothing. */
const useDepartures = () => {
  const reader = useUserId();
  const [known, setKnown] = useState({ reader, departures: 0 });
  if (reader === known.reader) return known.departures;
  const departures = known.departures + (known.reader ? 1 : 0);
  setKnown({ reader, departures });
  return departures;
};

/** The app, and the dialogs drawn over it. What lies beneath stays in sight. */
export const ModalStackContainer = () => {
  const { pages, dialogs } = useContext(ScreensContext);
  const { top } = useSafeAreaInsets();
  const isStill = useReducedMotion();
  const departures = useDepartures();
  // Unlike a dialog, a page hides what it lies over.
  const cardStyle = { backgroundColor: useTheme().colors.backgroundLight };
  return (
    <Stack.Navigator
      screenLayout={DialogFrame}
      screenListeners={({ route }) => (logsGoingBack(route.name, pages) ? ScreenTransitions.screenListeners() : {})}
      screenOptions={{
        headerShown: false,
        presentation: 'transparentModal',
        cardOverlayEnabled: false,
        ...dialogTransition,
        animation: isStill ? 'none' : 'default',
      }}
    >
      <Stack.Screen component={AppStackContainer} name={MODAL_ROOT} />
      {dialogs.map((dialog) => (
        <Stack.Screen
          component={dialog.component}
          key={dialog.name}
          name={dialog.name}
          // When the key changes, the library closes the dialog, wherever it stands.
          navigationKey={dialog.closesWithReader ? `${departures}` : undefined}
          options={(props) => optionsOf(dialog, props)}
        />
      ))}
      {pages
        .filter(({ opensOverDialogs }) => opensOverDialogs)
        .map((page) => (
          <Stack.Screen
            component={page.component}
            key={page.name}
            name={page.name}
            options={(props) => ({ headerShown: true, cardStyle, ...pageOptions(page, top)(props) })}
          />
        ))}
    </Stack.Navigator>
  );
};
