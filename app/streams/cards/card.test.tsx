/*
 * Tests an article card inside a started app, from the badges it shows to the actions that a press
 * on it or its bookmark sets off. The helper draw starts the app with the site, switches and gate
 * that a test asks for, renders one card within a stream, and returns the app's tools together
 * with the item. The tests then read the screen or look through seen, the list of actions so far,
 * which they filter by type because other actions may be in it.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { builtInConfig } from '../../../start/targetConfig';
import { startApp } from '../../../start/testing';
import { FeatureGateActions, type Sitemap } from '../../core/config';
import type { ArticleSummary } from '../../framework';
import { ArticleStreamActions } from '../state/actions';
import { articles } from '../testing';
import { type ArticleItem, StreamType } from '../types';
import { ArticleCardContainer, ArticleStreamContext } from './ArticleCardContainer';

jest.spyOn(console, 'warn').mockImplementation(() => {});

/**
 * The name has to match the one in the stream actions below, or the card would not find its list.
 * The type comes back as 'category' in the navigation payload.
 */
const stream = { name: 'news', type: StreamType.CATEGORY };

/**
 * By default the newer badges are on and locked articles are the marked ones. What site holds is
 * laid over the built-in entry, so isSubscribeInverted can be set there and in the switches at
 * once, to see which of them wins.
 */
const draw = async (article: object, { has7030 = true, isInverted = false, site = {} } = {}) => {
  const sitemap = { zentora: { ...builtInConfig.sitemap.zentora, ...site } } as unknown as Sitemap;
  const switches = { enableDebugEventTracking: false, isSubscribeInverted: isInverted };
  const app = await startApp({ config: { sitemap, switches } });
  // Set before the card is rendered, so that its first drawing already follows the gate.
  app.store.dispatch(FeatureGateActions.setFeatureGateKey({ key: 'has7030', value: has7030 }));
  // The article is spread last, so a test can also take a default away: an id of undefined
  // replaces 'card'.
  const item = { id: 'card', key: 'a', type: 'Article', ...article } as unknown as ArticleItem;
  app.render(
    <ArticleStreamContext.Provider value={stream}>
      <ArticleCardContainer item={item} />
    </ArticleStreamContext.Provider>,
  );
  return { ...app, item };
};

/**
 * The words come out in the order of this list, not of the screen, and no badge gives an empty
 * string. queryByText throws when it finds a word twice, so a doubled badge fails the test too.
 */
const badges = () =>
  ['LIVE', 'BREAKING', 'EXCLUSIVE', 'for subscribers'].filter((word) => screen.queryByText(word) !== null).join(' ');

/**
 * Qualifies for three badges at once, so the expected word shows which of them wins under the
 * given setting.
 */
const everything = { isBreakingNews: true, isExclusiveNews: true, lockStatus: { isLocked: true } };
test.each<[string, object, Parameters<typeof draw>[1], string]>([
  ['live before all', { ...everything, extendedProperties: { live: 'Updates' } }, {}, 'LIVE'],
  ['live in other words is not live', { extendedProperties: { live: 'updates' } }, {}, ''],
  ['breaking before exclusive', everything, {}, 'BREAKING'],
  ['exclusive', { isExclusiveNews: true }, {}, 'EXCLUSIVE'],
  ['the older badges', everything, { has7030: false }, 'for subscribers'],
  ['an unknown lock counts as locked', { lockStatus: {} }, { has7030: false }, 'for subscribers'],
  ['free', { lockStatus: { isLocked: false } }, { has7030: false }, ''],
  ['where free articles are marked instead', everything, { has7030: false, isInverted: true }, ''],
  [
    'a site that says otherwise',
    everything,
    { has7030: false, isInverted: true, site: { isSubscribeInverted: false } },
    'for subscribers',
  ],
])('badges: %s', async (_, article, setting, expected) => {
  await draw(article, setting);
  expect(badges()).toBe(expected);
});

test('an article of which nothing is known is a card all the same', async () => {
  await draw({ id: undefined, title: null, thumbnails: null, displayDate: 'soon', extendedProperties: null });
  expect(screen.getByLabelText('bookmark')).toBeTruthy();
});

test('a press opens the articles of the stream, as they are then, at this one', async () => {
  const { store, seen, item } = await draw({ title: 'Water bill' });
  const list = [...articles('first'), item as ArticleSummary];
  store.dispatch(ArticleStreamActions.streamLoadReceived('news', list));
  fireEvent.press(screen.getByText('Water bill'));
  // A function, as each press adds to seen: it picks the latest navigation at the time of the
  // call.
  const opened = () => seen.filter(({ type }) => type === 'navigation/NAVIGATE').at(-1)?.payload.data;
  expect(opened()).toMatchObject({ selected: 1, type: 'category', articles: [{ id: 'first' }, { id: item.id }] });

  // The new list lacks this card, so the press opens its article alone, at 0. toMatchObject
  // compares the length of arrays, which means that 'other' can't be among the opened ones.
  store.dispatch(ArticleStreamActions.streamRefreshReceived('news', articles('other')));
  fireEvent.press(screen.getByText('Water bill'));
  expect(opened()).toMatchObject({ selected: 0, articles: [{ id: item.id }] });
});

test('a bookmark asks readers without a profile to sign up', async () => {
  const { signIn, seen, item } = await draw({ id: 7 });
  fireEvent.press(screen.getByLabelText('bookmark'));
  await signIn();
  fireEvent.press(screen.getByLabelText('bookmark'));
  // Two actions are expected, in this order. Had the first press toggled the bookmark as well,
  // there would be three. The id is a number here and has to come back as one.
  const asked = seen.filter(({ type }) => type === 'auth/SHOW_AUTH' || type === 'bookmarks/TOGGLE_BOOKMARK');
  expect(asked).toMatchObject([
    { mode: 'SIGN_UP_GENERAL' },
    { payload: { articleSummary: { id: item.id }, added: true } },
  ]);
});
