/*
 * Draws a view and a text whose looks are given by token names instead of raw values. Both look
 * the names up in the current theme on each render and put the results under the caller's own
 * style.
 */
import { Text, type TextProps, type TextStyle, View, type ViewProps } from 'react-native';
import { useOrvoTheme } from './orvoContext';
import type { ColorToken, RadiusToken, SpacingToken, TextVariant } from './tokens';

interface OrvoBoxProps extends ViewProps {
  backgroundColor?: ColorToken;
  borderColor?: ColorToken;
  borderRadius?: RadiusToken;
  padding?: SpacingToken;
  margin?: SpacingToken;
}

/**
 * Without a token the result is undefined, which a React Native style ignores.
 */
const named = <Value,>(values: Record<string, Value>, token?: string) => (token ? values[token] : undefined);

/** A view that takes its look by token names. A token that the theme lacks sets nothing. */
export const OrvoBox = ({
  backgroundColor,
  borderColor,
  borderRadius,
  padding,
  margin,
  style,
  ...props
}: OrvoBoxProps) => {
  const { colors, spacing, borderRadii } = useOrvoTheme();
  // A border colour brings a width of 1 with it, as a colour alone would draw no line.
  const own = {
    backgroundColor: named(colors, backgroundColor),
    borderColor: named(colors, borderColor),
    borderWidth: borderColor && 1,
    borderRadius: named(borderRadii, borderRadius),
    padding: named(spacing, padding),
    margin: named(spacing, margin),
  };
  // In a style array the later entry wins, so the caller can override a token.
  return <View {...props} style={[own, style]} />;
};

interface OrvoTextProps extends TextProps {
  variant?: TextVariant;
  color?: ColorToken;
}

export const OrvoText = ({ variant = 'defaults', color, style, ...props }: OrvoTextProps) => {
  const { colors, textVariants } = useOrvoTheme();
  const own: TextStyle = { ...textVariants[variant], color: named(colors, color) };
  return <Text {...props} style={[own, style]} />;
};
