/*
 * Sets up the navigation container and its root stack, which holds one screen at a time: the
 * demand to update while the app is locked, otherwise the modal stack with the app inside. When
 * the lock changes, the library drops the other screen with all that was open in it. `screens`
 * reaches the inner stacks through context, and changes of route come back through
 * `onStateChange`, which decides whether a screen view is sent.
 */
import {
  DefaultTheme,
  NavigationContainer,
  type ParamListBase,
  useNavigationContainerRef,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useRef } from 'react';
import { Analytics } from '../../analytics';
import { dispatch, isForceUpdateRequired, useSelector } from '../../core';
import { useTheme } from '../../ui';
import { NavigationReady } from '../actions';
import { RouteNames } from '../routeNames';
import { setNavigationRef } from '../service';
import { useBackKeys } from './frames/backKeys';
import { ModalStackContainer } from './ModalStack';
import { ScreenTransitions } from './ScreenTransitions';
import { type Screens, ScreensContext } from './screens';
import { sendScreenView } from './screenViews';
import { Waiting } from './Waiting';

const Root = createStackNavigator();

/** Everything between the splash and the reader: the app, or the demand to update it. */
export const Navigator = ({ screens }: { screens: Screens }) => {
  const container = useNavigationContainerRef<ParamListBase>();
  const lastRoute = useRef<string | undefined>(undefined);
  const isLocked = useSelector(isForceUpdateRequired);
  const { colors } = useTheme();
  useBackKeys();

  const onReady = () => {
    // The service gets the container before the action goes out, so code that answers
    // `NavigationReady` can navigate at once.
    setNavigationRef(container);
    dispatch(NavigationReady());
    lastRoute.current = container.getCurrentRoute()?.name;
  };
  const onStateChange = () => {
    const name = container.getCurrentRoute()?.name;
    // Names are compared, not keys: going from one article to another, or giving a screen new
    // parameters, sends no view from here.
    if (name !== lastRoute.current) sendScreenView(container);
    lastRoute.current = name;
    // The next change may be a way forward.
    Analytics.isBackNavigation = false;
  };

  return (
    <NavigationContainer
      documentTitle={{ enabled: false }}
      onReady={onReady}
      onStateChange={onStateChange}
      ref={container}
      theme={{ ...DefaultTheme, colors: { ...DefaultTheme.colors, background: colors.backgroundLight } }}
    >
      <ScreensContext value={screens}>
        <Root.Navigator screenOptions={ScreenTransitions.getCardStyleInterpolator()}>
          {isLocked ? (
            <Root.Screen
              component={screens.forceUpdate}
              listeners={ScreenTransitions.screenListeners}
              name={RouteNames.ForceUpdate}
              options={{ headerShown: false, gestureEnabled: false }}
            />
          ) : (
            <Root.Screen component={ModalStackContainer} name="Root" options={{ headerShown: false }} />
          )}
        </Root.Navigator>
      </ScreensContext>
      <Waiting />
    </NavigationContainer>
  );
};
