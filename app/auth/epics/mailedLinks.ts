/*
 * Carries a mailed link to its dialog or its result. A link opened signed out waits in
 * emailActionDetails until a sign-in takes it up. For a verify link the provider tells which
 * address the code belongs to, and that is held against the reader before the code is applied and
 * again afterwards, since the reader may change while a request runs. The course is shown in one
 * notice that goes from Loading to Success or Error. Dialogs in the way are closed first, and the
 * next opens after BETWEEN_DIALOGS.
 */
import { catchError, defer, delay, filter, map, mergeMap, of, startWith, switchMap, tap } from 'rxjs';
import { debugEvent } from '../../analytics';
import { ofType } from '../../core';
import type { Action, Effect } from '../../core/types';
import { BETWEEN_DIALOGS, dismissModal, navigateBack, RouteActions, RouteNames } from '../../navigation';
import {
  updateCurrentVerificationNoticeAction as notify,
  VerificationNoticeModalMode,
  VerificationNoticeType,
} from '../../profile';
import {
  checkActionCodeSuccess,
  openVerifyChangeEmailDialog,
  updateEmailVerifiedState,
  verifyEmailCheckAndApplyActionCode,
} from '../actions';
import * as Types from '../actionTypes';
import { setEmailActionDetails } from '../emailChange/actions';
import { assertOwn } from '../emailChange/assertOwn';
import { selectCurrentUpdateEmailRequestDetails, selectEmailActionDetails } from '../emailChange/selectors';
import { KorvaneAuth } from '../identity/KorvaneAuth';
import { getUser } from '../reader';

/** A link that was opened signed out goes on after the sign-in. */
const completeAuthEmailDeeplink: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.SIGN_IN_SUCCESS),
    mergeMap(({ payload: { user } }): Action[] => {
      // Without stored details all three are undefined and nothing follows. A mail that was asked
      // for but not yet opened has an empty oobCode, so it passes neither check below and stays
      // stored for later.
      const { type, oobCode, email } = selectEmailActionDetails(state.value) ?? {};
      // The stored link is cleared before it goes on, so that the next sign-in does not take it up
      // a second time.
      if (type === 'verify' && oobCode && email)
        return [setEmailActionDetails(), verifyEmailCheckAndApplyActionCode({ oobCode, email })];
      if (type !== 'update' || !oobCode) return [];
      // Pressed again before the sign-in that it had asked for: this one, which completes the change.
      const changedTo = selectCurrentUpdateEmailRequestDetails(state.value)?.email;
      // All three must agree: the address signed in with, the link's address and the one of the
      // waiting change. Then the link is only cleared. Whoever signs in with the old address gets
      // the dialog, since the change is still to be made.
      const isApplied = user.email === changedTo && email === changedTo;
      return [setEmailActionDetails(), ...(isApplied ? [] : [openVerifyChangeEmailDialog({ oobCode })])];
    }),
  );

/** Once stored, "verified" holds whatever the provider says later, so only the reader's own link may set it. */
const verifyEmailCheckAndApplyActionCodeEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.CHECK_AND_APPLY_ACTION_CODE),
    tap(() => dismissModal(RouteNames.VerifyEmailDialog)),
    delay(BETWEEN_DIALOGS),
    switchMap(({ payload: { oobCode } }) =>
      defer(() => KorvaneAuth.checkActionCode(oobCode)).pipe(
        map(({ data }) => data.email ?? ''),
        tap((email) => assertOwn(email, state.value)),
        switchMap((email) =>
          defer(() => KorvaneAuth.applyActionCode(oobCode)).pipe(
            tap(() => assertOwn(email, state.value)),
            mergeMap(() => [updateEmailVerifiedState({ isVerified: true }), notify(VerificationNoticeType.Success)]),
            startWith(checkActionCodeSuccess({ oobCode, email })),
          ),
        ),
        catchError(() => of(notify(VerificationNoticeType.Error))),
        startWith(
          notify(VerificationNoticeType.Loading),
          RouteActions.VerificationNoticeModal(VerificationNoticeModalMode.Email, VerificationNoticeType.Loading),
        ),
      ),
    ),
  );

const openVerifyEmailDialogEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.OPEN_VERIFY_EMAIL_DIALOG),
    debugEvent('AUTH_OPEN_VERIFY_EMAIL_DIALOG'),
    map(({ payload: { email, password, mode } }) => RouteActions.VerifyEmailDialog(email, password, mode)),
  );

/**
 * A reader who is signed out gets no dialog from this action. Their link has to be kept in
 * emailActionDetails, and the sign-in sends the action again.
 */
const showVerifyChangeEmailEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.OPEN_VERIFY_CHANGE_EMAIL_DIALOG),
    debugEvent('AUTH_OPEN_VERIFY_CHANGE_EMAIL_DIALOG'),
    tap(() => dismissModal(RouteNames.VerifyEmailDialog)),
    delay(BETWEEN_DIALOGS),
    // An earlier press may have applied it meanwhile, which signs its reader out.
    filter(() => getUser(state.value) !== null),
    map(({ payload }) => RouteActions.VerifyChangeEmail(payload.oobCode)),
  );

/**
 * Unlike the change of an address, this does not ask for a signed-in reader, so the dialog opens
 * for someone signed out as well.
 */
const showRollbackEmailDialogEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.OPEN_ROLL_BACK_EMAIL_DIALOG),
    debugEvent('AUTH_OPEN_ROLL_BACK_EMAIL_DIALOG'),
    tap(() => dismissModal(RouteNames.ChangeEmailDialog, RouteNames.VerifyEmailDialog, RouteNames.VerifyChangeEmail)),
    delay(BETWEEN_DIALOGS),
    map(({ payload }) => RouteActions.RollbackEmail(payload.oobCode)),
  );

/**
 * The step back closes whatever is on top, so this action must come from the dialog that is to
 * make way.
 */
const navigateChangeEmailFromDialogEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.NAVIGATE_CHANGE_EMAIL_FROM_DIALOG),
    debugEvent('AUTH_NAV_CHANGE_EMAIL'),
    tap(() => navigateBack()),
    delay(BETWEEN_DIALOGS),
    map(() => RouteActions.ChangeEmail()),
  );

/**
 * By the sort on names, completeAuthEmailDeeplink answers a sign-in before hideAuthAfterSignInEpic
 * does. The delays in the effects it leads to keep the next dialog back while the account dialog
 * closes.
 */
export const MailedLinkEpics = {
  completeAuthEmailDeeplink,
  verifyEmailCheckAndApplyActionCodeEpic,
  openVerifyEmailDialogEpic,
  showVerifyChangeEmailEpic,
  showRollbackEmailDialogEpic,
  navigateChangeEmailFromDialogEpic,
};
