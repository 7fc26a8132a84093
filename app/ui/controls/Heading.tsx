/*
 * Draws a centred text that screen readers announce as a header. `type` picks one of six theme
 * font sizes, while font, colour and alignment are common to all of them.
 */
import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { componentsTestIds, createIdFromPrefix } from '../testIds';
import { useStyle } from '../theme/context';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * The size entries are named exactly like the values of `type`, which is used as the key, so a new
 * size needs the same name in both places.
 */
const STYLE = ThemeManager.defineComponent('form.KitHeading', {
  text: { ...FontStyles.regular, letterSpacing: 0, color: Colors.textDark, textAlign: 'center' },
  one: { fontSize: FontSizes.h1 },
  two: { fontSize: FontSizes.h2 },
  three: { fontSize: FontSizes.h3 },
  four: { fontSize: FontSizes.h4 },
  five: { fontSize: FontSizes.h5 },
  six: { fontSize: FontSizes.h6 },
});

const testId = createIdFromPrefix(componentsTestIds.HEADING);

interface HeadingProps {
  children?: ReactNode;
  type?: 'one' | 'two' | 'three' | 'four' | 'five' | 'six';
  style?: StyleProp<TextStyle>;
  /** Where larger words would break. */
  maxFontSizeMultiplier?: number;
  testID?: string;
}

/**
 * Without a `type` no size entry is applied, and the size is left to the other styles. The
 * caller's `style` comes last and wins over both the size and the common text style.
 */
export const Heading = ({ children, type, style, testID = testId, ...growth }: HeadingProps) => {
  const styles = useStyle(STYLE);
  return (
    <Text {...growth} accessibilityRole="header" style={[type && styles[type], styles.text, style]} testID={testID}>
      {children}
    </Text>
  );
};
