/*
 * Draws an apology that fills its space and turns a press of its button into a mail with the log
 * files. Recipient, subject and opening lines are read from the store while drawing; the files are
 * fetched only on the press. A failure on that way ends in the console, so a view shown after one
 * error doesn't raise another.
 */
import type { ReactNode } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { fileLog } from '../../../platform/fileLog';
import { composeMail } from '../../../platform/mail';
import { AnalyticsEvents } from '../../analytics';
import { redactError, useSelector } from '../../core';
import { ConfigSelectors } from '../../core/config';
import { useTranslation } from '../../i18n';
import { Button } from '../controls/Button';
import { Space } from '../controls/Space';
import { Icon } from '../icons/Icon';
import { useStyle } from '../theme/context';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';
import { getFeedbackMessage } from './feedbackMessage';

/**
 * The icon takes `text` and then `icon`, so its size of 64 replaces the 21 while the colour stays.
 */
const STYLE = ThemeManager.defineComponent('ErrorView', {
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingLeft: 32, paddingRight: 32 },
  icon: { fontSize: 64, marginBottom: 16 },
  text: { color: Themed.Colors.textDark, fontSize: 21, ...Themed.FontStyles.bold, textAlign: 'center' },
});

interface ErrorViewProps {
  text?: string;
  buttonText?: string;
  /** A description of the failure for the mail. Of an error give what `redactError` keeps. */
  emailMessage?: string;
  /** Other ways on, below the button. */
  children?: ReactNode;
}

/** The full-screen apology, with a button that mails the app's log files. */
export const ErrorView = ({ text, buttonText, emailMessage = '', children }: ErrorViewProps) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('components');
  const { width } = useWindowDimensions();
  const recipient = useSelector(ConfigSelectors.getFeedbackAddress);
  const subject = useSelector(ConfigSelectors.getFeedbackSubject);
  const message = useSelector(getFeedbackMessage);

  // The device lines come first and the caller's description last; without a description the body
  // just ends in line breaks.
  const reportBug = async () => {
    try {
      // If the files can't be had, this throws and no mail is composed.
      const attachments = await fileLog.files();
      await composeMail({ recipient, subject, body: `${message}\n\n${emailMessage}`, attachments });
    } catch (error) {
      console.error(redactError(error));
    }
  };

  // The button is at least 320 wide, or the window's width less 32 where that is smaller: a window
  // of 390 gives 320, one of 340 gives 308.
  return (
    <View style={styles.container}>
      <Icon accessible={false} name="error_app" style={[styles.text, styles.icon]} />
      <Text style={styles.text}>{text ?? t("We're sorry, but something went wrong.")}</Text>
      <Space height={24} />
      <Button
        analyticsName={AnalyticsEvents.REPORT_ERROR}
        onPress={reportBug}
        style={{ paddingHorizontal: 8, minWidth: Math.min(320, width - 32) }}
      >
        {buttonText ?? t('Report a Bug')}
      </Button>
      {children}
    </View>
  );
};
