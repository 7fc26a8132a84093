export { EPublicationsTab } from './EPublicationsTab';
export type { Publications } from './publications';
export { getEPublication } from './selectors';
