import type { Language } from './instance';

/** The app always starts in English. */
export const startLanguage: Language = 'en';
