/*
 * Registers the e-edition screens with one stack navigator. A table of route names and components
 * is turned into a list when the module loads, and the navigator draws a Stack.Screen from each
 * entry. Options are built during render instead, because they depend on the top inset of the
 * device.
 */
import { createStackNavigator } from '@react-navigation/stack';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RouteNames, type Screen } from '../navigation';
import { pageOptions, pageStack } from '../navigation/ui';
import { EPublicationEditionsScreen } from './archive/EPublicationEditionsScreen';
import {
  EPublicationsBookmarksEditionsScreen,
  EPublicationsBookmarksPagesScreen,
  EPublicationsBookmarksScreen,
} from './bookmarks/screens';
import { EPublicationsDownloadsScreen } from './downloads/EPublicationsDownloads';
import { EPublicationsScreen } from './EPublicationsScreen';
import { EPublicationEditionReaderScreen } from './reader/EPublicationEditionReaderScreen';

const Stack = createStackNavigator();

/**
 * Object.entries keeps the order written here, and React Navigation starts at the first screen
 * unless told otherwise, so EPublications has to stay on top. navigationOptions is read once, at
 * load, so a screen's module must have assigned it by then, as EPublicationsScreen does at its top
 * level.
 */
const screens: Screen[] = Object.entries({
  [RouteNames.EPublications]: EPublicationsScreen,
  [RouteNames.EPublicationEditions]: EPublicationEditionsScreen,
  [RouteNames.EPublicationEditionReader]: EPublicationEditionReaderScreen,
  [RouteNames.EPublicationsDownloadsScreen]: EPublicationsDownloadsScreen,
  [RouteNames.EPublicationsBookmarksScreen]: EPublicationsBookmarksScreen,
  [RouteNames.EPublicationsBookmarksEditionsScreen]: EPublicationsBookmarksEditionsScreen,
  [RouteNames.EPublicationsBookmarksPagesScreen]: EPublicationsBookmarksPagesScreen,
}).map(([name, component]) => ({ name, component, options: component.navigationOptions }));

/** All full screens of the e-editions, each with its own header. Back from the first one leaves the stack. */
export const EPublicationsStack = () => {
  // Read in the component, so the options are rebuilt when the inset changes.
  const { top } = useSafeAreaInsets();
  return (
    <Stack.Navigator {...pageStack()}>
      {screens.map((screen) => (
        <Stack.Screen
          component={screen.component}
          key={screen.name}
          name={screen.name}
          options={pageOptions(screen, top)}
        />
      ))}
    </Stack.Navigator>
  );
};
