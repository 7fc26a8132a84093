/*
 * Opens and closes the account dialog and leads the reader on after a sign-in. One SIGN_IN_SUCCESS
 * is answered by several effects, which close the dialog, put out the target, log the event and
 * may ask for the welcome. Closing is finished by hideAuthComplete only after BETWEEN_DIALOGS, so
 * the request and its target can still be read until then. After a sign-out the target is cleared,
 * unless a newer request came between SIGN_OUT and SIGN_OUT_COMPLETE.
 */
import { catchError, delay, filter, map, mergeMap, of, pairwise, takeUntil, tap } from 'rxjs';
import { Analytics, AnalyticsData, AnalyticsEvents, debugEvent } from '../../analytics';
import { ofType, unhandledError } from '../../core';
import type { Action, Effect } from '../../core/types';
import { BETWEEN_DIALOGS, getNavigator, navigateBack, RouteActions, RouteNames } from '../../navigation';
import {
  clearAuthNavigation,
  clearInitialRegistrationRequest,
  hideAuth,
  hideAuthComplete,
  showWelcome,
} from '../actions';
import * as Types from '../actionTypes';
import { selectAuthNavigation, selectTarget } from '../selectors';

const opening = [Types.SHOW_AUTH, Types.SHOW_PASSWORD_RESET];
/**
 * SHOW_PASSWORD_RESET_FROM_DIALOG counts as a request but does not open the dialog at once. Its
 * own effect first dismisses the change-email dialog and opens this one after a delay.
 */
const requests = [...opening, Types.SHOW_PASSWORD_RESET_FROM_DIALOG];

const showAuthDialogEpic: Effect = (actions) =>
  actions.pipe(
    ofType(...opening),
    debugEvent('AUTH_SHOW_DIALOG'),
    map(() => RouteActions.AuthDialog()),
  );

const hideAuthAfterSignInEpic: Effect = (actions) => actions.pipe(ofType(Types.SIGN_IN_SUCCESS), map(hideAuth));

/** The cross and the backdrop close the dialog by themselves: one more step back would close the page beneath. */
const closeDialog = () => {
  const navigator = getNavigator();
  // Without a navigator nobody can tell which route is on top, and the step back is taken all the
  // same.
  if (!navigator || navigator.getCurrentRoute()?.name === RouteNames.AuthDialog) navigateBack();
};

const hideAuthDialogEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.HIDE_AUTH),
    debugEvent('AUTH_HIDE_DIALOG'),
    filter(() => {
      // Either flag is enough. When both are down the action is dropped here, so there is neither
      // a step back nor a completion.
      const { authVisible, isModalShowing } = selectAuthNavigation(state.value);
      return authVisible || isModalShowing;
    }),
    tap(closeDialog),
    mergeMap(() =>
      of(hideAuthComplete()).pipe(
        delay(BETWEEN_DIALOGS),
        // The completion forgets the request that it belongs to, not one that has come since.
        takeUntil(actions.pipe(ofType(...requests))),
      ),
    ),
  );

/**
 * The target is itself an action, and putting it out here dispatches it. A sign-in that nobody
 * asked for on the way to something else has no target and ends at the filter.
 */
const redirectAfterSignIn: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.SIGN_IN_SUCCESS),
    map(() => selectTarget(state.value)),
    filter((target): target is Action => Boolean(target)),
    debugEvent('AUTH_NAV_AFTER_SIGN_IN'),
    catchError(unhandledError),
  );

const signInAnalyticsEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.SIGN_IN_SUCCESS),
    map(() => {
      Analytics.logEvent(new AnalyticsData(AnalyticsEvents.SIGN_IN_SUCCESS));
      return { type: Types.SIGN_IN_SUCCESS_ANALYTICS_COMPLETE };
    }),
    catchError(unhandledError),
  );

const showWelcomeAfterRegisterEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.SIGN_IN_SUCCESS),
    filter(() => {
      // Both flags are needed: a plain sign-in gets no welcome, nor does a registration that did
      // not ask for one.
      const { isRegister, showWelcomeOnSuccess } = selectAuthNavigation(state.value);
      return isRegister && showWelcomeOnSuccess;
    }),
    debugEvent('AUTH_SHOW_WELCOME'),
    map(showWelcome),
  );

/**
 * The same sign-in is closing the account dialog, so the next one waits for BETWEEN_DIALOGS.
 */
const showWelcomeDialogEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.SHOW_WELCOME),
    delay(BETWEEN_DIALOGS),
    map(() => RouteActions.EnterMobileNumberNewSubscriberDialog(true)),
  );

const clearInitialRegistrationRequestEpic: Effect = (actions) =>
  actions.pipe(ofType(Types.MODAL_ON_HIDE), map(clearInitialRegistrationRequest));

/** A sign-out may take seconds. A request made meanwhile belongs to whoever comes next, and stays. */
const clearNavigation: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.SIGN_OUT, Types.SIGN_OUT_COMPLETE, ...requests),
    pairwise(),
    filter(([, { type }]) => type === Types.SIGN_OUT_COMPLETE),
    debugEvent('AUTH_SIGN_OUT_COMPLETE_CLEAR_NAV'),
    filter(([before]) => before.type === Types.SIGN_OUT && Boolean(selectTarget(state.value))),
    map(clearAuthNavigation),
    catchError(unhandledError),
  );

const openChangeUsernameDialogEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.OPEN_CHANGE_USERNAME_DIALOG),
    debugEvent('AUTH_OPEN_CHANGE_USERNAME_DIALOG'),
    map(() => RouteActions.ChangeUserName()),
  );

const openChangeEmailDialogEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.OPEN_CHANGE_EMAIL_DIALOG),
    debugEvent('AUTH_OPEN_CHANGE_EMAIL_DIALOG'),
    map(() => RouteActions.ChangeEmail()),
  );

/**
 * The keys matter. They are spread into one object with those of the other effects, where a name
 * used twice would replace the earlier effect, and they are sorted, so a new name can change which
 * effect answers first.
 */
export const DialogEpics = {
  showAuthDialogEpic,
  hideAuthAfterSignInEpic,
  hideAuthDialogEpic,
  redirectAfterSignIn,
  signInAnalyticsEpic,
  showWelcomeAfterRegisterEpic,
  showWelcomeDialogEpic,
  clearInitialRegistrationRequestEpic,
  clearNavigation,
  openChangeUsernameDialogEpic,
  openChangeEmailDialogEpic,
};
