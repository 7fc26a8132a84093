/*
 * Draws a pill-shaped touch area with an optional icon, a spinner while loading and a label of at
 * most two lines. The sheet chosen by `type` gives the styles, and the button's state then picks
 * the background. Loading, errored and disabled buttons all refuse presses, and they differ in
 * their look and in what a screen reader is told.
 */
import type { ReactElement, ReactNode } from 'react';
import {
  ActivityIndicator,
  type ColorValue,
  type StyleProp,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { type ButtonStyle, useButtonStyle } from './buttonStyle';
import { TrackedTouchable, type TrackedTouchableProps } from './TrackedTouchable';

export interface ButtonProps extends Omit<TrackedTouchableProps, 'children' | 'style' | 'disabled'> {
  /** The label. */
  children?: ReactNode;
  disabled?: boolean;
  isErrored?: boolean;
  loading?: boolean;
  /** One of ButtonStyle, or another sheet with the same entries. */
  type?: typeof ButtonStyle.Default;
  backgroundColor?: ColorValue;
  icon?: ReactElement;
  /** On the pill. A single record keeps its own background colour; a list gets the button's. */
  style?: ViewStyle | StyleProp<ViewStyle>[];
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  disabledStyle?: StyleProp<ViewStyle>;
  activityIndicatorColor?: ColorValue;
}

type Styles = ReturnType<typeof useButtonStyle>;

/**
 * `backgroundColor` comes first, then a colour in a single style record, then the sheet's. For the
 * second the answer is undefined, because the background is laid over `style` and would otherwise
 * hide the record's colour.
 */
const ownBackground = (styles: Styles, { backgroundColor, style }: ButtonProps): StyleProp<ViewStyle> => {
  if (backgroundColor) return { backgroundColor };
  if (style && !Array.isArray(style) && style.backgroundColor) return undefined;
  return styles.background;
};

/**
 * The first state that applies wins: a button both loading and disabled looks loading, and one
 * both errored and disabled looks errored. Loading alone keeps the button's own background and
 * lays the loading style over it.
 */
const backgroundOf = (styles: Styles, props: ButtonProps): StyleProp<ViewStyle> => {
  if (props.loading) return [ownBackground(styles, props), styles.loadingBackground];
  if (props.isErrored) return styles.errorBackground;
  if (props.disabled) return props.disabledStyle ?? styles.disabledBackground;
  return ownBackground(styles, props);
};

export const Button = (props: ButtonProps) => {
  const styles = useButtonStyle(props.type);
  const background = backgroundOf(styles, props);
  // The underscored names are taken out only to keep them from reaching the touch area with
  // `rest`; `backgroundOf` has already read them from `props`.
  const {
    activityIndicatorColor = 'white',
    backgroundColor: _color,
    children,
    containerStyle,
    disabled,
    disabledStyle: _disabledStyle,
    icon,
    isErrored,
    loading,
    style,
    textStyle,
    type: _type,
    ...rest
  } = props;

  // `rest` may replace the accessibility state but not `disabled` or `style`, which follow it. The
  // background stands last in the list, so it overrides a background colour in `style`. The label
  // stays beside the spinner during loading.
  return (
    <View style={[styles.container, containerStyle]}>
      <TrackedTouchable
        accessibilityState={{ disabled: !!(disabled || isErrored), busy: !!loading }}
        {...rest}
        disabled={disabled || loading || isErrored}
        style={[styles.textContainer, icon && styles.iconButton, style, background]}
      >
        {icon ? <View style={styles.iconContainer}>{icon}</View> : null}
        {loading || children ? (
          <View style={styles.label}>
            {loading ? <ActivityIndicator color={activityIndicatorColor} /> : null}
            {children ? (
              <Text
                allowFontScaling={false}
                numberOfLines={2}
                style={[styles.text, textStyle, icon && { paddingStart: 0 }]}
              >
                {children}
              </Text>
            ) : null}
          </View>
        ) : null}
      </TrackedTouchable>
    </View>
  );
};
