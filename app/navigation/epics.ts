/*
 * Carries out navigation requests and reports each step as an action. A request is first held back
 * if its screen may still come, then gets its token refreshed, and then `decide` delays it,
 * answers it with the sign-in dialog or lets it through. A completed request for the home tabs
 * goes on to choose the site and section. Analytics is switched off around moves that the reader
 * should not be counted for, and each road has to switch it on again.
 */
import { catchError, delay, filter, forkJoin, map, mergeMap, of, switchMap, take, tap } from 'rxjs';
import { Analytics, AnalyticsPipelineActions } from '../analytics';
import { withAuthTokenRefresh } from '../auth';
import { APP_INIT, ofType, READY_FOR_DISPLAY, unhandledError } from '../core';
import { getCurrentSite, getSiteById } from '../core/config';
import type { Action, Effect } from '../core/types';
import { setIndex } from '../streams/site';
import { closeModalSuccess } from './actions';
import { decide } from './gate';
import { hold } from './heldRequests';
import { calcSiteId, findIndexOnSiteId, ofRoute, updateNavigationWithTreeTraversal } from './NavigationHelpers';
import { RouteNames } from './routeNames';
import type { HomeParams } from './routes/home';
import { doNavigate, navigateBack, popTo } from './service';
import type { RouteAction } from './types';

/**
 * Not a pure test: `hold` also puts the request in the queue of held ones, so a request dropped
 * here is kept there.
 */
const unlessHeld = filter((action: RouteAction) => !hold(action));

/** The road of every request to open a screen. */
const navigationEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(RouteNames.NAVIGATE),
    unlessHeld,
    withAuthTokenRefresh(actions, state, true),
    // Asked for before the navigator stood, it may have got the token after that.
    unlessHeld,
    map((request) => {
      try {
        if (request.payload.data?.disableTrackingDuringNavigation) Analytics.disableAllEvents();
        const result = decide(request, state.value);
        // The other two outcomes, a delay or the sign-in dialog, leave the navigator alone. The
        // screen is asked for before the completion is announced, so epics that use `ofRoute`
        // follow the move.
        if (result.type === RouteNames.NAVIGATE_COMPLETE) doNavigate(request);
        return result;
      } finally {
        // Runs after an error too, so a failed navigation does not leave tracking off.
        Analytics.enableAllEvents();
      }
    }),
    catchError(unhandledError),
  );

/** Carries out what was asked for before the app could show it. */
const navigationReadyEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(APP_INIT),
    switchMap(() =>
      forkJoin([READY_FOR_DISPLAY, RouteNames.NAVIGATION_READY].map((type) => actions.pipe(ofType(type), take(1)))),
    ),
    mergeMap(() => state.value.navigation.delayedActions),
    catchError(unhandledError),
  );

/**
 * Milliseconds for which events stay off after the pop, so that screens passed on the way are not
 * counted.
 */
const UNTIL_POPPED = 500;

/** Leads back to the root and on to the route that the reader signed in for, without a view of what lies between. */
const navigationPopToEpic: Effect = (actions) =>
  actions.pipe(
    ofType(RouteNames.POP_STACK),
    mergeMap(({ payload }) => {
      Analytics.disableAllEvents();
      // Without a name in the request, `route` is undefined here.
      popTo(payload?.route);
      return of({ type: `${RouteNames.POP_STACK}_COMPLETE` }).pipe(
        delay(UNTIL_POPPED),
        tap(() => Analytics.enableAllEvents()),
      );
    }),
    catchError(unhandledError),
  );

/** Shows the site and the section that a request for the home tabs asked for. */
const navigateToHomeEpic: Effect = (actions, state) =>
  actions.pipe(
    ofRoute(RouteNames.HOME),
    mergeMap(({ payload }) => {
      Analytics.disableAllEvents();
      // A request for the tabs may carry no data at all, and then the current site stays.
      const { siteId, navigateToMainSite, selectedStream, shouldFallbackInParent }: HomeParams = payload.data ?? {};
      const currentSite = getCurrentSite(state.value);
      const { derivedSiteId, actionToPerform } = calcSiteId(
        currentSite?.id,
        navigateToMainSite,
        siteId,
        selectedStream,
      );
      // Actions are emitted in the order of this list, so a site is selected before the sites
      // climbed to and before the index.
      const output: Action[] = actionToPerform ? [actionToPerform] : [];
      let index = findIndexOnSiteId(selectedStream, getSiteById(state.value, derivedSiteId));
      if (shouldFallbackInParent) {
        // Adds to `output` as it climbs. If the stream is missing here but is the third page of
        // the parent, the parent's selection is added and the index becomes 2.
        index = updateNavigationWithTreeTraversal(index, selectedStream, output, state.value, currentSite);
      }
      // A stream that was not found gives -1, which becomes 0, the first page. Events come back
      // last, after the selections.
      return [...output, setIndex(Math.max(index, 0)), AnalyticsPipelineActions.enableAllEvents()];
    }),
    catchError(unhandledError),
  );

const closeModalEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(RouteNames.CLOSE_MODAL),
    filter(() => state.value.navigation.isModalOpen),
    map(() => {
      // Reached only while a modal is marked as open, so a stray request to close does not take
      // the reader back from a page.
      navigateBack();
      return closeModalSuccess();
    }),
    catchError(unhandledError),
  );

export const NavigationEpics = {
  navigationEpic,
  navigationReadyEpic,
  navigationPopToEpic,
  navigateToHomeEpic,
  closeModalEpic,
};
