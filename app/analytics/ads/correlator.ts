import { ignoreElements, map, tap } from 'rxjs';
import { ofType } from '../../core';
import type { Effect } from '../../core/types';
import { AnalyticsPipelineTypes } from '../pipeline/actions';
import { SET_CORRELATOR, setCorrelator } from './actions';
import { AdManager } from './adManager';

/** The adverts of one page view share a correlator. At its end the next one gets another. */
const renewOnScreenViewEnd: Effect = (actions) =>
  actions.pipe(ofType(AnalyticsPipelineTypes.SCREEN_VIEW_END), map(setCorrelator));

const resetCorrelator: Effect = (actions) =>
  actions.pipe(
    ofType(SET_CORRELATOR),
    tap(() => AdManager.resetCorrelator()),
    ignoreElements(),
  );

export const CorrelatorEpics = { renewOnScreenViewEnd, resetCorrelator };
