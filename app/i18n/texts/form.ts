/*
 * Gives the Afrikaans for one label; English shows the key.
 */
import type { Texts } from './types';

export default {
  'dropdown selecter': 'Kategorie-selekteerder',
} satisfies Texts;
