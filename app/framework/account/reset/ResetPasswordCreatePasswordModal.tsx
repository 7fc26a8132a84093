/*
 * Takes a new password and completes the reset, then closes with the success step. The slice holds
 * one flow for a mailed link and one for a PIN, and the screen reads both: either can make it busy
 * or supply its error. `Form` holds the password and passes it to `useSubmit`, which notes who is
 * signed in before sending and looks again on success. The comparison decides whether to sign out
 * and show the success step, or just to close.
 */
import { View } from 'react-native';
import { getState } from '../../../core';
import { useTranslation } from '../../../i18n';
import { AuthScreens } from '../../../ui';
import { OrvoButton } from '../../../ui/orvo/ui';
import { Loader } from '../../../ui/ui';
import { AuthActions, AuthSelectors } from '../../auth';
import { OrvoConfigSelectors } from '../../configSelectors';
import { useOrvoSelector } from '../../hooks';
import { NavigationActions } from '../../navigation/actions';
import { Frame, prefixed } from '../parts/Frame';
import { onEveryFocus, useClose, useFlow, useNewPassword, useSend } from '../parts/hooks';
import { NewPasswordField } from '../parts/NewPasswordField';
import { apologise, event, view } from '../parts/reports';
import { screenSheet } from '../parts/style';

const ids = AuthScreens.testIds;
const { confirmResetPasswordEmailInfo: byLink, updatePasswordInfo: byPin } = AuthSelectors;

/**
 * Replaces the common `field` entry as a whole, so the top margin is 24 here and not 12. The other
 * entries, such as `submitContainer`, stay as `screenSheet` gives them.
 */
const useResetPasswordCreatePasswordModalStyles = screenSheet('ResetPasswordCreatePasswordModal', {
  field: { marginTop: 24 },
});

const ResetPasswordCreatePasswordModalAnalytics = {
  screenView: view('LOGIN_CREATE_VIEW'),
  passwordInteracted: event('LOGIN_CREATE_INTERACTED'),
  passwordVisibilityToggle: event('TOGGLE_PASSWORD_SHOW_HIDE'),
  submit: event('LOGIN_CREATE_SUBMIT'),
  createPasswordSuccess: event('LOGIN_CREATE_SUCCESS'),
};

const ResetPasswordCreatePasswordModalHooks = {
  /** The flow of a reset by PIN may still be marked as busy. That of a mailed link was prepared with its code. */
  usePrepareComponent: onEveryFocus(
    AuthActions.prepareUpdatePassword,
    ResetPasswordCreatePasswordModalAnalytics.screenView,
  ),
  useAppName: () => useOrvoSelector(OrvoConfigSelectors.appName),
  useValidatePassword: () => {
    const [password, validatePassword] = useNewPassword(ResetPasswordCreatePasswordModalAnalytics.passwordInteracted);
    return { validatePassword, password };
  },
  // The array calls `useFlow` for both flows before `some` looks at the results. Joining the calls
  // with `||` would skip the second hook whenever the first flow is busy, and break React's order
  // of hooks.
  useIsBusy: () => [useFlow(byLink), useFlow(byPin)].some(({ isBusy }) => isBusy),
  // The link's error comes first, and the PIN's shows only when the link's is empty.
  useErrorMessage: () => useOrvoSelector((state) => byLink(state).errorMessage || byPin(state).errorMessage),
  useSubmit: () => {
    const send = useSend(byLink, byPin);
    const close = useClose();
    const { createPasswordSuccess, submit } = ResetPasswordCreatePasswordModalAnalytics;
    return (newPassword: string) => {
      // Read from the store at the press, not from a render. `onSuccess` keeps this value and
      // `asker` as they were when the reset was sent, however long the answer takes.
      const isByLink = Boolean(byLink(getState()).oobCode);
      const asker = AuthSelectors.userId(getState());
      const onSuccess = () => {
        // Has to be read inside the callback, as the reader may have changed while the request
        // ran.
        const reader = AuthSelectors.userId(getState());
        // A reset by PIN signs its reader in on its way. After one by link it is somebody who has come since, and stays.
        if (isByLink && reader && reader !== asker) return close(createPasswordSuccess());
        // After a PIN, `asker` is empty and the reader is the one just signed in, so a sign-out
        // goes before the navigation. After a link with nobody signed in, the list is empty and
        // only the event and the navigation remain. A reader who was already signed in when the
        // link was used is signed out too.
        const signOut = reader ? [AuthActions.signOut()] : [];
        return close(createPasswordSuccess(), ...signOut, NavigationActions.navToResetPasswordSuccess());
      };
      // A failure keeps the dialog open: `apologise` adds the snackbar, while the flow's own
      // message reaches the field through `useErrorMessage`.
      send(submit(), AuthActions.completeResetPassword({ newPassword, onSuccess, onFail: apologise }));
    };
  },
};

/**
 * A loader takes the button's place while either flow is busy, and the field is disabled with it,
 * so a second submit can't start from the button. The button isn't held back for a weak password:
 * the refusal comes back as an error after the press.
 */
const Form = () => {
  const { t } = useTranslation('auth');
  const styles = useResetPasswordCreatePasswordModalStyles();
  const isBusy = ResetPasswordCreatePasswordModalHooks.useIsBusy();
  const errorMessage = ResetPasswordCreatePasswordModalHooks.useErrorMessage();
  const { password, validatePassword } = ResetPasswordCreatePasswordModalHooks.useValidatePassword();
  const complete = ResetPasswordCreatePasswordModalHooks.useSubmit();
  // Made anew at each render, so the keyboard and the button both send the password as last typed.
  const submit = () => complete(password);
  return (
    <>
      <NewPasswordField
        disabled={isBusy}
        errorId={ids.RESET_PASSWORD_ERROR_TEXT}
        errorMessage={errorMessage}
        onSubmitEditing={submit}
        onTextChange={validatePassword}
        styles={styles}
        value={password}
        visibilityToggleEvent={ResetPasswordCreatePasswordModalAnalytics.passwordVisibilityToggle()}
      />
      <View style={[styles.submitContainer, isBusy && styles.loaderContainer]}>
        {isBusy ? (
          <Loader />
        ) : (
          <OrvoButton label={t('Create password')} onPress={submit} testID={prefixed(ids.CREATE_PASSWORD_BUTTON)} />
        )}
      </View>
    </>
  );
};

/** Ends a reset, by the mailed link's code or by the confirmed PIN's token: whichever the slice holds. */
export const ResetPasswordCreatePasswordModal = () => {
  const { t } = useTranslation('auth');
  const appName = ResetPasswordCreatePasswordModalHooks.useAppName();
  ResetPasswordCreatePasswordModalHooks.usePrepareComponent();
  return (
    <Frame
      heading={t('Create password')}
      headingId={ids.CTA_HEADER}
      icon="password"
      message={t('Create your {{ appName }} password to access your profile on any device.', { appName })}
      messageId={ids.CTA_SUB_HEADER}
      styles={useResetPasswordCreatePasswordModalStyles()}
    >
      <Form />
    </Frame>
  );
};
