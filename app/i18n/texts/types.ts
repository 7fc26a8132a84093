/**
 * One namespace: the English text as the key, its Afrikaans beside it. Where the English that is shown differs from
 * the key, both are given. A key is exact: capitals, blanks at the end and typographic marks belong to it.
 */
export type Texts = Record<string, string | { en: string; af: string }>;
