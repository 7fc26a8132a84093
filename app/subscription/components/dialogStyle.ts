/*
 * Defines one style sheet for the subscription dialogs and gives it out through a hook, which has
 * to be called while a component renders.
 */
import { Themed, ThemeManager, useStyle } from '../../ui';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * `container` separates its children by `gap`, so a part that isn't rendered leaves no hole.
 * `buttonContainer` adds its own 12 to that, which puts the button 24 below the words. Of the 452
 * of greatest width, 2 × 16 is padding, so 420 is left for the content.
 */
const STYLE = ThemeManager.defineComponent('subscribeCallToAction', {
  container: { width: '100%', maxWidth: 452, alignSelf: 'center', paddingHorizontal: 16, paddingBottom: 24, gap: 12 },
  mark: { alignSelf: 'center' },
  icon: { alignSelf: 'center', color: Colors.link },
  header: { ...FontStyles.bold, fontSize: FontSizes.h3, color: Colors.textDark, textAlign: 'center' },
  body: { ...FontStyles.regular, fontSize: FontSizes.regular, color: Colors.textDark, textAlign: 'center' },
  bold: FontStyles.bold,
  buttonContainer: { marginTop: 12, marginHorizontal: 0 },
  button: { backgroundColor: Colors.accent },
  signInRow: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', marginTop: 8 },
  signInText: { ...FontStyles.regular, fontSize: FontSizes.medium, color: Colors.textDark },
});

/** A mark, a heading, some words and one red button: the offers, the outcomes and the promo dialogs. */
export const useCallStyle = () => useStyle(STYLE);
