export { getCommentCount, getRequesting, getStoryInfo } from './selectors';
export type { CommentsState } from './types';
