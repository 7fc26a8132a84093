/*
 * Afrikaans wording for paging through an edition and jumping to a page by its number.
 */
import type { Texts } from './types';

/**
 * Page numbers count from 1: an editionPageCount of 48 gives 'Geldige bladsynommers is 1-48'.
 */
export default {
  'An Error Occurred, Please try again later.': "'n Fout het ingesluip, Probeer weer later.",
  Cancel: 'Kanselleer',
  'First page': 'Eerste bladsy',
  'Last page': 'Laaste bladsy',
  'Next page': 'Volgende bladsy',
  OK: 'OK',
  'Page {{ page }}': 'Bladsy {{ page }}',
  'Previous page': 'Vorige bladsy',
  'Provide the page number to scroll to': 'Vul die bladsynommer in waarheen jy wil blaai',
  'Valid page numbers 1-{{ editionPageCount }}': 'Geldige bladsynommers is 1-{{ editionPageCount }}',
} satisfies Texts;
