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

const schemeOf = (link: string) => {
  // Browsers skip these characters, wherever they stand in a scheme.
  const text = link.replace(/^[\0- ]+|[\t\n\r]/g, '');
  const isHostWithPort = /^(localhost|[\w-]+(\.[\w-]+)+):\d+([/?#]|$)/i.test(text);
  return isHostWithPort ? undefined : /^([a-z][a-z\d+.-]*):/i.exec(text)?.[1]?.toLowerCase();
};

/** Whether a link may be shown in the app at all. A script, a file or a page written into the link may not. */
export const isWebLink = (link: string): boolean => {
  const scheme = schemeOf(link);
  return !scheme || ['http', 'https', schemeOf(getAppScheme())].includes(scheme);
};
