/*
 * Names both languages, since its key is no readable English.
 */
import type { Texts } from './types';

export default {
  keyword_url_prefix: { en: 'Tags', af: 'Web-etikette' },
} satisfies Texts;
