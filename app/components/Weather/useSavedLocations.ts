import { dispatch, useSelector } from '../../core';
import { WeatherActions } from './actions';
import { weatherCards } from './selectors';

export interface LocationChanges {
  addToMyLocations: (id: string, name: string) => void;
  removeFromMyLocations: (id: string) => void;
}

const changes: LocationChanges = {
  addToMyLocations: (id, name) => dispatch(WeatherActions.addWeatherLocation({ id, name })),
  removeFromMyLocations: (id) => dispatch(WeatherActions.removeWeatherLocation(id)),
};

/** What the list of places and the search both take from the store. */
export const useSavedLocations = () => ({ myLocations: useSelector(weatherCards), ...changes });
