export { CommentingGuidelines } from './CommentingGuidelines';
