/*
 * Shows the modal in which the reader signs in, registers, resets a password or deals with a
 * subscription. The mode selected from the store picks the body from a table, and modeProperties
 * supplies the analytics names and the call center button for it. useAuthDialog turns the same
 * mode into one dialog object, which the chosen body receives as its only prop. On mount the
 * earlier auth state is cleared first, and after that each new mode is reported as a screen view.
 */
import { type ComponentType, useEffect, useMemo } from 'react';
import { ScrollView, View } from 'react-native';
import { v4 } from 'uuid';
import { AnalyticsParams, AnalyticsPipelineActions } from '../../analytics';
import { ShareSubscriberArticleContainer } from '../../comments/gifting/ui';
import { dispatch, useSelector } from '../../core';
import { CancelSubscription } from '../../subscription/cancel/ui';
import {
  ExistingSubscriber,
  ReactivateSubscriptionDialog,
  SubscriptionSuccessful,
} from '../../subscription/prompts/ui';
import { CallCenterButton } from '../../subscription/ui';
import { dialogColumn } from '../../ui';
import { OrvoModal } from '../../ui/ui';
import { modalOnHide, modalOnShow, resetAuthState } from '../actions';
import { type DialogState, DialogStates } from '../dialogStates';
import { selectAuthNavigation, selectDialogMode } from '../selectors';
import { modeProperties } from './modeProperties';
import { PasswordMail } from './PasswordMail';
import { PasswordReset } from './PasswordReset';
import { RegistrationCreatePassword } from './RegistrationCreatePassword';
import { RegistrationSelect } from './RegistrationSelect';
import { SignInForm } from './SignInForm';
import { SignInSubscribeForm } from './SignInSubscribeForm';
import { subscribePanel } from './SubscribePanel';
import { useDialogStyle } from './style';
import { type Dialog, useAuthDialog } from './useAuthDialog';

type Body = ComponentType<{ dialog: Dialog }>;

/**
 * The Record type demands an entry for each DialogState, so a new state does not compile until it
 * has a body here. The inline components are created once, at module load. Created during a render
 * they would be new component types each time, and React would remount the form and drop a
 * half-typed password.
 */
const bodies: Record<DialogState, Body> = {
  [DialogStates.SignIn]: SignInForm,
  [DialogStates.SignInEmail]: SignInForm,
  [DialogStates.SignInPasswordInput]: ({ dialog }) => (
    <SignInSubscribeForm ctaText="Sign in with email" dialog={dialog} />
  ),
  [DialogStates.SignInSubscribe]: ({ dialog }) => (
    <SignInSubscribeForm ctaText="Continue with payment" dialog={dialog} />
  ),
  [DialogStates.SessionLimit]: SignInForm,
  [DialogStates.SignUpGeneral]: RegistrationSelect,
  [DialogStates.SignUpFeature]: RegistrationSelect,
  [DialogStates.SignUpCreatePassword]: RegistrationCreatePassword,
  [DialogStates.PasswordMail]: PasswordMail,
  [DialogStates.ResetPassword]: PasswordReset,
  [DialogStates.Subscribe]: subscribePanel(),
  [DialogStates.SignUpArticle]: subscribePanel('LISTEN_TO_ARTICLES'),
  [DialogStates.SignUpGiftArticle]: subscribePanel('GIFT_ARTICLE'),
  [DialogStates.SignUpComment]: subscribePanel('COMMENTS'),
  [DialogStates.GiftArticle]: ShareSubscriberArticleContainer,
  [DialogStates.SubscribeSuccess]: SubscriptionSuccessful,
  [DialogStates.ExistingSubscriber]: ({ dialog }) => <ExistingSubscriber onContinue={dialog.dismiss} />,
  [DialogStates.ReactivateSubscription]: ReactivateSubscriptionDialog,
  [DialogStates.CancelSubscription]: CancelSubscription,
};

const onShow = () => {
  dispatch(modalOnShow());
};
const onHide = () => {
  dispatch(modalOnHide());
};

/** What an earlier visit left behind is forgotten, but not the reason for which the reader was just signed out. */
const forgetLastVisit = (mode?: DialogState) => {
  // An undefined mode differs from SessionLimit too, so it also resets.
  if (mode !== DialogStates.SessionLimit) dispatch(resetAuthState());
};

export const AuthDialog = () => {
  // wished only decides about the reset on mount; what is drawn and reported follows the mode from
  // selectDialogMode.
  const { mode: wished, feature, analyticsParams } = useSelector(selectAuthNavigation);
  const mode = useSelector(selectDialogMode);
  const dialog = useAuthDialog(mode);
  const styles = useDialogStyle();
  const properties = modeProperties(mode);
  // Without a feature the FEATURED key is left out rather than sent as undefined. analyticsParams
  // is spread last, so a FEATURED key of its own would win.
  const asked = useMemo(
    () => ({ ...(feature ? { [AnalyticsParams.FEATURED]: feature } : {}), ...analyticsParams }),
    [feature, analyticsParams],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, when the dialog opens; later it would clear what the reader is doing now.
  useEffect(() => forgetLastVisit(wished), []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only another mode is another screen view.
  useEffect(() => {
    // Without a mode nothing is reported, although a form is drawn. Going from SignIn to
    // SignUpGeneral sends a second view with a new UUID, while a changed feature alone sends none.
    if (!mode) return;
    dispatch(
      AnalyticsPipelineActions.screenView({
        name: 'AuthDialog',
        analyticsName: properties.analyticsViewName,
        analyticsParams: { ...asked, ...properties.analyticsParams },
        pageViewUUID: v4(),
      }),
    );
  }, [mode]);

  // An undefined mode falls through to SignInForm. SignIn, SignInEmail and SessionLimit share that
  // component, so a change among them keeps its local state, including the typed password; a
  // change to a different body unmounts it.
  const Body = (mode && bodies[mode]) ?? SignInForm;
  return (
    <OrvoModal
      analyticsCloseEvent={properties.analyticsDismissName}
      analyticsParams={asked}
      enableKeyboardAvoidingView={false}
      headerMarginTop={8}
      onHide={onHide}
      onShow={onShow}
    >
      <View style={styles.wrapper}>
        <ScrollView
          automaticallyAdjustKeyboardInsets
          contentContainerStyle={dialogColumn}
          keyboardShouldPersistTaps="handled"
        >
          <Body dialog={dialog} />
        </ScrollView>
        {properties.showCallCenter ? <CallCenterButton /> : null}
      </View>
    </OrvoModal>
  );
};
