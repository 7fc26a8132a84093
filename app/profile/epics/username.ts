/*
 * Saves a new username and reports how it went. The first epic turns the service's answer into a
 * success or a failure action; the second picks up the failure, shows its message and logs it. A
 * success is announced in outcomeOf itself, so the two outcomes are handled in different places.
 */
import { catchError, defer, map, of, switchMap } from 'rxjs';
import { Analytics, AnalyticsData, AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { whileSameReader } from '../../auth';
import { ofType, recordsIn, redactError, showShortSnackbar, trimmedText, unhandledError } from '../../core';
import type { Effect } from '../../core/types';
import { ProfileApi, type ProfileOutcome } from '../../framework';
import { translate } from '../../i18n';
import { dismissModal, RouteNames } from '../../navigation';
import { saveUsernameFailed, saveUsernameFailedComplete, saveUsernameSuccess } from '../actions';
import { SAVE_USERNAME_FAILED, SAVE_USERNAME_REQUESTED } from '../actionTypes';

const generalProblem = () => translate('auth~There was a problem. Please try again.');

/**
 * Does more than choose an action: on success it also shows the message and closes the dialog, so
 * it must run once for each answer.
 */
const outcomeOf = (username: string, answer: ProfileOutcome | null) => {
  if (!answer?.success) {
    // Only the first reason is shown. With two reasons the second is dropped, and without a usable
    // message the general text takes over.
    return saveUsernameFailed(trimmedText(recordsIn(answer?.reasons)[0]?.fieldMessage) || generalProblem());
  }
  showShortSnackbar(translate('profile~Your username has successfully been updated.'));
  dismissModal(RouteNames.ChangeUsernameDialog);
  return saveUsernameSuccess(username);
};

/**
 * whileSameReader stands before outcomeOf because that function has visible effects, which must
 * not happen for a reader who has since changed. The name stored on success is the one requested,
 * not one read from the answer.
 */
const saveUsernameEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(SAVE_USERNAME_REQUESTED),
    switchMap(({ payload: username }) =>
      defer(() => ProfileApi.updateUsername(username)).pipe(
        whileSameReader(state),
        map((answer) => outcomeOf(username, answer)),
        catchError((error) => of(saveUsernameFailed(redactError(error).message || generalProblem()))),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * Receives refusals and thrown errors alike, both already reduced to one text for the reader.
 */
const saveUsernameFailedEpic: Effect = (actions) =>
  actions.pipe(
    ofType(SAVE_USERNAME_FAILED),
    map(({ payload: message }) => {
      showShortSnackbar(message);
      // The reports count a refused name with the refused addresses.
      const event = AnalyticsEvents.UPDATE_EMAIL_ERROR;
      // The reason logged is the same text that the reader sees.
      Analytics.logEvent(
        new AnalyticsData(event, { [AnalyticsParams.SOURCE]: event, [AnalyticsParams.REASON]: message }),
      );
      return saveUsernameFailedComplete();
    }),
  );

export const UsernameEpics = { saveUsernameEpic, saveUsernameFailedEpic };
