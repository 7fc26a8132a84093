import type { RootState } from '../core/types';
import type { Publication, Publications } from './publications';

declare module '../core/types' {
  interface RootState {
    'e-publications'?: { publications: Partial<Publications> };
  }
}

/** The title with this id, whatever its kind. */
export const getEPublication = (id: string, state: RootState): Publication | undefined =>
  Object.values(state['e-publications']?.publications ?? {})
    .flat()
    .find((publication) => publication.id === id);
