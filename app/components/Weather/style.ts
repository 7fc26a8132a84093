import { type SheetEntry, Themed } from '../../ui';

const { Colors, FontStyles } = Themed;

/** Text on a sky. */
export const light: SheetEntry = { ...FontStyles.regular, color: Colors.textLight };
export const lightBold: SheetEntry = { ...FontStyles.bold, color: Colors.textLight };

/** On a tablet everything stands in one column. */
export const column: SheetEntry = { width: '100%', maxWidth: 624, alignSelf: 'center' };

/** Around the button at the foot of a screen. */
export const footButton: SheetEntry = {
  ...column,
  maxWidth: 490,
  marginHorizontal: 0,
  paddingHorizontal: 35,
  marginVertical: 10,
};
