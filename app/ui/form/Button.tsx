/*
 * Draws a pressable pill from two layers: a touchable that sets the height and clips, and a face
 * inside it that carries the colour. On the face lie an icon at one edge and, in the middle,
 * either the label or a spinner. Loading counts as disabled throughout, so a button that is busy
 * takes no second press. The caller's styles are merged at fixed places in each list, and their
 * order decides what can be overridden.
 */
import { type ReactElement, type ReactNode, useMemo } from 'react';
import { ActivityIndicator, type ColorValue, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { StyledText, type StyledTextProps } from '../controls/StyledText';
import { TrackedTouchable, type Tracking } from '../controls/TrackedTouchable';
import { Icon } from '../icons/Icon';
import type { GlyphName } from '../icons/names';
import { useStyle, useTheme } from '../theme/context';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';

const { Colors } = Themed;

/**
 * `iconContainer` lies over the whole face instead of beside the text, so the label stays centred
 * on the full width whether or not there is an icon. A long label can therefore run under the icon
 * unless `textContainerStyle` leaves room.
 */
const STYLE = ThemeManager.defineComponent('Components.Form.UI.Button', {
  container: { flexDirection: 'row', overflow: 'hidden' },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.primaryDark,
  },
  disabledButton: { backgroundColor: Colors.disabled },
  text: { color: Colors.textLight, textAlign: 'center' },
  textContainer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  iconContainer: {
    position: 'absolute',
    inset: 0,
    paddingHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-start',
  },
  iconRight: { justifyContent: 'flex-end' },
});

export interface ButtonProps extends Tracking {
  /** The label; or give it as children. */
  text?: string;
  children?: ReactNode;
  onPress?: () => void;
  disabled?: boolean;
  loading?: boolean;
  /**
   * A name is drawn with the size and colour given below; an element is drawn as it is, and those
   * props don't reach it.
   */
  icon?: GlyphName | ReactElement;
  /**
   * Moves the icon to the right edge; the label stays where it is.
   */
  iconRight?: boolean;
  iconSize?: number;
  iconColor?: string;
  disabledIconColor?: string;
  activityIndicatorColor?: ColorValue;
  height?: number;
  fontSize?: number;
  borderRadius?: number;
  /** Behind the face, whose own colour is in `buttonStyle`. */
  backgroundColor?: ColorValue;
  containerStyle?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  disabledStyle?: StyleProp<ViewStyle>;
  loadingStyle?: StyleProp<ViewStyle>;
  iconContainerStyle?: StyleProp<ViewStyle>;
  textContainerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Has no effect: a disabled button keeps its letters. */
  disabledTextStyle?: StyleProp<TextStyle>;
  /**
   * Spread last on the label, so a `style` in here replaces the whole list, `textStyle` and
   * `fontSize` included.
   */
  textProps?: StyledTextProps;
  testID?: string;
}

/** The button of forms, with its icon at an edge. Everywhere else `Button` of ui/ui serves. */
export const Button = (props: ButtonProps) => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { icon, iconSize = 24, iconColor = colors.textLight, disabledIconColor = colors.textDarkDisabled } = props;
  // The default radius follows the height: 44 gives 22, and 45 gives 22 as well.
  const { loading, backgroundColor, height = 44, fontSize = 15, borderRadius = Math.floor(height / 2) } = props;
  const disabled = !!(props.disabled || loading);
  // An empty `text` falls through to the children.
  const label = props.text || props.children;

  // A loading button also takes the disabled icon colour, since `disabled` covers both.
  const color = disabled ? disabledIconColor : iconColor;
  // An element written inline by the caller is new on each render, so the memo saves work only for
  // names and for elements that are kept.
  const drawnIcon = useMemo(
    () => (typeof icon === 'string' ? <Icon color={color} name={icon} size={iconSize} /> : icon),
    [icon, color, iconSize],
  );

  // The disabled look follows `buttonStyle` and so wins over the caller's colour, and the radius
  // comes last so that face and container keep the same one. `containerStyle` comes after the
  // height and may change it. Only a label that is plain text is read out as the button's name.
  return (
    <TrackedTouchable
      accessibilityLabel={typeof label === 'string' ? label : undefined}
      accessibilityState={{ disabled, busy: !!loading }}
      analyticsName={props.analyticsName}
      analyticsParams={props.analyticsParams}
      disabled={disabled}
      onPress={props.onPress}
      style={[styles.container, { height, backgroundColor, borderRadius }, props.containerStyle]}
      testID={props.testID}
    >
      <View
        style={[
          styles.button,
          props.buttonStyle,
          disabled && [styles.disabledButton, props.disabledStyle],
          { borderRadius },
        ]}
      >
        {drawnIcon ? (
          <View style={[styles.iconContainer, props.iconRight && styles.iconRight, props.iconContainerStyle]}>
            {drawnIcon}
          </View>
        ) : null}
        {loading || label ? (
          <View style={[styles.textContainer, props.textContainerStyle]}>
            {loading ? (
              <ActivityIndicator color={props.activityIndicatorColor ?? colors.textLight} style={props.loadingStyle} />
            ) : (
              <StyledText
                allowFontScaling={false}
                style={[styles.text, props.textStyle, { fontSize }]}
                {...props.textProps}
              >
                {label}
              </StyledText>
            )}
          </View>
        ) : null}
      </View>
    </TrackedTouchable>
  );
};
