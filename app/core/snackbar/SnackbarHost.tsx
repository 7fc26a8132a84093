import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { translate } from '../../i18n';
import { useStyle } from '../../ui';
import { Rising } from './Rising';
import { Duration, provideSnackbarHost, type SnackbarOptions } from './snackbar';
import { STYLE } from './style';

const SHOWN_FOR: Record<Duration, number> = {
  [Duration.LENGTH_SHORT]: 1500,
  [Duration.LENGTH_LONG]: 2750,
  [Duration.LENGTH_INDEFINITE]: Number.POSITIVE_INFINITY,
};

/** Draws the latest snackbar over everything else. A newer one takes its place. */
export const SnackbarHost = () => {
  const [shown, setShown] = useState<{ options: SnackbarOptions; id: number }>();
  const count = useRef(0);
  const { top, bottom } = useSafeAreaInsets();
  const styles = useStyle(STYLE);

  useEffect(() => {
    provideSnackbarHost(
      (options) => setShown({ options, id: ++count.current }),
      (options) => setShown((current) => (current?.options === options ? undefined : current)),
    );
    return () => provideSnackbarHost(undefined);
  }, []);

  useEffect(() => {
    const time = shown && SHOWN_FOR[shown.options.duration ?? Duration.LENGTH_LONG];
    if (!time || !Number.isFinite(time)) return;
    const timer = setTimeout(() => setShown(undefined), time);
    return () => clearTimeout(timer);
  }, [shown]);

  if (!shown) return null;
  const { text, duration, textColor, backgroundColor, action, atTop } = shown.options;
  const message = <Text style={[styles.text, textColor ? { color: textColor } : null]}>{text}</Text>;
  const press = () => {
    setShown(undefined);
    action?.onPress?.();
  };
  return (
    <View
      pointerEvents="box-none"
      style={[
        StyleSheet.absoluteFill,
        styles.frame,
        atTop
          ? { justifyContent: 'flex-start', paddingTop: top + (atTop === 'belowHeader' ? 64 : 8) }
          : { paddingBottom: bottom + 72 },
      ]}
    >
      <Rising key={shown.id} role="alert" style={[styles.bar, backgroundColor ? { backgroundColor } : null]}>
        {duration === Duration.LENGTH_INDEFINITE ? (
          // Its action may charge or mail something: there has to be another way to be rid of it.
          <Pressable
            accessibilityRole="button"
            accessibilityHint={translate('auth~DISMISS')}
            hitSlop={12}
            onPress={() => setShown(undefined)}
            style={styles.message}
          >
            {message}
          </Pressable>
        ) : (
          <View style={styles.message}>{message}</View>
        )}
        {action && (
          <Pressable accessibilityRole="button" hitSlop={12} onPress={press}>
            <Text style={[styles.action, action.textColor ? { color: action.textColor } : null]}>{action.text}</Text>
          </Pressable>
        )}
      </Rising>
    </View>
  );
};
