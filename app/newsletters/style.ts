// The words of a newsletter, on the screen and on the card in an article.
import { type SheetEntry, Themed } from '../ui';

const { Colors, FontSizes, FontStyles } = Themed;

export const frequency: SheetEntry = {
  ...FontStyles.bold,
  flexShrink: 1,
  fontSize: 10,
  lineHeight: 14,
  letterSpacing: 0.8,
  color: Colors.accentSecondary,
};
export const name: SheetEntry = {
  ...FontStyles.bold,
  fontSize: FontSizes.menu,
  lineHeight: 22,
  color: Colors.textDark,
};
export const blurb: SheetEntry = {
  ...FontStyles.regular,
  fontSize: FontSizes.medium,
  lineHeight: 19,
  color: Colors.textDark,
};
