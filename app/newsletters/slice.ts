/*
 * Keeps the loaded sections, the reader's subscriptions, the link's anchor and the state of
 * sign-ups in articles. Each rule answers its own action types, and the reducer takes the first
 * answer it gets. State is copied rather than altered, so a selector sees a new reference where
 * something was replaced.
 */
import { READER_CHANGED } from '../auth';
import type { KnownAction } from '../core';
import * as Types from './actionTypes';
import type { NewsletterState, NewsletterSubscriptionStatus } from './types';

const initialState: NewsletterState = {
  subscriptions: {},
  newsletterSections: [],
  loadingNewsletters: false,
  loadingSubscriptions: false,
  failedToLoadNewsletters: false,
  anchorTag: '',
  articleSignUps: [],
  pendingArticleNewsletterSubscriptionState: false,
};

/**
 * One object shared by the settled entries, so a list that is still subscribed after a reload
 * keeps its reference and its switch needn't draw again. It mustn't be altered in place.
 */
const SUBSCRIBED = { isSubscribed: true, isChanging: false };

/**
 * Undefined means that the action isn't this rule's. A rule that knows the action but changes
 * nothing returns state itself.
 */
type Rule = (state: NewsletterState, action: KnownAction) => NewsletterState | undefined;

/**
 * The start of a load clears the earlier failure, so COMPLETE needn't do it.
 */
const handleNewsletterLoadActions: Rule = (state, action) => {
  switch (action.type) {
    case Types.LOAD_NEWSLETTERS:
      return { ...state, newsletterSections: [], loadingNewsletters: true, failedToLoadNewsletters: false };
    case Types.LOAD_NEWSLETTERS_COMPLETE:
      return { ...state, newsletterSections: action.payload.newsletterSections, loadingNewsletters: false };
    case Types.LOAD_NEWSLETTERS_FAILED:
      return { ...state, newsletterSections: [], loadingNewsletters: false, failedToLoadNewsletters: true };
  }
};

const handleSubscriptionLoadActions: Rule = (state, action) => {
  switch (action.type) {
    case Types.LOAD_NEWSLETTER_SUBSCRIPTIONS:
      return { ...state, loadingSubscriptions: true };
    // Replaces the whole map, so a list missing from the answer counts as unsubscribed. Given 7
    // and -1 as 'subscribed' and 9 with another status, only 7 gets an entry.
    case Types.LOAD_NEWSLETTERS_SUBSCRIPTION_COMPLETE: {
      const entries = action.payload.newsletterSubscriptions
        .filter(({ list_id, email_status }) => (list_id ?? -1) !== -1 && email_status === 'subscribed')
        .map(({ list_id }) => [list_id, SUBSCRIBED]);
      return { ...state, loadingSubscriptions: false, subscriptions: Object.fromEntries(entries) };
    }
    case Types.LOAD_NEWSLETTERS_SUBSCRIPTION_FAILED:
      return { ...state, loadingSubscriptions: false, subscriptions: {} };
  }
};

/**
 * Called without an entry, it removes the list, which then counts as not subscribed. The other
 * entries keep their references.
 */
const withEntry = (state: NewsletterState, listId: number, entry?: NewsletterSubscriptionStatus) => {
  const { [listId]: _, ...others } = state.subscriptions;
  return { ...state, subscriptions: entry ? { ...others, [listId]: entry } : others };
};

/** A change shows at once, and falls back when it fails. */
const handleSubscriptionChangeActions: Rule = (state, { type, payload }) => {
  switch (type) {
    case Types.SUBSCRIBE_TO_NEWSLETTER:
      // An entry that is still changing stops this too, so a subscribe can't start while an
      // unsubscribe is on its way.
      if (state.subscriptions[payload.listId]) return state;
      return withEntry(state, payload.listId, { isSubscribed: true, isChanging: true });
    case Types.UNSUBSCRIBE_FROM_NEWSLETTER:
      return withEntry(state, payload.listId, { isSubscribed: false, isChanging: true });
    // A failed unsubscribe ends where a completed subscribe does: subscribed and settled. The
    // opposite pair below ends with no entry.
    case Types.SUBSCRIBE_TO_NEWSLETTER_COMPLETE:
    case Types.UNSUBSCRIBE_FROM_NEWSLETTER_FAILED:
      return withEntry(state, payload.listId, SUBSCRIBED);
    case Types.UNSUBSCRIBE_FROM_NEWSLETTER_COMPLETE:
    case Types.SUBSCRIBE_TO_NEWSLETTER_FAILED:
      return withEntry(state, payload.listId);
  }
};

/**
 * Several lists can be on their way at once. An end removes each occurrence of its id: [5, 8, 5]
 * without 5 leaves [8].
 */
const handleArticleSignUps: Rule = (state, { type, payload }) => {
  switch (type) {
    case Types.SUBSCRIBE_TO_NEWSLETTER_FROM_ARTICLE_WIDGET_EMBED:
      return { ...state, articleSignUps: [...state.articleSignUps, payload.listId] };
    case Types.ARTICLE_SIGN_UP_ENDED:
      return { ...state, articleSignUps: state.articleSignUps.filter((listId) => listId !== payload.listId) };
  }
};

/**
 * The tag stays until the next such action; neither a load nor a change of reader resets it.
 */
const handleAnchorTagDeepLink: Rule = (state, action) =>
  action.type === Types.SET_NEWSLETTER_ANCHOR_TAG ? { ...state, anchorTag: action.payload.anchorTag } : undefined;

/**
 * Sets the three fields together, so arguments left out reset the list and the offer to undefined.
 */
const withPending = (state: NewsletterState, isPending: boolean, listId?: number, hasOfferedProducts?: boolean) => ({
  ...state,
  pendingArticleNewsletterSubscriptionState: isPending,
  pendingListId: listId,
  hasOfferedProducts,
});

const handlePendingArticleNewsletterSubscriptionState: Rule = (state, { type, payload }) => {
  switch (type) {
    case Types.SET_PENDING_ARTICLE_NEWSLETTER_SUBSCRIPTION_STATE:
      return withPending(state, payload.isPending, payload.listId, payload.hasOfferedProducts);
  }
};

/**
 * Drops what belongs to the reader and keeps the sections and the anchor.
 */
const forgetReader: Rule = (state, { type }) =>
  type === READER_CHANGED
    ? { ...withPending(state, false), subscriptions: {}, loadingSubscriptions: false, articleSignUps: [] }
    : undefined;

/**
 * An action that no rule knows gives back the same state object, so nothing that selects from it
 * has to draw again.
 */
export const newsletterReducer = (state = initialState, action: KnownAction): NewsletterState =>
  handleNewsletterLoadActions(state, action) ??
  handleSubscriptionLoadActions(state, action) ??
  handleSubscriptionChangeActions(state, action) ??
  handleArticleSignUps(state, action) ??
  handleAnchorTagDeepLink(state, action) ??
  handlePendingArticleNewsletterSubscriptionState(state, action) ??
  forgetReader(state, action) ??
  state;
