export const STATE_KEY = 'elections';

/** National and provincial elections. Every other type means those of the metros. */
export const NATIONAL = 'PNPE';

export interface PartyResult {
  partyAbbreviation: string;
  votePercentage: string;
  partyColour: string;
}

/** One page of the strip. */
export interface ElectionAreaResult {
  areaName: string;
  /** Two, or one when the service left the second out. */
  parties: PartyResult[];
  /** The province, for the map's address. */
  areaId: number;
}

export interface ElectionsState {
  resultWidgetData?: { areaList: ElectionAreaResult[] };
  year?: string;
  electionType?: string;
}

declare module '../../core/types' {
  interface RootState {
    elections: ElectionsState;
  }
}
