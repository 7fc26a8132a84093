import type * as Gestures from 'react-native-gesture-handler';

// By its own file: the package's entry would bring all gestures, and the animation library with them, to the start.
export const GestureHandlerRootView: typeof Gestures.GestureHandlerRootView =
  require('react-native-gesture-handler/lib/module/components/GestureHandlerRootView').default;
