import { Text } from 'react-native';
import { Themed, ThemeManager, useStyle } from '../../ui';

const STYLE = 'ArticleComponents.Byline';

const sheet = {
  text: {
    ...Themed.FontStyles.regular,
    fontSize: Themed.FontSizes.small,
    lineHeight: 16,
    color: Themed.Colors.textDark,
    paddingBottom: 12,
  },
};
ThemeManager.defineComponent(STYLE, sheet);

export const Byline = ({ byline }: { byline?: string }) => {
  const styles = useStyle<keyof typeof sheet>(STYLE);
  return byline ? (
    <Text ellipsizeMode="tail" numberOfLines={3} style={styles.text}>
      {byline}
    </Text>
  ) : null;
};
