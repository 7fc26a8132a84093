/*
 * Carries a change of address through its stages, between the identity service, the profile
 * service and the dialogs. The request proves the password, has the link mailed and logs itself
 * with the profile service. The opened link is checked, carried out and applied, and then the
 * reader is signed out; a later action completes the change. The stages are joined by
 * `currentUpdateEmailRequestDetails` in the state, set once the code is applied and emptied at
 * completion. When the reader changes meanwhile, `whileSameReader` ends the work, or `watchReader`
 * keeps its messages from the next one.
 */
import { catchError, defer, delay, EMPTY, filter, map, mergeAll, mergeMap, of, switchMap, tap } from 'rxjs';
import { Analytics, AnalyticsData, AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { ofType, selectUniqueID, showSnackbar, unhandledError } from '../../core';
import type { Action, Effect } from '../../core/types';
import { ProfileApi } from '../../framework';
import { translate } from '../../i18n';
import { BETWEEN_DIALOGS, dismissModal, isInFront, RouteNames } from '../../navigation';
import { getPaywallId } from '../../subscription';
import { openVerifyEmailDialog, setAutofillEmail, showAuth, signOut } from '../actions';
import { SIGN_OUT_COMPLETE } from '../actionTypes';
import { DialogStates } from '../dialogStates';
import { showFailure } from '../identity/errors';
import { KorvaneAuth } from '../identity/KorvaneAuth';
import { watchReader, whileSameReader } from '../reader';
import {
  receiveActionCodeInfo,
  requestUpdateEmailFailed,
  requestUpdateEmailFailedComplete,
  requestUpdateEmailSuccess,
  setCurrentUpdateEmailRequestDetails,
  setEmailActionDetails,
  verifyChangeEmailSuccess,
  verifyRequestFailed,
} from './actions';
import * as Types from './actionTypes';
import { assertOwn } from './assertOwn';
import { selectCurrentUpdateEmailRequestDetails } from './selectors';

/**
 * The pending action is recorded whether or not the dialog opens. A failure is shown by the `tap`,
 * and since the error passes by the `mergeMap`, neither action follows it.
 */
const sendEmailVerificationEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.SEND_EMAIL_VERIFICATION),
    switchMap(({ payload: { email, shouldDisplayVerifyEmailDialog, mode } }) =>
      defer(() => KorvaneAuth.sendEmailVerification()).pipe(
        whileSameReader(state),
        tap({ error: showFailure }),
        mergeMap(() => [
          ...(shouldDisplayVerifyEmailDialog ? [openVerifyEmailDialog({ email, password: '', mode })] : []),
          setEmailActionDetails({ email, oobCode: '', type: 'verify' }),
        ]),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * The inner pipe yields streams of actions, not actions, and `mergeAll` runs them outside the
 * `switchMap`. If a second request comes during the pause before the dialog of the first, that
 * dialog has already left the `switchMap` and still opens.
 */
const logUpdateRequestEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.REQUEST_UPDATE_EMAIL),
    switchMap(({ payload: { email, currentPassword: password = '' } }) =>
      // Accounts that older versions made have the device's id for a password.
      defer(() => KorvaneAuth.reAuthenticate(password || selectUniqueID(state.value))).pipe(
        switchMap(() => KorvaneAuth.verifyBeforeUpdateEmail(email)),
        switchMap(() => ProfileApi.logUpdateRequest(email, getPaywallId(state.value))),
        map(() => {
          // Either dialog may be up: the form of a first request, or the notice from which the
          // mail is sent again. The new notice waits for `BETWEEN_DIALOGS` so as not to open into
          // the closing of the old one.
          dismissModal(RouteNames.ChangeEmailDialog, RouteNames.VerifyEmailDialog);
          // The success is part of the delayed batch, so the request counts as loading until the
          // notice opens.
          return of<Action[]>(
            setEmailActionDetails({ email, oobCode: '', type: 'update' }),
            openVerifyEmailDialog({ email, password, mode: 'update' }),
            requestUpdateEmailSuccess(),
          ).pipe(delay(BETWEEN_DIALOGS), whileSameReader(state));
        }),
        catchError((error) => {
          // Only the form has a line for it; a resend has none.
          if (!isInFront(RouteNames.ChangeEmailDialog)) showFailure(error);
          // Wrapped twice because `mergeAll` takes off one layer. Catching inside the `switchMap`
          // keeps the epic alive for the next attempt.
          return of(of<Action>(requestUpdateEmailFailed(error)));
        }),
        // Ends the calls when the reader changes. The dialog opens later, outside this pipe, and has its own guard.
        whileSameReader(state),
      ),
    ),
    // A newer request cancels the calls of an older one, but not the dialog that the older one is about to open.
    mergeAll(),
  );

/**
 * Logs what the form is told, whether it was set directly or came from a failed request. The
 * filter drops the empty message that clears the line. The action returned is of a type that this
 * epic doesn't listen to, so it can't set itself off.
 */
const ChangeEmailFailedEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.REQUEST_UPDATE_EMAIL_SET_ERROR_MESSAGE, Types.REQUEST_UPDATE_EMAIL_FAILED),
    filter(({ payload }) => Boolean(payload.message)),
    map(({ payload }) => {
      const event = AnalyticsEvents.UPDATE_EMAIL_ERROR;
      const reason = KorvaneAuth.analyticsErrorMessage(payload.message);
      Analytics.logEvent(
        new AnalyticsData(event, { [AnalyticsParams.SOURCE]: event, [AnalyticsParams.REASON]: reason }),
      );
      return requestUpdateEmailFailedComplete();
    }),
  );

/**
 * The profile service carries out the signed-in reader's request, whichever link was opened, so the link is checked
 * first. After that its code is applied even when the reader has left: otherwise the two services would keep different
 * addresses for good.
 */
const verifyChangeEmailEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.VERIFY_CHANGE_EMAIL_ACTION),
    switchMap(({ payload: { oobCode } }) => {
      // Taken before the first call, so that later checks compare with the reader who opened the
      // link.
      const isStillThere = watchReader(state);
      return defer(() => KorvaneAuth.checkActionCode(oobCode)).pipe(
        tap(({ data }) => assertOwn(data.previousEmail, state.value)),
        switchMap(({ data }) =>
          defer(() => ProfileApi.executeCurrentRequest()).pipe(
            switchMap(() => KorvaneAuth.applyActionCode(oobCode)),
            map(() => setCurrentUpdateEmailRequestDetails({ email: data.email ?? undefined })),
          ),
        ),
        mergeMap((changed) => {
          // With the reader gone, only the new address is recorded: a sign-out now would hit
          // whoever has come since.
          if (!isStillThere()) return [changed];
          dismissModal(RouteNames.VerifyChangeEmail);
          // The recorded address is what `verifyChangeEmailSuccessEpic` looks for when this
          // sign-out completes; without it no sign-in would be offered.
          return [signOut(), changed];
        }),
        catchError((error) => (isStillThere() ? of(verifyRequestFailed(error)) : EMPTY)),
      );
    }),
  );

/** Until a change is completed, every sign-out asks for the sign-in with the new address. */
const verifyChangeEmailSuccessEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.VERIFY_CHANGE_EMAIL_ACTION),
    switchMap(() => actions.pipe(ofType(SIGN_OUT_COMPLETE))),
    filter(() => Boolean(selectCurrentUpdateEmailRequestDetails(state.value)?.email)),
    mergeMap(() => [showAuth({ mode: DialogStates.SignIn }), setAutofillEmail('')]),
    catchError(unhandledError),
  );

/**
 * Ends the change at the profile service. The two actions go out even when the reader has left,
 * because the change is then done and must not stay pending; the snackbar and a failure are for
 * the same reader only.
 */
const CompleteCurrentEmailChangeRequestEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.COMPLETE_CURRENT_EMAIL_CHANGE_REQUEST),
    switchMap(({ payload }) => {
      const isStillThere = watchReader(state);
      return defer(() => ProfileApi.completeCurrentRequest()).pipe(
        tap(() => {
          if (isStillThere()) showSnackbar({ text: translate('profile~Your email address was successfully updated.') });
        }),
        mergeMap(() => [verifyChangeEmailSuccess(payload), setCurrentUpdateEmailRequestDetails({})]),
        catchError((error) => (isStillThere() ? of(verifyRequestFailed(error)) : EMPTY)),
      );
    }),
  );

/**
 * Only looks a code up and stores the answer, without applying it. A newer code replaces a look-up
 * still under way.
 */
const fetchActionCodeInfo: Effect = (actions) =>
  actions.pipe(
    ofType(Types.REQUEST_ACTION_CODE_INFO),
    switchMap(({ payload }) => KorvaneAuth.checkActionCode(payload.oobCode)),
    map((actionCodeInfo) => receiveActionCodeInfo({ actionCodeInfo })),
    catchError(unhandledError),
  );

/**
 * `UserModule` hands this object to the store, so a new epic has to be listed here to run.
 */
export const EmailChangeEpics = {
  sendEmailVerificationEpic,
  logUpdateRequestEpic,
  ChangeEmailFailedEpic,
  verifyChangeEmailEpic,
  verifyChangeEmailSuccessEpic,
  CompleteCurrentEmailChangeRequestEpic,
  fetchActionCodeInfo,
};
