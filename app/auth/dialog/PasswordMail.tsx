/*
 * Confirms to which address the password mail went and offers to send it again. One local flag,
 * isResent, picks between two sets of text and test ids, and hides the instruction after a resend.
 * The request itself goes through the dialog, and this component does not wait for its outcome.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useTranslation } from '../../i18n';
import { CallCenterButton } from '../../subscription/ui';
import { createIdFromPrefix, Icons, profileSubScreensTestIds as ids, Themed, ThemeManager, useStyle } from '../../ui';
import { Heading, Icon, TrackedTouchable } from '../../ui/ui';
import { pieces } from '../verification/style';
import type { Dialog } from './useAuthDialog';

/**
 * Later keys win in these spreads: address starts from the message style, becomes bold and has its
 * top margin set to 0.
 */
const STYLE = ThemeManager.defineComponent('form.PasswordMail', {
  container: { ...pieces.container, paddingBottom: 32 },
  icon: pieces.icon,
  title: pieces.heading,
  text: pieces.message,
  address: { ...pieces.message, ...Themed.FontStyles.bold, marginTop: 0 },
  instruction: { ...pieces.message, marginTop: 22 },
  didNotReceive: { marginTop: 32 },
  note: pieces.note,
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  link: { ...pieces.note, ...pieces.link },
});

/**
 * sent is handed to t as the translation key, so rewording it here also changes the key that is
 * looked up.
 */
const variants = {
  first: {
    sent: 'We sent an email to',
    titleId: ids.PASSWORD_MAIL_HEADER_ORIGINAL,
    sentId: ids.PASSWORD_MAIL_INFO_LINE_10_ORIGINAL,
    addressId: ids.PASSWORD_MAIL_INFO_LINE_20_ORIGINAL,
  },
  resent: {
    sent: 'We sent another email to',
    titleId: ids.PASSWORD_MAIL_HEADER_RESENT,
    sentId: ids.PASSWORD_MAIL_INFO_LINE_1_RESENT,
    addressId: ids.PASSWORD_MAIL_INFO_LINE_2_RESENT,
  },
} as const;

/** Tells where the link to a new password went. */
export const PasswordMail = ({ dialog }: { dialog: Dialog }) => {
  const { t } = useTranslation('profileSubScreens');
  const styles = useStyle(STYLE);
  // The flag only ever goes from false to true. It lives as long as the component is mounted, so a
  // new mount starts with the first wording again.
  const [isResent, setIsResent] = useState(false);
  const { sent, titleId, sentId, addressId } = isResent ? variants.resent : variants.first;
  const resend = () => {
    // The wording switches at the tap, not when the request is done. A further tap sends another
    // request but leaves the flag as it is.
    setIsResent(true);
    dialog.requestForgotPassword();
  };
  // The text before the link is trimmed at its end and then given one space. The gap before Resend
  // is therefore the same whether or not a translation ends in a space.
  return (
    <>
      <View style={styles.container}>
        <Icon name={Icons.icon_nav_contact} size={64} style={styles.icon} />
        <Heading style={styles.title} testID={createIdFromPrefix(titleId)}>
          {t('Check your email')}
        </Heading>
        <Text style={styles.text} testID={createIdFromPrefix(sentId)}>
          {t(sent)}
        </Text>
        <Text style={styles.address} testID={createIdFromPrefix(addressId)}>
          {dialog.email}
        </Text>
        {isResent ? null : (
          <Text style={styles.instruction} testID={createIdFromPrefix(ids.PASSWORD_MAIL_SPAM_ORIGINAL)}>
            {t('Click on the link in that email to reset your password.')}
          </Text>
        )}
        <View style={styles.didNotReceive} testID={createIdFromPrefix(ids.PASSWORD_MAIL_DID_NOT_RECEIVE)}>
          <Text style={styles.note}>{t('Didn’t receive your email?')}</Text>
          <View style={styles.line}>
            <Text style={styles.note}>{`${t('Check your spam or').trimEnd()} `}</Text>
            <TrackedTouchable
              analyticsName={AnalyticsEvents.FORGOT_PASSWORD_LINK}
              hitSlop={12}
              onPress={resend}
              testID={createIdFromPrefix(ids.PASSWORD_MAIL_RESEND_LINK)}
            >
              <Text style={styles.link}>{t('Resend')}</Text>
            </TrackedTouchable>
          </View>
        </View>
      </View>
      <CallCenterButton />
    </>
  );
};
