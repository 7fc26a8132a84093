import { useTranslation as useBound } from 'react-i18next';
import { setMomentLocale } from './dates';
import { i18n } from './instance';
import type { Checked, KeyIn, Namespace, TextKey, Values } from './keys';
import { startLanguage } from './startLanguage';

export { dayjs, setMomentLocale } from './dates';
export { i18n, type Language, languages } from './instance';
export type { KeyIn, Namespace, TextKey, Values } from './keys';
export { Trans } from './markup';

/** The text of a full key in the present language: `translate('error~Invalid password')`. Bare keys are in "common". */
export function translate<K extends string>(key: Checked<K, TextKey | KeyIn<'common'>>, values?: Values): string {
  return i18n.t(key, values);
}

/** A look-up bound to one namespace; the component draws again when the language changes. */
export function useTranslation<N extends Namespace = 'common'>(namespace?: N) {
  const { t } = useBound(namespace);
  return { t: t as <K extends string>(key: Checked<K, KeyIn<N> | TextKey>, values?: Values) => string };
}

/** The first words of the app: called once, before anything is drawn. Dates stay English in every language. */
export function startInLanguage() {
  i18n.changeLanguage(startLanguage);
  setMomentLocale('en');
}
