/*
 * Defines the actions by which account screens say where to go next, without knowing any route.
 * Each creator carries its action type as a property, so an effect can listen for
 * `NavigationActions.navToRegister.type` without importing the type table. The declaration at the
 * end makes these actions known to the app's store types.
 */
import { type MadeBy, plain } from '../../core';

// "T0" has the digit zero, wherever it stands.
export const NavigationActionTypes = {
  ReduxType: {
    NAV_TO_SIGN_IN: 'navigation/NAV_TO_SIGN_IN',
    NAV_T0_REGISTER: 'navigation/NAV_TO_REGISTER',
    NAV_T0_REGISTER_CREATE_PASSWORD: 'navigation/NAV_T0_REGISTER_CREATE_PASSWORD',
    NAV_T0_RESET_PASSWORD_EMAIL_ADDRESS: 'navigation/NAV_T0_RESET_PASSWORD_EMAIL_ADDRESS',
    NAV_T0_RESET_PASSWORD_EMAIL_SENT: 'navigation/NAV_T0_RESET_PASSWORD_EMAIL_SENT',
    NAV_T0_RESET_PASSWORD_MOBILE_NUMBER: 'navigation/NAV_T0_RESET_PASSWORD_MOBILE_NUMBER',
    NAV_T0_RESET_PASSWORD_ENTER_OTP: 'navigation/NAV_T0_RESET_PASSWORD_ENTER_OTP',
    NAV_T0_RESET_PASSWORD_CREATE_PASSWORD: 'navigation/NAV_T0_RESET_PASSWORD_CREATE_PASSWORD',
    NAV_T0_RESET_PASSWORD_SUCCESS: 'navigation/NAV_T0_RESET_PASSWORD_SUCCESS',
    OPEN_DIALER: 'navigation/OPEN_DIALER',
    NAV_TO_PROFILE_CAPTURE_MOBILE_NUMBER: 'navigation/NAV_TO_PROFILE_CAPTURE_MOBILE_NUMBER',
    NAV_TO_PROFILE_CAPTURE_MOBILE_NUMBER_ENTER_OTP: 'navigation/NAV_TO_PROFILE_CAPTURE_MOBILE_NUMBER_ENTER_OTP',
    NAV_TO_PROFILE_CAPTURE_MOBILE_NUMBER_SUCCESS: 'navigation/NAV_TO_PROFILE_CAPTURE_MOBILE_NUMBER_SUCCESS',
  },
} as const;

/**
 * Refer to a type by its key and don't spell out the string, as the two can differ: the key
 * `NAV_T0_REGISTER` has a zero, while its value ends in `NAV_TO_REGISTER` with a letter O.
 */
const Types = NavigationActionTypes.ReduxType;

/** As a slice's creators do, each tells its type. */
const bare = <Type extends string>(type: Type) => Object.assign(plain(type), { type });
/**
 * Two calls, because TypeScript can't infer one type argument when another is written out. The
 * first fixes the payload, as in `intent<{ email: string }>()`, and the second infers the literal
 * type from its argument. With a plain string in its place, the actions could no longer be told
 * apart by type.
 */
const intent =
  <Payload>() =>
  <Type extends string>(type: Type) =>
    Object.assign((payload: Payload) => ({ type, payload }), { type });

/** Where an account screen wants to go next. The effects beside this file know the routes. */
export const NavigationActions = {
  navToSignIn: bare(Types.NAV_TO_SIGN_IN),
  navToRegister: intent<{ email?: string }>()(Types.NAV_T0_REGISTER),
  navToRegisterCreatePassword: intent<{ email: string }>()(Types.NAV_T0_REGISTER_CREATE_PASSWORD),
  navToResetPasswordEmailAddress: bare(Types.NAV_T0_RESET_PASSWORD_EMAIL_ADDRESS),
  navToResetPasswordEmailSent: intent<{ email: string }>()(Types.NAV_T0_RESET_PASSWORD_EMAIL_SENT),
  navToResetPasswordMobileNumber: bare(Types.NAV_T0_RESET_PASSWORD_MOBILE_NUMBER),
  navToResetPasswordEnterOTP: intent<{ mobileNumber: string } | undefined>()(Types.NAV_T0_RESET_PASSWORD_ENTER_OTP),
  navToResetPasswordCreatePassword: bare(Types.NAV_T0_RESET_PASSWORD_CREATE_PASSWORD),
  navToResetPasswordSuccess: bare(Types.NAV_T0_RESET_PASSWORD_SUCCESS),
  /** `phoneNumber` is a "tel:" link. */
  openDialer: intent<{ phoneNumber: string }>()(Types.OPEN_DIALER),
  // No effect answers these three.
  navToProfileCaptureMobileNumber: bare(Types.NAV_TO_PROFILE_CAPTURE_MOBILE_NUMBER),
  navToProfileCaptureMobileNumberEnterOTP: bare(Types.NAV_TO_PROFILE_CAPTURE_MOBILE_NUMBER_ENTER_OTP),
  navToProfileCaptureMobileNumberSuccess: bare(Types.NAV_TO_PROFILE_CAPTURE_MOBILE_NUMBER_SUCCESS),
};

/**
 * Merges with the interface in the core types, so a creator added above appears there without a
 * further edit.
 */
declare module '../../core/types' {
  interface Actions {
    frameworkNavigation: MadeBy<typeof NavigationActions>;
  }
}
