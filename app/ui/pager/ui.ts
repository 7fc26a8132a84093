export { OwnSwipes, Pager, PagerPage } from './Pager';
