/*
 * Holds the one style sheet that the parts of an expert's card share, handed out through a hook.
 * Its text entries are built by spreading a common base and overriding it.
 */
import { type SheetEntry, Themed, ThemeManager, useStyle } from '../../ui';

const { Colors, FontStyles } = Themed;

/**
 * Later keys win in each spread, so overrides must follow `...text`: `viewsText` ends at 12/18
 * instead of 14/20.
 */
const text: SheetEntry = { ...FontStyles.regular, fontSize: 14, lineHeight: 20, color: Colors.textDark };
const accent: SheetEntry = { ...text, ...FontStyles.bold, color: Colors.expertExpertise };

const STYLE = ThemeManager.defineComponent('expertCard', {
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  names: { flex: 1 },
  views: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  viewsText: { ...text, fontSize: 12, lineHeight: 18, color: Colors.separator },
  expertise: accent,
  displayName: { ...text, ...FontStyles.bold, fontSize: 20, lineHeight: 28 },
  bio: { ...text, fontSize: 15, lineHeight: 21, marginTop: 12 },
  recentHeading: { ...text, ...FontStyles.bold, fontSize: 15, marginBottom: 2 },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 6 },
  bullet: { ...accent, width: 14 },
  question: { ...text, flex: 1 },
  seeAll: accent,
  button: { marginHorizontal: 0 },
});

export const useCardStyle = () => useStyle(STYLE);
