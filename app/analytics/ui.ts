export { AdCache, AdContainer, AdContext } from './adPlaces';
