export { ExpertsActions } from './actions';
export { atBreadcrumb } from './breadcrumb';
export * as ExpertsHooks from './hooks';
export * as ExpertsSelectors from './selectors';
export * from './types';
