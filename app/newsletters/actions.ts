/*
 * Builds the action objects by which the newsletter screens, the article cards and the epics speak
 * to one another. A load or change request goes out first, an epic calls the service for it, and a
 * matching complete or failed action comes back. Several changes can be under way at once, so
 * their answers carry the `listId` that ties each to its request. Failures of the subscriptions
 * and of a change are then followed by a terminate action, once the reader has been told.
 */
import { carrying, type MadeBy, plain } from '../core';
import { configGet } from '../core/config';
import type { NewsletterSubscription } from '../framework';
import * as Types from './actionTypes';
import type { NewsletterSectionInfo } from './types';

/**
 * What a change needs: `group` and `listId` address the service, and the title is there only for
 * the failure message.
 */
export interface NewsletterChange {
  newsletterTitle: string;
  group: string;
  listId: number;
}

/**
 * `error` is whatever was thrown, kept beside the text so that the epic can log it in redacted
 * form.
 */
type LoadFailure = { message: string; error: unknown };
/** `error` is the text for the reader. */
type ChangeFailure = { listId: number; error: string };

/**
 * Fixes type and direction first and takes the change later. `subscribe` is spread last, so a
 * value of that name in the change cannot turn the direction round. The tests see 0 sent for a
 * sign-up and 1 for a cancellation.
 */
const changing =
  <Type extends string>(type: Type, subscribe: number) =>
  (change: NewsletterChange) => ({ type, payload: { ...change, subscribe } });
/**
 * `Type` keeps the literal text of the type, which lets `ofType` narrow the payload.
 */
const changed =
  <Type extends string>(type: Type) =>
  (listId: number) => ({ type, payload: { listId } });

/**
 * The component id is read at each call and not when the module loads, so the configuration in
 * force at that moment counts.
 */
export const loadNewsletters = () => ({
  type: Types.LOAD_NEWSLETTERS,
  payload: { componentId: configGet().componentInfo?.newsletterComponentId ?? '' },
});
export const loadNewslettersComplete = (newsletterSections: NewsletterSectionInfo[]) => ({
  type: Types.LOAD_NEWSLETTERS_COMPLETE,
  payload: { newsletterSections },
});
/**
 * The type argument stands without a call: it only fixes the payload's type, and the creator
 * itself is passed on.
 */
export const loadNewslettersFailed = carrying(Types.LOAD_NEWSLETTERS_FAILED)<LoadFailure>;

export const loadNewsletterSubscriptions = (band: string) => ({
  type: Types.LOAD_NEWSLETTER_SUBSCRIPTIONS,
  payload: { band },
});
/**
 * An empty list is also sent when the reader changed while the request ran, so that the load still
 * comes to an end.
 */
export const loadNewsletterSubscriptionsComplete = (newsletterSubscriptions: Partial<NewsletterSubscription>[]) => ({
  type: Types.LOAD_NEWSLETTERS_SUBSCRIPTION_COMPLETE,
  payload: { newsletterSubscriptions },
});
export const loadNewsletterSubscriptionsFailed = carrying(Types.LOAD_NEWSLETTERS_SUBSCRIPTION_FAILED)<LoadFailure>;
export const loadNewsletterSubscriptionsTerminate = plain(Types.LOAD_NEWSLETTERS_SUBSCRIPTION_TERMINATE);

export const subscribeToNewsletter = changing(Types.SUBSCRIBE_TO_NEWSLETTER, Types.NEWSLETTER_SUBSCRIBE);
/**
 * Has a type of its own because it ends differently: with a result screen and
 * `articleSignUpEnded`, not with a snackbar.
 */
export const subscribeToNewsletterFromArticleWidgetEmbed = changing(
  Types.SUBSCRIBE_TO_NEWSLETTER_FROM_ARTICLE_WIDGET_EMBED,
  Types.NEWSLETTER_SUBSCRIBE,
);
/** The service has answered, or the reader has left. */
export const articleSignUpEnded = changed(Types.ARTICLE_SIGN_UP_ENDED);
export const subscribeToNewsletterComplete = changed(Types.SUBSCRIBE_TO_NEWSLETTER_COMPLETE);
export const subscribeToNewsletterFailed = carrying(Types.SUBSCRIBE_TO_NEWSLETTER_FAILED)<ChangeFailure>;
export const subscribeToNewsletterTerminate = plain(Types.SUBSCRIBE_TO_NEWSLETTER_TERMINATE);

export const unsubscribeFromNewsletter = changing(Types.UNSUBSCRIBE_FROM_NEWSLETTER, Types.NEWSLETTER_UNSUBSCRIBE);
export const unsubscribeFromNewsletterComplete = changed(Types.UNSUBSCRIBE_FROM_NEWSLETTER_COMPLETE);
export const unsubscribeFromNewsletterFailed = carrying(Types.UNSUBSCRIBE_FROM_NEWSLETTER_FAILED)<ChangeFailure>;
export const unsubscribeFromNewsletterTerminate = plain(Types.UNSUBSCRIBE_FROM_NEWSLETTER_TERMINATE);

/** Names the section that the screen scrolls to; an empty text names none. */
export const setNewsletterAnchorTag = (anchorTag: string) => ({
  type: Types.SET_NEWSLETTER_ANCHOR_TAG,
  payload: { anchorTag },
});

/**
 * Remembers a press that could not be carried out yet, so that the card of `listId` can finish it
 * later. `hasOfferedProducts` marks that the products were already opened for this press, which
 * keeps a return to the article from opening them again. Clearing needs only `false`.
 */
export const SetPendingArticleNewsletterSubscriptionState = (
  isPending: boolean,
  listId?: number,
  hasOfferedProducts?: boolean,
) => ({
  type: Types.SET_PENDING_ARTICLE_NEWSLETTER_SUBSCRIPTION_STATE,
  payload: { isPending, listId, hasOfferedProducts },
});

/**
 * The entry is derived from the creators exported here. The import of the file by itself is
 * type-only and leaves no cycle at run time.
 */
declare module '../core/types' {
  interface Actions {
    newsletters: MadeBy<typeof import('./actions')>;
  }
}
