export { getEPublication } from './selectors';
