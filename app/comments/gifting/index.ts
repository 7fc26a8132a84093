export { giftArticle } from './actions';
