import { record } from '../recorder';

export interface Mail {
  recipient: string;
  subject: string;
  body: string;
  attachments?: string[];
}

/** The end of a log tells most. */
const LONGEST_FILE = 200_000;

const textOf = async (file: string) => (await (await fetch(file)).text()).slice(-LONGEST_FILE);

/** Hands the mail to the reader's own mail program. A link can't carry attachments: the control page shows them. */
export const composeMail = async ({ recipient, subject, body, attachments = [] }: Mail): Promise<void> => {
  const files = await Promise.all(attachments.map(textOf));
  record('mail composer', 'compose', { to: recipient, subject, text: body, attachments: files });
  const fields = `subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`;
  location.assign(`mailto:${encodeURIComponent(recipient)}?${fields}`);
};
