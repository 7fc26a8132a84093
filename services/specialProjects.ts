/*
 * Describes the two operations for election results, by metro or by nation and province; both give
 * the same list of party summaries.
 */
import { apiClass } from './client';
import { get } from './operation';

/** Two in a row belong to one area. */
export interface ElectionSummary {
  partyAbbreviation: string;
  votePercentage: number | string;
  partyColour: string;
  provinceID?: number;
  municipalityID?: number;
  summaryDescription: string;
}
export interface ElectionDetail {
  /**
   * Entries 0 and 1 make up one area, 2 and 3 the next, so sorting or filtering single entries
   * breaks the pairs.
   */
  summaries: ElectionSummary[];
}

/**
 * Callers pass the year first although the address has it last. Both are text, so without
 * `inOrder` the compiler would not notice them swapped. `placesOf` drops a name that the address
 * lacks, so the spelling must match.
 */
export const ElectionDetailApi = apiClass({
  electionsV1ElectionDetailMetroElectiontypeYearGet: get('/elections/v1/electiondetail/metro/{electiontype}/{year}')
    .inOrder<[year: string, electiontype: string]>('year', 'electiontype')
    .gives<ElectionDetail>(),
  electionsV1ElectionDetailNationalprovincialElectiontypeYearGet: get(
    '/elections/v1/electiondetail/nationalprovincial/{electiontype}/{year}',
  )
    .inOrder<[year: string, electiontype: string]>('year', 'electiontype')
    .gives<ElectionDetail>(),
});
