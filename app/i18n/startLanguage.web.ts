import type { Language } from './instance';

const asked = globalThis.deployment?.showsLookPages && new URLSearchParams(globalThis.location?.search).get('lang');

/** The app always starts in English; where look pages are shown it takes "?lang=af", for pictures of the Afrikaans screens. */
export const startLanguage: Language = asked === 'af' ? 'af' : 'en';
