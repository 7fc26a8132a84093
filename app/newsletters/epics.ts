/*
 * Carries out the newsletter requests: each epic listens for one action, calls the service and
 * answers with the action that tells the outcome. Subscriptions and changes are bound to the
 * reader who asked, so an answer that comes after a sign-out is dropped. Changes from the
 * newsletter screen report failure through a snackbar, those from an article through a result
 * screen. Errors are caught inside each request, because one that reached the outer stream would
 * end it and later actions would go unheard.
 */
import type { StateObservable } from 'redux-observable';
import {
  catchError,
  defaultIfEmpty,
  defer,
  endWith,
  exhaustMap,
  groupBy,
  map,
  merge,
  mergeMap,
  Observable,
  of,
  switchMap,
  takeUntil,
  tap,
} from 'rxjs';
import { Analytics, AnalyticsData, AnalyticsEvents, AnalyticsParams } from '../analytics';
import { whileSameReader } from '../auth';
import { type Effect, ofType, type RootState, redactError, showSnackbarWithDismiss, unhandledError } from '../core';
import { PlatformConstants } from '../core/config';
import { ComponentApi, ProfileApi } from '../framework';
import { translate } from '../i18n';
import { RouteActions } from '../navigation';
import * as Actions from './actions';
import * as Types from './actionTypes';
import { processNewsletterComponent } from './records';

/**
 * Only the key is kept here. It is translated when a load fails, in the language of that moment.
 */
const LOAD_SUBSCRIPTIONS_FAILED_MESSAGE = 'newsletter~Failed to load your newsletter subscriptions.';
const SUBSCRIBE_FAILED_MESSAGE = (newsletterTitle: string) =>
  translate('newsletter~Failed to subscribe to {{newsletterTitle}} newsletter.', { newsletterTitle });
const UNSUBSCRIBE_FAILED_MESSAGE = (newsletterTitle: string) =>
  translate('newsletter~Failed to unsubscribe from {{newsletterTitle}} newsletter.', { newsletterTitle });

/**
 * A newer request drops the answer of an older one. The component is processed inside the inner
 * pipe, so a malformed answer ends in `loadNewslettersFailed` just as a failed call does.
 */
const loadNewsletters: Effect = (actions) =>
  actions.pipe(
    ofType(Types.LOAD_NEWSLETTERS),
    switchMap(({ payload }) =>
      defer(() => ComponentApi.getItem(payload.componentId)).pipe(
        map((component) => Actions.loadNewslettersComplete(processNewsletterComponent(component))),
        catchError((error) => of(Actions.loadNewslettersFailed({ message: 'Failed to Load Newsletters', error }))),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * If the reader changes meanwhile, the inner stream ends without a value. `defaultIfEmpty` then
 * supplies an empty list, so that the load is completed and does not stay pending.
 */
const loadNewsletterSubscriptions: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.LOAD_NEWSLETTER_SUBSCRIPTIONS),
    switchMap(({ payload }) =>
      defer(() => ProfileApi.listAllUserNewsletterSubscriptionsByBand(payload.band)).pipe(
        whileSameReader(state),
        defaultIfEmpty([]),
        map(Actions.loadNewsletterSubscriptionsComplete),
        catchError((error) =>
          of(
            Actions.loadNewsletterSubscriptionsFailed({ message: translate(LOAD_SUBSCRIPTIONS_FAILED_MESSAGE), error }),
          ),
        ),
      ),
    ),
    catchError(unhandledError),
  );

type Change = Actions.NewsletterChange & { subscribe: number };

/** Tells whether the service has made the change; nothing when the reader has left meanwhile. */
const change = ({ group, listId, subscribe }: Change, state: StateObservable<RootState>) => {
  // Logged before the call goes out, so the event counts attempts and not successes.
  const event =
    subscribe === Types.NEWSLETTER_SUBSCRIBE
      ? AnalyticsEvents.NEWSLETTER_SUBSCRIBE
      : AnalyticsEvents.NEWSLETTER_UNSUBSCRIBE;
  Analytics.logEvent(new AnalyticsData(event, { [AnalyticsParams.NEWSLETTER_ID]: String(listId) }));
  // The order matters: an error first becomes false, then the check on the reader applies to that
  // value as well. A failure after a sign-out is therefore dropped too, and the next reader is
  // told nothing of it. For a sign-up to list 1 the service gets `{ 1: subscribe }`.
  return defer(() => ProfileApi.updateUserNewsletterSubscriptions(group, { [listId]: subscribe })).pipe(
    catchError(() => of(false)),
    whileSameReader(state),
  );
};

/**
 * `mergeMap` lets changes to different lists run side by side. With `switchMap`, a press on a
 * second list would discard the answer for the first, whose switch would then stay locked.
 */
const subscribeToNewsletter: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.SUBSCRIBE_TO_NEWSLETTER),
    mergeMap(({ payload, payload: { listId, newsletterTitle } }) =>
      change(payload, state).pipe(
        map((isDone) =>
          isDone
            ? Actions.subscribeToNewsletterComplete(listId)
            : Actions.subscribeToNewsletterFailed({ listId, error: SUBSCRIBE_FAILED_MESSAGE(newsletterTitle) }),
        ),
      ),
    ),
    catchError(unhandledError),
  );

const unsubscribeFromNewsletter: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.UNSUBSCRIBE_FROM_NEWSLETTER),
    mergeMap(({ payload, payload: { listId, newsletterTitle } }) =>
      change(payload, state).pipe(
        map((isDone) =>
          isDone
            ? Actions.unsubscribeFromNewsletterComplete(listId)
            : Actions.unsubscribeFromNewsletterFailed({ listId, error: UNSUBSCRIBE_FAILED_MESSAGE(newsletterTitle) }),
        ),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * Each list gets a stream of its own, and `exhaustMap` ignores presses on it while one is being
 * sent. Three presses for list 1 and one for list 2 thus make two requests. `endWith` also fires
 * when the reader has left and no result came, so the buttons are always released.
 */
const subscribeToNewsletterFromArticleWidgetEmbed: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.SUBSCRIBE_TO_NEWSLETTER_FROM_ARTICLE_WIDGET_EMBED),
    groupBy(({ payload }) => payload.listId),
    // A second press comes before the button is busy, and sends nothing.
    mergeMap(
      exhaustMap(({ payload }) =>
        change(payload, state).pipe(
          map((isDone) => RouteActions.NewsletterArticleWidgetEmbedResultScreenModal(String(payload.listId), isDone)),
          endWith(Actions.articleSignUpEnded(payload.listId)),
        ),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * What this returns matters to `handleLoadSubscriptionsError`, which uses it as the teardown that
 * takes the message down.
 */
const tell = (text = '') =>
  showSnackbarWithDismiss(text, {
    action: { text: translate('newsletter~DISMISS'), ...PlatformConstants.instance.style.snackbar.button },
  });

const handleLoadSubscriptionsError: Effect = (actions) =>
  actions.pipe(
    ofType(Types.LOAD_NEWSLETTERS_SUBSCRIPTION_FAILED),
    switchMap(({ payload }) => {
      console.error(redactError(payload.error));
      // Emits nothing and exists for its lifetime: the message shows on subscription and goes on
      // teardown. That happens when a later load completes, or when the next failure makes
      // `switchMap` replace it, so two failures in a row leave one message.
      const bar = new Observable<never>(() => tell(payload.message)).pipe(
        takeUntil(actions.pipe(ofType(Types.LOAD_NEWSLETTERS_SUBSCRIPTION_COMPLETE))),
      );
      // The terminate action goes out at once, while the message stays up.
      return merge(bar, of(Actions.loadNewsletterSubscriptionsTerminate()));
    }),
    catchError(unhandledError),
  );

/**
 * `tap` discards what `tell` returns, so a later successful load does not take this message down.
 */
const handleSubscribeToNewsletterError: Effect = (actions) =>
  actions.pipe(
    ofType(Types.SUBSCRIBE_TO_NEWSLETTER_FAILED),
    tap(({ payload }) => tell(payload.error)),
    map(Actions.subscribeToNewsletterTerminate),
    catchError(unhandledError),
  );

const handleUnsubscribeFromNewsletterError: Effect = (actions) =>
  actions.pipe(
    ofType(Types.UNSUBSCRIBE_FROM_NEWSLETTER_FAILED),
    tap(({ payload }) => tell(payload.error)),
    map(Actions.unsubscribeFromNewsletterTerminate),
    catchError(unhandledError),
  );

export const NewsletterEpics = {
  loadNewsletters,
  loadNewsletterSubscriptions,
  subscribeToNewsletter,
  subscribeToNewsletterFromArticleWidgetEmbed,
  unsubscribeFromNewsletter,
  handleLoadSubscriptionsError,
  handleSubscribeToNewsletterError,
  handleUnsubscribeFromNewsletterError,
};
