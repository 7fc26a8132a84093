import { useState } from 'react';
import { Text, View } from 'react-native';
import { Analytics, AnalyticsData, AnalyticsEvents } from '../../analytics';
import { useConfig } from '../../core/config';
import { Trans, useTranslation } from '../../i18n';
import { dismissModal, navigateTo, RouteActions, RouteNames, type ScreenProps } from '../../navigation';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { Switch } from '../../ui/ui';
import { Paragraph, ProfileDialog, useProfileDialogStyle } from '../ProfileDialog';
import { DPActionButtonGroup, DPDialableText } from './kit';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('DPBodyDefault', {
  list: { gap: 8 },
  point: { flexDirection: 'row', gap: 8 },
  consent: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  rest: { flex: 1 },
  notice: { color: Colors.redNotice },
  warning: { ...FontStyles.bold, fontSize: FontSizes.small, color: Colors.redNotice, textAlign: 'center' },
});

const close = () => dismissModal(RouteNames.DeleteProfileConfirmation);

/** What will be lost, and the reader's consent to it. */
const DPBodyDefault = ({ paragraphs }: { paragraphs: string[] }) => {
  const styles = useStyle(STYLE);
  const { text } = useProfileDialogStyle();
  const { t } = useTranslation('profile');
  const [hasConsent, setHasConsent] = useState(false);
  const [isWarned, setIsWarned] = useState(false);
  const switchText = t('I hereby agree to the above when deleting my profile.');

  const flip = (isOn: boolean) => {
    setHasConsent(isOn);
    setIsWarned(false);
    Analytics.logEvent(new AnalyticsData(AnalyticsEvents.PROFILE_DELETE_CONSENT_ACCEPT));
  };

  const goOn = () => {
    if (!hasConsent) return setIsWarned(true);
    Analytics.logEvent(new AnalyticsData(AnalyticsEvents.PROFILE_DELETE_SUBMIT));
    close();
    navigateTo(RouteActions.DeleteProfileConfirmationSurvey());
  };

  return (
    <>
      <View style={styles.list}>
        {paragraphs.map((paragraph) => (
          <View key={paragraph} style={styles.point}>
            <Text aria-hidden style={text}>
              •
            </Text>
            <Text style={[text, styles.rest]}>{paragraph}</Text>
          </View>
        ))}
      </View>
      <View style={styles.consent}>
        <Switch accessibilityLabel={switchText} onValueChange={flip} value={hasConsent} />
        <Text style={[text, styles.rest, isWarned && styles.notice]}>{switchText}</Text>
      </View>
      {isWarned ? (
        <Text accessibilityLiveRegion="polite" accessibilityRole="alert" style={styles.warning}>
          {t('Please agree to the above.')}
        </Text>
      ) : null}
      <DPActionButtonGroup canDelete={hasConsent} onDelete={goOn} onKeep={close} />
    </>
  );
};

/** The app can't end a subscription that is billed through SAP. */
const BodySubscribedDCSSAP = () => {
  const { bold } = useProfileDialogStyle();
  const { t } = useTranslation('profile');
  const { brandServiceEmail: email } = useConfig();
  return (
    <>
      <Paragraph>{t('In order to delete your profile, please call us us on')}</Paragraph>
      <DPDialableText />
      {email ? (
        <Paragraph>
          <Trans
            components={{ 1: <Text style={bold} /> }}
            i18nKey="or you can send an email to<1> {email}</1>"
            t={t}
            values={{ email }}
          />
        </Paragraph>
      ) : null}
    </>
  );
};

const DATA_IS_REMOVED = 'Your profile data will be removed across the app and website and cannot be restored';

const consequences = {
  registered: [
    DATA_IS_REMOVED,
    'You will lose access to exclusive features like subscribing to newsletters, saving bookmarks, traffic alerts and weather locations',
  ],
  subscribedCCDOC: [
    'You will lose access to our investigative and in-depth journalism, and premium features such as comments, e-Editions, listening to articles and exclusive newsletters',
    DATA_IS_REMOVED,
    'No refunds will be issued',
  ],
} as const;

const DPBody = ({ profileType }: { profileType?: string }) => {
  const { t } = useTranslation('profile');
  if (profileType === 'subscribedDCSSAP') return <BodySubscribedDCSSAP />;
  if (profileType !== 'registered' && profileType !== 'subscribedCCDOC') return null;
  return <DPBodyDefault paragraphs={consequences[profileType].map((key) => t(key))} />;
};

export const DeleteProfileConfirmationModal = ({
  route,
}: ScreenProps<typeof RouteActions.DeleteProfileConfirmation>) => {
  const { t } = useTranslation('profile');
  return (
    <ProfileDialog iconName="icon_delete" title={t('Do you really want to delete your profile?')}>
      <DPBody profileType={route.params?.profileType} />
    </ProfileDialog>
  );
};
