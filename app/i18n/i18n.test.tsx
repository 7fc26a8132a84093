/*
 * Checks the look-ups, the plurals, the marked texts on a screen and the relative dates in both
 * languages. The language of the texts and that of the dates are two separate settings shared by
 * the whole module, so a test that changes one leaves it changed until the next start. One test
 * reads the tables themselves and compares the two languages entry by entry.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { dayjs, i18n, languages, setMomentLocale, startInLanguage, Trans, translate, useTranslation } from '.';
import { texts } from './texts';

// Sets texts and dates back to English, or a test that ends in Afrikaans would decide what the
// next one sees.
beforeEach(startInLanguage);

describe('a look-up', () => {
  // Keys put together at run time are of type string.
  const missing: string = 'error~No such text: not at all.';

  // The table is filled while the tests are being collected, before any `beforeEach`; these
  // look-ups get their English from the language the instance is created with. The missing key
  // loses only "error~": its colon and dot separate nothing.
  test.each([
    ['the text itself', translate('article~READ MORE ON:'), 'READ MORE ON:'],
    ['English that differs from its key', translate('article~In Focus'), 'Spotlight'],
    ['a key without a namespace', translate('promotion/'), 'promotion/'],
    ['a missing key', translate(missing), 'No such text: not at all.'],
    ['a closing blank', translate('billing~Subscriber Number: '), 'Subscriber Number: '],
    [
      'a value as it is',
      translate('error~signInWithProvider Invalid Argument name: {{name}}', { name: '<a> & b' }),
      'signInWithProvider Invalid Argument name: <a> & b',
    ],
  ])('gives %s', (_, text, expected) => expect(text).toBe(expected));

  // Both languages use the singular for 1 alone, so 0 takes the plural form.
  test.each([
    ['en', 0, 'Comments must be at least 0 characters long.'],
    ['en', 1, 'Comments must be at least 1 character long.'],
    ['en', 2, 'Comments must be at least 2 characters long.'],
    ['af', 0, "'n Minimum van 0 karakters word hier benodig."],
    ['af', 1, "'n Minimum van 1 karakter word hier benodig."],
  ])('in %s counts %i', (language, count, expected) => {
    i18n.changeLanguage(language);
    expect(translate('article~Comments must be at least N characters long.', { count })).toBe(expected);
  });

  // Only a missing entry falls back to English. An empty string counts as a translation, so a text
  // can be left out in Afrikaans on purpose.
  test('in a language without texts gives English, an empty Afrikaans text stays empty', () => {
    i18n.changeLanguage('nl');
    expect(translate('common~SHOW')).toBe('SHOW');
    i18n.changeLanguage('af');
    expect(translate('common~SHOW')).toBe('WYS');
    expect(translate('subs~Thereafter')).toBe('');
  });
});

test('both languages fill the same placeholders and use no tag that the screen has no element for', () => {
  // Sorted, because word order may differ between the languages; blanks inside the braces don't
  // count, so "{{ name }}" equals "{{name}}".
  const placeholders = (text: string) => [...text.matchAll(/{{\s*(\w+)\s*}}/g)].map(([, name]) => name).sort();
  const tags = (text: string): string[] => text.match(/<\/?\d+>/g) ?? [];
  // Collects the keys themselves, so that a failure names the entries to mend.
  const wrong = Object.entries(texts).flatMap(([namespace, table]) =>
    Object.keys(table).filter((key) => {
      // The names follow the order of `languages`; a change of that order would swap them and turn
      // the tag check round.
      const [af, en] = languages.map((language): string => i18n.getResource(language, namespace, key));
      if (af === undefined || en === undefined) return true;
      // Placeholders must match both ways, tags only one way: Afrikaans may drop a tag of the
      // English text, but one that it adds would have no element.
      return String(placeholders(af)) !== String(placeholders(en)) || tags(af).some((tag) => !tags(en).includes(tag));
    }),
  );
  expect(wrong).toEqual([]);
});

/**
 * `count` chooses between the singular and plural entries, while `numberOfShares` is passed as a
 * value of its own. The element under 2 draws what stands in tag 2.
 */
function Shares({ count }: { count: number }) {
  const { t } = useTranslation('article');
  return (
    <Text testID="line">
      <Trans
        t={t}
        i18nKey="gifts_left"
        count={count}
        values={{ numberOfShares: count }}
        components={{ 2: <Text testID="bold" /> }}
      />
    </Text>
  );
}

/**
 * Tags are numbered by position among the children at their own level. In the outer tag 2, "days"
 * is 0, the blank after it is 1 and the last `Text` is 2, so the inner tag 2 reaches that one;
 * without the blank it would be child 1.
 */
function Lines() {
  const { t } = useTranslation('subs');
  return (
    <>
      <Text testID="offer">
        <Trans
          t={t}
          i18nKey={'<0>Sign in now and get </0><1>\n</1><2><0> {{freePeriod}} days free </0> <2>entry</2></2>'}
          values={{ freePeriod: 14 }}
        >
          <Text />
          <Text />
          <Text>
            <Text testID="days" /> <Text />
          </Text>
        </Trans>
      </Text>
      <Text testID="own">
        <Trans t={t}>
          Read <Text testID="more">more</Text> here
        </Trans>
      </Text>
    </>
  );
}

describe('on a screen', () => {
  test('a marked part is drawn by its element, and a change of language draws again', () => {
    render(<Shares count={3} />);
    expect(screen.getByTestId('bold')).toHaveTextContent('3 more subscriber articles left');
    // `void` keeps the promise of `changeLanguage` from `act`, which would otherwise turn
    // asynchronous and have to be awaited.
    act(() => void i18n.changeLanguage('af'));
    expect(screen.getByTestId('line')).toHaveTextContent('Jy het 3 artikels oor om vandeesmaand te skenk.');
    screen.rerender(<Shares count={1} />);
    expect(screen.getByTestId('bold')).toHaveTextContent('1 artikel');
  });

  test('marked parts within marked parts are counted afresh; a text without an entry is its children', () => {
    i18n.changeLanguage('af');
    render(<Lines />);
    expect(screen.getByTestId('offer')).toHaveTextContent('Teken nou in en kry 14 dae gratis toegang');
    expect(screen.getByTestId('days')).toHaveTextContent('14 dae gratis');
    expect(screen.getByTestId('own')).toHaveTextContent('Read more here');
    expect(screen.getByTestId('more')).toHaveTextContent('more');
  });
});

// Units are rounded down: 119 seconds are 1 minute, 36 hours 1 day. Months have no short form, so
// 70 days read "2 months ago" in full.
test.each([
  [1, '1s ago', '1s gelede'],
  [59, '59s ago', '59s gelede'],
  [119, '1m ago', '1m gelede'],
  [59 * 60, '59m ago', '59m gelede'],
  [90 * 60, '1h ago', '1h gelede'],
  [23 * 3600, '23h ago', '23h gelede'],
  [36 * 3600, '1d ago', '1d gelede'],
  [9 * 86400, '9d ago', '9d gelede'],
  [70 * 86400, '2 months ago', '2 maande gelede'],
])('%i seconds ago', (seconds, en, af) => {
  // A fixed day, since months differ in length and a moving one could change the result for 70
  // days.
  const now = new Date('2026-03-20T12:00:00').getTime();
  // A function, because a date keeps the language it was made in: the second call has to build a
  // new one.
  const age = () => dayjs(now - seconds * 1000).from(now);
  expect(age()).toBe(en);
  setMomentLocale('af');
  expect(age()).toBe(af);
});
