/*
 * Keeps the number of articles that a subscriber may still give, and sends the gifts. The app's
 * start, the shared articles page, a new subscription and the gift dialog all lead to
 * setGiftArticleState, whose effect asks the service. A gift takes the new number from its own
 * answer, or falls back on that same action. Its outcome goes on as a success or failure action,
 * whose effect logs it and tells the reader. An answer that comes after the reader has changed is
 * dropped.
 */
import { catchError, combineLatest, defer, filter, map, mergeMap, of, switchMap } from 'rxjs';
import {
  Analytics,
  AnalyticsData,
  AnalyticsEvents,
  AnalyticsParams,
  debugEvent,
  generateArticleAnalyticsParams,
  logDebug,
} from '../../analytics';
import { APP_INIT, isRecord, ofType, READY_FOR_DISPLAY, showSnackbar, unhandledError } from '../../core';
import type { Effect } from '../../core/types';
import { SubscriptionApi } from '../../framework';
import { translate } from '../../i18n';
import { RouteNames } from '../../navigation';
import { SubscriptionFlowTypes } from '../../subscription';
import * as Actions from '../actions';
import * as Types from '../actionTypes';
import { DialogStates } from '../dialogStates';
import { errorMap } from '../identity/errors';
import { getUser, isSubscribed, whileSameReader } from '../reader';

/**
 * The first request waits until the app is ready for display and a user has been reported, in
 * either order. After that each further report of either kind asks again, so a change of reader
 * brings a new number. Another APP_INIT starts the waiting afresh.
 */
const getUserArticleSharesEpic: Effect = (actions) =>
  actions.pipe(
    ofType(APP_INIT),
    switchMap(() => combineLatest([actions.pipe(ofType(READY_FOR_DISPLAY)), actions.pipe(ofType(Types.USER_CHANGED))])),
    map(Actions.setGiftArticleState),
  );

const getUserArticleSharesOnProfileLoadEpic: Effect = (actions) =>
  actions.pipe(
    ofType(RouteNames.NAVIGATE),
    filter(({ payload }) => payload.route === RouteNames.SharedArticles),
    map(Actions.setGiftArticleState),
  );

const getUserArticleSharesOnUserSubscribeSuccessEpic: Effect = (actions) =>
  actions.pipe(ofType(SubscriptionFlowTypes.SUBSCRIPTION_SUBSCRIBE_API_SUCCESS), map(Actions.setGiftArticleState));

/**
 * SHOW_AUTH opens the dialog in its other modes too, so the mode picks out the gift.
 */
const getUserArticleSharesOnArticleShareEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.SHOW_AUTH),
    filter(({ mode }) => mode === DialogStates.GiftArticle),
    map(Actions.setGiftArticleState),
  );

/**
 * Readers without a subscription are filtered out before the service is asked. A newer request
 * takes the place of one still under way. The error is caught inside the switchMap, so a failed
 * request leaves the effect listening for the next one.
 */
const setGiftArticleStateEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.SET_GIFT_ARTICLE_STATE),
    debugEvent('AUTH_SET_GIFT_ARTICLE_STATE'),
    filter(() => isSubscribed(getUser(state.value))),
    switchMap(() =>
      defer(() => SubscriptionApi.giftArticleGet()).pipe(
        map(({ count, limit }) => {
          logDebug('AUTH_SET_GIFT_ARTICLE_STATE_SUCCESS');
          // Numbers and numeric text both work, and what is missing or unreadable counts as 0: a
          // limit of 5 and a count of 2 give 3, a limit of 5 without a count gives 5.
          const numberOfShares = (Number(limit) || 0) - (Number(count) || 0);
          return Actions.setGiftArticleStateSuccess({ numberOfShares, maxNumberOfShares: limit });
        }),
        catchError((error) => {
          logDebug('AUTH_SET_GIFT_ARTICLE_STATE_FAILED');
          return of(Actions.setGiftArticleStateFailure(error));
        }),
        whileSameReader(state),
      ),
    ),
  );

const shareSubscriberArticleEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.SHARE_SUBSCRIBER_ARTICLE),
    debugEvent('AUTH_SHARE_SUBSCRIBER_ARTICLE'),
    switchMap(({ payload: { shareData, analyticsData } }) => {
      // Set after the spread, so the article's permatitle takes the place of a value that
      // analyticsData has under the same key. Both outcomes carry these parameters.
      const params = { ...analyticsData, [AnalyticsParams.SOURCE]: shareData.permatitle };
      return defer(() => SubscriptionApi.giftArticle(shareData)).pipe(
        mergeMap(({ data }) => {
          logDebug('AUTH_SHARE_SUBSCRIBER_ARTICLE_SUCCESS');
          const given = data?.numberOfArticles;
          // NaN marks a missing number, since any subtraction with it stays NaN and fails the
          // check for a finite number. With 5 allowed and 2 given the result is 3. With 5 and 5 it
          // is 0, which is finite and is stored as a true "none left".
          const left = (data?.maxNumberOfArticles ?? Number.NaN) - (given ?? Number.NaN);
          return [
            // The gift was sent even if the answer has no numbers. Then the number of gifts left is asked for.
            Number.isFinite(left) ? Actions.setNumberOfShares(left) : Actions.setGiftArticleState(),
            Actions.shareSubscriberArticleSuccess({ ...params, [AnalyticsParams.GIFTED_ARTICLE_COUNT]: given }),
          ];
        }),
        catchError((error) => {
          logDebug('AUTH_SHARE_SUBSCRIBER_ARTICLE_FAILED');
          const failure = Actions.shareSubscriberArticleFailure(error, params);
          // A request that was given up may still have sent the gift, so the number of gifts left is asked for.
          return error?.code === 'ECONNABORTED' ? of(Actions.setGiftArticleState(), failure) : of(failure);
        }),
        whileSameReader(state),
      );
    }),
    catchError(unhandledError),
  );

const logShare = (event: string, params?: Record<string, unknown>) =>
  Analytics.logEvent(new AnalyticsData(event, generateArticleAnalyticsParams(undefined, params)));

/**
 * The number of gifts left is not touched here: it was set, or asked for, just before this action
 * was put out.
 */
const shareSubscriberArticleSuccessEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.SHARE_SUBSCRIBER_ARTICLE_SUCCESS),
    map(({ payload }) => {
      logShare(AnalyticsEvents.ARTICLE_LOCKED_SHARE_SUCCESS, payload);
      showSnackbar({ text: translate('auth~You have successfully shared this article.') });
      return Actions.shareSubscriberArticleSuccessComplete();
    }),
  );

const shareSubscriberArticleFailureEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.SHARE_SUBSCRIBER_ARTICLE_FAILURE),
    map(({ payload: { error, analyticsData } }) => {
      // Anything may have been thrown. What is not a record is read as an empty one, so that
      // message and reason are undefined and nothing fails here.
      const { message, reason }: Record<string, unknown> = isRecord(error) ? error : {};
      const { articleId, breadcrumb, source } = analyticsData ?? {};
      // The article and the breadcrumb are sent even when empty, while a missing source is left
      // out altogether.
      logShare(AnalyticsEvents.ARTICLE_LOCKED_SHARE_ERROR, {
        articleId: articleId ?? '',
        breadcrumb: breadcrumb ?? '',
        ...(source ? { source } : {}),
        reason: reason ?? '',
      });
      // The service says "not found" to a reader who has none left.
      const isUsedUp = /code 404/i.test(String(message));
      // A message such as "Request failed with status code 404" gives the text for no gifts left.
      // A missing message turns into the word "undefined", does not match and gives the general
      // text.
      showSnackbar({ text: errorMap[isUsedUp ? 'auth/no-shares' : 'auth/shares-unknown-error'] });
      return Actions.shareSubscriberArticleFailureComplete();
    }),
  );

export const GiftEpics = {
  getUserArticleSharesEpic,
  getUserArticleSharesOnProfileLoadEpic,
  getUserArticleSharesOnUserSubscribeSuccessEpic,
  getUserArticleSharesOnArticleShareEpic,
  setGiftArticleStateEpic,
  shareSubscriberArticleEpic,
  shareSubscriberArticleSuccessEpic,
  shareSubscriberArticleFailureEpic,
};
