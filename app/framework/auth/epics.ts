import { debounceTime, map } from 'rxjs';
import { adapter, effectOn } from '../base/effects';
import { configuredPaywall } from '../configSelectors';
import { DependencyOperators } from '../dependencies/container';
import { OrvoLogger } from '../logger';
import { flowEpics, plainFlowEpics } from './flowEpics';
import { AuthSelectors } from './selectors';
import { AuthActions } from './slice';

const TYPING_PAUSE = 125;

const loggerOf = (group: string) => OrvoLogger.get(`${group}.auth.epics`);

const RegisterEpics = flowEpics(
  loggerOf('register'),
  'register',
  { registerWithEmailAndPassword: (service, payload) => service.registerWithEmailAndPassword(payload) },
  { named: 'registerWithEmailAndPassword' },
);

// The user reaches the slice through the listener, not through these results.
const SignInEpics = flowEpics(loggerOf('signIn'), 'signIn', {
  signInWithEmailAndPassword: (service, payload) => service.signInWithEmailAndPassword(payload),
  signInWithApple: (service) => service.signInWithApple(),
  signInWithGoogle: (service) => service.signInWithGoogle(),
  signInWithFacebook: (service) => service.signInWithFacebook(),
});

const reset = loggerOf('resetPassword');

const ResetPasswordEpics = {
  ...flowEpics(reset, 'sendResetPasswordEmail', {
    sendResetPasswordEmail: (service, { email }) => service.sendResetPasswordEmail({ email }),
  }),
  ...flowEpics(reset, 'confirmResetPasswordEmail', {
    confirmResetPasswordEmail: (service, { oobCode, newPassword }) =>
      service.confirmResetPasswordEmail({ oobCode, newPassword }),
  }),
  completeResetPasswordEmail: adapter(reset, AuthActions.completeResetPassword.type, (payload, state) => {
    const { oobCode } = AuthSelectors.confirmResetPasswordEmailInfo(state);
    return oobCode ? AuthActions.confirmResetPasswordEmail({ ...payload, oobCode }) : undefined;
  }),
  ...flowEpics(reset, 'sendResetPasswordOTP', {
    sendResetPasswordOTP: (service, { mobileNumber }, state) =>
      service.sendResetPasswordOTP({ ...configuredPaywall(state), mobileNumber }),
  }),
  ...flowEpics(
    reset,
    'confirmResetPasswordOTP',
    {
      confirmResetPasswordOTP: (service, payload, state) =>
        service.confirmResetPasswordOTP({ ...configuredPaywall(state), ...payload }),
    },
    { keep: ({ customToken }: { customToken: string }) => ({ customToken }) },
  ),
  completeResetPasswordOTP: adapter(reset, AuthActions.completeResetPassword.type, (payload, state) => {
    const { customToken } = AuthSelectors.confirmResetPasswordOTPInfo(state);
    return customToken ? AuthActions.updatePasswordWithCustomToken({ ...payload, customToken }) : undefined;
  }),
};

const UpdatePasswordEpics = flowEpics(loggerOf('updatePassword'), 'updatePassword', {
  updatePasswordWithCustomToken: (service, payload) => service.signInWithCustomTokenAndUpdatePassword(payload),
});

const validate = loggerOf('validatePassword');

const ValidatePasswordEpics = {
  /** So that a fresh form shows its three unmet criteria. */
  prepareValidatePassword: adapter(validate, AuthActions.prepareValidatePassword.type, () =>
    AuthActions.validatePassword({}),
  ),
  validatePassword: effectOn(validate, AuthActions.validatePassword.type, (actions, state) =>
    actions.pipe(
      DependencyOperators.withAuthService(state),
      debounceTime(TYPING_PAUSE),
      map(({ action, service }) =>
        AuthActions.validatePasswordCompleted({ result: service.validatePassword(action.payload) }),
      ),
    ),
  ),
};

const emailUpdate = loggerOf('emailUpdate');

const UpdateEmailEpics = {
  ...flowEpics(emailUpdate, 'startUpdateEmail', {
    startUpdateEmail: (service, payload, state) =>
      service.startUpdateEmail({ ...payload, ...configuredPaywall(state) }),
  }),
  ...flowEpics(emailUpdate, 'processUpdateEmail', {
    processUpdateEmail: (service, payload) => service.processUpdateEmail(payload),
  }),
  ...flowEpics(emailUpdate, 'completeUpdateEmail', { completeUpdateEmail: (service) => service.completeUpdateEmail() }),
};

const RefreshTokenEpics = plainFlowEpics(loggerOf('refreshToken'), 'refreshToken');

const capture = loggerOf('captureMobileNumber');

const CaptureMobileNumberEpics = {
  ...flowEpics(capture, 'sendCaptureMobileNumberOTP', {
    sendCaptureMobileNumberOTP: (service, { mobileNumber }, state) =>
      service.sendCaptureMobileNumberOTP({ ...configuredPaywall(state), mobileNumber }),
  }),
  ...flowEpics(capture, 'confirmCaptureMobileNumberOTP', {
    confirmCaptureMobileNumberOTP: (service, { mobileNumber, otp }, state) =>
      service.confirmCaptureMobileNumberOTP({ ...configuredPaywall(state), mobileNumber, otp }),
  }),
};

const verify = loggerOf('verifyEmailAddress');

const VerifyEmailAddressEpics = {
  ...flowEpics(verify, 'sendVerificationEmail', {
    sendVerificationEmail: (service) => service.sendVerificationEmail(),
  }),
  ...flowEpics(verify, 'confirmVerificationEmail', {
    confirmVerificationEmail: (service, { oobCode }) => service.confirmVerificationEmail({ oobCode }),
  }),
};

const ReauthenticateEpics = flowEpics(loggerOf('reauthenticate'), 'reauthenticate', {
  reauthenticateWithEmailAndPassword: (service, { password }) =>
    service.reauthenticateWithEmailAndPassword({ password }),
  reauthenticateWithApple: (service) => service.reauthenticateWithApple(),
  reauthenticateWithGoogle: (service) => service.reauthenticateWithGoogle(),
  reauthenticateWithFacebook: (service) => service.reauthenticateWithFacebook(),
});

const SignOutEpics = plainFlowEpics(loggerOf('signOut'), 'signOut');

/** A change of address signs the reader out. Their next sign-in, also after a restart, closes it. */
const completeEmailUpdateAdapter = adapter(loggerOf('adapters'), AuthActions.signInSuccess.type, (_, state) =>
  AuthSelectors.isBusyUpdatingEmail(state) ? AuthActions.completeUpdateEmail({}) : undefined,
);

export const AuthEpics = {
  ...RegisterEpics,
  ...SignInEpics,
  ...ResetPasswordEpics,
  ...UpdatePasswordEpics,
  ...ValidatePasswordEpics,
  ...UpdateEmailEpics,
  ...RefreshTokenEpics,
  ...CaptureMobileNumberEpics,
  ...VerifyEmailAddressEpics,
  ...ReauthenticateEpics,
  ...SignOutEpics,
  completeEmailUpdateAdapter,
};
