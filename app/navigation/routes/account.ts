/*
 * Builds the navigation requests for the account screens: sign-in, profile, email, password, phone
 * number and deletion. Each function only returns an action made by `route`, with any data and
 * analytics names that the screen needs; nothing opens until a caller dispatches it. Of these
 * requests, only the one for the profile details names a claim that the reader must hold.
 */
import { AnalyticsParams, AnalyticsScreens, FirebaseScreenNames } from '../../analytics';
import type { Action } from '../../core/types';
import { route } from '../actions';
import { RouteNames } from '../routeNames';
import { view } from './view';

export const AuthDialog = () => route(RouteNames.AuthDialog);
export const InfoModal = () => route(RouteNames.InfoModal);
export const WelcomeDialog = () => route(RouteNames.WelcomeDialog);

/**
 * A reader without `zq_registered` is asked to sign in before this opens. `target` is separate
 * from `postAuthTarget`: the first is an action in the screen's data, the second an option for the
 * navigation.
 */
export const MyProfileDetails = (target?: Action) =>
  route(
    RouteNames.MyProfileDetails,
    {
      target,
      signIn: true,
      ...view(AnalyticsScreens.MY_PROFILE_DETAILS, FirebaseScreenNames.MY_PROFILE_DETAILS),
    },
    { requiredClaims: ['zq_registered'], postAuthTarget: 'self' },
  );

export const ChangeUserName = () =>
  route(
    RouteNames.ChangeUsernameDialog,
    view(AnalyticsScreens.UPDATE_USERNAME_VIEW, FirebaseScreenNames.CHANGE_USER_NAME),
  );

export const ChangeEmail = () =>
  route(RouteNames.ChangeEmailDialog, view(AnalyticsScreens.UPDATE_EMAIL_VIEW, FirebaseScreenNames.UPDATE_EMAIL));

/**
 * Only `update` changes the reported screen. `verify`, `verify subscribed` and a missing mode all
 * count as a verification message, while the dialog still receives the mode as given.
 */
export const VerifyEmailDialog = (
  email?: string,
  password?: string,
  mode?: 'verify' | 'verify subscribed' | 'update',
) =>
  route(RouteNames.VerifyEmailDialog, {
    email,
    password,
    mode,
    ...view(
      mode === 'update'
        ? AnalyticsScreens.UPDATE_EMAIL_MESSAGE_SENT_VIEW
        : AnalyticsScreens.VERIFY_EMAIL_MESSAGE_SENT_VIEW,
      FirebaseScreenNames.VERIFY_EMAIL,
    ),
  });

export const VerifyEmailLandingDialog = () =>
  route(RouteNames.VerifyEmailLandingDialog, { analyticsName: AnalyticsScreens.PROFILE_VERIFICATION_EMAIL_VIEW });

/** `type` says how the verification stands: "success", "error", or anything else for "loading". */
export const VerificationNoticeModal = (mode: string, type?: string) =>
  route(RouteNames.VerificationNoticeModal, {
    mode,
    analyticsName: type === 'success' || type === 'error' ? type : 'loading',
  });

export const RollbackEmail = (oobCode: string) =>
  route(RouteNames.RollbackEmailDialog, {
    oobCode,
    ...view(AnalyticsScreens.UPDATE_EMAIL_CONFIRMATION_VIEW, FirebaseScreenNames.ROLLBACK_EMAIL),
  });

/**
 * The reason decides what is reported, not which route opens. `VerifyChangeEmail('abc',
 * 'expired')` reports the error screen with `expired` as a parameter; without a reason, or with an
 * empty one, the busy screen is reported and no parameter added.
 */
export const VerifyChangeEmail = (oobCode: string, reason?: string) =>
  route(RouteNames.VerifyChangeEmail, {
    oobCode,
    ...view(
      reason ? AnalyticsScreens.UPDATE_EMAIL_ERROR : AnalyticsScreens.UPDATE_EMAIL_BUSY,
      FirebaseScreenNames.VERIFY_CHANGE_EMAIL,
      reason ? { [AnalyticsParams.REASON]: reason } : {},
    ),
  });

/**
 * Matches the profile type exactly, capitals included: `registered` and `subscribedCCDOC` give the
 * consent view, `subscribedDCSSAP` the call centre view, and anything else an empty name.
 */
const deletionView = (profileType: string) => {
  if (profileType === 'registered' || profileType === 'subscribedCCDOC') {
    return AnalyticsScreens.PROFILE_DELETE_CONSENT_VIEW;
  }
  return profileType === 'subscribedDCSSAP' ? AnalyticsScreens.PROFILE_DELETE_CALL_CENTER_VIEW : '';
};

/**
 * A type that `deletionView` does not know still leads to the confirmation and reaches it
 * unchanged; only the analytics name is empty.
 */
export const DeleteProfileConfirmation = (profileType: string) =>
  route(RouteNames.DeleteProfileConfirmation, {
    profileType,
    analyticsName: deletionView(profileType),
    analyticsParams: {},
  });

export const DeleteProfileConfirmationSurvey = () =>
  route(RouteNames.DeleteProfileConfirmationSurvey, {
    analyticsName: AnalyticsScreens.PROFILE_DELETE_WHY,
    analyticsParams: {},
  });

export const DeleteProfileErrorNoticeModal = () =>
  route(RouteNames.DeleteProfileErrorNotice, {
    analyticsName: AnalyticsScreens.PROFILE_DELETE_ERROR,
    analyticsParams: {},
  });

export const DeleteProfileLoaderModal = () =>
  route(RouteNames.DeleteProfileLoader, {
    analyticsName: AnalyticsScreens.PROFILE_DELETE_LOADER,
    analyticsParams: {},
  });

/**
 * Both uses are reported under the same screen name; `shouldResetPassword` travels only in the
 * data.
 */
export const EnterOTPDialog = (mobileNumber: string, shouldResetPassword?: boolean) =>
  route(RouteNames.EnterOtp, { mobileNumber, shouldResetPassword, analyticsName: AnalyticsScreens.OTP_VIEW });

export const EnterMobileNumberDialog = () =>
  route(RouteNames.EnterMobileNumber, { analyticsName: AnalyticsScreens.PROFILE_VERIFY_VIEW });

export const EnterMobileNumberNewSubscriberDialog = (registrationOverride?: boolean) =>
  route(RouteNames.EnterMobileNumberNewSubscriber, {
    registrationOverride,
    analyticsName: AnalyticsScreens.REGISTER_SUCCESS_VERIFY_MOBILE_NUMBER,
  });

export const RequestPasswordReset = () =>
  route(RouteNames.RequestPasswordReset, { analyticsName: AnalyticsScreens.LOGIN_FORGOT_OTP_VIEW });
