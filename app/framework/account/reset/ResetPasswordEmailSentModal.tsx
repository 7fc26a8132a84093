/*
 * Tells the reader that a password reset mail went to the address in the route's email param, and
 * lets them have it sent again. A resend dispatches the request and its event, then sets one local
 * flag; that flag picks the heading id, the message and its ids, and whether the hint about the
 * link is drawn. The screen also watches didDeepLink in the auth state and closes itself once that
 * is true.
 */
import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { useTranslation } from '../../../i18n';
import { AuthScreens } from '../../../ui';
import { AuthActions, AuthSelectors } from '../../auth';
import { useOrvoDispatch, useOrvoSelector } from '../../hooks';
import { Frame, prefixed } from '../parts/Frame';
import { onEveryFocus, useClose, useParam } from '../parts/hooks';
import { apologise, event, view } from '../parts/reports';
import { pieces, screenSheet } from '../parts/style';

const ids = AuthScreens.testIds;

const useResetPasswordEmailSentModalStyles = screenSheet('ResetPasswordEmailSentModal', {
  address: pieces.address,
  didNotReceive: { ...pieces.note, marginTop: 32, marginBottom: 8 },
  resend: pieces.link,
});

const ResetPasswordEmailSentModalAnalytics = {
  screenView: view('LOGIN_CREATE_EMAIL_VIEW'),
  resendEmail: event('LOGIN_FORGOT'),
};

const ResetPasswordEmailSentModalHooks = {
  usePrepareComponent: onEveryFocus(ResetPasswordEmailSentModalAnalytics.screenView),
  /** Closes this step when the mailed link has opened the next one, which lies over it. */
  useAutoDismiss: () => {
    const didDeepLink = useOrvoSelector(AuthSelectors.confirmResetPasswordEmailInfo).didDeepLink;
    const close = useClose();
    // Closing changes navigation, so it has to wait for an effect and can't happen while
    // rendering. The effect also runs after the first render, so a flag that is already set at
    // mount closes the step at once.
    useEffect(() => {
      if (didDeepLink) close();
    }, [didDeepLink, close]);
  },
  useResendEmail: () => {
    const dispatch = useOrvoDispatch();
    const [didResend, setDidResend] = useState(false);
    const resendEmail = (email: string) => {
      // Dispatched without onSuccess, because the screen stays where it is. It reads no status of
      // this request either, so a failure reaches the reader only through apologise.
      dispatch(AuthActions.sendResetPasswordEmail({ email, onFail: apologise }));
      dispatch(ResetPasswordEmailSentModalAnalytics.resendEmail());
      // Set without waiting for the answer: the text changes to the resent version even if the
      // request fails later. Nothing sets it back while the component is mounted, so a third mail
      // shows the same text as the second.
      setDidResend(true);
    };
    return { resendEmail, didResend };
  },
};

/**
 * Both versions need the same keys, since the component takes either one apart in the same way.
 * The messages are handed to t, so a changed wording needs its translation changed too.
 */
const versions = {
  first: {
    headingId: ids.PASSWORD_MAIL_HEADER_ORIGINAL,
    message: 'We sent an email to',
    messageId: ids.PASSWORD_MAIL_INFO_LINE_10_ORIGINAL,
    addressId: ids.PASSWORD_MAIL_INFO_LINE_20_ORIGINAL,
  },
  resent: {
    headingId: ids.PASSWORD_MAIL_HEADER_RESENT,
    message: 'We sent another email to',
    messageId: ids.PASSWORD_MAIL_INFO_LINE_1_RESENT,
    addressId: ids.PASSWORD_MAIL_INFO_LINE_2_RESENT,
  },
} as const;

export const ResetPasswordEmailSentModal = () => {
  const { t } = useTranslation('auth');
  const styles = useResetPasswordEmailSentModalStyles();
  const email = useParam('email');
  const { resendEmail, didResend } = ResetPasswordEmailSentModalHooks.useResendEmail();
  // What is left in headIds, headingId and messageId, is spread into Frame under those prop names.
  // A key added to the versions would reach Frame as well unless it is picked out here.
  const { message, addressId, ...headIds } = didResend ? versions.resent : versions.first;
  ResetPasswordEmailSentModalHooks.usePrepareComponent();
  ResetPasswordEmailSentModalHooks.useAutoDismiss();
  return (
    <Frame {...headIds} heading={t('Check your email')} icon="icon_nav_contact" message={t(message)} styles={styles}>
      <Text style={styles.address} testID={prefixed(addressId)}>
        {email}
      </Text>
      {didResend ? null : (
        <Text style={styles.message} testID={prefixed(ids.PASSWORD_MAIL_SPAM_ORIGINAL)}>
          {t('Click on the link in that email to reset your password.')}
        </Text>
      )}
      <Text style={styles.didNotReceive} testID={prefixed(ids.PASSWORD_MAIL_DID_NOT_RECEIVE)}>
        {`${t('Didn’t receive your email?')}\n${t('Check your spam or ')}`}
        <Text
          onPress={() => resendEmail(email)}
          role="link"
          style={styles.resend}
          testID={prefixed(ids.PASSWORD_MAIL_RESEND_LINK)}
        >
          {t('Resend')}
        </Text>
      </Text>
    </Frame>
  );
};
