export { Portrait } from './Portrait';
export { SearchEmpty } from './SearchEmpty';
