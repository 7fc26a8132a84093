import { device } from '../../../platform/device';
import type { PageRequest, PageSource } from '../../../platform/webView';
import { showShortSnackbar } from '../../core';
import { PlatformConstants } from '../../core/config';
import { translate } from '../../i18n';
import { openApp } from '../../navigation';
import { deepLink, SiteDeepLink } from '../../navigation/links';

export interface RequestRules {
  /** The page keeps within addresses that begin so. */
  restrictedNavUrl?: string;
  /** True for an address that isn't opened: the caller shows a call to action in its place. */
  isCTACheck?: (url: string) => boolean;
  /** Asked last. */
  onNavigationRequest?: (request: PageRequest) => boolean;
}

/** "https://host/games/x" gives "https://host"; without a path every address is on the site. */
const sitePrefix = (url: string) => {
  const host = url.indexOf('://');
  const end = url.indexOf('/', host < 0 ? 0 : host + 3);
  return end < 0 ? '' : url.slice(0, end);
};

export const isOutside = (url: string, restrictedNavUrl?: string) =>
  Boolean(restrictedNavUrl) && !url.startsWith(restrictedNavUrl as string);

const getSourceUrl = (source: PageSource) => ('html' in source ? source.baseUrl : source.uri) ?? '';

interface Request extends RequestRules {
  request: PageRequest;
  source: PageSource;
  isFirst: boolean;
  isGoingBack: boolean;
}

/** Whether the page goes to an address by itself. Where it doesn't, the app or the system has taken the address. */
export const mayLoad = (asked: Request): boolean => {
  const { request, source, restrictedNavUrl } = asked;
  const { url, navigationType } = request;
  const { articleMatchers, siteBaseUrl } = PlatformConstants.instance;
  if (asked.isGoingBack || articleMatchers.some((pattern) => pattern.test(getSourceUrl(source)))) return true;

  if (!asked.isFirst) {
    if (asked.isCTACheck?.(url)) return false;
    if (restrictedNavUrl && url.startsWith(sitePrefix(restrictedNavUrl)) && isOutside(url, restrictedNavUrl)) {
      showShortSnackbar(translate('article~Loading. Please wait...'));
      // The app may have a screen for it.
      SiteDeepLink(url);
      return false;
    }
  }

  const isWithin = Boolean(restrictedNavUrl) && !isOutside(url, restrictedNavUrl);
  if (navigationType === 'click') {
    if (isWithin) return true;
    if (url.startsWith(siteBaseUrl)) void deepLink(url);
    else void openApp(url);
    return false;
  }
  // Android's web views don't tell a tapped link from a page's own doing.
  if (device.os === 'android' && !isWithin) void deepLink(url);
  return asked.onNavigationRequest?.(request) ?? true;
};
