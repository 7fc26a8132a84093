import { useNavigation } from '@react-navigation/native';
import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { device } from '../../../platform/device';

const SETTLED = 1000;

/** Android's web views must not be on the screen while it moves, nor for a second after. */
export const useIsTransitioning = () => {
  const navigation = useNavigation();
  const [isTransitioning, setIsTransitioning] = useState(device.os === 'android');

  useEffect(() => {
    if (device.os !== 'android') return;
    let timer: ReturnType<typeof setTimeout>;
    const settle = () => {
      clearTimeout(timer);
      timer = setTimeout(() => setIsTransitioning(false), SETTLED);
    };
    const listen = navigation.addListener as (event: string, listener: () => void) => () => void;
    const stopListening = [
      listen('transitionStart', () => {
        setIsTransitioning(true);
        settle();
      }),
      listen('transitionEnd', settle),
    ];
    settle();
    return () => {
      clearTimeout(timer);
      for (const stop of stopListening) stop();
    };
  }, [navigation]);

  return isTransitioning;
};

interface DecoratedProps {
  style?: StyleProp<ViewStyle>;
  /** Stands in the page's place until it may be drawn. */
  waiting?: ReactNode;
}

/** Every web view of the app is drawn through it. The opacity keeps Android from drawing it over its neighbours. */
export const AndroidWebViewNavigationFixDecorator = <Props extends DecoratedProps>(Component: ComponentType<Props>) => {
  const WrappedComponent = (props: Props) =>
    useIsTransitioning() ? props.waiting : <Component {...props} style={[props.style, { opacity: 0.99 }]} />;
  return WrappedComponent;
};
