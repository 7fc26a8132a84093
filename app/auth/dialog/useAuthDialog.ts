import { useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from '../../core';
import { isInFront, NavigationService, navigateBack, navigateTo, RouteActions, RouteNames } from '../../navigation';
import {
  hideAuth,
  resetAuthState,
  setAuthDialogMode,
  setIsRegistering,
  signInFailed,
  signInWithApple,
  signInWithEmail,
  signInWithFacebook,
  signInWithGoogle,
} from '../actions';
import { type DialogState, DialogStates } from '../dialogStates';
import { errorMap } from '../identity/errors';
import { KorvaneAuth } from '../identity/KorvaneAuth';
import { error, selectAutofillEmail, signingIn } from '../selectors';
import { isValidEmailAddress } from '../UserReaders';
import { modeProperties } from './modeProperties';

const problemOf = (email: string, password: string) => {
  if (!email) return errorMap['auth/empty-email'];
  if (!isValidEmailAddress(email)) return errorMap['auth/invalid-email'];
  return password ? null : errorMap['auth/empty-password'];
};

/** Leaves the dialog for the one that resets a password. */
export const requestForgotPassword = () => {
  // A second press would close the dialog that the first has opened.
  if (isInFront(RouteNames.RequestPasswordReset)) return;
  navigateBack();
  navigateTo(RouteActions.RequestPasswordReset());
};

/** What the dialog's bodies share: the address, the present failure and the ways on. */
export const useAuthDialog = (mode: DialogState | undefined) => {
  const dispatch = useDispatch();
  const remembered = useSelector(selectAutofillEmail) ?? '';
  const [email, setEmail] = useState(remembered);
  useEffect(() => setEmail(remembered), [remembered]);

  /** What the reader has before them when a slow answer comes. */
  const shown = useRef<{ mode?: DialogState; email?: string }>({});
  useEffect(() => {
    shown.current = { mode, email };
    return () => {
      shown.current = {};
    };
  }, [mode, email]);

  const setMode = (next: DialogState) => dispatch(setAuthDialogMode(next));
  const startAt = (next: DialogState) => () => {
    dispatch(resetAuthState());
    setMode(next);
  };
  const signInBy = (social: () => { type: string }) => () => {
    dispatch(setIsRegistering(false));
    dispatch(social());
  };

  return {
    email,
    setEmail,
    error: useSelector(error) ?? '',
    signingIn: useSelector(signingIn),
    setMode,
    goToSignIn: startAt(DialogStates.SignIn),
    goToRegistration: startAt(DialogStates.SignUpGeneral),
    signInWithEmail: (address: string, password: string) => {
      dispatch(setIsRegistering(false));
      const problem = problemOf(address, password);
      dispatch(problem ? signInFailed(problem) : signInWithEmail(address, password));
    },
    signInWithFacebook: signInBy(signInWithFacebook),
    signInWithGoogle: signInBy(signInWithGoogle),
    signInWithApple: signInBy(signInWithApple),
    /** An address that has a profile leads to its password, a new one to the choice of a password. */
    onEmailSelect: async (address: string) => {
      const methods = await KorvaneAuth.fetchSignInMethodsForEmail(address).catch(() => null);
      // The answer isn't meant for another address, nor for another step.
      if (shown.current.mode !== mode || shown.current.email !== address) return;
      if (!methods) dispatch(signInFailed(errorMap['auth/internal-error']));
      else startAt(methods.length > 0 ? DialogStates.SignInPasswordInput : DialogStates.SignUpCreatePassword)();
    },
    requestForgotPassword,
    dismiss: () => {
      dispatch(hideAuth());
      const { dismissAction } = modeProperties(mode);
      if (mode !== DialogStates.ExistingSubscriber || !dismissAction) return;
      // With the terms or a picker in front, the pop would go on to the page beneath the subscribe dialog.
      NavigationService.closeAbove(RouteNames.SubscribeDialog);
      dispatch(dismissAction());
    },
  };
};

export type Dialog = ReturnType<typeof useAuthDialog>;
