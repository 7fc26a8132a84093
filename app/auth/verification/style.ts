/*
 * Builds style entries in layers: two small bases are spread into `pieces`, and `pieces` in turn
 * feeds `requestEntries` and the sheet registered at the end. `pieces` and `requestEntries` are
 * plain objects, so a dialog can put them into a sheet of its own, while the registered sheet is
 * reached through its hook. A change to one piece therefore shows in each sheet that takes it.
 * Within an entry the order of spreads matters, because a later key replaces an earlier one.
 */
import { type SheetEntry, Themed, ThemeManager, useStyle } from '../../ui';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * Used twice in `pieces.pin`: as the letter spacing, and added to the left padding, which becomes
 * 16 + 16 = 32. The gap that trails the last digit is thus matched on the left and the digits stay
 * in the middle. Change the number here, so that both uses move together.
 */
const PIN_SPACING = 16;

/**
 * Goes first in each entry that spreads it, so that what follows can override it: `error` replaces
 * the dark text colour, and `heading` lays the bold font style over the regular one. Spread last,
 * it would undo those changes.
 */
const centred: SheetEntry = { ...FontStyles.regular, color: Colors.textDark, textAlign: 'center' };
const underlined: SheetEntry = { textDecorationLine: 'underline' };

/** What the sheets of the account's dialogs are made of, so that they look like one family. */
export const pieces = {
  container: { paddingHorizontal: 16, paddingBottom: 16 },
  waiting: { alignItems: 'center', paddingHorizontal: 16, paddingBottom: 48 },
  icon: { alignSelf: 'center', color: Colors.link },
  heading: { ...centred, ...FontStyles.bold, fontSize: FontSizes.xlarge, lineHeight: 30, marginTop: 16 },
  message: { ...centred, fontSize: FontSizes.menu, lineHeight: 22, marginTop: 8 },
  note: { ...centred, fontSize: FontSizes.medium, lineHeight: 20 },
  label: {
    ...FontStyles.regular,
    fontSize: FontSizes.medium,
    color: Colors.separator,
    marginTop: 24,
    marginBottom: 4,
    marginHorizontal: 21,
  },
  error: { ...centred, fontSize: FontSizes.medium, color: Colors.error, marginTop: 12, marginHorizontal: 4 },
  link: { ...centred, ...FontStyles.bold, ...underlined, fontSize: FontSizes.medium },
  smallLink: { ...centred, ...FontStyles.bold, ...underlined, fontSize: FontSizes.small },
  button: { backgroundColor: Colors.accent },
  buttonText: { color: Colors.onAccent },
  pin: {
    ...FontStyles.bold,
    fontSize: FontSizes.xlarge,
    textAlign: 'center',
    letterSpacing: PIN_SPACING,
    // The last digit has its space after it too.
    paddingLeft: 16 + PIN_SPACING,
    paddingVertical: 0,
  },
  addressBox: {
    marginTop: 24,
    marginHorizontal: 4,
    padding: 12,
    borderWidth: 1,
    borderRadius: 4,
    backgroundColor: Colors.inFocusBackground,
    borderColor: Colors.inFocusBorder,
  },
  address: { ...centred, ...FontStyles.bold, fontSize: FontSizes.menu, marginTop: 4 },
} satisfies Record<string, SheetEntry>;

/** The entries of a dialog that sends a number or a PIN. */
export const requestEntries = {
  container: pieces.container,
  heading: pieces.heading,
  message: pieces.message,
  errorMessage: pieces.error,
  submitContainer: { marginTop: 24, marginBottom: 8 },
  continueButton: pieces.button,
  continueButtonText: pieces.buttonText,
  disabledButton: { backgroundColor: Colors.accentDisabled },
  // As high as the button whose place it takes.
  loaderContainer: { height: 44, alignItems: 'center', justifyContent: 'center' },
} satisfies Record<string, SheetEntry>;

/**
 * Entries that differ from their piece add the difference after the spread: `link` turns the
 * centred text to the right, and `textInputHeader` narrows the right margin from 21 to 8 while the
 * left stays 21. Tabular figures give the digits of `resendTimer` equal width, so the text doesn't
 * shift as they change.
 */
const STYLE = ThemeManager.defineComponent('auth.ChangeUsernameDialog', {
  modalWrapper: { flexShrink: 1 },
  modalContentWrapper: pieces.container,
  contentCt: pieces.waiting,
  mainIcon: pieces.icon,
  contentTitle: pieces.heading,
  content: pieces.message,
  bold: FontStyles.bold,
  underline: underlined,
  error: { ...pieces.error, ...FontStyles.bold },
  success: { color: Colors.success },

  textInputHeader: { ...pieces.label, marginRight: 8 },
  labelLinkCt: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', justifyContent: 'space-between' },
  // The password field's own label rises into this room.
  passwordLabelCt: { marginBottom: 18 },
  link: { ...pieces.link, textAlign: 'right', marginBottom: 4, marginRight: 8 },
  emailAddressContainer: pieces.addressBox,
  emailAddressHeader: pieces.note,
  emailAddress: pieces.address,

  margin: { marginTop: 24 },
  buttonContainer: { marginTop: 24 },
  buttonStyle: pieces.button,
  buttonTextStyle: pieces.buttonText,
  retryButton: { backgroundColor: Colors.primaryDark },
  disabledButtonStyle: requestEntries.disabledButton,
  skipText: { ...pieces.note, ...underlined },
  footerMargin: { height: 16 },

  viewTextContainer: { ...pieces.note, marginTop: 32 },
  resendCt: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', alignItems: 'center', columnGap: 4 },
  resend: pieces.note,
  resendTimer: { color: Colors.disabled, fontVariant: ['tabular-nums'] },
});

/** Of the dialogs around the username and the address, and of the resend control. */
export const useFeatureDialogStyle = () => useStyle(STYLE);
