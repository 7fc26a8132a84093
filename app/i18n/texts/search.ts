/*
 * Afrikaans wording for searching articles, from the empty field to a search without results.
 */
import type { Texts } from './types';

export default {
  'No search results found': 'Geen soekresultate is gevind nie.',
  Search: 'Soek',
  'Search for an article': "Soek vir 'n artikel",
  'search input': 'Vul soekterm in',
  'Searching for results': 'Soek vir resultate...',
} satisfies Texts;
