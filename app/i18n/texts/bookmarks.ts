/*
 * Gives the Afrikaans for messages about bookmarks; each key is also the English text, so
 * rewording it changes what English readers see.
 */
import type { Texts } from './types';

export default {
  'You have no bookmarks yet': 'Jy het nog geen boekmerke nie',
  'You need to be online to save bookmarks': 'Internetverbinding is nodig om boekmerke te stoor',
  'Your bookmark was added': 'Jou boekmerk is bygevoeg',
  'Your bookmark was removed': 'Jou boekmerk is verwyder',
} satisfies Texts;
