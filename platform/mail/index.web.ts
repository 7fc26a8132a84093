import { record } from '../recorder';
import { type Mail, mailLink } from './link';

/** The end of a log tells most. */
const LONGEST_FILE = 200_000;

const textOf = async (file: string) => (await (await fetch(file)).text()).slice(-LONGEST_FILE);

/** Hands the mail to the reader's own mail program. The control page shows the attachments. */
export const composeMail = async (mail: Mail): Promise<void> => {
  const { recipient, subject, body, attachments = [] } = mail;
  const files = await Promise.all(attachments.map(textOf));
  record('mail composer', 'compose', { to: recipient, subject, text: body, attachments: files });
  location.assign(mailLink(mail));
};
