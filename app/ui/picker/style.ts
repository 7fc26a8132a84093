/*
 * Defines one set of styles from the theme's colours and fonts when the module loads, and gives it
 * to components through a hook.
 */
import { useStyle } from '../theme/context';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * In the text styles the font style is spread first, so that the size and colour written after it
 * win over the same keys.
 */
const STYLE = ThemeManager.defineComponent('EPublicationArchiveMonthList', {
  pickerRow: { flexDirection: 'row', paddingHorizontal: 8 },
  picker: { backgroundColor: Colors.backgroundLight },
  pickerItem: { ...FontStyles.regular, fontSize: FontSizes.regular, color: Colors.textDark },
  button: { height: 40, marginVertical: 16, marginHorizontal: 32, backgroundColor: Colors.epubAccent },
  buttonText: { ...FontStyles.bold, fontSize: FontSizes.medium, color: Colors.textLight },
});

/** Pickers over a button: the picker's dialog shares this with the editions' archive. */
export const useArchiveMonthListStyle = () => useStyle(STYLE);
