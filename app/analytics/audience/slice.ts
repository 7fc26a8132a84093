import type { KnownAction, RootState } from '../../core/types';
import { SET_AUDIENCE_SEGMENTS } from './actions';

export const STATE_KEY = 'lotame';

export interface LotameState {
  /** Ids of the groups that the audience service counts the reader among; adverts are chosen by them. */
  audienceSegments: string[];
}

declare module '../../core/types' {
  interface RootState {
    lotame: LotameState;
  }
}

export const audienceReducer = (state: LotameState = { audienceSegments: [] }, action: KnownAction): LotameState => {
  if (action.type !== SET_AUDIENCE_SEGMENTS) return state;
  const { Audience } = action.payload;
  return { ...state, audienceSegments: Audience.map(({ id }) => id) };
};

export const selectAudienceSegments = (state: RootState) => state[STATE_KEY].audienceSegments;
