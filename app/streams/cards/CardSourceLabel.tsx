/*
 * Writes one line above a card's title with the article's section and, in a second style, its
 * outside source.
 */
import { Text } from 'react-native';
import { type SheetEntry, Themed, ThemeManager, useStyle } from '../../ui';

const text: SheetEntry = { fontSize: Themed.FontSizes.small, lineHeight: 16 };
const STYLE = ThemeManager.defineComponent('CardSourceLabel', {
  label: { ...Themed.FontStyles.bold, ...text, marginBottom: 4, color: Themed.Colors.accentSecondary },
  otherSource: { ...Themed.FontStyles.regular, ...text, color: Themed.Colors.separator },
});

interface CardSourceLabelProps {
  categoryName?: string;
  accreditationName?: string;
}

/** The section an article stands in and, when it comes from elsewhere, who it is from. */
export const CardSourceLabel = ({ categoryName, accreditationName }: CardSourceLabelProps) => {
  const styles = useStyle(STYLE);
  // Equal names would print the same word twice, so "Sport" from "Sport" gives just "Sport". With
  // "Sport" and "Agency" the line reads both, two spaces apart; a source without a section stands
  // alone, without the spaces.
  const source = accreditationName === categoryName ? undefined : accreditationName;
  // Returning null keeps an empty label from taking up its line height and bottom margin.
  if (!categoryName && !source) return null;
  return (
    <Text numberOfLines={1} style={styles.label}>
      {categoryName}
      {source ? <Text style={styles.otherSource}>{categoryName ? `  ${source}` : source}</Text> : null}
    </Text>
  );
};
