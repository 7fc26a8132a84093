import type { MadeBy } from '../../core/types';

export const SET_CORRELATOR = 'ads/SET_CORRELATOR' as const;

/** Renewed for each page view and each refreshed stream. */
export const setCorrelator = () => ({ type: SET_CORRELATOR });

declare module '../../core/types' {
  interface Actions {
    ads: MadeBy<typeof import('./actions')>;
  }
}
