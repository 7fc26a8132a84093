import { type SheetEntry, Themed } from '../ui';

export const page: SheetEntry = { flex: 1, backgroundColor: Themed.Colors.backgroundDefault };

/** A white panel on the grey page. */
export const panel: SheetEntry = {
  marginHorizontal: 8,
  marginBottom: 8,
  borderRadius: 4,
  backgroundColor: Themed.Colors.backgroundLight,
  boxShadow: '0px 1px 2px #21212114',
};
