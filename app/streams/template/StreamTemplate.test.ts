/*
 * Checks the rows a stream shows, from configuration to finished list: rowsOf starts the app with
 * a changed configuration, templateSelector builds the layout from it, and apply fills that layout
 * with numbered articles. The table compares the row keys joined by spaces, so one expected text
 * states both the content and the order. The later tests look at repetition beyond the layout's
 * places and at the fields of a single advert row.
 */
import { startApp } from '../../../start/testing';
import type { ConfigDocument } from '../../core/config';
import { articles } from '../testing';
import type { StreamItem } from '../types';
import { apply } from './apply';
import { templateSelector } from './StreamTemplate';

const HOME = '/zentora/topstories/mobile/';

/**
 * The start has to finish first, because templateSelector reads the configuration at the moment it
 * is called. It gets no article count here, so copiesFor doesn't shorten the repeated part.
 */
const rowsOf = async (stream: string, count: number, change: Partial<ConfigDocument> = {}) => {
  await startApp({ config: change });
  const list = articles(...Array.from({ length: count }, (_, index) => index + 1));
  return apply(templateSelector(stream), list);
};
const widgets = 'NOTIFICATIONS_CONTAINER TIMER_CONTAINER IN_FOCUS_CONTAINER';
const keysOf = (rows: StreamItem[]) => rows.map(({ key }) => key).join(' ');
const numbers = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => from + index).join(' ');

/**
 * Fills both lists, since defaultTemplateV2 falls back to the built-in layout when either is
 * empty. The empty streamConfig keeps configured widgets out of the rows.
 */
const layout = (...entries: string[]) => ({
  streamConfig: [],
  streamLayout: { nonRepeating: entries, repeating: entries },
});
/**
 * Without a key the row is named after type and position, here "Timer-0".
 */
const widget = (position: number, key?: string) => ({ type: 'Timer', position, key });
const ads = (change: object) => ({ ads: { enabled: true, mrecRepeatCount: 1, ...change } as ConfigDocument['ads'] });

// Columns: name, stream, number of articles, change to the configuration, expected keys. In "names
// that no maker has", "mrec()" and "constructor(2)" make nothing, "mRec" works without
// parentheses, and "article(9)" takes both articles, so the rows end before the second copy of the
// layout. In the case with widgets at one position, "a" goes in at 0 first and "Timer-0" is then
// put in front of it.
test.each<[string, string, number, Partial<ConfigDocument>, string]>([
  ['no articles, no widgets', HOME, 0, {}, ''],
  ['nothing after the last article', HOME, 3, {}, `${widgets} 1 2 3`],
  [
    'the first page of the home stream',
    HOME,
    15,
    {},
    `${widgets} 1 2 3 mrec1 4 5 6 STREAM_TICKER_CONTAINER mrec2 7 8 9 10 11 mrec3 12 13 14 15`,
  ],
  [
    'the built-in layout without a configured one',
    'news',
    10,
    { streamConfig: [], streamLayout: undefined },
    '1 2 3 mrec1 4 5 6 mrec2 7 8 9 polar1 10',
  ],
  ['a layout that takes everything at once', 'news', 3, layout('article', 'mRec()'), '1 2 3'],
  ['names that no maker has', 'news', 2, layout('mrec()', 'mRec', 'constructor(2)', 'article(9)'), 'mrec1 1 2'],
  [
    'a layout without articles',
    'news',
    3,
    { ...layout('mRec()'), ...ads({ streamMrecSizes: { initial: [['300x250']] } }) },
    'mrec1 1 2 3',
  ],
  [
    'no sizes, no adverts, but they count',
    'news',
    2,
    { ...layout('article(1)', 'mRec()'), ...ads({ streamMrecSizes: { initial: [] } }) },
    '1 2',
  ],
  [
    'widgets at one position stand in reverse, one without a position not at all',
    'news/',
    1,
    { streamConfig: [{ streams: ['news'], widgets: [widget(0, 'a'), widget(0), { type: 'Market' }] }] },
    'Timer-0 a 1',
  ],
  [
    'by the first part of the path',
    '/zentora/x',
    1,
    { streamConfig: [{ categories: ['zentora'], widgets: [widget(0, 'a')] }] },
    'a 1',
  ],
  ['search results without adverts, however many', 'search', 50, {}, numbers(1, 50)],
])('rows: %s', async (_, stream, count, change, expected) => {
  expect(keysOf(await rowsOf(stream, count, change))).toBe(expected);
});

// One pass has 2 + 1 = 3 places, so 7 articles need ceil(7 / 3) - 1 = 2 further passes. These
// reuse the same sections, which is why "mrec1" comes twice instead of a "mrec2", and the widget
// "a" is filtered out of them.
test('more articles than places repeat adverts and articles, not widgets', async () => {
  const section = {
    streamConfig: [{ streams: ['news'], widgets: [widget(0, 'a')] }],
    streamLayout: { nonRepeating: ['article(2)', 'mRec()'], repeating: ['article(1)'] },
  };
  expect(keysOf(await rowsOf('news', 7, { ...section, ...ads({ streamMrecSizes: { initial: [['300x250']] } }) }))).toBe(
    'a 1 2 mrec1 3 4 5 mrec1 6 7',
  );
});

test('an advert knows its place, its sizes and its name', async () => {
  // It takes more than 6 articles to reach this advert, as it stands after the sixth.
  const advert = (await rowsOf(HOME, 15)).find(({ key }) => key === 'mrec2');
  // Other fields may be present, but arrays have to match in full: a further keyword or size would
  // fail the test.
  expect(advert).toMatchObject({
    type: 'Ad',
    stream: HOME,
    fixed: true,
    adaptive: false,
    sizes: ['300x600'],
    keywords: [['adname', 'mrec2']],
    unit: expect.stringMatching(/^\/\d+\/Halvex\/Mobile-App-Zentora\/Zentora\/TopStories\/$/),
    contentUrl: expect.stringMatching(/\/Zentora\/TopStories\/$/),
  });
});
