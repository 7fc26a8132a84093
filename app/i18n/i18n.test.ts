/*
 * Runs a look-up, a change to Afrikaans, a plural and the relative dates in one go, and prints the
 * dates and languages.
 */
import { dayjs, i18n, languages, setMomentLocale, startInLanguage, translate } from '.';

test('smoke', () => {
  startInLanguage();
  expect(translate('common~SHOW')).toBe('SHOW');
  i18n.changeLanguage('af');
  expect(translate('common~SHOW')).toBe('WYS');
  expect(translate('article~gifts_left', { count: 1 })).toContain('1 artikel');
  setMomentLocale('af');
  console.log(dayjs().subtract(5, 'minute').fromNow(), dayjs().subtract(70, 'day').fromNow(), languages);
});
