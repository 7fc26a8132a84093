/*
 * Defines the action types and creators for reading an edition: starting, finishing, resetting the
 * current edition, and page changes. The start and finish creators flatten the edition's details
 * into the payload with makeParams, so a reducer or saga finds the ids beside the dates and not
 * under a nested key. The closing module declaration derives the action types from the creators
 * themselves, so a changed payload changes the types with it. The two page creators count
 * differently, and a number taken from one needs converting by 1 before it goes to the other.
 */
import { carrying, plain } from '../../core';
import type { MadeBy } from '../../core/types';
import { makeParams } from '../details';
import type { CurrentEditionDetails, EPubDetails } from '../types';

/**
 * The `as const` on these strings keeps the `type` of the objects built below a literal. Without
 * it the property would widen to `string`, and a switch on `type` could no longer narrow the
 * payload.
 */
export const E_PUBLICATION_EDITION_START_READING = 'e-publications/E_PUBLICATION_EDITION_START_READING' as const;
export const E_PUBLICATION_EDITION_READING_STARTED = 'e-publications/E_PUBLICATION_EDITION_READING_STARTED' as const;
export const E_PUBLICATION_EDITION_FINISH_READING = 'e-publications/E_PUBLICATION_EDITION_FINISH_READING' as const;
export const E_PUBLICATION_EDITION_READING_FINISHED = 'e-publications/E_PUBLICATION_EDITION_READING_FINISHED' as const;
export const E_PUBLICATION_CURRENT_EDITION_RESET = 'e-publications/E_PUBLICATION_CURRENT_EDITION_RESET' as const;
export const E_PUBLICATION_CURRENT_EDITION_PAGE_COUNT_CHANGED =
  'e-publications/E_PUBLICATION_CURRENT_EDITION_PAGE_COUNT_CHANGED' as const;
export const E_PUBLICATION_CURRENT_EDITION_PAGE_CHANGED =
  'e-publications/E_PUBLICATION_CURRENT_EDITION_PAGE_CHANGED' as const;
export const E_PUBLICATIONS_SET_PAGE_TO_SCROLL_TO = 'e-publications/E_PUBLICATIONS_SET_PAGE_TO_SCROLL_TO' as const;

export const ePublicationEditionStartReading = (details: EPubDetails, date: Date) => ({
  type: E_PUBLICATION_EDITION_START_READING,
  payload: { ...makeParams(details), date },
});
export const ePublicationEditionReadingStarted = plain(E_PUBLICATION_EDITION_READING_STARTED);
/**
 * Carries both ends of the reading, so whoever handles it needs no memory of the start action.
 */
export const ePublicationEditionFinishReading = (details: EPubDetails, startDate: Date, finishDate: Date) => ({
  type: E_PUBLICATION_EDITION_FINISH_READING,
  payload: { ...makeParams(details), startDate, finishDate },
});
export const ePublicationEditionReadingFinished = plain(E_PUBLICATION_EDITION_READING_FINISHED);
export const ePublicationCurrentEditionReset = (currentEditionDetails: CurrentEditionDetails) => ({
  type: E_PUBLICATION_CURRENT_EDITION_RESET,
  payload: { currentEditionDetails },
});
export const ePublicationCurrentEditionPageCountChanged = (pageCount: number) => ({
  type: E_PUBLICATION_CURRENT_EDITION_PAGE_COUNT_CHANGED,
  payload: { pageCount },
});

/** From 0. */
export const ePublicationCurrentEditionPageChanged = (pageNumber: number) => ({
  type: E_PUBLICATION_CURRENT_EDITION_PAGE_CHANGED,
  payload: { pageNumber },
});

/** From 1. */
export const ePublicationsSetPageToScrollTo = carrying(E_PUBLICATIONS_SET_PAGE_TO_SCROLL_TO)<number>;

/**
 * Merges this module's actions into the shared interface. The key must stay unique among the
 * modules that do the same, since merged interfaces can't give one key two different types.
 */
declare module '../../core/types' {
  interface Actions {
    ePublicationsReading: MadeBy<typeof import('./reading')>;
  }
}
