/*
 * Registers the weather state with the store: its reducers, its epics, and the rules for what is
 * persisted.
 */
import { createModuleWithThirdLevelPersistence } from '../../core';
import { WeatherEpics } from './epics';
import { checkStoredLocations, locationsDataReducer, weatherDataReducer } from './slice';
import { STATE_KEY, STATE_LOCATION_KEY, STATE_WEATHER_KEY } from './types';

/**
 * Places are kept between starts, weather isn't. The list request is left out, so a stored
 * "running" can't come back with no request behind it.
 */
export const WeatherModule = createModuleWithThirdLevelPersistence({
  stateKey: STATE_KEY,
  epics: WeatherEpics,
  reducers: { [STATE_LOCATION_KEY]: locationsDataReducer, [STATE_WEATHER_KEY]: weatherDataReducer },
  thirdLevelBlackListedPersistKeys: [STATE_WEATHER_KEY],
  persistRules: { [STATE_LOCATION_KEY]: { leaveOut: ['listRequest'], check: checkStoredLocations } },
  attach: () => {},
});
