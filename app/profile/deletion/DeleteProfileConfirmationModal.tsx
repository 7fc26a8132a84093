/*
 * Shows the first dialog of a deletion, whose body depends on the profile type in the route
 * parameters. Registered readers and card or debit order subscribers get a list of what they lose,
 * a consent switch and two buttons. Subscribers billed through SAP get contact details and no way
 * to go on. With consent given, the dialog closes itself and opens the survey, where identity is
 * checked. Consent lives in local state, so it has to be given again each time the dialog is
 * opened.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { Analytics, AnalyticsData, AnalyticsEvents } from '../../analytics';
import { useConfig } from '../../core/config';
import { Trans, useTranslation } from '../../i18n';
import { dismissModal, navigateTo, RouteActions, RouteNames, type ScreenProps } from '../../navigation';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { Switch, type SwitchProps } from '../../ui/ui';
import { DPActionButtonGroup, DPDialableText, DPFooter, DPHeader, DPParagraph, DPStep, plainText } from './kit';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('DPBodyDefault', {
  list: { gap: 8 },
  point: { flexDirection: 'row', gap: 8 },
  consent: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  bullet: plainText,
  rest: { ...plainText, flex: 1 },
  bold: FontStyles.bold,
  notice: { color: Colors.redNotice },
  warning: { ...FontStyles.bold, fontSize: FontSizes.small, color: Colors.redNotice, textAlign: 'center' },
});

const close = () => dismissModal(RouteNames.DeleteProfileConfirmation);

/**
 * The paragraph text is the React key, so the texts within one list have to differ.
 */
const DPParagraphList = ({ textForParagraphs }: { textForParagraphs: string[] }) => {
  const styles = useStyle(STYLE);
  return (
    <View style={styles.list}>
      {textForParagraphs.map((paragraph) => (
        <View key={paragraph} style={styles.point}>
          <Text aria-hidden style={styles.bullet}>
            •
          </Text>
          <Text style={styles.rest}>{paragraph}</Text>
        </View>
      ))}
    </View>
  );
};

/**
 * The alert role and the live region let a screen reader announce the text when it appears,
 * without the reader having to move to it.
 */
const DPErrorText = ({ text }: { text: string }) => (
  <Text accessibilityLiveRegion="polite" accessibilityRole="alert" style={useStyle(STYLE).warning}>
    {text}
  </Text>
);

interface DPDescriptiveSwitchProps extends SwitchProps {
  switchText: string;
  errorAppearance: boolean;
}

/**
 * The visible text isn't tied to the switch, so it is repeated as the accessibility label. The
 * remaining props are spread after it, so a caller can still set another label.
 */
const DPDescriptiveSwitch = ({ switchText, errorAppearance, ...rest }: DPDescriptiveSwitchProps) => {
  const styles = useStyle(STYLE);
  return (
    <View style={styles.consent}>
      <Switch accessibilityLabel={switchText} {...rest} />
      <Text style={[styles.rest, errorAppearance && styles.notice]}>{switchText}</Text>
    </View>
  );
};

/** What will be lost, and the reader's consent to it. */
const DPBodyDefault = ({ paragraphs }: { paragraphs: string[] }) => {
  const { t } = useTranslation('profile');
  const [hasConsent, setHasConsent] = useState(false);
  const [errorAppearance, setErrorAppearance] = useState(false);

  // A flip in either direction clears the error. It comes back only when the delete button is
  // pressed again without consent.
  const flip = (isOn: boolean) => {
    setHasConsent(isOn);
    setErrorAppearance(false);
    Analytics.logEvent(new AnalyticsData(AnalyticsEvents.PROFILE_DELETE_CONSENT_ACCEPT));
  };

  const goOn = () => {
    // The delete button stays pressable without consent, so that a press can explain what is
    // needed. With the switch off, a press turns the switch text red and shows the warning.
    // Flipping it on clears both, and the next press passes this line.
    if (!hasConsent) return setErrorAppearance(true);
    Analytics.logEvent(new AnalyticsData(AnalyticsEvents.PROFILE_DELETE_SUBMIT));
    // This dialog goes away before the survey opens, so the way back from the survey leads to the
    // profile page and not to a consent that was already given.
    close();
    navigateTo(RouteActions.DeleteProfileConfirmationSurvey());
  };

  return (
    <>
      <DPParagraphList textForParagraphs={paragraphs} />
      <DPDescriptiveSwitch
        errorAppearance={errorAppearance}
        onValueChange={flip}
        switchText={t('I hereby agree to the above when deleting my profile.')}
        value={hasConsent}
      />
      {errorAppearance ? <DPErrorText text={t('Please agree to the above.')} /> : null}
      <DPActionButtonGroup
        actionOnPress={close}
        actionText={t('Keep my profile')}
        cancelActionEnabled={hasConsent}
        cancelActionOnPress={goOn}
        cancelActionText={t('Delete my profile')}
      />
    </>
  );
};

/**
 * Kept as an untranslated key, because t is available only inside a component. Both bodies that
 * use it translate it while rendering.
 */
const DATA_IS_REMOVED = 'Your profile data will be removed across the app and website and cannot be restored';

const BodyRegistered = () => {
  const { t } = useTranslation('profile');
  const features = t(
    'You will lose access to exclusive features like subscribing to newsletters, saving bookmarks, traffic alerts and weather locations',
  );
  return <DPBodyDefault paragraphs={[t(DATA_IS_REMOVED), features]} />;
};

/**
 * The loss of paid content comes first here, and the list ends with the refund notice that
 * registered readers don't get.
 */
const BodySubscribedCCDOC = () => {
  const { t } = useTranslation('profile');
  const journalism = t(
    'You will lose access to our investigative and in-depth journalism, and premium features such as comments, e-Editions, listening to articles and exclusive newsletters',
  );
  return <DPBodyDefault paragraphs={[journalism, t(DATA_IS_REMOVED), t('No refunds will be issued')]} />;
};

/**
 * The number 1 in components matches the <1> tag in the key, which puts the address in bold. A
 * translation has to keep that tag, or the address loses its style.
 */
const DPParagraphWithEmail = ({ email }: { email: string }) => {
  const { bold } = useStyle(STYLE);
  const { t } = useTranslation('profile');
  return (
    <DPParagraph
      text={
        <Trans
          components={{ 1: <Text style={bold} /> }}
          i18nKey="or you can send an email to<1> {email}</1>"
          t={t}
          values={{ email }}
        />
      }
    />
  );
};

/** The app can't end a subscription that is billed through SAP. */
const BodySubscribedDCSSAP = () => {
  const { t } = useTranslation('profile');
  // Without a configured address the email sentence is left out, and the phone number is the
  // remaining contact in the body.
  const { brandServiceEmail } = useConfig();
  return (
    <>
      <DPParagraph text={t('In order to delete your profile, please call us us on')} />
      <DPDialableText />
      {brandServiceEmail ? <DPParagraphWithEmail email={brandServiceEmail} /> : null}
    </>
  );
};

/**
 * These strings have to match the ones that the delete button puts into the route. Any other
 * value, or none, leaves the dialog with just its header and footer.
 */
const DPBody = ({ profileType }: { profileType?: string }) => {
  if (profileType === 'registered') return <BodyRegistered />;
  if (profileType === 'subscribedCCDOC') return <BodySubscribedCCDOC />;
  return profileType === 'subscribedDCSSAP' ? <BodySubscribedDCSSAP /> : null;
};

export const DeleteProfileConfirmationModal = ({
  route,
}: ScreenProps<typeof RouteActions.DeleteProfileConfirmation>) => {
  const { t } = useTranslation('profile');
  return (
    <DPStep footer={<DPFooter />}>
      <DPHeader iconName="icon_delete" title={t('Do you really want to delete your profile?')} />
      <DPBody profileType={route.params?.profileType} />
    </DPStep>
  );
};
