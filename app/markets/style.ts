/*
 * Holds the styles that the markets card and the farm tables share, with share to work out column
 * widths. Base entries for text, figures and rows are spread into the sheet, where later
 * properties override them. Components get the sheet through useMarketsStyle and put their own
 * column styles after it.
 */
import { type SheetEntry, Themed, ThemeManager, useStyle } from '../ui';

const { Colors, FontSizes, FontStyles } = Themed;

const text: SheetEntry = { ...FontStyles.regular, fontSize: FontSizes.h5, lineHeight: 20, color: Colors.textDark };
/**
 * Tabular digits are all equally wide, so the figures of a right-aligned column stand exactly
 * under each other.
 */
const figure: SheetEntry = { ...text, textAlign: 'right', fontVariant: ['tabular-nums'] };
/** A column's part of a table's width. Not by `flex`: phones, unlike browsers, would add the `minWidth` to it. */
export const share = (part: number, whole: number): SheetEntry => ({
  width: `${(100 * part) / whole}%`,
  flexShrink: 1,
});
/**
 * The gaps come on top of the column widths: four columns that fill 100% have three gaps, 12
 * points too many, which the flexShrink of share takes back. The colour of the border is left to
 * the rows built from this.
 */
const row: SheetEntry = { flexDirection: 'row', alignItems: 'center', columnGap: 4, borderBottomWidth: 1 };

/**
 * Some widths belong together. The dash is at least 9 wide, like the triangles it replaces, so the
 * percentage beside it keeps its place. With the 62 of the percentage that makes 71, which fits
 * the 74 that the meat table reserves.
 */
const STYLE = ThemeManager.defineComponent('Markets', {
  card: {
    marginHorizontal: 8,
    marginVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: Colors.primaryLight,
    boxShadow: '0 1px 2px #21212114',
  },
  waiting: { minHeight: 150, alignItems: 'center', justifyContent: 'center' },
  row: { ...row, minHeight: 36, paddingVertical: 6, borderBottomColor: Colors.listDivider },
  tableRow: { ...row, minHeight: 48, paddingVertical: 8, borderBottomColor: Colors.listDivider },
  headingRow: { ...row, alignItems: 'flex-end', paddingTop: 12, paddingBottom: 6, borderBottomColor: Colors.textDark },
  heading: { ...FontStyles.bold, fontSize: FontSizes.small, lineHeight: 15, color: Colors.separator },
  right: { textAlign: 'right' },
  text,
  figure,
  bold: FontStyles.bold,
  nameColumn: { width: '45%', flexShrink: 1 },
  // The name gives way: a browser would break the figure in two.
  priceColumn: { minWidth: '22%', flexGrow: 1, flexShrink: 0 },
  movementColumn: { minWidth: '28%' },
  movement: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  dash: { ...text, minWidth: 9, textAlign: 'center', color: Colors.textPlaceholder },
  percentage: { ...figure, fontSize: FontSizes.medium, minWidth: 62, flexShrink: 0 },
  positive: { ...FontStyles.bold, color: Colors.positive },
  negative: { ...FontStyles.bold, color: Colors.negative },
  footer: { flexDirection: 'row', alignItems: 'center', columnGap: 16, paddingVertical: 8 },
  footerText: { ...FontStyles.regular, flex: 1, fontSize: 11, lineHeight: 15, color: Colors.separator },
  providerLogo: { ...FontStyles.bold, fontSize: 13, letterSpacing: -0.3, color: Colors.separator },
  partnerLogo: { ...FontStyles.bold, fontSize: FontSizes.h4, letterSpacing: -0.4 },
});

export const useMarketsStyle = () => useStyle(STYLE);
