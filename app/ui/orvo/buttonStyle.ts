/*
 * Holds the themed styles for the button, the link and the pressable beneath both, which read them
 * through one hook.
 */
import { useStyle } from '../theme/context';
import type { SheetEntry } from '../theme/sheetBuilder';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * A radius of 24 is more than half the height of 44, so the ends are fully round. The two
 * background entries change only the opacity; the colour comes from `button`.
 */
export const Styles = {
  buttonPressed: { opacity: 0.5 },
  buttonNormal: { opacity: 1 },
  container: { marginHorizontal: 4 },
  button: {
    borderRadius: 24,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.accent,
  },
  buttonLoadingContainer: { flexDirection: 'row' },
  text: {
    ...FontStyles.regular,
    fontSize: FontSizes.regular,
    letterSpacing: 0,
    color: Colors.onAccent,
    alignSelf: 'center',
    paddingHorizontal: 4,
  },
  loadingBackground: { opacity: 0.5 },
  activeBackground: { opacity: 1 },
  link: { ...FontStyles.regular, fontSize: FontSizes.h6, textDecorationLine: 'underline', color: Colors.textDark },
} satisfies Record<string, SheetEntry>;

const STYLE = ThemeManager.defineComponent('OrvoButton', Styles);

export const useOrvoButtonStyles = () => useStyle(STYLE);
