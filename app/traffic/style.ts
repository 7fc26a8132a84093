import { type SheetEntry, Themed } from '../ui';

export const page: SheetEntry = { flex: 1, backgroundColor: Themed.Colors.backgroundDefault };

/** On a tablet the cards stand in one column. */
export const column: SheetEntry = { width: '100%', maxWidth: 624, alignSelf: 'center', paddingHorizontal: 8 };
