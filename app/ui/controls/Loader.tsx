/*
 * Draws a ring with a coloured quarter arc and turns it for as long as it is mounted. One animated
 * value runs from 0 to 1 again and again and is mapped to an angle.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { useTranslation } from '../../i18n';
import { useTheme } from '../theme/context';

const SIZE = 50;
const TURN_MS = 1100;

/** The turning sign of a part that is loading. */
export const Loader = () => {
  const { colors } = useTheme();
  const { t } = useTranslation('components');
  // The initializer makes the value once, so a new render doesn't start the turn afresh.
  const [turn] = useState(() => new Animated.Value(0));

  useEffect(() => {
    // Linear easing keeps the speed even where one turn meets the next. As the loop never ends, it
    // must not count as an interaction, or work waiting for interactions to finish would be held
    // up.
    const loop = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: TURN_MS,
        easing: Easing.linear,
        isInteraction: false,
        useNativeDriver: Platform.OS !== 'web',
      }),
    );
    loop.start();
    // Without this the endless loop would go on after the sign is gone.
    return () => loop.stop();
  }, [turn]);

  // A quarter of the time, 275 ms, gives 0.25 and so 90 degrees. 0 and 360 degrees look alike,
  // which hides the jump back.
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View
      accessibilityLabel={t('Loading…')}
      accessibilityRole="progressbar"
      style={{ width: SIZE, height: SIZE, transform: [{ rotate }] }}
    >
      <Svg height={SIZE} viewBox="0 0 50 50" width={SIZE}>
        <Circle cx={25} cy={25} fill="none" r={18} stroke={colors.loaderBorderColor} strokeWidth={4} />
        <Path
          d="M25 7a18 18 0 0 1 18 18"
          fill="none"
          stroke={colors.loaderIcon}
          strokeLinecap="round"
          strokeWidth={4}
        />
      </Svg>
    </Animated.View>
  );
};
