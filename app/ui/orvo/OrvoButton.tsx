/*
 * Draws the filled button, with its loading state, and the underlined link. Both leave presses,
 * the analytics action and the fade to `OrvoPressable`, and only lay out what stands around or
 * inside it.
 */
import {
  ActivityIndicator,
  type ColorValue,
  type StyleProp,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useTheme } from '../theme/context';
import { useOrvoButtonStyles } from './buttonStyle';
import { OrvoPressable, type OrvoPressableProps } from './OrvoPressable';

/**
 * Draws nothing for an empty or absent text. The text ignores the system's font scale, as the
 * button's height is fixed.
 */
export const OrvoButtonLabel = ({ text, textStyle }: { text?: string; textStyle?: StyleProp<TextStyle> }) =>
  text ? (
    <Text allowFontScaling={false} style={textStyle}>
      {text}
    </Text>
  ) : null;

interface LabelledProps extends Omit<OrvoPressableProps, 'children'> {
  label?: string;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

interface OrvoButtonProps extends LabelledProps {
  isLoading?: boolean;
  /** Beside the spinner, in place of the label. */
  loadingLabel?: string;
  /**
   * Falls back to the theme's colour for text on a primary button.
   */
  activityIndicatorColor?: ColorValue;
}

export const OrvoButton = (props: OrvoButtonProps) => {
  // What remains in `rest` goes to the pressable, where the computed `disabled` follows it and so
  // wins.
  const { activityIndicatorColor, containerStyle, disabled, isLoading, label, loadingLabel, textStyle, ...rest } =
    props;
  const styles = useOrvoButtonStyles();
  const { colors } = useTheme();
  // While loading without a `loadingLabel`, the normal label stays beside the spinner; once
  // loading ends, `label` is back.
  const text = <OrvoButtonLabel text={(isLoading && loadingLabel) || label} textStyle={[styles.text, textStyle]} />;
  // Loading blocks presses just as `disabled` does, but only `disabled` fades the button: with
  // `isLoading` alone it stays at full opacity.
  return (
    <View style={[styles.container, containerStyle]}>
      <OrvoPressable aria-busy={isLoading} {...rest} disabled={disabled || isLoading}>
        <View style={[styles.button, disabled ? styles.loadingBackground : styles.activeBackground]}>
          {isLoading ? (
            <View style={styles.buttonLoadingContainer}>
              <ActivityIndicator color={activityIndicatorColor ?? colors.primaryButtonText} />
              {text}
            </View>
          ) : (
            text
          )}
        </View>
      </OrvoPressable>
    </View>
  );
};

/** Underlined words. Their touch area is the padding of `textStyle`; `containerStyle` changes nothing. */
export const OrvoLink = ({ containerStyle: _, label, textStyle, ...rest }: LabelledProps) => (
  <OrvoPressable {...rest}>
    <Text style={[useOrvoButtonStyles().link, textStyle]}>{label}</Text>
  </OrvoPressable>
);
