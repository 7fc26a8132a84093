/*
 * Mails to the configured mailboxes start here. Recipient and subject are read from the
 * configuration at each call, and a purpose without an entry gives empty texts. A bug report first
 * tries the composer with the log files attached, then falls back to the plain mail.
 */
import { fileLog } from '../../platform/fileLog';
import { composeMail } from '../../platform/mail';
import { getState, redactError, sendEmail } from '../core';
import { AppFeatures, type ConfigDocument, configGet } from '../core/config';
import { getFeedbackMessage } from '../ui';

type Purpose = keyof ConfigDocument['emails'];

const mailbox = (purpose: Purpose) => {
  const configured = configGet().emails?.[purpose];
  return { recipient: configured?.address ?? '', subject: configured?.subject ?? '' };
};

/** Opens the composer for one of the configured mailboxes. */
export const writeTo = (purpose: Purpose, body = '') => {
  const { recipient, subject } = mailbox(purpose);
  sendEmail(recipient, subject, body);
};

/** With the log files where that works, else without. */
export const reportABug = async () => {
  const body = getFeedbackMessage(getState());
  if (AppFeatures.FILE_LOGGER_ENABLED) {
    try {
      // The await keeps a rejection inside this try; returned without it, the promise would skip
      // the fallback below.
      return await composeMail({ ...mailbox('feedback'), body, attachments: await fileLog.files() });
    } catch (error) {
      console.error(redactError(error));
    }
  }
  writeTo('feedback', body);
};
