/*
 * Gives the Afrikaans for the screens of the digital editions, their lists, empty states and
 * errors.
 */
import type { Texts } from './types';

export default {
  Bookmarks: 'Lees later',
  Downloads: 'Afgelaai',
  Editions: 'Uitgawes',
  Latest: 'Jongste uitgawe',
  Menu: 'Kieslys',
  Month: 'Maand',
  'No editions are downloaded yet.': 'Geen uitgawes is afgelaai nie.',
  'No editions found for the selected month.': 'Geen uitgawes is vir die gekose maand gevind nie.',
  'No pages are downloaded yet.': 'Geen\u00a0bladsye\u00a0is\u00a0afgelaai\u00a0nie.',
  Pages: 'Bladsye',
  Previous: 'Vorige uitgawes',
  Read: 'Lees',
  'Report e-Edition Error': 'Rapporteer e-publikasie fout',
  'SDK not ready': 'SDK is nie gereed nie',
  'There was an error loading this edition': 'Die e-publikasie kon nie gelaai word nie',
  'You\u00a0have\u00a0no\u00a0bookmarks.': 'Jy\u00a0het\u00a0geen\u00a0boekmerke\u00a0nie.',
  Year: 'Jaar',
} satisfies Texts;
