/*
 * Reads the traffic state. The derived lists are memoised, because `Object.values` makes a new
 * array at each call and would redraw its readers after every action.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '../core/types';
import { STATE_KEY } from './types';

const locations = (state: RootState) => state[STATE_KEY].locations;
const provinces = (state: RootState) => state[STATE_KEY].provinces;

/**
 * Whole-number ids come first in rising order, whatever the order of saving: "1", "11", "fake2".
 */
export const getLocations = createSelector([locations], (saved) => Object.values(saved));
export const getLocationsWithIds = createSelector([getLocations], (areas) => areas.filter(({ id }) => id));
export const getProvinces = createSelector([provinces], (known) => Object.values(known));

export const getListRequest = (state: RootState) => state[STATE_KEY].listRequest;

export const TrafficSelectors = { locations, getLocations, getLocationsWithIds, provinces, getProvinces };
