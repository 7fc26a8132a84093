/*
 * Gives the Afrikaans for downloading and removing editions or pages. Words such as "Cancel" are
 * repeated because a look-up doesn't search the neighbouring tables.
 */
import type { Texts } from './types';

export default {
  'Are you sure you want to delete this edition?': 'Is jy seker jy wil hierdie publikasie verwyder?',
  'Are you sure you want to delete this page?': 'Is jy seker jy wil hierdie bladsy verwyder?',
  Cancel: 'Kanselleer',
  Download: 'Laai af',
  Edition: 'Uitgawe',
  Left: 'Links',
  Page: 'Bladsy',
  'Remove download': 'Verwyder aflaai',
  Right: 'Regs',
  'Stop download': 'Stop aflaai',
  Yes: 'Ja',
} satisfies Texts;
