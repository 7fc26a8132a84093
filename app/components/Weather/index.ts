export { WeatherActions } from './actions';
export { WeatherSelectors } from './selectors';
export type { WeatherConditions, WeatherLocationItem } from './types';
