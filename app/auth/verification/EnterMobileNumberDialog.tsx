/*
 * Asks for a mobile number and requests a one-time PIN for it, in two dialogs built around one
 * form. The plain dialog shows just the form; the one after a registration or purchase adds a
 * welcoming look, test ids of its own and links for verifying by email or skipping. The input
 * reports the number and its validity into the form's state, and the keyboard and the button both
 * send through the same check. When the welcome dialog loses focus, it also dispatches the
 * completion of the registration flow.
 */
import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { Analytics, AnalyticsData, AnalyticsEvents } from '../../analytics';
import { dispatch, useSelector } from '../../core';
import { configGet } from '../../core/config';
import { EngagementActions } from '../../framework';
import { Trans, useTranslation } from '../../i18n';
import type { RouteActions, ScreenProps } from '../../navigation';
import { deepLink } from '../../navigation/links';
import { ProfileActions } from '../../profile';
import { createIdFromPrefix, Icons, profileTestIds as ids, Themed, ThemeManager, useStyle } from '../../ui';
import { Heading, Icon, OrvoModal } from '../../ui/ui';
import { UserActions } from '../emailChange';
import { MobileNumberInput } from '../phone/ui';
import { getUser } from '../selectors';
import { DialogPage, TextLink } from './parts';
import { Submit } from './Submit';
import { pieces, requestEntries } from './style';
import { useLeave } from './useLeave';
import { useGetErrorMessage, useRequest } from './useRequest';

const { Colors, FontSizes, FontStyles } = Themed;

const entries = {
  ...requestEntries,
  continueButtonText: { ...pieces.buttonText, ...FontStyles.bold },
  icon: pieces.icon,
  mobileNumberFieldLabel: pieces.label,
  optOutMessage: { ...pieces.note, fontSize: FontSizes.small, color: Colors.greyedText, marginVertical: 8 },
  textUnderlined: { ...pieces.smallLink, color: Colors.greyedText },
};
const STYLE = ThemeManager.defineComponent('EnterMobileNumberDialog', entries);
/**
 * Repeats every shared entry and adds two for the links, so the form can draw itself with either
 * set.
 */
const NEW_SUBSCRIBER_STYLE = ThemeManager.defineComponent('EnterMobileNumberNewSubscriberDialog', {
  ...entries,
  verifyEmailText: pieces.link,
  skipText: pieces.note,
});

interface NumberFormProps {
  /** After a registration or a purchase. */
  isWelcome?: boolean;
  heading: string;
  /** The other ways on. */
  children?: ReactNode;
}

const NumberForm = ({ isWelcome, heading, children }: NumberFormProps) => {
  const { t } = useTranslation('profile');
  // Typed by the smaller set, which both have in common. `verifyEmailText` and `skipText` aren't
  // available here; the welcome dialog reads them itself for the children it passes in.
  const styles = useStyle<typeof STYLE>(isWelcome ? NEW_SUBSCRIBER_STYLE : STYLE);
  const [mobileNumber, setMobileNumber] = useState('');
  // Starts as false, so the button stays disabled until the input reports a valid number.
  const [isValid, setIsValid] = useState(false);
  const { isBusy, send } = useRequest();
  const error = useGetErrorMessage();

  // Builds the key of the test id: "MOBILE_NUMBER_INPUT" becomes
  // PROFILE_VERIFICATION_MOBILE_NUMBER_INPUT, with NEW_SUBSCRIBER_ in front in the welcome dialog.
  // A new name therefore needs both ids.
  const id = (name: `MOBILE_NUMBER_${'MESSAGE' | 'LABEL' | 'INPUT' | 'SUBMIT'}` | 'FOOTER_TEXT') =>
    createIdFromPrefix(ids[`${isWelcome ? 'NEW_SUBSCRIBER_' : ''}PROFILE_VERIFICATION_${name}`]);
  // Chosen by hand because the two keys end differently, in PROMPT and in TITLE, and don't fit the
  // pattern above.
  const headingId = isWelcome
    ? ids.NEW_SUBSCRIBER_PROFILE_VERIFICATION_PROMPT
    : ids.PROFILE_VERIFICATION_MOBILE_NUMBER_TITLE;
  // The check is needed although the button is disabled for an invalid number, since the
  // keyboard's submit key calls this too. The `false` marks a first request; the PIN dialog passes
  // `true` when it sends again.
  const next = () => {
    if (isValid) send(ProfileActions.sendOTPForMobileNumberUpdateAction(mobileNumber, false));
  };
  // The address is read from the config on the press, not while drawing, so a config that arrived
  // in between is used. Only the welcome dialog logs the event.
  const link = (page: 'TC' | 'privacyPolicy', event: string) => {
    const open = () => {
      if (isWelcome) Analytics.logEvent(new AnalyticsData(event));
      void deepLink(configGet()[page]);
    };
    // Has no text of its own: `Trans` fills it with the words between the matching tags. The
    // numbers 0, 2 and 6 tie the tags to the components, so a translation has to keep them.
    return <Text onPress={open} role="link" style={styles.textUnderlined} />;
  };

  return (
    <DialogPage>
      <View role="form" style={styles.container}>
        <Icon name={isWelcome ? Icons.icon_trophy : Icons.cellphone} size={64} style={styles.icon} />
        <Heading style={styles.heading} testID={createIdFromPrefix(headingId)}>
          {heading}
        </Heading>
        <Text style={styles.message} testID={id('MOBILE_NUMBER_MESSAGE')}>
          {t('Your mobile number helps secure your profile and allows for easy password reset.')}
        </Text>
        <Text style={styles.mobileNumberFieldLabel} testID={id('MOBILE_NUMBER_LABEL')}>
          {t('Mobile number')}
        </Text>
        <MobileNumberInput
          interactionEventName={AnalyticsEvents.PROFILE_VERIFICATION_MOBILE_INTERACTED}
          onChangeMobileNumber={setMobileNumber}
          onChangeMobileNumberValid={setIsValid}
          onSubmitEditing={next}
          testID={id('MOBILE_NUMBER_INPUT')}
        />
        <Submit
          analyticsName={AnalyticsEvents.PROFILE_VERIFICATION_MOBILE_SUBMIT}
          disabled={!isValid}
          error={error}
          isBusy={isBusy}
          onPress={next}
          styles={styles}
          testID={id('MOBILE_NUMBER_SUBMIT')}
        >
          {t('Next')}
        </Submit>
        {children}
        <Text style={styles.optOutMessage} testID={id('FOOTER_TEXT')}>
          <Trans
            components={{
              0: <Text />,
              2: link('TC', AnalyticsEvents.TERMS_AND_CONDITIONS_LINK),
              6: link('privacyPolicy', AnalyticsEvents.PRIVACY_POLICY_LINK),
            }}
            i18nKey={'<0>Opt out of communication at any time. \n<2>Terms</2> and <6>Privacy policy</6></0>'}
            t={t}
          />
        </Text>
      </View>
    </DialogPage>
  );
};

/**
 * Needs no route parameters, which lets the PIN dialog come back here with a bare
 * `EnterMobileNumberDialog()` when the reader wants another number.
 */
export const EnterMobileNumberDialog = () => {
  const { t } = useTranslation('profile');
  return (
    <OrvoModal analyticsCloseEvent={AnalyticsEvents.PROFILE_VERIFICATION_CLOSE} enableKeyboardAvoidingView={false}>
      <NumberForm heading={t('Enter mobile number')} />
    </OrvoModal>
  );
};

/**
 * The outer function does nothing on focus and returns the cleanup, which runs on blur or unmount,
 * however the dialog is left. It stands outside the component to keep one identity: a function
 * created in each render would make `useFocusEffect` clean up after every redraw and report too
 * early.
 */
const reportOnLeaving = () => () => void dispatch(EngagementActions.completeRegistrationFlow());

export const EnterMobileNumberNewSubscriberDialog = ({
  route,
}: ScreenProps<typeof RouteActions.EnterMobileNumberNewSubscriberDialog>) => {
  const { t } = useTranslation('profile');
  const styles = useStyle(NEW_SUBSCRIBER_STYLE);
  const user = useSelector(getUser);
  const leave = useLeave();
  useFocusEffect(reportOnLeaving);

  // Anything but a truthy `registrationOverride` is greeted as a purchase.
  const heading = route.params.registrationOverride
    ? t('You’ve signed up! \nVerify your details now.')
    : t('You’ve subscribed! \nVerify your details now.');
  // The email link disappears only for a user whose address is verified. Its action is handed to
  // `leave` as a callback, while skipping calls `leave` with no follow-up of its own.
  return (
    <OrvoModal analyticsCloseEvent={AnalyticsEvents.NAVIGATE_BACK} enableKeyboardAvoidingView={false}>
      <NumberForm heading={heading} isWelcome>
        {user?.emailVerified ? null : (
          <TextLink
            analyticsName={AnalyticsEvents.PROFILE_VERIFICATION_WITH_EMAIL}
            onPress={() => leave(() => dispatch(UserActions.sendEmailVerification(user?.email ?? '', true, 'verify')))}
            testID={createIdFromPrefix(ids.NEW_SUBSCRIBER_PROFILE_VERIFICATION_WITH_EMAIL)}
            textStyle={styles.verifyEmailText}
          >
            {t('Verify with email instead')}
          </TextLink>
        )}
        <TextLink
          analyticsName={AnalyticsEvents.PROFILE_VERIFICATION_SKIP}
          onPress={leave}
          testID={createIdFromPrefix(ids.NEW_SUBSCRIBER_PROFILE_VERIFICATION_SKIP)}
          textStyle={styles.skipText}
        >
          {t('Skip for now')}
        </TextLink>
      </NumberForm>
    </OrvoModal>
  );
};
