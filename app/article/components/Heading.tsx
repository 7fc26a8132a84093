/*
 * Draws a headline in one of six sizes, announced to screen readers as a header.
 */
import { Text } from 'react-native';
import { articleTestIds, createIdFromPrefix, type StylesOf, Themed, ThemeManager, useStyle } from '../../ui';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('ArticleComponents.Heading', {
  text: {
    ...FontStyles.bold,
    color: Colors.textDark,
    textAlign: 'left',
    letterSpacing: 0,
    lineHeight: 32,
    paddingTop: 12,
    paddingBottom: 14,
  },
  one: { fontSize: FontSizes.h1 },
  two: { fontSize: FontSizes.h2 },
  three: { fontSize: FontSizes.h3 },
  four: { fontSize: FontSizes.h4 },
  five: { fontSize: FontSizes.h5 },
  six: { fontSize: FontSizes.h6 },
});

interface HeadingProps {
  children?: string;
  /**
   * Taken from the style sheet's own keys, less the shared `text` and any that start with an
   * underscore, which leaves 'one' to 'six'. An entry added to the sheet is therefore accepted
   * here as a type at once.
   */
  type: Exclude<keyof StylesOf<typeof STYLE>, 'text' | `_${string}`>;
}

/** An article's headline. */
export const Heading = ({ children, type }: HeadingProps) => {
  const styles = useStyle(STYLE);
  return (
    <Text
      accessibilityRole="header"
      style={[styles.text, styles[type]]}
      testID={createIdFromPrefix(articleTestIds.ARTICLE_PUBLISHED_TIME_TEXT)}
    >
      {children}
    </Text>
  );
};
