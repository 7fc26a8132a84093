/*
 * Shows an article's synopsis as one bold text after HtmlStripper has gone over it, and draws
 * nothing at all when the synopsis is missing or empty.
 */
import { Text } from 'react-native';
import { HtmlStripper } from '../../core';
import { Themed, ThemeManager, useStyle } from '../../ui';

const STYLE = ThemeManager.defineComponent('ArticleComponents.Synopsis', {
  text: {
    ...Themed.FontStyles.bold,
    fontSize: Themed.FontSizes.input,
    lineHeight: 24,
    color: Themed.Colors.textDark,
    marginBottom: 8,
  },
});

export const Synopsis = ({ synopsis }: { synopsis?: string }) => {
  const styles = useStyle(STYLE);
  return synopsis ? <Text style={styles.text}>{HtmlStripper.strip(synopsis)}</Text> : null;
};
