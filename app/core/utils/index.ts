/*
 * Gathers the shared helpers for one import, the small ones merged into a single object. In that
 * merge a later module replaces an equal name from an earlier one.
 */
import * as device from './device';
import { getStoreIntentURL, getStoreWebURL, useOpenStore } from './store';
import * as text from './text';
import { HtmlStripper } from './text';
import * as time from './time';
import * as values from './values';

/** Small helpers that many features share. */
export const ZQUtils = { ...time, ...text, ...device, ...values, getStoreIntentURL, getStoreWebURL, useOpenStore };

export { afterInteractions } from './afterInteractions';
export { ObjectStore } from './ObjectStore';
export { openLink, schemeOf } from './openLink';
export { sendEmail, share } from './share';
export { HtmlStripper };
