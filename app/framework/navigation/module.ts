/*
 * Turns the navigation intents into routes of the app. Each effect listens for the type of one
 * intent and answers with a route to a modal, passing on the payload where the modal needs it.
 * Opening the dialer is the exception: it hands the link to `deepLink` and returns nothing.
 */
import { RouteNames, route } from '../../navigation';
import { deepLink } from '../../navigation/links';
import { adapter } from '../base/effects';
import { storeModule } from '../base/storeModule';
import { OrvoLogger } from '../logger';
import { NavigationActions as Intents } from './actions';

const logger = OrvoLogger.get('v2Navigation.epic');

/**
 * For intents without a payload: it reads the type from the creator and opens the named route with
 * no parameters. An intent that carries data needs an `adapter` of its own, or the data would be
 * lost on the way.
 */
const opening = ({ type }: (typeof Intents)[keyof typeof Intents], name: string) =>
  adapter(logger, type, () => route(name));

const V2NavigationEpics = {
  navToSignInEpic: opening(Intents.navToSignIn, RouteNames.V2SignInModal),
  navToRegisterEpic: adapter(logger, Intents.navToRegister.type, (payload) =>
    route(RouteNames.V2RegisterModal, payload),
  ),
  navToRegisterCreatePasswordEpic: adapter(logger, Intents.navToRegisterCreatePassword.type, ({ email }) =>
    route(RouteNames.V2RegisterCreatePasswordModal, { email }),
  ),
  navToResetPasswordEmailAddressEpic: opening(
    Intents.navToResetPasswordEmailAddress,
    RouteNames.V2ResetPasswordEmailAddressModal,
  ),
  navToResetPasswordEmailSentEpic: adapter(logger, Intents.navToResetPasswordEmailSent.type, ({ email }) =>
    route(RouteNames.V2ResetPasswordEmailSentModal, { email }),
  ),
  navToResetPasswordMobileNumberEpic: opening(
    Intents.navToResetPasswordMobileNumber,
    RouteNames.V2ResetPasswordMobileNumberModal,
  ),
  navToResetPasswordEnterOTPEpic: adapter(logger, Intents.navToResetPasswordEnterOTP.type, (payload) =>
    route(RouteNames.V2ResetPasswordEnterOTPModal, { mobileNumber: payload?.mobileNumber }),
  ),
  navToResetPasswordCreatePasswordEpic: opening(
    Intents.navToResetPasswordCreatePassword,
    RouteNames.V2ResetPasswordCreatePasswordModal,
  ),
  navToResetPasswordSuccessEpic: opening(Intents.navToResetPasswordSuccess, RouteNames.V2ResetPasswordSuccessModal),
  openDialerEpic: adapter(logger, Intents.openDialer.type, ({ phoneNumber }) => void deepLink(phoneNumber)),
};

/**
 * Has effects only; these intents leave nothing in the state.
 */
export const V2NavigationReduxModule = storeModule({ epics: V2NavigationEpics });
