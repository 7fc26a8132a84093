import { sanitiseUGCString } from '../core/ugc';
import { translate } from '../i18n';

/** What was typed, as HTML in which line breaks are the only markup. */
export const bodyOf = (typed: string) => sanitiseUGCString(typed.replace(/\r\n?|\n/g, '<br />'));

export const isEmptyBody = (body: string) => body.replaceAll('<br />', '').trim() === '';

/** What the editor begins with. */
export const openingText = (body: string) =>
  body
    .trim()
    .replace(/^<div>/, '')
    .replace(/<\/div>$/, '')
    .replaceAll('&lt;', '<')
    .replaceAll('&amp;', '&');

/** The complaint about a text that is too short, or nothing. */
export const lengthError = (typed: string, min: number) =>
  min - typed.trim().length > 0
    ? translate('article~Comments must be at least N characters long.', { count: min })
    : undefined;
