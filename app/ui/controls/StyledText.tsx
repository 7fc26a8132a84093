/*
 * Renders text in the theme's regular font and dark colour, then lays the requested variations
 * over it. They are entries of one style array in which later ones win, so their order is the rule
 * for combining them.
 */
import { Text, type TextProps } from 'react-native';
import { useStyle, useTheme } from '../theme/context';
import type { FontSizeName } from '../theme/fonts';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';

const STYLE = ThemeManager.defineComponent('form.Heading', {
  text: { ...Themed.FontStyles.regular, color: Themed.Colors.textDark },
});

/** The heading sizes, by their names in the theme. */
export const HeadingType = { h1: 'h1', h2: 'h2', h3: 'h3', h4: 'h4', h5: 'h5', h6: 'h6' } as const;

export interface StyledTextProps extends TextProps {
  headingType?: keyof typeof HeadingType;
  error?: boolean;
  disabled?: boolean;
  fontSize?: FontSizeName;
  bold?: boolean;
}

/** The text of forms and of everything that has no sheet of its own. */
export const StyledText = ({ headingType, error, disabled, fontSize, bold, style, ...rest }: StyledTextProps) => {
  const styles = useStyle(STYLE);
  const { colors, fontSizes, fontStyles } = useTheme();
  // `disabled` beats `error` in colour. With `headingType` h1 and a `fontSize`, the size comes
  // from `fontSize` while the heading's bold stays. The caller's `style` comes last and can
  // override everything before it.
  return (
    <Text
      {...rest}
      style={[
        styles.text,
        headingType && [fontStyles.bold, { fontSize: fontSizes[headingType] }],
        error && { color: colors.negative },
        disabled && { color: colors.disabled },
        fontSize && { fontSize: fontSizes[fontSize] },
        bold && fontStyles.bold,
        style,
      ]}
    />
  );
};
