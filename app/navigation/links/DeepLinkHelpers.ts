import { device } from '../../../platform/device';
import { openLink, redactError, showSnackbar } from '../../core';
import { configGet, fitsPattern } from '../../core/config';
import { translate } from '../../i18n';

/** Hands an address to the system, which opens it in the app made for it. */
export const openApp = async (address: string) => {
  try {
    if (!(await openLink(address))) showSnackbar({ text: translate('error~Action not supported.') });
  } catch (error) {
    console.warn('deeplink', redactError(error));
  }
};

/** Opens the dialler for a telephone link. Answers whether it was one. */
export const telLink = (address: string): boolean => {
  if (!address.toLowerCase().startsWith('tel:')) return false;
  void openApp(address.replaceAll(' ', '').trim());
  return true;
};

const devicePatterns = () => {
  const { ios, android, huawei } = configGet().deeplink?.openExternally ?? {};
  if (device.os === 'ios') return ios;
  return __APP__.googlePlayServices ? android : huawei;
};

/** Opens pages outside the app that the configuration wants there. */
export const openExternalUrl = (address: string): boolean => {
  const { bypassOpenExternally = [], openExternally } = configGet().deeplink ?? {};
  const matches = (pattern: string) => fitsPattern(address, pattern);
  if (bypassOpenExternally.some(matches) || !openExternally?.shared) return false;
  if (![...openExternally.shared, ...(devicePatterns() ?? [])].some(matches)) return false;
  void openApp(address);
  return true;
};

// The whole address is read as one list of pairs, so a parameter that comes first in the query is not found.
const parameter = (address: string, name: string) => new URLSearchParams(address).get(name) ?? undefined;

/** The action code of a mailed account link. */
export const getOobCode = (address: string) => parameter(address, 'oobCode');
export const getEmail = (address: string) => parameter(address, 'email');
