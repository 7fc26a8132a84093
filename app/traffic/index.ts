export { TrafficActions } from './actions';
export { TrafficSelectors } from './selectors';
export type { ShownIncident, TrafficLocation, TrafficProvince } from './types';
