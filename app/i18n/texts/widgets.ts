/*
 * Afrikaans wording for small shared pieces such as a countdown, a search field and an area
 * switcher.
 */
import type { Texts } from './types';

/**
 * 'Matric Results' is in small letters here but has a capital in matricResults, so the two
 * namespaces can't simply be merged.
 */
export default {
  'cancel search': 'kanselleer soektog',
  DAYS: 'DAE',
  'Hide {{header}}': 'Versteek {{header}}',
  HRS: 'URE',
  'Matric Results': 'matriekuitslae',
  MINS: 'MIN',
  'Next area': 'Volgende gebied',
  'Previous area': 'Vorige gebied',
  'Please enter a search phrase.': "Sleutel 'n soekterm in.",
  search: 'soek',
  Search: 'Soek',
  'Signed in as:': 'Aangemeld as:',
  'Start typing here': 'Begin hier tik',
} satisfies Texts;
