/*
 * Afrikaans wording for a help prompt and a toggle.
 */
import type { Texts } from './types';

export default {
  'Need help?': 'Hulp nodig?',
  toggle: 'skakel aan of af',
} satisfies Texts;
