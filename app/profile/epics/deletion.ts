// The end of a deletion. It begins in subscription/flow/deletionEpics.ts, which first cancels what is running.
import { catchError, concatAll, defer, map, of } from 'rxjs';
import { Analytics, AnalyticsData, AnalyticsEvents } from '../../analytics';
import { signOut, whileSameReader } from '../../auth';
import { ofType, showSnackbar, unhandledError } from '../../core';
import { PlatformConstants } from '../../core/config';
import type { Effect } from '../../core/types';
import { ProfileApi } from '../../framework';
import { translate } from '../../i18n';
import { dismissModal, navigateTo, RouteActions, RouteNames } from '../../navigation';
import { deleteProfileFailed, deleteProfileSuccess } from '../actions';
import { DELETE_PROFILE, DELETE_PROFILE_FAILED, DELETE_PROFILE_SUCCESS } from '../actionTypes';

const showDeleteProfileSuccessSnackbar = () =>
  showSnackbar({
    text: translate('profile~Your profile was successfully deleted'),
    backgroundColor: PlatformConstants.instance.style.snackbar.successBackground,
  });

/**
 * Each request is wrapped in defer, so mapping an action sends nothing yet; concatAll starts a
 * deletion only when the one before has completed. Anything but a success of exactly true becomes
 * the failed action, a null answer and a thrown error included, so the failure epic can take the
 * loader away.
 */
const deleteProfileEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(DELETE_PROFILE),
    map(() =>
      defer(() => ProfileApi.deleteProfile()).pipe(
        map((answer) => (answer?.success === true ? deleteProfileSuccess() : deleteProfileFailed())),
        catchError(() => of(deleteProfileFailed())),
        whileSameReader(state),
      ),
    ),
    // One after the other.
    concatAll(),
    catchError(unhandledError),
  );

/**
 * Runs its side effects in order and signs out last, through the returned action: the loader is
 * closed, Home is opened and the event is logged before the sign-out is dispatched.
 */
const deleteProfileSuccessEpic: Effect = (actions) =>
  actions.pipe(
    ofType(DELETE_PROFILE_SUCCESS),
    map(() => {
      dismissModal(RouteNames.DeleteProfileLoader);
      navigateTo(RouteActions.Home());
      Analytics.logEvent(new AnalyticsData(AnalyticsEvents.PROFILE_DELETE_SUCCESS, {}));
      showDeleteProfileSuccessSnackbar();
      return signOut();
    }),
    catchError(unhandledError),
  );

/**
 * Closes the same loader as the success does, then opens the error notice. The reader stays signed
 * in.
 */
const deleteProfileFailedEpic: Effect = (actions) =>
  actions.pipe(
    ofType(DELETE_PROFILE_FAILED),
    map(() => {
      dismissModal(RouteNames.DeleteProfileLoader);
      return RouteActions.DeleteProfileErrorNoticeModal();
    }),
    catchError(unhandledError),
  );

export const DeletionEpics = {
  deleteProfileEpic,
  deleteProfileSuccessEpic,
  deleteProfileFailedEpic,
};
