/*
 * Reads the newsletter branch of the store, for the screen and for sign-ups in articles. Lookups
 * by list id search the loaded sections, while access is decided from the reader's claims and not
 * from this branch.
 */
import { hasClaims } from '../auth';
import type { RootState } from '../core';
import type { NewsletterSectionInfo } from './types';

export const newsletterSections = (state: RootState) => state.newsletter.newsletterSections;
export const loadingNewsletters = (state: RootState) => state.newsletter.loadingNewsletters;
export const failedToLoadNewsletters = (state: RootState) => state.newsletter.failedToLoadNewsletters;
export const subscriptions = (state: RootState) => state.newsletter.subscriptions;
export const loadingSubscriptions = (state: RootState) => state.newsletter.loadingSubscriptions;
export const getAnchorTag = (state: RootState) => state.newsletter.anchorTag;

/**
 * The first match wins if two sections hold the list. Undefined when none does, as during a load,
 * when the sections are empty.
 */
export const getNewsletterSectionContainingListId = (listId: number, state: RootState) =>
  newsletterSections(state).find(({ newsletters }) => newsletters.some((each) => each.listId === listId));

export const getNewsletterByListId = (listId: number, state: RootState) =>
  getNewsletterSectionContainingListId(listId, state)?.newsletters.find((each) => each.listId === listId);

export const getPendingArticleNewsletterSubscriptionState = (state: RootState) =>
  state.newsletter.pendingArticleNewsletterSubscriptionState;

/**
 * Both parts are needed, since the flag alone may belong to another list's card.
 */
export const isSignUpPending = (listId: number, state: RootState) =>
  getPendingArticleNewsletterSubscriptionState(state) && state.newsletter.pendingListId === listId;

/** During a sign-up no second one may be sent: it might fail after the first has succeeded. */
export const isSigningUp = (listId: number, state: RootState) => state.newsletter.articleSignUps.includes(listId);

export const hasOfferedProducts = (state: RootState) => Boolean(state.newsletter.hasOfferedProducts);

/**
 * The first claim opens either kind of section. The second opens a section only if it isn't
 * subscriber-only, so a reader with that one alone gets false for a subscriber-only section.
 */
export const hasAccessToSection = ({ isSubscriberOnly }: NewsletterSectionInfo, state: RootState) =>
  hasClaims(state, ['zq_newsletters_all']) || (!isSubscriberOnly && hasClaims(state, ['zq_newsletters_free']));
