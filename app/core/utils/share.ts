import { showAlert } from '../../../platform/alert';
import { composeMail } from '../../../platform/mail';
import { redactError } from '../../../platform/redact';
import { openShareSheet } from '../../../platform/share';
import { translate } from '../../i18n';

/** Never fails: when the reader closes the sheet, there is nothing that a caller could do about it. */
export const share = (address: string, message: string, subject: string): Promise<void> =>
  openShareSheet(address, message, subject).catch((error) => console.warn('Nothing was shared', redactError(error)));

export const sendEmail = (recipient: string, subject: string, body = ''): void => {
  composeMail({ recipient, subject, body }).catch(() =>
    showAlert(translate('error~Failed to send Email. error: Provided URL can not be handled')),
  );
};
