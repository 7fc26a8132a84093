/*
 * Reads the configuration slice of the Redux state. Small factories build the plain selectors,
 * which hand out a part of the document as it is stored. Strings go through a memoised selector
 * instead, so they are combined with the built-in ones again only when that key changes. Where a
 * fallback exists it is applied here; elsewhere a missing key reaches the caller as undefined.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '../types';
import { withBuiltInStrings } from './strings';
import type { ConfigDocument } from './types';

type Purpose = keyof ConfigDocument['emails'];

/** As long as the comments have no count of their own. */
export const TOP_COMMENT_COUNT_DEFAULT = 3;
const SWIPING_SENSITIVITY = 6;

const getConfig = ({ config }: RootState) => config;
/**
 * A document without emails, or without this purpose, gives an empty text, so callers need no
 * check of their own.
 */
const address = (purpose: Purpose) => (state: RootState) => getConfig(state).emails?.[purpose]?.address ?? '';
const subject = (purpose: Purpose) => (state: RootState) => getConfig(state).emails?.[purpose]?.subject ?? '';
/**
 * The type parameter keeps the single key, so each selector has the type of its own value and not
 * a union of all. The stored reference is returned, so an unchanged part compares as equal.
 */
const valueOfKey =
  <Key extends keyof ConfigDocument>(key: Key) =>
  (state: RootState) =>
    getConfig(state)[key];

export const ConfigSelectors = {
  getConfig,
  getStrings: createSelector(valueOfKey('strings'), withBuiltInStrings),
  getEmails: valueOfKey('emails'),
  getFeedbackAddress: address('feedback'),
  getFeedbackSubject: subject('feedback'),
  getContactUsAddress: address('contactUs'),
  getContactUsSubject: subject('contactUs'),
  getSubscriptionSupportAddress: address('subsSupport'),
  getSubscriptionSupportSubject: subject('subsSupport'),
  getEditorialFeedbackAddress: address('editorialFeedback'),
  getEditorialFeedbackSubject: subject('editorialFeedback'),
  getPushConfig: valueOfKey('pushNotifications'),
  // A topic that is not listed gives undefined, not false. Of two with the same id the first
  // counts.
  isPushConfigOptIn: (state: RootState, topicId: string) =>
    getConfig(state).pushNotifications?.subscriptions?.find((topic) => topic?.id === topicId)?.autoOptIn,
  getMarkets: valueOfKey('markets'),
  getCommentsConfig: valueOfKey('comments'),
  // A configured 0 is kept; only a missing or null count gives 3.
  getTopCommentCount: (state: RootState) => getConfig(state).comments?.topCommentCount ?? TOP_COMMENT_COUNT_DEFAULT,
  getListenToArticlesDemo: valueOfKey('listenToArticlesDemo'),
  selectAndroidSwipingSensitivity: (state: RootState) =>
    getConfig(state).pagerViewConfig?.androidSwipingSensitivity ?? SWIPING_SENSITIVITY,
  getCallCenterNumber: valueOfKey('callCenterNumber'),
  getColors: valueOfKey('colors'),
  getSpacing: valueOfKey('spacing'),
  getBorderRadii: valueOfKey('borderRadii'),
  selectArticlesConfig: valueOfKey('articles'),
  selectVerificationConfig: valueOfKey('verification'),
  selectAltBranding: valueOfKey('alternativeBranding'),
  selectInfoModals: valueOfKey('infoModals'),
};
