/*
 * Holds which election is on and its latest results. The component's answer sets or ends the
 * election, and the details fill in its areas.
 */
import { asText, childItems, isNotFound, type KnownAction, type RootState } from '../../core';
import { ElectionsTypes as Types } from './actions';
import { toAreaList } from './areas';
import type { ElectionsState } from './types';

/**
 * Returning this drops type, year and results together, which takes the strip off the screen.
 */
const noElection: ElectionsState = {};

export const electionsReducer = (state = noElection, action: KnownAction): ElectionsState => {
  switch (action.type) {
    case Types.ELECTION_COMPONENT_LOAD_SUCCESS: {
      const item = childItems(action.payload).find(({ name }) => name === 'ElectionMetroResults');
      // The old results stay beside the new type and year until others arrive. An answer without
      // the named child ends the election.
      return item ? { ...state, electionType: asText(item.property1), year: asText(item.property2) } : noElection;
    }
    case Types.ELECTION_COMPONENT_LOAD_FAILED:
      // Only a component that is not found ends the election; after other errors the last results
      // remain.
      return isNotFound(action.payload.error) ? noElection : state;
    case Types.ELECTION_RECEIVE_ELECTION_DETAILS: {
      const summaries = action.payload?.summaries;
      // A receipt without a list of summaries leaves the shown results as they are.
      if (!Array.isArray(summaries)) return state;
      return { ...state, resultWidgetData: { areaList: toAreaList(summaries, state.electionType) } };
    }
    default:
      return state;
  }
};

export const ElectionsSelectors = {
  getSummaryData: (state: RootState) => state.elections.resultWidgetData,
  getYearType: ({ elections: { year, electionType } }: RootState) => ({ year, electionType }),
};
