import type { Language } from './instance';

const asked = new URLSearchParams(globalThis.location?.search).get('lang');

/** The app always starts in English; a development build takes "?lang=af", for pictures of the Afrikaans screens. */
export const startLanguage: Language = __DEV__ && asked === 'af' ? 'af' : 'en';
