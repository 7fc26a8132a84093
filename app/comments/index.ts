export { type CommentsState, getCommentCount, getRequesting, getStoryInfo } from './story';
