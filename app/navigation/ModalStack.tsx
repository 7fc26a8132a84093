/*
 * Draws the app as the bottom screen of one stack and every dialog as a transparent card above it.
 * Pages marked `opensOverDialogs` are registered here as well, so they can be opened above a
 * dialog without closing it.
 */
import { createStackNavigator } from '@react-navigation/stack';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppStackContainer, pageOptions } from './AppStack';
import { DialogFrame } from './frames/frames';
import { ScreenTransitions } from './ScreenTransitions';
import { dialogs } from './screens/dialogs';
import { pages } from './screens/pages';
import { MODAL_ROOT } from './service';

const Stack = createStackNavigator();

/**
 * Going back is listened for on the root and on routes whose names start with `app-v2/`. Other
 * routes get an empty set of listeners.
 */
const logsGoingBack = (name: string) => name === MODAL_ROOT || name.startsWith('app-v2/');

/** The app, and the dialogs drawn over it. What lies beneath stays in sight. */
export const ModalStackContainer = () => {
  // The navigator hides headers, so a page over the dialogs turns its own on. `pageOptions` is
  // spread after that and has the last word.
  const { top } = useSafeAreaInsets();
  return (
    <Stack.Navigator
      screenLayout={DialogFrame}
      screenListeners={({ route }) => (logsGoingBack(route.name) ? ScreenTransitions.screenListeners() : {})}
      screenOptions={{
        headerShown: false,
        presentation: 'transparentModal',
        cardOverlayEnabled: false,
        ...ScreenTransitions.getCardStyleInterpolator(),
      }}
    >
      <Stack.Screen component={AppStackContainer} name={MODAL_ROOT} />
      {dialogs.map(({ name, component, options }) => (
        <Stack.Screen component={component} key={name} name={name} options={options} />
      ))}
      {pages
        .filter(({ opensOverDialogs }) => opensOverDialogs)
        .map((page) => (
          <Stack.Screen
            component={page.component}
            key={page.name}
            name={page.name}
            options={(props) => ({ headerShown: true, ...pageOptions(page, top)(props) })}
          />
        ))}
    </Stack.Navigator>
  );
};
