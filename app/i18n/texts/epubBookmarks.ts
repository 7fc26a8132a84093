/*
 * Gives the Afrikaans for edition bookmarks; "Bookmark" is "Lees Later" here but "Boekmerk" in the
 * common texts.
 */
import type { Texts } from './types';

export default {
  'Are you sure you want to delete this bookmark?': 'Is jy seker jy wil hierdie boekmerk verwyder?',
  Bookmark: 'Lees Later',
  Cancel: 'Kanselleer',
  Left: 'Links',
  Page: 'Bladsy',
  'Remove bookmark': 'Verwyder boekmerk',
  Right: 'Regs',
  Yes: 'Ja',
} satisfies Texts;
