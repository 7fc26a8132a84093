import { CardStyleInterpolators, type StackNavigationOptions } from '@react-navigation/stack';
import { device } from '../../../platform/device';
import { Analytics } from '../../analytics';

/** What all stacks of the app have in common. */
export const ScreenTransitions = {
  /** Cards rise with a fade on Android; elsewhere they move as the system's do. */
  getCardStyleInterpolator: (): StackNavigationOptions => ({
    // In a browser a page that fills the window would grow with its content, and nothing in it could scroll.
    cardStyle: { flex: 1, minHeight: 0 },
    ...(device.os === 'android' && { cardStyleInterpolator: CardStyleInterpolators.forFadeFromBottomAndroid }),
  }),
  /** Tells analytics when the reader leaves the screen. */
  screenListeners: () => ({ beforeRemove: Analytics.backHandler() }),
};
