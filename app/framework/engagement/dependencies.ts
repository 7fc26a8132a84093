/*
 * Makes the default engagement worker and service and hands each to a selector as its fallback.
 * Effects reach the service through the operator at the end.
 */
import type { RootState } from '../../core';
import { operatorOf, selectorsOf } from '../dependencies/select';
import { createBrazeEngagementWorker, createOrvoEngagementService } from './service';

const selector = selectorsOf('engagement');

const orvoEngagementWorker = () => createBrazeEngagementWorker();
const engagementWorker = selector(
  'workers',
  'engagementWorker',
  orvoEngagementWorker,
  'Worker fallback function invoked. There are no engagement worker',
);

/**
 * Takes the worker through the selector, with the same state, so a service made here uses
 * whichever worker that selector gives.
 */
const orvoEngagementService = (state: RootState) => createOrvoEngagementService(engagementWorker(state));
const engagementService = selector(
  'services',
  'engagementService',
  orvoEngagementService,
  'Service fallback function invoked. There is no engagement service',
);

export const EngagementDependencyCreators = { Workers: { orvoEngagementWorker }, Services: { orvoEngagementService } };
export const EngagementDependencySelectors = { engagementService, engagementWorker };
export const EngagementDependencyOperators = { withEngagementService: operatorOf(engagementService) };
