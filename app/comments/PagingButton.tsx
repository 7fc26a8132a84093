/*
 * Draws a tracked button that swaps its label for an activity indicator while busy. Analytics and
 * press props pass straight through to the touchable; the caller owns the busy state.
 */
import { ActivityIndicator, type StyleProp, Text, type ViewStyle } from 'react-native';
import { TrackedTouchable, type TrackedTouchableProps } from '../ui/ui';
import { useCommentStyle } from './style';

interface PagingButtonProps extends Pick<TrackedTouchableProps, 'analyticsName' | 'analyticsParams' | 'onPress'> {
  label: string;
  /**
   * Also disables the press, so a second request can't start from here. The accessibility label
   * keeps the button's name while the text is gone.
   */
  isBusy: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The pill that asks for further comments or replies. */
export const PagingButton = ({ label, isBusy, style, ...press }: PagingButtonProps) => {
  const styles = useCommentStyle();
  return (
    <TrackedTouchable
      {...press}
      accessibilityLabel={label}
      accessibilityState={{ busy: isBusy }}
      disabled={isBusy}
      hitSlop={7}
      style={[styles.button, styles.buttonCt, style]}
    >
      {isBusy ? <ActivityIndicator color="grey" /> : <Text style={styles.buttonText}>{label}</Text>}
    </TrackedTouchable>
  );
};
