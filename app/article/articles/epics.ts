/*
 * Turns article actions into requests and their answers into further actions. A fetch passes on to
 * a load if the article is needed, the load waits for a token and picks the full or the redacted
 * service by the reader's claims, and the answer becomes a complete or a failed action for the
 * reducer. Clearing the articles ties in with this: loads still on their way start again from the
 * choice of service. Live articles and pushed ones have paths of their own. Request errors are
 * caught inside the inner streams, so that one failed request doesn't end the effect.
 */
import {
  catchError,
  defer,
  distinctUntilChanged,
  filter,
  finalize,
  from,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  pairwise,
  share,
  startWith,
  switchMap,
  take,
  timer,
} from 'rxjs';
import { AuthClaimId, getUser, hasClaims, signIns, signOuts, withAuthTokenRefresh } from '../../auth';
import { ofType, unhandledError } from '../../core';
import type { Action, Effect, RootState } from '../../core/types';
import { ArticleApi, type ArticleModel } from '../../framework';
import { beginArrival, fromOutside } from '../../navigation';
import { Article } from '../../navigation/routes';
import {
  ArticlesTypes,
  clearArticles,
  loadArticle as loadArticleAction,
  loadArticleComplete,
  loadArticleFailed,
  loadArticleFromFullApi,
  loadArticleFromRedactedApi,
  loadLiveArticleComplete,
  loadLiveArticleFailed,
  loadMoreLiveArticleItemsComplete,
  loadMoreLiveArticleItemsFailed,
} from './actions';
import { ArticlesSelectors } from './slice';

/**
 * Milliseconds between two requests for a live article. An answer that takes longer is dropped,
 * because the next tick switches to a new request.
 */
const POLL = 10_000;

/**
 * Reads the claims at the moment of the call. Callers therefore ask after the token step, since a
 * renewed token can bring other claims.
 */
const getsFullArticles = (state: RootState) => hasClaims(state, [AuthClaimId.zq_articles, AuthClaimId.zq_subscribed]);

/**
 * When all articles are cleared during a load, the load begins again: its answer would be meant for the reader as they
 * were before.
 */
const unlessCleared = (actions: Observable<Action>, articleId: string) => (load: Observable<Action>) =>
  merge(
    load,
    actions.pipe(
      ofType(ArticlesTypes.CLEAR_ARTICLES),
      map(() => loadArticleAction(articleId)),
    ),
  ).pipe(take(1));

/**
 * A second fetch right after the first is dropped, because the first has already led to a loading
 * mark in the store. A failed article has neither an entry nor a mark, so fetching it again is a
 * retry. Code that dispatches `loadArticle` itself goes past this check.
 */
const fetchArticle: Effect = (actions, state) =>
  actions.pipe(
    ofType(ArticlesTypes.FETCH_ARTICLE),
    filter(
      ({ payload: { articleId } }) =>
        !ArticlesSelectors.article(articleId, state.value) && !ArticlesSelectors.loading(articleId, state.value),
    ),
    map(({ payload }) => loadArticleAction(payload.articleId)),
    catchError(unhandledError),
  );

/**
 * Picks the service only once the token step is over. If the articles are cleared during the wait,
 * `unlessCleared` sends the same id through `LOAD_ARTICLE` again, which also sets anew the loading
 * mark that the clearing removed.
 */
const loadArticle: Effect = (actions, state) => {
  // Articles that wait for a token at the same time share one request for it.
  const token = of(true).pipe(withAuthTokenRefresh<boolean>(actions, state, true), share());
  // `mergeMap` lets articles load side by side. `share` forgets its source once that has
  // completed, so an article asked for later goes through a token check of its own.
  return actions.pipe(
    ofType(ArticlesTypes.LOAD_ARTICLE),
    mergeMap(({ payload: { articleId } }) =>
      token.pipe(
        map(() =>
          getsFullArticles(state.value) ? loadArticleFromFullApi(articleId) : loadArticleFromRedactedApi(articleId),
        ),
        unlessCleared(actions, articleId),
      ),
    ),
    catchError(unhandledError),
  );
};

/** An answer without an id is a failure. Stored as an article, it would leave the reader waiting for ever. */
const whole = (article?: ArticleModel) => {
  // An empty body such as `''` has no `id` and throws here. The caller's `catchError` then files
  // the failure under the id that was asked for.
  if (!article?.id) throw new Error('The answer holds no article');
  return article;
};

/**
 * `defer` makes an error thrown while the call is being made end up in `catchError` too. That
 * operator stands before `unlessCleared`, so a failure counts as the one result as much as an
 * article does. After a clearing, `take(1)` drops the pending answer and sends the id back to
 * `LOAD_ARTICLE`, not to the same service, because the reader's claims may now call for the other
 * one.
 */
const loadFrom =
  (
    type: typeof ArticlesTypes.LOAD_ARTICLE_FULL | typeof ArticlesTypes.LOAD_ARTICLE_REDACTED,
    api: 'getArticle' | 'getRedactedArticle',
    message: string,
  ): Effect =>
  (actions) =>
    actions.pipe(
      ofType(type),
      mergeMap(({ payload: { articleId } }) =>
        defer(() => ArticleApi[api](articleId)).pipe(
          map((article): Action => loadArticleComplete(whole(article))),
          catchError((error) => of(loadArticleFailed({ articleId, message, error }))),
          unlessCleared(actions, articleId),
        ),
      ),
      catchError(unhandledError),
    );

const loadArticleFull = loadFrom(ArticlesTypes.LOAD_ARTICLE_FULL, 'getArticle', 'Failed to Load Article');
const loadArticleRedacted = loadFrom(
  ArticlesTypes.LOAD_ARTICLE_REDACTED,
  'getRedactedArticle',
  'Failed to Load Redacted Article',
);

/** For a notification that the reader has opened. */
const fetchArticleAndNavigate: Effect = (actions, state) =>
  actions.pipe(
    ofType(ArticlesTypes.FETCH_ARTICLE_AND_NAVIGATE),
    withAuthTokenRefresh(actions, state, true),
    mergeMap(({ payload: { articleId }, onFailure }) => {
      // A function and not a ready request, so that a repeat after a clearing looks at the claims
      // again.
      const ask = () =>
        getsFullArticles(state.value) ? ArticleApi.getArticle(articleId) : ArticleApi.getRedactedArticle(articleId);
      // `startWith` sets off the first request. A clearing makes `switchMap` abandon it and ask
      // anew, and `take(1)` ends the wait with the first answer. The article travels with the
      // navigation action and isn't put in the store here. `beginArrival()` is called when this
      // chain is built, while the function it returns runs when the chain ends, be it by success,
      // failure or unsubscribing.
      return actions.pipe(
        ofType(ArticlesTypes.CLEAR_ARTICLES),
        startWith(null),
        switchMap(() => from(ask())),
        take(1),
        map((article): Action => fromOutside(Article(whole(article)))),
        catchError((error) => {
          // Also runs for an answer without an article, since `whole` throws ahead of this
          // handler.
          onFailure?.();
          return of(loadArticleFailed({ articleId, message: 'Failed to Load Article', error }));
        }),
        finalize(beginArrival()),
      );
    }),
    catchError(unhandledError),
  );

/** Runs until another live article, or the same one, is asked for. */
const loadLiveArticles: Effect = (actions) =>
  actions.pipe(
    ofType(ArticlesTypes.LOAD_LIVE_ARTICLE),
    switchMap(({ payload: { articleId, lastUpdated, pageSize, options } }) =>
      timer(0, POLL).pipe(
        switchMap(() =>
          defer(() => ArticleApi.getLiveArticle(articleId, lastUpdated, pageSize, options)).pipe(
            map((article): Action => loadLiveArticleComplete(articleId, article)),
            catchError((error) =>
              of(loadLiveArticleFailed({ articleId, message: 'Failed to Load Live Article', error })),
            ),
          ),
        ),
      ),
    ),
  );

/**
 * A new request cuts off the one before it: if pages 2 and 3 are asked for in quick succession,
 * only page 3 arrives.
 */
const loadMoreLiveArticleItems: Effect = (actions) =>
  actions.pipe(
    ofType(ArticlesTypes.LOAD_MORE_LIVE_ARTICLE_ITEMS),
    switchMap(({ payload: { articleId, pageNumber, pageSize, options } }) =>
      defer(() => ArticleApi.getMoreLiveItems(articleId, pageNumber, pageSize, options)).pipe(
        map((items): Action => loadMoreLiveArticleItemsComplete(items)),
        catchError((error) =>
          of(loadMoreLiveArticleItemsFailed({ articleId, message: 'Failed to Load More Live Article Items', error })),
        ),
      ),
    ),
  );

/**
 * The one action does two things: the reducer empties the store, and loads under way begin again
 * for the new reader. A reader who stays the same but gains access is left to
 * `accessGainedArticlePurge`, which requires the same `uid` before and after.
 */
const userChangedArticlePurge: Effect = (actions) =>
  merge(signIns(actions), signOuts(actions)).pipe(map(clearArticles));

/** A reader who has just subscribed isn't signed in anew, and yet may read more than what was loaded for them. */
const accessGainedArticlePurge: Effect = (actions, state) =>
  actions.pipe(
    map(() => getUser(state.value)),
    distinctUntilChanged(),
    map((user) => ({ uid: user?.uid, isFull: getsFullArticles(state.value) })),
    pairwise(),
    filter(([before, now]) => Boolean(now.uid) && before.uid === now.uid && !before.isFull && now.isFull),
    map(clearArticles),
  );

export const ArticlesEpics = {
  fetchArticle,
  loadArticle,
  loadArticleFull,
  loadArticleRedacted,
  fetchArticleAndNavigate,
  loadLiveArticles,
  loadMoreLiveArticleItems,
  userChangedArticlePurge,
  accessGainedArticlePurge,
};
