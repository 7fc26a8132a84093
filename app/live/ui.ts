export { LiveArticleView } from './LiveArticleView';
