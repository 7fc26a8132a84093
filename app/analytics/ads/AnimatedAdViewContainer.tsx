import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { useStyle } from '../../ui';
import { AD_STYLE } from './style';

interface AnimatedAdViewContainerProps {
  animate?: boolean;
  containerCustomStyles?: StyleProp<ViewStyle>;
  testID: string;
  height: number;
  fullWidth?: boolean;
  children: ReactNode;
}

/** The room that a banner takes. */
export const AnimatedAdViewContainer = (props: AnimatedAdViewContainerProps) => {
  const { animate = false, containerCustomStyles, testID, height, fullWidth, children } = props;
  const styles = useStyle(AD_STYLE);
  const [moving] = useState(() => new Animated.Value(0));

  useEffect(() => {
    // The platforms' own animation driver can't change heights.
    if (animate && height > 0)
      Animated.timing(moving, { toValue: height, duration: 200, useNativeDriver: false }).start();
  }, [animate, height, moving]);

  // A slot closes without moving. When its next banner comes, the movement starts from the height that it had before.
  const shownHeight = { height: animate && height > 0 ? moving : height };
  const style =
    height > 0
      ? [styles.container, fullWidth && styles.full_width_container, containerCustomStyles, shownHeight]
      : [styles.collapsedContainer, shownHeight];
  const Container = animate ? Animated.View : View;
  return (
    <Container style={style as StyleProp<ViewStyle>} testID={testID}>
      {children}
    </Container>
  );
};
