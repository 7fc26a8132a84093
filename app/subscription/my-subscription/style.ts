import { rowColumn, type SheetEntry, Themed, ThemeManager, useStyle } from '../../ui';

const { Colors, FontSizes, FontStyles } = Themed;

export const plainText: SheetEntry = {
  ...FontStyles.regular,
  fontSize: FontSizes.h5,
  lineHeight: 24,
  color: Colors.textDark,
};

const STYLE = ThemeManager.defineComponent('billing', {
  page: { ...rowColumn, maxWidth: 624, padding: 8, paddingBottom: 24, gap: 8 },
  card: {
    paddingHorizontal: 8,
    paddingVertical: 12,
    gap: 8,
    borderRadius: 4,
    backgroundColor: Colors.primaryLight,
    boxShadow: '0 1px 2px #21212114',
  },
  // The notice brings a margin of its own.
  paused: { marginTop: -20, marginBottom: -4 },
  title: { ...plainText, ...FontStyles.bold, fontSize: FontSizes.large, lineHeight: 26 },
  heading: { ...plainText, ...FontStyles.bold, fontSize: FontSizes.regular },
  type: { ...plainText, fontSize: FontSizes.regular },
  standing: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  lines: { flex: 1 },
  flag: { marginBottom: 3 },
  text: plainText,
  label: { color: Colors.separator },
  bold: FontStyles.bold,
  edit: { marginTop: 8, marginHorizontal: 0 },
  cancel: { marginTop: 16, marginHorizontal: 8 },
  cancelFace: { borderWidth: 1, borderColor: Colors.textDark, backgroundColor: Colors.backgroundLight },
  cancelText: { color: Colors.textDark },
  loading: { marginTop: 48 },
  error: { ...plainText, marginTop: 48, marginHorizontal: 16, color: Colors.error, textAlign: 'center' },
});

export const useBillingStyle = () => useStyle(STYLE);
