import { PlatformConstants } from '../config/platformConstants';

export const sanitiseLineBreaks = (text?: string) => (text ?? '').replace(/\r\n|\n|\r/g, ' ');

export const wrapInParagraph = (text?: string) => {
  if (!text) return '';
  return text.startsWith('<p>') ? text : `<p>${text}</p>`;
};

export const removeQuerystring = (address: string) => address.split('?')[0] ?? '';
export const prefixUrl = (address: string) => (address.startsWith('http') ? address : `https://${address}`);

/** "/Sport/Soccer" as "sport", "soccer". No text gives one empty segment. */
export const splitBreadcrumb = (breadcrumb?: string): string[] =>
  (breadcrumb ?? '').toLocaleLowerCase().trim().replace(/^\//, '').split('/');

export const extractSiteNameFromBreadcrumb = (breadcrumb?: string): string =>
  splitBreadcrumb(breadcrumb)[0] || PlatformConstants.instance.defaultSiteId;

export const HtmlStripper = {
  /** The text without its tags; nothing is put in their place. */
  strip: (text?: string | null): string => (text ?? '').replace(/&nbsp;|<[^>]+>/gi, ''),
};
