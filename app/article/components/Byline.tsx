/*
 * Draws the byline in small type, cut off with an ellipsis after three lines; a missing or empty
 * one draws nothing, so no padding is left behind.
 */
import { Text } from 'react-native';
import { Themed, ThemeManager, useStyle } from '../../ui';

const STYLE = ThemeManager.defineComponent('ArticleComponents.Byline', {
  text: {
    ...Themed.FontStyles.regular,
    fontSize: Themed.FontSizes.small,
    lineHeight: 16,
    color: Themed.Colors.textDark,
    paddingBottom: 12,
  },
});

export const Byline = ({ byline }: { byline?: string }) => {
  const styles = useStyle(STYLE);
  return byline ? (
    <Text ellipsizeMode="tail" numberOfLines={3} style={styles.text}>
      {byline}
    </Text>
  ) : null;
};
