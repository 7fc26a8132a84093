import type { MadeBy } from '../../core/types';

export const SET_AUDIENCE_SEGMENTS = 'lotame/SET_AUDIENCE_SEGMENTS' as const;

export interface AudienceRecord {
  Audience: { id: string }[];
}

/** The groups of readers that the audience service counts this one among. */
export const setAudienceSegmentsAction = (payload: AudienceRecord) => ({
  type: SET_AUDIENCE_SEGMENTS,
  payload,
});

declare module '../../core/types' {
  interface Actions {
    lotame: MadeBy<typeof import('./actions')>;
  }
}
