/*
 * Style fragments that other style sheets spread into their entries. What follows the spread wins,
 * so `{ ...bold, fontSize: 14 }` keeps the font and the colour and sets the size.
 */
import { type SheetEntry, Themed } from '../ui';

const { Colors, FontStyles } = Themed;

export const regular: SheetEntry = { ...FontStyles.regular, color: Colors.textDark };
export const bold: SheetEntry = { ...FontStyles.bold, color: Colors.textDark };
/** A second line, or a label. */
export const faint: SheetEntry = { ...FontStyles.regular, color: Colors.separator };
/** Digits of equal widths, which line up. */
export const figures: SheetEntry = { fontVariant: ['tabular-nums'] };

export const row: SheetEntry = { flexDirection: 'row', alignItems: 'center' };
export const centred: SheetEntry = { alignItems: 'center', justifyContent: 'center' };
export const hairline: SheetEntry = { borderBottomWidth: 1, borderBottomColor: Colors.listDivider };
/**
 * The last two digits of the shadow's colour are its opacity: 33 in hexadecimal is 51 of 255, a
 * fifth.
 */
export const raised: SheetEntry = {
  backgroundColor: Colors.primaryLight,
  borderRadius: 4,
  boxShadow: '0 1px 2px #00000033',
};
