import { deployment } from '../../deployments';
import { cookies } from '../../platform/cookies';
import { device } from '../../platform/device';
import { configGet } from '../core/config';

export const CookieNames = { AuthToken: 'qduat', DeviceId: 'qddeviceId', IsApp: 'appRequest' } as const;

/** Web pages of the group know by this header that they are read in the app. */
export const Headers = { 'is-app': 'true' };

/** Cookies go to the web views' own store. */
export const USE_WEBKIT = true;

interface WebDomain {
  rootUrl: string;
  domain: string;
}

/** The product's own site and its two sister titles. */
export const WebDomains: WebDomain[] = deployment.webDomains;

interface CookieToSet {
  domain: WebDomain;
  name: string;
  value: string;
  path?: string;
  expires?: string;
}

export const addYear = (date = new Date(), years = 1) => {
  date.setFullYear(date.getFullYear() + years);
  return date;
};

const lastWrites = new Map<string, Promise<void>>();

/** One write after the other: an older one that ended last would bring back a reader who has signed out. */
export const setCookie = (cookie: CookieToSet): Promise<void> => {
  const key = `${cookie.name} ${cookie.domain.rootUrl}`;
  const write = (lastWrites.get(key) ?? Promise.resolve()).then(() => writeCookie(cookie));
  lastWrites.set(
    key,
    write.catch(() => {}),
  );
  return write;
};

const writeCookie = async ({ domain, name, value, path = '/', expires }: CookieToSet) => {
  if (device.os === 'ios') await cookies.remove(domain.rootUrl, name);
  await cookies.set(domain.rootUrl, {
    name,
    value,
    path,
    domain: domain.domain,
    expires: expires ?? addYear().toISOString(),
    secure: true,
  });
};

export const removeCookie = ({ domain, name }: { domain: WebDomain; name: string }) =>
  setCookie({ domain, name, value: '', expires: addYear(new Date(), -1).toISOString() });

export const setCookieOnWebDomains = async (name: string, value: string) => {
  await Promise.all(WebDomains.map((domain) => setCookie({ domain, name, value })));
};

export const removeCookieFromWebDomains = async (name: string) => {
  await Promise.all(WebDomains.map((domain) => removeCookie({ domain, name })));
};

export const setAuthToken = (token: string) => setCookieOnWebDomains(CookieNames.AuthToken, token);
export const clearAuthToken = () => removeCookieFromWebDomains(CookieNames.AuthToken);
export const clearCookies = () => cookies.clearAll();

const ISAPP_VALUE = 'isapp=true';

/** Tells a web page through its address that it is shown in the app, unless its site knows already. */
export const requiresIsAppQueryString = (url: string): string => {
  const excluded: string[] = configGet().excludeIsAppSites ?? [];
  if (!url || url.includes('isapp') || excluded.some((site) => url.includes(site))) return url;
  const [address = '', ...anchor] = url.split('#');
  const asked = `${address}${address.includes('?') ? '&' : '?'}${ISAPP_VALUE}`;
  return [asked, ...anchor].join('#');
};
