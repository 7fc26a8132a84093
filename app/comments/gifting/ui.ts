export { ShareSubscriberArticleContainer } from './ShareSubscriberArticleContainer';
