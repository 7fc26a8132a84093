import i18next from 'i18next';
import { initReactI18next } from 'react-i18next';
import { texts } from './texts';

export type Language = 'af' | 'en';

/** The languages that the app speaks, in the order in which they are offered. */
export const languages: readonly Language[] = ['af', 'en'];

function tablesIn(language: Language) {
  return Object.fromEntries(
    Object.entries(texts).map(([namespace, table]) => [
      namespace,
      Object.fromEntries(
        Object.entries(table).map(([key, text]) => [
          key,
          typeof text === 'string' ? (language === 'en' ? key : text) : text[language],
        ]),
      ),
    ]),
  );
}

const TranslationResources = { af: tablesIn('af'), en: tablesIn('en') };

export const i18n = i18next.createInstance();

i18n.use(initReactI18next).init({
  resources: TranslationResources,
  lng: 'en',
  fallbackLng: 'en',
  defaultNS: 'common',
  nsSeparator: '~',
  // Keys are whole sentences: their dots and colons are ordinary characters.
  keySeparator: false,
  interpolation: { escapeValue: false, skipOnVariables: false },
  // The tables are part of the app, so nothing is ever waited for.
  initAsync: false,
  react: { useSuspense: false },
});
