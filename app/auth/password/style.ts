/*
 * Keeps one style sheet for the sign-in form and the notice under its password, and hands it out
 * through a hook. `ErrorView` draws its box, text and link from the same sheet, so a change to
 * those entries shows wherever that notice is used.
 */
import { type SheetEntry, Themed, ThemeManager, useStyle } from '../../ui';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * Spread into an entry first, so that keys written after it win.
 */
const link: SheetEntry = { ...FontStyles.regular, fontSize: FontSizes.medium, color: Colors.textDark };

/**
 * The underlines of `forgotPasswordLink` and `signUpButton` are bottom borders, which don't follow
 * the text colour: change `color` and `borderColor` together.
 */
const STYLE = ThemeManager.defineComponent('form.SignInForm', {
  container: { paddingHorizontal: 16, paddingBottom: 24 },
  loginIcon: { alignSelf: 'center', color: Colors.link },
  title: { marginTop: 8 },
  formInputs: { marginTop: 40 },
  passwordSection: { marginTop: 9 },
  forgotPasswordLink: { ...link, borderBottomWidth: 1, borderColor: Colors.textDark },
  signInButton: { marginTop: 24 },
  socialSignIn: { marginTop: 24, marginBottom: 12, textAlign: 'center', fontSize: FontSizes.medium },
  signUp: { marginTop: 24, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', alignItems: 'center' },
  signUpText: { fontSize: FontSizes.h5 },
  signUpButton: {
    ...FontStyles.bold,
    fontSize: FontSizes.h5,
    color: Colors.textDark,
    borderBottomWidth: 1,
    borderColor: Colors.textDark,
  },

  // The notice under the password.
  errorCt: { marginTop: 12, marginHorizontal: 4 },
  errorText: { ...FontStyles.regular, fontSize: FontSizes.medium, color: Colors.error, textAlign: 'center' },
  resetPasswordContainer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    alignItems: 'center',
    marginTop: 4,
  },
  errorAction: { ...FontStyles.bold, fontSize: FontSizes.medium, color: Colors.error },
});

/** Of the sign-in form and of the notices that other forms share with it. */
export const useSignInFormStyle = () => useStyle(STYLE);
