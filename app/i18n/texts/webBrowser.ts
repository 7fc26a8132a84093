/*
 * Afrikaans wording for opening web pages from the app, and for links that fail to load.
 */
import type { Texts } from './types';

export default {
  '{{ host }} opens outside the app': '{{ host }} maak buite die app oop',
  "Couldn't load this URL": 'Skakel kon nie gelaai word nie.',
  'Error Info': 'Fout inligting',
  'Failed to load external link.': 'Kon nie die webblad oop maak nie.',
  'Unknown error.': 'Onbekende fout.',
  'View on Web': 'Skakel oor na die web-weergawe',
} satisfies Texts;
