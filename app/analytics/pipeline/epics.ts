/*
 * Turns store actions into calls on the analytics dispatcher and on Firebase, and answers each one
 * with an action that tells it is done. Startup goes in steps: when the app is ready for display
 * the trackers are made, which brings the ready action, and that one lets the dispatcher track
 * what was deferred. A press on the home link may lead to a category view, and a changed user is
 * passed to Firebase. The epics of screen views and visible articles join these in one exported
 * object.
 */
import { catchError, delay, filter, map } from 'rxjs';
import { v4 as uuid } from 'uuid';
import { firebaseAnalytics } from '../../../platform/firebaseAnalytics';
import { USER_CHANGED } from '../../auth';
import { dispatch, ofType, READY_FOR_DISPLAY, unhandledError } from '../../core';
import { categoryByUrl } from '../../core/config';
import type { Effect } from '../../core/types';
import { getActiveStream } from '../../streams';
import { createCategoryViewEvent } from '../ArticleAnalyticsHelpers';
import { Analytics } from '../dispatcher/Analytics';
import { AnalyticsEvents, AnalyticsParams, AnalyticsScreens } from '../names';
import * as AnalyticsStartup from '../providers/AnalyticsStartup';
import { unawaited } from '../providers/unawaited';
import { AnalyticsPipelineActions as actions, AnalyticsPipelineTypes as types } from './actions';
import { ScreenViewEpics } from './screenViews';
import { VisibleArticleEpics } from './visibleArticles';

const analyticsReady: Effect = (action$) =>
  action$.pipe(
    ofType(types.ANALYTICS_READY),
    map(() => {
      Analytics.trackDeferred();
      return actions.analyticsInitialized();
    }),
  );

const disableAllEventsEpic: Effect = (action$) =>
  action$.pipe(
    ofType(types.DISABLE_ALL_EVENTS),
    map(() => {
      Analytics.disableAllEvents();
      return actions.disableAllEventsCompleted();
    }),
  );

const enableAllEventsEpic: Effect = (action$) =>
  action$.pipe(
    ofType(types.ENABLE_ALL_EVENTS),
    map(() => {
      Analytics.enableAllEvents();
      return actions.enableAllEventsCompleted();
    }),
  );

/** The home tab has no screen view of its own: who goes there sees the stream that is shown on it. */
const homeLinkCategoryView: Effect = (action$, state) =>
  action$.pipe(
    ofType(types.LOG_EVENT),
    filter(({ payload }) => payload.analyticsName === AnalyticsEvents.HOME_LINK),
    // The same press may open a section, which then is the view.
    delay(0),
    map(() => {
      // Read after the delay, so a section opened by the same press already counts as the current
      // view. On a category view `stream` becomes false, no category is looked up and no second
      // view is sent.
      const stream = Analytics.currentView !== AnalyticsScreens.CATEGORY_VIEW && getActiveStream(state.value);
      const category = stream && categoryByUrl(stream);
      if (category) {
        const { analyticsName, analyticsParams } = createCategoryViewEvent(category);
        // Dispatched inside the map, so the view goes out before the finished action. The source
        // stands before the spread: a source among the created parameters would win.
        dispatch(
          actions.screenView({
            name: 'article-stream',
            analyticsName,
            analyticsParams: { [AnalyticsParams.SOURCE]: Analytics.currentView, ...analyticsParams },
            pageViewUUID: uuid(),
          }),
        );
      }
      // Comes in either case, also when no view was due.
      return { type: types.CUSTOM_HOME_TAB_EVENT_FINISHED };
    }),
    catchError(unhandledError),
  );

const initializeAnalytics: Effect = (action$) =>
  action$.pipe(
    ofType(READY_FOR_DISPLAY),
    map(() => {
      // Dispatches the ready action itself, before the requested action below is returned.
      AnalyticsStartup.initializeTrackers();
      return actions.analyticsInitializeRequested();
    }),
  );

const updateFirebaseUserStateEpic: Effect = (action$) =>
  action$.pipe(
    ofType(USER_CHANGED),
    map(({ payload: user }) => {
      // After sign-out there are no claims; the empty object lets the calls below still run and
      // overwrite the values of the last reader.
      const { zq_userType: userType, zq_subscribed, zq_suspended } = user?.claims ?? {};
      unawaited(firebaseAnalytics.setUserId(user?.uid ?? null));
      // The text is tested, not the number: 4 is sent as '4' and 0 as '0', while a missing type
      // becomes null.
      unawaited(firebaseAnalytics.setUserProperty('userType', String(userType ?? '') || null));
      // Made a boolean first, so a missing claim is sent as 'false' and not as 'undefined'.
      unawaited(firebaseAnalytics.setUserProperty('subscribed', String(Boolean(zq_subscribed))));
      unawaited(firebaseAnalytics.setUserProperty('suspended', String(Boolean(zq_suspended))));
      return { type: types.FIREBASE_ANALYTICS_USER_UPDATED };
    }),
    catchError(unhandledError),
  );

/** Their order is behaviour: effects see an action in this order. */
export const AnalyticsPipelineEpics = {
  analyticsReady,
  disableAllEventsEpic,
  enableAllEventsEpic,
  homeLinkCategoryView,
  initializeAnalytics,
  ...ScreenViewEpics,
  ...VisibleArticleEpics,
  updateFirebaseUserStateEpic,
};
