/*
 * Answers requests for a title's editions, covers and monthly archive, and reports reading time
 * and scroll targets. Editions and covers come from the state where it already holds them,
 * otherwise from the PageSuite library, and the outcome goes back as a loaded or failed action.
 * The library delivers lists as JSON text, which is parsed here before it reaches an action.
 * Reading time goes to analytics, while a scroll target is handed to the library without a
 * follow-up action.
 */
import { catchError, ignoreElements, map, mergeMap, switchMap } from 'rxjs';
import { device } from '../../../platform/device';
import { PageSuiteAPI } from '../../../platform/editions';
import { AnalyticsEvents } from '../../analytics';
import { ofType, unhandledError } from '../../core';
import type { Effect } from '../../core/types';
import * as A from '../actions';
import { logEditionEvent } from '../analytics';
import { getEPublication, getEPublicationEdition } from '../selectors';
import { defaultThumbnailSize } from '../types';
import { asking } from './asking';

const loadEPublicationsDataEpic = asking(
  A.E_PUBLICATION_EDITIONS_DATA_REQUESTED,
  (id, state) => {
    const held = getEPublication(id, state);
    // An empty list counts as not held, so the library is asked. A filled one is answered with
    // itself, which still ends the request with a loaded action.
    if (held?.editions.length) return A.ePublicationEditionsDataLoaded(held);
    return PageSuiteAPI.retrievePublication(id).then((text) => A.ePublicationEditionsDataLoaded(JSON.parse(text)));
  },
  (error, id) => A.ePublicationEditionsDataFailed(id, error),
);

const loadPublicationThumbnailEpic = asking(
  A.E_PUBLICATION_THUMBNAIL_REQUESTED,
  async ({ id, size = defaultThumbnailSize }, state) => {
    // Off Android this is false, so the library is asked again even if the state has a cover; the
    // tiles rely on that when they ask anew on iOS.
    const held = device.os === 'android' && getEPublication(id, state)?.thumbnail;
    return A.ePublicationThumbnailLoaded(
      id,
      held || (await PageSuiteAPI.retrieveThumbnailImagePathForPublication(id, size)),
    );
  },
  (error, { id }) => A.ePublicationThumbnailFailed(id, error),
);

const loadPublicationEditionThumbnailEpic = asking(
  A.E_PUBLICATION_EDITION_THUMBNAIL_REQUESTED,
  async ({ id, size = defaultThumbnailSize }, state) => {
    const held = getEPublicationEdition(state, id);
    if (held?.thumbnail) return A.ePublicationEditionThumbnailLoaded(held.publicationGUID, id, held.thumbnail);
    // The ids are taken from the answer, since an edition that isn't in the state gives no
    // publication id to report.
    const cover = await PageSuiteAPI.retrieveThumbnailImagePathForEditionWithMetadata(id, size);
    return A.ePublicationEditionThumbnailLoaded(cover.publicationId, cover.editionId, cover.thumbnailPath);
  },
  (error, { id }) => A.ePublicationEditionThumbnailFailed(id, error),
);

const retrievePublicationForMonth = asking(
  A.E_PUBLICATIONS_PUBLICATION_FOR_MONTH_REQUESTED,
  async ({ publicationId, month }) => {
    // Parsed before the success action is built, so text that is cut off throws here and the list
    // in the state stays as it was.
    const editions = JSON.parse(await PageSuiteAPI.retrieveEditionArchive(publicationId, month));
    return A.EPublicationsPublicationForMonthRequestSuccess(publicationId, month, editions);
  },
  A.EPublicationsPublicationForMonthRequestFailed,
  switchMap,
);

const trackEditionReadingTime: Effect = (actions) =>
  actions.pipe(
    ofType(A.E_PUBLICATION_EDITION_FINISH_READING),
    map(({ payload }) => {
      // Whole seconds, cut and not rounded: 59,999 milliseconds count as 59.
      const seconds = Math.trunc((payload.finishDate.getTime() - payload.startDate.getTime()) / 1000);
      logEditionEvent(AnalyticsEvents.EPUBLICATIONS_TIME_SPENT_READING, payload, { seconds });
      return A.ePublicationEditionReadingFinished();
    }),
    catchError(unhandledError),
  );

/** Runs while the action is being dispatched: right after that the view is told to scroll. */
const setPageToScrollTo: Effect = (actions) =>
  actions.pipe(
    ofType(A.E_PUBLICATIONS_SET_PAGE_TO_SCROLL_TO),
    mergeMap(({ payload }) => PageSuiteAPI.setPageToScrollTo(payload)),
    ignoreElements(),
    catchError(unhandledError),
  );

export const PublicationEpics = {
  loadEPublicationsDataEpic,
  loadPublicationThumbnailEpic,
  loadPublicationEditionThumbnailEpic,
  retrievePublicationForMonth,
  trackEditionReadingTime,
  setPageToScrollTo,
};
