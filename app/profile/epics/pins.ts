// One-time PINs: to prove a new mobile number, and to set a new password.
import { catchError, concat, defer, delay, filter, map, mergeMap, type Observable, of, switchMap, tap } from 'rxjs';
import { resetAuthState, selectUserEmail, showPasswordReset, whileSameReader } from '../../auth';
import { ofType, unhandledError } from '../../core';
import type { Action, Effect } from '../../core/types';
import { type PinOutcome, ProfileApi } from '../../framework';
import { BETWEEN_DIALOGS, dismissModal, RouteActions, RouteNames } from '../../navigation';
import { getPaywallId, updateRequirePassword } from '../../subscription';
import * as Actions from '../actions';
import * as Types from '../actionTypes';
import { GENERAL_VERIFICATION_ERROR, VerificationNoticeModalMode, VerificationNoticeType } from '../types';
import { loadProfile } from './loadProfile';

/** A failure is always a text: it is stored, and the dialog's loader waits for one. */
const asking = <Answer extends PinOutcome>(
  call: () => Promise<Answer>,
  succeeded: (answer: Answer) => Action,
  failed: (code: string) => Action,
) =>
  defer(call).pipe(
    map((answer) => {
      // Success and failure both leave as ordinary values, so the callers need no error handling
      // of their own for a refused PIN.
      if (answer.success) return succeeded(answer);
      // Only a non-empty text is passed on. An answer with error 42, or with no error at all,
      // gives GENERAL_VERIFICATION_ERROR.
      return failed((typeof answer.error === 'string' && answer.error) || GENERAL_VERIFICATION_ERROR);
    }),
    catchError(() => of(failed(GENERAL_VERIFICATION_ERROR))),
  );

/** The last dialog has left before the next one opens, which is for the same reader or for nobody. */
const afterDialog =
  (state: Parameters<Effect>[1]) =>
  <Value>(values: Observable<Value>) =>
    values.pipe(mergeMap((value) => of(value).pipe(delay(BETWEEN_DIALOGS), whileSameReader(state))));

/**
 * The actions that storingError can serve: each must carry its text in payload.error.
 */
type Failure =
  | typeof Types.SEND_OTP_FOR_MOBILE_NUMBER_AND_UPDATE_FAILED
  | typeof Types.CHECK_OTP_AND_UPDATE_MOBILE_NUMBER_FAILED
  | typeof Types.SEND_OTP_RESET_PASSWORD_FAILED
  | typeof Types.CHECK_OTP_RESET_PASSWORD_FAILED;

/**
 * Makes an epic that copies the text of one kind of failure into the current verification error.
 * Both PIN flows write to that same place, so the latest failure replaces an earlier one.
 */
const storingError =
  (type: Failure): Effect =>
  (actions) =>
    actions.pipe(
      ofType(type),
      map(({ payload }) => Actions.setCurrentVerificationErrorAction(payload.error)),
    );

// A new number

const sendOTPForMobileNumberAndUpdateEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.SEND_OTP_FOR_MOBILE_NUMBER_AND_UPDATE),
    switchMap(({ payload: { mobileNumber, shouldResend } }) =>
      asking(
        () => ProfileApi.sendOTPForMobileNumberUpdate(mobileNumber),
        () => Actions.sendOTPForMobileNumberUpdateSuccessAction(mobileNumber, shouldResend),
        Actions.sendOTPForMobileNumberUpdateFailedAction,
      ).pipe(whileSameReader(state)),
    ),
    catchError(unhandledError),
  );

/**
 * Closes the number dialogs, waits, and then opens the PIN dialog with the number that was sent. A
 * resend passes the tap but stops at the filter, so it opens no second PIN dialog.
 */
const sendOTPForMobileNumberAndUpdateSuccessEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.SEND_OTP_FOR_MOBILE_NUMBER_AND_UPDATE_SUCCESS),
    tap(() => {
      // The number can be entered in either of two dialogs and the action does not say which, so
      // both are named. This has to come before afterDialog, whose pause is meant for the closing
      // dialog.
      dismissModal(RouteNames.EnterMobileNumber);
      dismissModal(RouteNames.EnterMobileNumberNewSubscriber);
    }),
    filter(({ payload }) => !payload.shouldResend),
    afterDialog(state),
    map(({ payload }) => RouteActions.EnterOTPDialog(payload.mobileNumber)),
  );

const sendOTPForMobileNumberAndUpdateFailedEpic = storingError(Types.SEND_OTP_FOR_MOBILE_NUMBER_AND_UPDATE_FAILED);

/**
 * A new check replaces one that is still waiting for its answer. A wrong PIN comes out of asking
 * as the failed action and not as an error, so the epic goes on and the reader can try again.
 */
const checkOTPAndUpdateMobileNumberEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.CHECK_OTP_AND_UPDATE_MOBILE_NUMBER),
    switchMap(({ payload: { otp, mobileNumber } }) =>
      asking(
        () => ProfileApi.checkOTPAndUpdateMobileNumber(otp, mobileNumber),
        () => Actions.checkOTPAndUpdateMobileNumberSuccessAction(mobileNumber),
        Actions.checkOTPAndUpdateMobileNumberFailedAction,
      ).pipe(whileSameReader(state)),
    ),
    catchError(unhandledError),
  );

/**
 * The notice type is stored first, then the notice opens, and only then is the profile loaded
 * again to fetch the new number. With concat the reader sees the success without waiting for that
 * load. The load takes the action stream as well, because a username saved meanwhile must win over
 * the loaded one.
 */
const checkOTPAndUpdateMobileNumberSuccessEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.CHECK_OTP_AND_UPDATE_MOBILE_NUMBER_SUCCESS),
    tap(() => dismissModal(RouteNames.EnterOtp)),
    afterDialog(state),
    switchMap(() =>
      concat(
        [
          Actions.updateCurrentVerificationNoticeAction(VerificationNoticeType.Success),
          RouteActions.VerificationNoticeModal(VerificationNoticeModalMode.Mobile, VerificationNoticeType.Success),
        ],
        loadProfile(actions).pipe(whileSameReader(state)),
      ),
    ),
    catchError(unhandledError),
  );

const checkOTPAndUpdateMobileNumberFailedEpic = storingError(Types.CHECK_OTP_AND_UPDATE_MOBILE_NUMBER_FAILED);

// A new password

const sendOTPResetPasswordEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.SEND_OTP_RESET_PASSWORD),
    switchMap(({ payload: { mobileNumber, shouldResend } }) => {
      // Read once, so the call and the success action carry the same id even if the state changes
      // before the answer comes.
      const paywallId = getPaywallId(state.value);
      return asking(
        () => ProfileApi.sendOTPResetPassword(paywallId, mobileNumber),
        () => Actions.sendOTPResetPasswordSuccessAction(paywallId, mobileNumber, shouldResend),
        Actions.sendOTPResetPasswordFailedAction,
      ).pipe(whileSameReader(state));
    }),
    catchError(unhandledError),
  );

/**
 * Works like its counterpart for a new number, but lifts the password requirement before the PIN
 * dialog opens. The second argument, true, is given only in this flow.
 */
const sendOTPResetPasswordSuccessEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.SEND_OTP_RESET_PASSWORD_SUCCESS),
    tap(() => dismissModal(RouteNames.RequestPasswordReset)),
    filter(({ payload }) => !payload.shouldResend),
    afterDialog(state),
    mergeMap(({ payload }) => [
      updateRequirePassword({ requirePassword: false }),
      RouteActions.EnterOTPDialog(payload.mobileNumber, true),
    ]),
  );

const sendOTPResetPasswordFailedEpic = storingError(Types.SEND_OTP_RESET_PASSWORD_FAILED);

/**
 * The API call takes the number before the PIN, the reverse of the check for a new number, so the
 * arguments must not be copied from one to the other. On success the token from the answer travels
 * on in the action.
 */
const checkOTPResetPasswordEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.CHECK_OTP_RESET_PASSWORD),
    switchMap(({ payload: { otp, mobileNumber } }) =>
      asking(
        () => ProfileApi.checkOTPResetPassword(getPaywallId(state.value), mobileNumber, otp),
        ({ token }) => Actions.checkOTPResetPasswordSuccessAction(mobileNumber, token ?? ''),
        Actions.checkOTPResetPasswordFailedAction,
      ).pipe(whileSameReader(state)),
    ),
    catchError(unhandledError),
  );

/**
 * After the PIN dialog has closed, resets the auth state and opens the password reset with the
 * token from the check. The order of the two actions matters, since a reset sent second would
 * follow the dialog it is meant to prepare for. The whole array is built before either action goes
 * out, so the email is read while the state has not yet been reset.
 */
const checkOTPResetPasswordSuccessEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.CHECK_OTP_RESET_PASSWORD_SUCCESS),
    tap(() => dismissModal(RouteNames.EnterOtp)),
    afterDialog(state),
    mergeMap(({ payload: { token } }) => [
      resetAuthState(),
      showPasswordReset({ oobCode: '', email: selectUserEmail(state.value) ?? '', token }),
    ]),
  );

const checkOTPResetPasswordFailedEpic = storingError(Types.CHECK_OTP_RESET_PASSWORD_FAILED);

export const PinEpics = {
  sendOTPForMobileNumberAndUpdateEpic,
  sendOTPForMobileNumberAndUpdateSuccessEpic,
  sendOTPForMobileNumberAndUpdateFailedEpic,
  checkOTPAndUpdateMobileNumberEpic,
  checkOTPAndUpdateMobileNumberSuccessEpic,
  checkOTPAndUpdateMobileNumberFailedEpic,
  sendOTPResetPasswordEpic,
  sendOTPResetPasswordSuccessEpic,
  sendOTPResetPasswordFailedEpic,
  checkOTPResetPasswordEpic,
  checkOTPResetPasswordSuccessEpic,
  checkOTPResetPasswordFailedEpic,
};
