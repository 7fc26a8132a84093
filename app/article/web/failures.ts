import { showAlert } from '../../../platform/alert';
import { openLink } from '../../core';
import { translate } from '../../i18n';

/** Whether there was no connection, as far as the failure's wording tells. */
export const isNetworkError = (error: unknown) => {
  const message = String((error as Error | undefined)?.message ?? '').toLowerCase();
  return message.includes('network error') || message.includes('network request failed');
};

/** Opens an address in the device's browser, or says that it couldn't. */
export const openOnWeb = async (url?: string): Promise<void> => {
  if (!(await openLink(url))) showAlert(translate('error~Failed to open on web.'));
};
