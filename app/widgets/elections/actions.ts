/*
 * Defines the actions through which the election's data is loaded. They form two chains: a fetch
 * of the component leads to a load by id and then to success or failure, and a fetch of the
 * details leads to their receipt. The widget starts both, the epics carry them on, and the reducer
 * takes the outcomes.
 */
import type { AxiosRequestConfig } from 'axios';
import { carrying, type MadeBy, plain } from '../../core';
import type { ComponentItem, ElectionDetail } from '../../framework';

/**
 * `as const` keeps each string a literal type, which lets a `switch` on the type narrow the
 * payload.
 */
export const ElectionsTypes = {
  ELECTION_FETCH_ELECTION_DETAILS: 'elections/ELECTION_FETCH_ELECTION_DETAILS',
  ELECTION_RECEIVE_ELECTION_DETAILS: 'elections/ELECTION_RECEIVE_ELECTION_DETAILS',
  ELECTION_COMPONENT_FETCH: 'elections/ELECTION_COMPONENT_FETCH',
  ELECTION_COMPONENT_LOAD: 'elections/ELECTION_COMPONENT_LOAD',
  ELECTION_COMPONENT_LOAD_FAILED: 'elections/ELECTION_COMPONENT_LOAD_FAILED',
  ELECTION_COMPONENT_LOAD_SUCCESS: 'elections/ELECTION_COMPONENT_LOAD_SUCCESS',
} as const;

const Types = ElectionsTypes;

export const ElectionsActions = {
  fetchElectionDetails: carrying(Types.ELECTION_FETCH_ELECTION_DETAILS)<{
    electionType: string;
    year: string;
    options?: AxiosRequestConfig;
  }>,
  receiveElectionDetails: carrying(Types.ELECTION_RECEIVE_ELECTION_DETAILS)<Partial<ElectionDetail> | null>,
  electionComponentFetch: plain(Types.ELECTION_COMPONENT_FETCH),
  electionComponentLoad: carrying(Types.ELECTION_COMPONENT_LOAD)<string>,
  electionTickerLoadSuccessAction: carrying(Types.ELECTION_COMPONENT_LOAD_SUCCESS)<ComponentItem & { id: string }>,
  // Keeps the error whole, because the reducer has to tell a missing component from other
  // failures.
  electionTickerLoadFailedAction: (componentId: string, error?: { response?: { status?: number } }) => ({
    type: Types.ELECTION_COMPONENT_LOAD_FAILED,
    payload: { componentId, error },
  }),
};

/**
 * Merges these creators into the core's interface. `typeof` takes in a creator added above, so
 * there is no second list to keep.
 */
declare module '../../core/types' {
  interface Actions {
    elections: MadeBy<typeof ElectionsActions>;
  }
}
