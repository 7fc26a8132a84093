import * as MailComposer from 'expo-mail-composer';

export interface Mail {
  recipient: string;
  subject: string;
  body: string;
  /** Files to attach, by their addresses on the device. */
  attachments?: string[];
}

/** Opens the system's mail composer. Fails where no mail app is set up. */
export const composeMail = async ({ recipient, subject, body, attachments }: Mail): Promise<void> => {
  if (!(await MailComposer.isAvailableAsync())) throw new Error('No mail app');
  await MailComposer.composeAsync({ recipients: [recipient], subject, body, attachments });
};
