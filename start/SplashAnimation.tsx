/*
 * Shows the splash animation and reports after a fixed time that it is over. The report doesn't
 * remove it: the parent decides that, and until then an indicator shows that the app is still
 * loading.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { useIsFeatureGated } from '../app/core/config';
import { Themed, ThemeManager, useStyle, useTheme } from '../app/ui';
import type { AnimationData } from '../platform/animation';
import { LineAnimation } from '../platform/lineAnimation';

/**
 * In milliseconds. This timer, not the end of the animation, decides when `onComplete` is called.
 */
const SHOWN_FOR = 2000;

/**
 * The box is centred, so its lower edge lies 360 / 2 = 180 below the middle. That is where the
 * indicator's top goes; change both numbers together.
 */
const STYLE = ThemeManager.defineComponent('SplashAnimation', {
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Themed.Colors.primaryLight },
  box: { width: 360, height: 360 },
  // Out of the layout, so that the animation stands still when it appears.
  indicator: { position: 'absolute', top: '50%', marginTop: 180 },
});

interface Props {
  animation: AnimationData;
  altAnimation?: AnimationData;
  backgroundColor?: string;
  indicatorColor?: string;
  onComplete: () => void;
}

/** Plays once. A new `onComplete` starts the two seconds again. */
export const SplashAnimation = ({ animation, altAnimation, backgroundColor, indicatorColor, onComplete }: Props) => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const isAlternativeOn = useIsFeatureGated('useAltIcon');
  // Only the first render's value counts, so a gate that changes later can't swap the animation
  // halfway.
  const [useAlternative] = useState(isAlternativeOn);
  const [isWaiting, setIsWaiting] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => {
      setIsWaiting(true);
      onComplete();
    }, SHOWN_FOR);
    // Without this, a splash removed early would still report its end.
    return () => clearTimeout(timer);
  }, [onComplete]);

  return (
    <View style={[styles.container, backgroundColor ? { backgroundColor } : null]}>
      <View style={styles.box}>
        <LineAnimation source={(useAlternative && altAnimation) || animation} loop={false} style={styles.box} />
      </View>
      {isWaiting && <ActivityIndicator color={indicatorColor ?? colors.primaryDark} style={styles.indicator} />}
    </View>
  );
};
