import { schemeOf } from '../../core';
import { configGet } from '../../core/config';

export const getAppScheme = () => configGet().appScheme ?? '';

export const removeUTMTags = (address: string): string => {
  const url = new URL(address);
  url.search = url.search
    .slice(1)
    .split('&')
    .filter((piece) => !piece.toLowerCase().startsWith('utm_'))
    .join('&');
  return url.href;
};

/** A link as a web address: without the app's scheme, with a scheme of the web. Nothing when it names no page. */
export const parseUrl = (link: string, scheme = getAppScheme()): string => {
  const address = link.replace(scheme, '');
  const withScheme = /^http/i.test(address) ? address : `https://${address}`;
  const complete = withScheme.includes('://') ? withScheme : withScheme.replace('//', '://');
  return /^https?:\/\/\/?$/i.test(complete) ? '' : removeUTMTags(complete);
};

/** Host and path in one form for all comparisons: without scheme, "www." and query, in lower case, "/" at the end. */
export const validateUrl = (address: string): string => {
  const [path = ''] = address.split('?');
  const lower = path.trim().toLowerCase();
  const closed = lower.endsWith('/') ? lower : `${lower}/`;
  return closed
    .replace(/^http:\/\//, '')
    .replace(/^https:\/\//, '')
    .replace(/^www\./, '');
};

/** Whether a link may be shown in the app at all. A script, a file or a page written into the link may not. */
export const isWebLink = (link: string): boolean => {
  const scheme = schemeOf(link);
  return !scheme || ['http', 'https', schemeOf(getAppScheme())].includes(scheme);
};
