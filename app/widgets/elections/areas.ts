/*
 * Turns the service's summaries, and areas read back from storage, into the list that the strip
 * draws. Both inputs are of unknown shape, so entries that aren't records drop out and each field
 * is converted on its own.
 */
import { asText, isRecord } from '../../core';
import { type TextKey, translate } from '../../i18n';
import { type ElectionAreaResult, NATIONAL, type PartyResult } from './types';

type Fields = Record<string, unknown>;

const municipalityMap = new Map<number, TextKey>([
  [1001, 'components~Nelson Mandela Bay'],
  [1117, 'components~Buffalo City'],
  [2207, 'components~Mangaung'],
  [3002, 'components~Ekurhuleni'],
  [3003, 'components~Johannesburg'],
  [3004, 'components~Tshwane'],
  [4005, 'components~eThekwini'],
  [9006, 'components~Cape Town'],
]);

/**
 * -1 is what `nameOf` looks up when a summary has no province; like 0 it stands for the whole
 * country.
 */
const provinceMap = new Map<number, TextKey>([
  [1, 'components~Eastern Cape'],
  [2, 'components~Free State'],
  [3, 'components~Gauteng'],
  [4, 'components~KwaZulu-Natal'],
  [5, 'components~Mpumalanga'],
  [6, 'components~Northern Cape'],
  [7, 'components~Limpopo'],
  [8, 'components~North West'],
  [9, 'components~Western Cape'],
  [0, 'components~National'],
  [-1, 'components~National'],
]);

/**
 * An id found in the map for this type of election wins. Otherwise the name is cut from the
 * description.
 */
const nameOf = (summary: Fields, electionType?: string) => {
  const key =
    electionType === NATIONAL
      ? provinceMap.get(Number(summary.provinceID ?? -1))
      : municipalityMap.get(Number(summary.municipalityID ?? -1));
  if (key) return translate(key);
  const description = asText(summary.summaryDescription);
  // Cuts just after the last hyphen that a space follows, so "Results - Steenkop" gives "
  // Steenkop", space included. With no such hyphen -1 + 1 is 0 and the whole text stays.
  return description.slice(description.lastIndexOf('- ') + 1);
};

const partyOf = (summary: Fields): PartyResult => ({
  partyAbbreviation: asText(summary.partyAbbreviation),
  votePercentage: asText(summary.votePercentage),
  partyColour: asText(summary.partyColour),
});

/** Two summaries in a row belong to one area. */
export const toAreaList = (summaries: unknown[], electionType?: string): ElectionAreaResult[] =>
  summaries.flatMap((first, index) => {
    // Pairs go by position: five summaries make areas from 0 and 1, 2 and 3, and 4 alone. A first
    // entry that isn't a record drops its whole pair.
    if (index % 2 === 1 || !isRecord(first)) return [];
    // Past the end of the list the neighbour is `undefined`, which the filter removes, leaving one
    // party.
    const parties = [first, summaries[index + 1]].filter(isRecord).map(partyOf);
    // The name and the id come from the first of the pair. A missing province gives NaN, which
    // becomes 0.
    return { areaName: nameOf(first, electionType), areaId: Number(first.provinceID) || 0, parties };
  });

/** What storage has held, as far as it can be drawn. */
export const restoreAreaList = (stored: unknown): ElectionAreaResult[] =>
  (Array.isArray(stored) ? stored : []).filter(isRecord).map(({ areaName, areaId, parties }) => ({
    areaName: asText(areaName),
    areaId: Number(areaId) || 0,
    parties: (Array.isArray(parties) ? parties : []).filter(isRecord).map(partyOf),
  }));
