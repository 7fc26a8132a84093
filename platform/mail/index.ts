import * as MailComposer from 'expo-mail-composer';
import { Linking } from 'react-native';
import { type Mail, mailLink } from './link';

/**
 * Opens the system's mail composer. An iPhone has one only for the accounts of its own mail app: without any, another
 * mail app is asked for, which gets no attachments. Fails where there is none.
 */
export const composeMail = async (mail: Mail): Promise<void> => {
  if (!(await MailComposer.isAvailableAsync())) return Linking.openURL(mailLink(mail));
  const { recipient, subject, body, attachments } = mail;
  await MailComposer.composeAsync({ recipients: [recipient], subject, body, attachments });
};
