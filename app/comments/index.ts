export * as CommentsActions from './actions';
export * as CommentsTypes from './actionTypes';
export * as CommentsSelectors from './selectors';
export { getCommentCount, getRequesting, getStoryInfo } from './selectors';
export type { CommentsState } from './types';
