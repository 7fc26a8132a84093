/*
 * Opens the way to a new account: it lists what a profile offers, takes an email address and
 * passes it on to the password step. The form sends no request; its button only navigates, and the
 * account is made in the next step. Below it stand the social accounts and a link to signing in.
 * Form keeps the typed address to itself, so typing doesn't render the feature list again.
 */
import { AnalyticsDefinitions } from '../../../analytics';
import { useTranslation } from '../../../i18n';
import { AuthScreens } from '../../../ui';
import { OrvoButton } from '../../../ui/orvo/ui';
import { AuthActions, AuthSelectors } from '../../auth';
import { OrvoConfigSelectors } from '../../configSelectors';
import { useOrvoSelector } from '../../hooks';
import { NavigationActions } from '../../navigation/actions';
import { ErrorLine, Frame, prefixed } from '../parts/Frame';
import { EmailField } from '../parts/fields';
import { onEveryFocus, useFlow, useGoOn, useParam, useTyped } from '../parts/hooks';
import { event, view } from '../parts/reports';
import { entranceEntries, screenSheet } from '../parts/style';
import { AllFeatures } from './AllFeatures';
import { OtherWays, SHORTEST_EMAIL } from './OtherWays';
import { SocialAuthMode } from './SocialAuthPanel';

const ids = AuthScreens.testIds;

/**
 * Both OtherWays and the form need the entranceEntries styles, so the sheet includes them as they
 * are.
 */
const useRegisterModalStyles = screenSheet('RegisterModal', entranceEntries);

const RegisterModalAnalytics = {
  screenView: view('REGISTER_VIEW'),
  registerInteracted: event('REGISTER_INTERACTED'),
  submit: event('REGISTER_SUBMIT'),
  navToSignIn: event('LOGIN_LINK'),
};

const RegisterModalHooks = {
  usePrepareComponent: onEveryFocus(AuthActions.prepareRegister, RegisterModalAnalytics.screenView),
  useUpdateEmail: (initial: string) => {
    // The initial address fills the field when the reader comes back from the password step
    // through EDIT. It is only a starting value; from then on the typed text counts.
    const [email, updateEmail] = useTyped(RegisterModalAnalytics.registerInteracted, initial);
    return { updateEmail, email };
  },
  /** The address is checked only with the password, at the next step. */
  useSubmit: () => {
    const goOn = useGoOn();
    // The address travels as a route param, since the text held in the form isn't shared with the
    // next step.
    return (email: string) => goOn(NavigationActions.navToRegisterCreatePassword({ email }));
  },
  useNavToSignIn: () => {
    const goOn = useGoOn();
    return () => goOn(NavigationActions.navToSignIn());
  },
};

const Form = () => {
  const styles = useRegisterModalStyles();
  // Busy state and error come from the registration state shared with the password step, not from
  // a request of this form.
  const { isBusy, errorMessage } = useFlow(AuthSelectors.registerInfo);
  const { email, updateEmail } = RegisterModalHooks.useUpdateEmail(useParam('email'));
  // The button below is the only caller, so its disabled state is the only length check: “an” has
  // 2 characters and stays blocked, “ann” has 3 and may go on. The label comes from the
  // configuration and is undefined if subscriptionCTAs is missing.
  const submit = RegisterModalHooks.useSubmit();
  return (
    <>
      <EmailField
        containerStyle={styles.field}
        disabled={isBusy}
        onTextChange={updateEmail}
        testID={prefixed(ids.INPUT_EMAIL_FIELD)}
        value={email}
      />
      <ErrorLine id={ids.SIGN_IN_FORM_ERROR_FIELD} styles={styles} text={errorMessage} />
      <OrvoButton
        analyticsEvent={RegisterModalAnalytics.submit()}
        containerStyle={styles.submitContainer}
        disabled={email.length < SHORTEST_EMAIL || isBusy}
        isLoading={isBusy}
        label={useOrvoSelector(OrvoConfigSelectors.subscriptionCTAs)?.registerButtonText}
        onPress={() => submit(email)}
        testID={prefixed(ids.BUTTON_LOGIN_ACTION)}
      />
    </>
  );
};

export const RegisterModal = () => {
  const { t } = useTranslation('auth');
  const styles = useRegisterModalStyles();
  // Fetched here because OtherWays takes its link as one object; the press handler, the label and
  // the event are put together below.
  const onPress = RegisterModalHooks.useNavToSignIn();
  RegisterModalHooks.usePrepareComponent();
  return (
    <Frame
      analyticsCloseEvent={AnalyticsDefinitions.Event.REGISTER_CLOSE}
      heading={t('Sign up for FREE')}
      icon="sign_up"
      isEntrance
      liftsCard
      styles={styles}
    >
      <AllFeatures />
      <Form />
      <OtherWays
        link={{ label: t('Sign in'), analyticsEvent: RegisterModalAnalytics.navToSignIn(), onPress }}
        mode={SocialAuthMode.Register}
        question={t('Already have a profile?')}
        styles={styles}
        title={t('Or sign up with')}
      />
    </Frame>
  );
};
