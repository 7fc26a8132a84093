/*
 * Finds a day's stories either by keyword group or by typed words. Both sides of a comparison go
 * through the same folding, so tags, accents and case make no difference. A request with a search
 * term, even an empty one, never reaches the keyword branch.
 */
import type { SearchRequest } from '../../content';
import type { NewsDay, Published } from './newsDay';

const plain = (text: string) =>
  text
    .replace(/<[^>]*>/g, ' ')
    .normalize('NFD')
    .replace(/\p{Diacritic}/gu, '')
    .toLowerCase();

/** Newest first, but what the headline says comes before what the text says. */
export function search(
  { stories }: NewsDay,
  { searchTerm, keywordGroup = '', keywords = [] }: SearchRequest,
): Published[] {
  if (searchTerm === undefined) {
    const group = plain(keywordGroup);
    const wanted = keywords.map(plain);
    return stories.filter(({ keywords }) =>
      Object.entries(keywords).some(
        ([name, words]) => plain(name) === group && words.some((word) => wanted.includes(plain(word))),
      ),
    );
  }
  const words = plain(searchTerm).split(/\s+/).filter(Boolean);
  if (!words.length) return [];
  const holds = (text: string) => words.every((word) => text.includes(word));
  const inTitle = stories.filter(({ title }) => holds(plain(title)));
  const inText = stories.filter(({ title, strap, synopsis, byline, body, keywords }) =>
    holds(plain([title, strap, synopsis, byline, body, ...Object.values(keywords).flat()].join(' '))),
  );
  // A story found by its title is usually found by its text as well; the Set keeps only its first,
  // higher place.
  return [...new Set([...inTitle, ...inText])];
}
