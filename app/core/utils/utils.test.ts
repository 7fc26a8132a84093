/*
 * Tables of examples for the small helpers: time stamps, time ahead, cleaning of typed text,
 * breadcrumbs and the minimum version. The clock and the language are set before each test, since
 * the expected texts depend on both.
 */
import { setMomentLocale } from '../../i18n';
import { isOutOfDate } from '../forceUpdate/version';
import { sanitiseUGCString } from '../ugc';
import { HtmlStripper, splitBreadcrumb, wrapInParagraph } from './text';
import { daysTo, getTimeStamp, hoursTo, minsTo } from './time';

beforeEach(() => {
  setMomentLocale('en');
  // Months count from 0, so this is 20 May 2026, 15:00 local time.
  jest.useFakeTimers({ now: new Date(2026, 4, 20, 15, 0) });
  jest.spyOn(console, 'error').mockImplementation(() => {});
});
// Gives the real clock back, so that no fake timer outlasts its test.
afterEach(() => jest.useRealTimers());

// The second expected text is the one with the time of day. For a date of today both are the same,
// because "1h ago" takes no time.
test.each([
  ['an hour ago', new Date(2026, 4, 20, 14, 0), '1h ago', '1h ago'],
  ['another day this year', new Date(2026, 0, 1, 9, 5), '1 Jan', '1 Jan 9:05 AM'],
  ['another year', new Date(2023, 2, 5, 14, 7), '5 Mar 2023', '5 Mar 2023 2:07 PM'],
  ['no date', null, '', ''],
  ['no readable date', 'yesterday-ish', '', ''],
])('the time stamp of %s', (_, date, short, long) => {
  expect([getTimeStamp(date), getTimeStamp(date, true)]).toEqual([short, long]);
});

test('the time ahead comes apart into days, hours and minutes, and is 0 once past', () => {
  // 26.5 hours ahead: 26.5 / 24 is 1.104 days, 26.5 % 24 leaves 2.5 hours, and 1590 % 60 leaves 30
  // minutes. Each value keeps its fraction, so the three overlap and don't add up.
  const ahead = new Date(Date.now() + (26 * 60 + 30) * 60_000);
  expect([daysTo(ahead), hoursTo(ahead), minsTo(ahead)]).toEqual([expect.closeTo(1.104, 3), 2.5, 30]);
  expect(hoursTo(new Date(Date.now() - 1000))).toBe(0);
});

// Removing `<b>` from "<<b>img …>" leaves a new tag, which goes in the next round; rounds are
// repeated until the text stays the same. Entities are decoded before that, so an encoded tag goes
// too, while "&ltb" without its semicolon stays text.
test.each([
  ['a line break stays', 'one<br />two', 'one<br />two'],
  ['other tags go', '<b>loud</b> <a href="https://x.test">link</a>', 'loud link'],
  ['an encoded tag is a tag', '&lt;img src=x onerror=alert(1)&gt;hello', 'hello'],
  ['a tag around a tag is a tag', '<<b>img src=x onerror=alert(1)>hello', 'hello'],
  ['a tag in a text field is a tag', '<textarea><img src=x onerror=alert(1)>hello', 'hello'],
  ['a sign is no tag', '1 < 2, I <3 it', '1 &lt; 2, I &lt;3 it'],
  ['an unclosed sign is text', 'Anything <R500 a month is fair', 'Anything &lt;R500 a month is fair'],
  ['a line ends what is unclosed', 'Less <b<br />i > j <br', 'Less &lt;b<br />i > j &lt;br'],
  ['a sign behind a removed tag', '<i><<b>R500', '&lt;R500'],
  ['an encoded ampersand', 'salt &amp; pepper', 'salt & pepper'],
  [
    'an address',
    'https://z.test/?a=1&notif_id=17&section=news',
    'https://z.test/?a=1&amp;notif_id=17&amp;section=news',
  ],
  ['what only begins like an encoded sign', '&ltb&gt &#60', '&amp;ltb&amp;gt &amp;#60'],
])('what a reader typed: %s', (_, typed, kept) => {
  expect(sanitiseUGCString(typed)).toBe(kept);
});

test('small rules about text', () => {
  expect(HtmlStripper.strip('<p>a&nbsp;b</p>')).toBe('ab');
  // Only the leading slash is dropped, so a trailing one leaves an empty last segment.
  expect(splitBreadcrumb('/Sport/Soccer/')).toEqual(['sport', 'soccer', '']);
  expect([wrapInParagraph('a'), wrapInParagraph('<p>a</p>'), wrapInParagraph()]).toEqual(['<p>a</p>', '<p>a</p>', '']);
});

// A minimum that is empty, has four parts or is a word locks nobody out here. A letter at the end
// of the installed version doesn't make it older than the same number.
test.each([
  ['1.0.0', '6.2.1', false],
  ['6.3', '6.2.1', true],
  ['7', '6.9.9H', true],
  ['6.2.1', '6.2.1H', false],
  ['9', '0.0.0', false],
  ['', '1.0.0', false],
  ['1.2.3.4', '1.0.0', false],
  ['soon', '1.0.0', false],
])('a minimum of "%s" locks version %s: %s', (minimum, installed, isLocked) => {
  expect(isOutOfDate(minimum, installed)).toBe(isLocked);
});
