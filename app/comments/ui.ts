export { CommentingGuidelines } from './CommentingGuidelines';
export { CommentsFeatured } from './CommentsFeatured';
