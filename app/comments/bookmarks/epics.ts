/*
 * Takes a toggle from the request to the device and on to the profile service, and brings the
 * profile's list back. A requested toggle is first checked for a connection and a reader; what
 * passes goes out as `BOOKMARK_TOGGLED`, which the reducer stores, `publish` sends and `sync`
 * notes down. `publish` and `sync` share `underWay`, by which a sync knows what the profile's list
 * may not contain yet. Syncs start by themselves when the app is ready and a user is there, and a
 * sign-out clears the device's list.
 */
import { catchError, combineLatest, filter, from, ignoreElements, map, merge, of, switchMap, tap } from 'rxjs';
import { getUser, signOuts, USER_CHANGED, watchReader, withAuthTokenRefresh } from '../../auth';
import {
  APP_INIT,
  ofType,
  READY_FOR_DISPLAY,
  redactError,
  selectIsConnected,
  showShortSnackbar,
  unhandledError,
} from '../../core';
import type { Action, Effect, RootState } from '../../core/types';
import type { ArticleSummary } from '../../framework';
import { translate } from '../../i18n';
import {
  BOOKMARK_FAILED,
  BOOKMARK_TOGGLED,
  bookmarkToggled,
  clearBookmarks,
  REMOTE_BOOKMARK_TOGGLE,
  SYNC_BOOKMARKS,
  syncBookmarks,
  syncDataCompleted,
  TOGGLE_BOOKMARK,
} from './actions';
import { bookmarkedArticles } from './selectors';
import { getBookmarks, toggleRemoteBookmark } from './server';
import type { Toggle } from './types';

/**
 * Undefined while nobody is signed in, which `canSync` relies on.
 */
const readerOf = (state: RootState) => getUser(state)?.uid;
const canSync = (state: RootState) => selectIsConnected(state) && readerOf(state) !== undefined;

const onlineBookmarkToggle: Effect = (action$, state$) =>
  action$.pipe(
    ofType(TOGGLE_BOOKMARK),
    filter(() => canSync(state$.value)),
    map(({ payload }) => {
      showShortSnackbar(
        translate(payload.added ? 'bookmarks~Your bookmark was added' : 'bookmarks~Your bookmark was removed'),
      );
      // Goes out before the profile has been asked, so the device shows the change at once. A
      // later failure does not take it back.
      return bookmarkToggled(payload);
    }),
    catchError(unhandledError),
  );

/**
 * Someone online but signed out passes neither this filter nor the one above, so such a toggle
 * changes nothing and shows nothing here.
 */
const offlineBookmarksToggle: Effect = (action$, state$) =>
  action$.pipe(
    ofType(TOGGLE_BOOKMARK),
    filter(() => !selectIsConnected(state$.value)),
    map(() => {
      showShortSnackbar(translate('bookmarks~You need to be online to save bookmarks'));
      return { type: BOOKMARK_FAILED };
    }),
    catchError(unhandledError),
  );

/** Toggles that the profile service has not answered yet. */
const underWay = new WeakSet<Toggle>();

/**
 * Handles its own failure and so ends normally either way. This also lets a toggle that
 * `switchMap` has left behind report its error, as the promise runs on without a listener.
 */
const publish = async (toggle: Toggle, isStillThere: () => boolean) => {
  // The set compares objects, not ids. `sync` finds a toggle here because both epics receive the
  // same payload object; a copy on the way would break that.
  underWay.add(toggle);
  try {
    await toggleRemoteBookmark(toggle);
  } catch (error) {
    console.warn('The profile service did not take a bookmark', redactError(error));
    if (isStillThere()) showShortSnackbar(translate('profile~Oops, something went wrong. Please try again.'));
  }
  // Reached after a failure too. A refused toggle then counts as answered, and the next sync may
  // overrule it with the profile's list.
  underWay.delete(toggle);
};

/** Every toggle is sent to the profile service, and its reader sees every failure. Only the latest one's end is dispatched. */
const publishBookmarkToggleToServer: Effect = (action$, state$) =>
  action$.pipe(
    ofType(BOOKMARK_TOGGLED),
    switchMap(({ payload }) => publish(payload, watchReader(state$))),
    map((): Action => ({ type: REMOTE_BOOKMARK_TOGGLE })),
    catchError(unhandledError),
  );

/** Syncs at the start of the app, and whenever another reader is there. */
const triggerSyncEpic: Effect = (action$) =>
  action$.pipe(
    ofType(APP_INIT),
    switchMap(() => combineLatest([READY_FOR_DISPLAY, USER_CHANGED].map((type) => action$.pipe(ofType(type))))),
    map(syncBookmarks),
    catchError(unhandledError),
  );

const reconcile = (local: readonly ArticleSummary[]) =>
  from(getBookmarks(local)).pipe(
    catchError((error) => {
      console.warn('The bookmarks could not be synced', redactError(error));
      // With the unchanged list the sync still completes, which is what ends `isLoading`.
      return of(local);
    }),
  );

/**
 * Toggles are applied in their order, so the last one for an article wins. A `Map` keeps the place
 * of a key it has and puts new ones last: a, b with c added and a removed gives b, c.
 */
const withToggles = (articles: readonly ArticleSummary[], toggles: Toggle[]) => {
  const byId = new Map(articles.map((article) => [String(article.id), article]));
  for (const { articleSummary, added } of toggles) {
    if (added) byId.set(String(articleSummary.id), articleSummary);
    else byId.delete(String(articleSummary.id));
  }
  return [...byId.values()];
};

/** What the reader saves or removes while a sync runs, or too shortly before it, is laid over its result. */
const sync: Effect = (action$, state$) => {
  // Entries are only added at the end, so an index taken when a sync begins still fits when it
  // ends. `by` is the reader at the moment of the toggle.
  const toggles: { toggle: Toggle; by?: string }[] = [];
  /** How many the profile knows of for certain. */
  const countAnswered = () => {
    // Counts up to the first open toggle. With the second of three still open the result is 1, and
    // the third is laid over the list again even if it has been answered, which keeps the order of
    // the toggles.
    const first = toggles.findIndex(({ toggle }) => underWay.has(toggle));
    return first < 0 ? toggles.length : first;
  };
  const togglesFrom = (first: number, reader?: string) =>
    toggles.slice(first).flatMap(({ toggle, by }) => (by === reader ? toggle : []));
  // Runs for its side effect. Nothing it emits may reach the merge below, where it would be taken
  // for the result of a sync.
  const noteToggles = action$.pipe(
    ofType(BOOKMARK_TOGGLED),
    tap(({ payload }) => toggles.push({ toggle: payload, by: readerOf(state$.value) })),
    ignoreElements(),
  );
  // The list, the reader and the count are taken before the token refresh, so toggles made during
  // the refresh or the request are laid over the result. A newer sync makes `switchMap` drop the
  // older one.
  const results = action$.pipe(
    ofType(SYNC_BOOKMARKS),
    map(() => state$.value),
    filter(canSync),
    map((state) => ({ local: bookmarkedArticles(state), reader: readerOf(state), togglesBefore: countAnswered() })),
    withAuthTokenRefresh(action$, state$),
    switchMap(({ local, reader, togglesBefore }) =>
      reconcile(local).pipe(
        // They would stand on the device for whoever signs in next.
        filter(() => readerOf(state$.value) === reader),
        map((articles) => withToggles(articles, togglesFrom(togglesBefore, reader))),
      ),
    ),
  );
  // `noteToggles` has to be merged in to be subscribed at all.
  return merge(noteToggles, results).pipe(map(syncDataCompleted), catchError(unhandledError));
};

const clearLocalBookmarksOnSignOut: Effect = (action$) =>
  signOuts(action$).pipe(map(clearBookmarks), catchError(unhandledError));

export const BookmarkEpics = {
  onlineBookmarkToggle,
  offlineBookmarksToggle,
  publishBookmarkToggleToServer,
  triggerSyncEpic,
  sync,
  clearLocalBookmarksOnSignOut,
};
