/*
 * Takes a screen view through its life in three actions. The first one sends the end of the
 * current screen, if there is one, and then starts the new view. The start makes a named record
 * the current screen, fills in section and title and logs it; the end passes on the articles and
 * links gathered on the record for tracking. `Analytics.currentScreen` is the state that ties them
 * together.
 */
import { map } from 'rxjs';
import { dispatch, ofType } from '../../core';
import { getCurrentSite } from '../../core/config';
import type { Effect } from '../../core/types';
import { getActiveStream } from '../../streams';
import { Analytics } from '../dispatcher/Analytics';
import { AnalyticsData } from '../dispatcher/AnalyticsData';
import { AnalyticsParams } from '../names';
import { AnalyticsPipelineActions as actions, AnalyticsPipelineTypes as types } from './actions';
import { replaceTemplateWithSiteName } from './siteName';
import { updateTotals } from './visibleArticles';

/** A new view ends the one before it. What that one still has to log comes before the new view, under its own name. */
const screenViewEpic: Effect = (action$) =>
  action$.pipe(
    ofType(types.SCREEN_VIEW),
    map(({ payload }) => {
      const ended = Analytics.currentScreen;
      // A copy, so that changes made to the ended record don't reach the current screen. Dates
      // become ISO strings on the way.
      if (ended) dispatch(actions.screenViewEnd(JSON.parse(JSON.stringify(ended))));
      return actions.screenViewStart(payload);
    }),
  );

const screenViewStartEpic: Effect = (action$, state) =>
  action$.pipe(
    ofType(types.SCREEN_VIEW_START),
    map(({ payload: record }) => {
      // A record without a name still ends the view before it, but is neither logged nor made the
      // current screen.
      if (record.analyticsName) {
        record.analyticsParams ??= {};
        // The same object as in the record, so the values filled in below also travel with the
        // started action.
        const params = record.analyticsParams;
        Analytics.updateCurrentScreen(record);
        const stream = getActiveStream(state.value);
        // A breadcrumb the screen brings itself wins over the active stream.
        if (!params[AnalyticsParams.BREADCRUMB] && stream) params[AnalyticsParams.BREADCRUMB] = stream;
        const screenName = params[AnalyticsParams.SCREEN_NAME];
        if (screenName) {
          const site = getCurrentSite(state.value);
          params[AnalyticsParams.SCREEN_NAME] = replaceTemplateWithSiteName(site, String(screenName));
        }
        Analytics.logScreenView(new AnalyticsData(record.analyticsName, params));
      }
      return actions.screenViewStarted(record);
    }),
  );

const screenViewEndEpic: Effect = (action$) =>
  action$.pipe(
    ofType(types.SCREEN_VIEW_END),
    map(({ payload: record }) => {
      if (record.articlesVisibleInStream) {
        // Levelled first, so the tracking and the ended action carry the same totals.
        record.articlesVisibleInStream = updateTotals(record.articlesVisibleInStream);
        dispatch(actions.trackArticlesVisibleInStream(record));
      }
      if (record.articleLinksVisible) dispatch(actions.trackArticleLinksVisibleInArticle(record));
      return actions.screenViewEnded(record);
    }),
  );

export const ScreenViewEpics = { screenViewEndEpic, screenViewEpic, screenViewStartEpic };
