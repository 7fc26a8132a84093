/*
 * Turns article actions into their effects. A share request opens a share sheet, and an activation
 * is confirmed with articleActivated and, when the article becomes active, followed by a screen
 * view for analytics. The state isn't changed by the confirmation: the reducer in slice acts on
 * ACTIVATE_ARTICLE itself.
 */
import { catchError, map, mergeMap } from 'rxjs';
import { v4 as uuid } from 'uuid';
import { openShareSheet } from '../../../platform/share';
import {
  AnalyticsParams,
  AnalyticsPipelineActions,
  AnalyticsScreens,
  getArticleLockedState,
  siteNamePlaceholder,
} from '../../analytics';
import { createLogger, ofType, redactError, unhandledError } from '../../core';
import type { Action, Effect } from '../../core/types';
import { type ArticleModel, createArticleId } from '../../framework';
import { ArticleActionTypes, articleActivated, articleShared } from './slice';

const logger = createLogger('article-actions.epic');

const shareArticleEpic: Effect = (actions) =>
  actions.pipe(
    ofType(ArticleActionTypes.SHARE_ARTICLE),
    map(({ payload: { articleUrl = '', title = '' } }) => {
      // Not waited for: articleShared goes out while the sheet may still be open, and also when
      // the sharing fails.
      openShareSheet(String(articleUrl), String(title), String(title)).then(
        (result) => logger.log('share result', result),
        (error) => console.warn('Nothing was shared', redactError(error)),
      );
      return articleShared();
    }),
  );

/** An article's name and section, out of its address when the record has none: "/news/politics/my-story". */
const placeOf = ({ permatitle, categoryBreadcrumb, articleUrl }: ArticleModel) => {
  // With both known the address isn't parsed, so it may be missing then.
  if (permatitle && categoryBreadcrumb) return { permatitle, breadcrumb: categoryBreadcrumb };
  // '/news/politics/my-story' splits into '', 'news', 'politics' and 'my-story'. Once the last is
  // taken off, joining the rest gives '/news/politics'; the empty first part supplies the leading
  // slash. A query isn't part of pathname.
  const segments = new URL(String(articleUrl)).pathname.split('/');
  const last = segments.pop();
  return { permatitle: permatitle || last, breadcrumb: categoryBreadcrumb || segments.join('/') };
};

const articleView = (article: ArticleModel): Action => {
  const { permatitle, breadcrumb } = placeOf(article);
  return AnalyticsPipelineActions.screenView({
    name: 'article',
    analyticsName: AnalyticsScreens.ARTICLE,
    pageViewUUID: uuid(),
    analyticsParams: {
      [AnalyticsParams.ARTICLE_ID]: createArticleId(article) ?? '',
      [AnalyticsParams.PERMATITLE]: permatitle ?? '',
      [AnalyticsParams.BREADCRUMB]: breadcrumb,
      [AnalyticsParams.ARTICLE_STATE]: getArticleLockedState(article),
      [AnalyticsParams.SCREEN_NAME]: `${article.title ?? ''} | ${siteNamePlaceholder}`,
    },
  });
};

export const activateArticleEpic: Effect = (actions) =>
  actions.pipe(
    ofType(ArticleActionTypes.ACTIVATE_ARTICLE),
    mergeMap(({ payload: { article, active } }): Action[] => {
      const view = active ? [articleView(article)] : [];
      // The confirmation goes out before the view; an article that is left gives the confirmation
      // alone.
      return [articleActivated(article, active), ...view];
    }),
    catchError(unhandledError),
  );

export const ActiveArticleEpics = { shareArticleEpic, activateArticleEpic };
