/*
 * Registers one themed sheet for both a 40-high row of buttons and the bodies of some dialogs, and
 * hands it out through a hook.
 */
import { useStyle } from '../theme/context';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * `iconBack` sets only a size, so it must follow `icon` in a style list for its 16 to replace the
 * 24. `infoHeader` spreads the bold font after its size, so the font wins where keys meet;
 * `headerText` spreads its font first and wins itself.
 */
const STYLE = ThemeManager.defineComponent('HeaderStyle', {
  buttonBar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: 40 },
  button: {
    backgroundColor: Colors.transparent,
    flexDirection: 'row',
    minWidth: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: 8,
  },
  icon: { color: Colors.primaryDark, fontSize: 24 },
  iconBack: { fontSize: 16 },
  buttonTextStyle: { color: Colors.textDark, fontSize: 16 },

  // The bodies of the dialogs that ask readers to sign in for a feature.
  registrationFeaturesIcon: { fontSize: 78, textAlign: 'center' },
  infoHeader: {
    alignSelf: 'center',
    textAlign: 'center',
    paddingBottom: 8,
    fontSize: FontSizes.h3,
    ...FontStyles.bold,
    color: Colors.textDark,
  },
  headerText: {
    ...FontStyles.regular,
    fontSize: 20,
    textAlign: 'center',
    alignItems: 'center',
    maxWidth: 250,
    alignSelf: 'center',
    lineHeight: 24,
  },
  boldText: FontStyles.bold,
  textBold: FontStyles.bold,
});

export const useHeaderStyle = () => useStyle(STYLE);
