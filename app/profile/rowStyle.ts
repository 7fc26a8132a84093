import { type SheetEntry, Themed } from '../ui';

/** A white line of the profile's lists. */
export const row: SheetEntry = {
  flexDirection: 'row',
  alignItems: 'center',
  minHeight: 57,
  padding: 8,
  borderBottomWidth: 1,
  borderBottomColor: Themed.Colors.borderBottomColor,
  backgroundColor: Themed.Colors.primaryLight,
};
