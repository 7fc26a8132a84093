export interface Mail {
  recipient: string;
  subject: string;
  body: string;
  /** Files to attach, by their addresses on the device. */
  attachments?: string[];
}

/** Opens the reader's own mail program. A link can't carry attachments. */
export const mailLink = ({ recipient, subject, body }: Mail) => {
  // Not every program reads an encoded "@".
  const to = encodeURIComponent(recipient).replace('%40', '@');
  return `mailto:${to}?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`;
};
