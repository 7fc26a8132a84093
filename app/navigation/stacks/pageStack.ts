import { PageFrame } from './frames/frames';
import { ScreenTransitions } from './ScreenTransitions';

/** Spread on a `Stack.Navigator` of full screens: their frame, their way in, and the event for going back. */
export const pageStack = () => ({
  screenLayout: PageFrame,
  screenListeners: ScreenTransitions.screenListeners,
  screenOptions: ScreenTransitions.getCardStyleInterpolator(),
});
