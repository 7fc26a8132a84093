import { catchError, filter, ignoreElements, mergeMap } from 'rxjs';
import { createHttp } from '../../../services/http';
import { ofType, unhandledError } from '../../core';
import type { Effect } from '../../core/types';
import { TRACKING_PIXEL_ACTION } from './actions';

/** The ad server gets none of the backend's headers, and what it answers is of no interest. */
const trackingPixelHandler: Effect = (actions) =>
  actions.pipe(
    ofType(TRACKING_PIXEL_ACTION),
    filter(({ payload }) => Boolean(payload.url) && __APP__.env !== 'beta'),
    mergeMap(({ payload }) =>
      createHttp()
        .get(payload.url)
        .catch(() => {}),
    ),
    ignoreElements(),
    catchError(unhandledError),
  );

export const TrackingPixelEpics = { trackingPixelHandler };
