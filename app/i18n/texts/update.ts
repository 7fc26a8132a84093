/*
 * Afrikaans wording for the notice of a new app version.
 */
import type { Texts } from './types';

export default {
  'App Update Available': 'n Nuwe app-weergawe is beskikbaar',
  'Update now': 'Kry nou die jongste weergawe',
} satisfies Texts;
