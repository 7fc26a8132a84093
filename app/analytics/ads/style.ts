/*
 * Registers the styles of a banner slot and those of its debug texts with the theme manager, under
 * one name each.
 */
import { Themed, ThemeManager } from '../../ui';

/**
 * The collapsed container lacks the margins of the open one, since a slot without height would
 * otherwise still take up 16, 8 above and 8 below.
 */
export const AD_STYLE = ThemeManager.defineComponent('Ad', {
  container: { alignItems: 'center', justifyContent: 'center', marginTop: 8, marginBottom: 8 },
  collapsedContainer: { alignItems: 'center', justifyContent: 'center' },
  ad: { flex: 1, alignItems: 'center', justifyContent: 'center', marginHorizontal: 0 },
  full_width_container: { alignSelf: 'stretch' },
  full_width_ad: { alignSelf: 'stretch', alignItems: 'stretch' },
  debugBlock: { backgroundColor: 'rgba(236, 239, 245, 0.85)', padding: 4 },
});

export const DEBUG_STYLE = ThemeManager.defineComponent('DebugModeAd', {
  text: { ...Themed.FontStyles.regular, fontSize: 8, color: Themed.Colors.primaryDark },
  bold: { ...Themed.FontStyles.bold, fontSize: 8 },
  header: { ...Themed.FontStyles.bold, fontSize: 14 },
  link: { textDecorationLine: 'underline', color: Themed.Colors.link },
});
