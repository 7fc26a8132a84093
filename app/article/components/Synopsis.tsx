import { Text } from 'react-native';
import { HtmlStripper } from '../../core';
import { Themed, ThemeManager, useStyle } from '../../ui';

const STYLE = 'ArticleComponents.Synopsis';

const sheet = {
  text: {
    ...Themed.FontStyles.bold,
    fontSize: Themed.FontSizes.input,
    lineHeight: 24,
    color: Themed.Colors.textDark,
    marginBottom: 8,
  },
};
ThemeManager.defineComponent(STYLE, sheet);

export const Synopsis = ({ synopsis }: { synopsis?: string }) => {
  const styles = useStyle<keyof typeof sheet>(STYLE);
  return synopsis ? <Text style={styles.text}>{HtmlStripper.strip(synopsis)}</Text> : null;
};
