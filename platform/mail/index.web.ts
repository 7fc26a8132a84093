export interface Mail {
  recipient: string;
  subject: string;
  body: string;
  attachments?: string[];
}

/** Hands the mail to the reader's own mail program. A link can't carry attachments. */
export const composeMail = async ({ recipient, subject, body }: Mail): Promise<void> => {
  const fields = `subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`;
  location.assign(`mailto:${encodeURIComponent(recipient)}?${fields}`);
};
