import { pieces, requestEntries } from '../../../auth/verification/ui';
import { type SheetEntry, type SheetStyle, Themed, ThemeManager, useStyle } from '../../../ui';

const { FontSizes } = Themed;

/** Every account screen's sheet begins with these, the same as the app's own account dialogs have. */
const common = {
  ...requestEntries,
  icon: pieces.icon,
  label: pieces.label,
  note: pieces.note,
  // The padding makes the touch area.
  link: { ...pieces.link, paddingVertical: 13 },
  smallLink: { ...pieces.smallLink, paddingVertical: 14 },
  field: { marginTop: 12 },
  retry: { marginVertical: 10 },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', alignItems: 'center', columnGap: 4 },
} satisfies Record<string, SheetEntry>;

export type ScreenStyles = Record<keyof typeof common, SheetStyle>;

/** Defines a screen's sheet, and gives the hook that reads it. */
export const screenSheet = <Own extends Record<string, SheetEntry> = Record<never, never>>(name: string, own?: Own) => {
  const sheet = ThemeManager.defineComponent(name, { ...common, ...own } as Record<string, SheetEntry>);
  return () => useStyle(sheet) as ScreenStyles & Record<keyof Own, SheetStyle>;
};

/** Of the two screens with which a reader enters: a large heading, and the other ways in under the button. */
export const entranceEntries = {
  heading: { marginTop: 2 },
  submitContainer: { marginTop: 16 },
  otherWays: { ...pieces.note, marginTop: 20, marginBottom: 12 },
  question: { ...pieces.note, fontSize: FontSizes.h5 },
  link: { ...common.link, fontSize: FontSizes.h5 },
} satisfies Record<string, SheetEntry>;

export { pieces };
