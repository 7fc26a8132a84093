/*
 * Hands the election's epics, reducer and rules of storage to the core, all under one state key.
 */
import { asText, type ReduxModule } from '../../core';
import { restoreAreaList } from './areas';
import { ElectionsEpics } from './epics';
import { electionsReducer } from './slice';
import { type ElectionsState, STATE_KEY } from './types';

/**
 * Rebuilds the state field by field from what was stored. An empty type or year becomes
 * `undefined`, and missing results stay missing instead of turning into an empty list.
 */
const check = ({ electionType, year, resultWidgetData }: ElectionsState): ElectionsState => ({
  electionType: asText(electionType) || undefined,
  year: asText(year) || undefined,
  resultWidgetData: resultWidgetData ? { areaList: restoreAreaList(resultWidgetData.areaList) } : undefined,
});

export const ElectionsReduxModule: ReduxModule = {
  epics: ElectionsEpics,
  reducers: { [STATE_KEY]: electionsReducer },
  persistedStateKeys: [STATE_KEY],
  persistRules: { [STATE_KEY]: { check } },
  attach: () => {},
};
