export { Pager, PagerPage } from './Pager';
