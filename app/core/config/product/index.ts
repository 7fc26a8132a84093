export { communityNewspapers, publications } from './titles';
