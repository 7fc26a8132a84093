/*
 * Checks Discover from its layout data to the screens that its tiles ask for. The rules for
 * visible sections, events and drawings are called directly, while tests that navigate or draw
 * tiles first call start, which runs the app on the small sitemap in tree. What a press asks for
 * is read from the actions collected in app.seen. The dialog tests also mount a real stack, since
 * closing the dialog has to change the current route.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { deployment } from '../../../deployments';
import { startApp, wait } from '../../../start/testing';
import { PlatformConstants, type SitemapEntry } from '../../core/config';
import { RouteNames } from '../../navigation';
import { init } from '../../navigation/service';
import { DiscoverSection } from './DiscoverSection';
import { SiteDeepNavigationDialog } from './deepNavigation/SiteDeepNavigationDialog';
import { featureActions } from './features';
import { type DiscoverSectionItemModel, type DiscoverSectionModel, discoverLayoutOf } from './layout';
import { SectionItemFactory } from './SectionItem';
import { eventOf, getEllipsisTypeForSiteOrCategory, imageOf, onPressForSiteOrCategory } from './tileRules';
import { visibleSections } from './visible';

// The spies keep expected warnings out of the output, and the last dialog test reads the one on
// console.warn.
for (const method of ['warn', 'error'] as const) jest.spyOn(console, method).mockImplementation(() => {});

/**
 * Children are bare ids, so a row can name one that has no row itself, as 'gone' does in the tree.
 */
const row = (id: string, parent: string | null, ...children: string[]) =>
  ({
    id,
    name: id,
    url: `/${id}/`,
    contentUrl: `${id}.example`,
    type: 'site',
    parent,
    children,
  }) as unknown as SitemapEntry;
/** News goes round in a circle; sport names a section that is gone; town is a site of its own. */
const tree = Object.fromEntries(
  [
    row('zentora', null, 'news', 'sport', 'explainers'),
    row('news', 'zentora', 'politics', 'courts', 'gone'),
    row('politics', 'news', 'news', 'politics', 'votes'),
    row('votes', 'politics'),
    row('courts', 'news'),
    row('sport', 'zentora', 'gone'),
    row('explainers', 'zentora'),
    row('town', null, 'courts', 'streets'),
    row('streets', 'town'),
  ].map((entry) => [entry.id, entry]),
);

const start = async () => {
  const app = await startApp({ config: { sitemap: tree } });
  // Reads seen anew at each call and returns the payload of the latest navigation, or undefined
  // when there was none.
  const requested = () =>
    app.seen.flatMap(({ type, payload }) => (type === RouteNames.NAVIGATE ? [payload] : [])).at(-1);
  return { ...app, requested };
};

/**
 * The id and the title differ on purpose: an expected container of 'Towns' or 'Our Towns' tells
 * which of them was counted.
 */
const section = { id: 'Towns', title: { type: 'text', value: 'Our Towns' }, items: [] } as DiscoverSectionModel;
const tile = (type: string, value: string, more: Partial<DiscoverSectionItemModel> = {}) =>
  ({ id: 'tile', type, data: { value }, ...more }) as DiscoverSectionItemModel;

// Each section is reduced to its id and its number of tiles, so a row such as ['Towns', 1] shows
// both that the section stayed and how many tiles survived.
describe('a layout', () => {
  const shown = (layout: unknown) =>
    visibleSections(layout as DiscoverSectionModel[]).map(({ id, items }) => [id, items.length]);

  test('shows every feature as shipped', () => {
    // The eleven are ten feature tiles and the podcasts, which are a tile of type 'site' in the
    // same section.
    expect(shown(discoverLayoutOf(deployment))).toContainEqual(['Features', 11]);
  });

  // The layouts are broken on purpose, with nulls and absent fields, and none of them may throw.
  // An unknown feature still counts as a tile, because it does have a target.
  test.each([
    ['no list', { id: 'a' }, []],
    ['a section without title or tiles', [{ id: 'a', title: section.title }, { id: 'b', items: [] }, null], []],
    ['tiles without a target', [{ ...section, items: [{ type: 'site' }, null, tile('site', 'town')] }], [['Towns', 1]]],
    ['the experts, who need no tiles', [{ id: 'Experts', title: section.title }], [['Experts', 0]]],
    ['nothing but a gap', [{ ...section, items: [{ type: 'empty' }] }], []],
    ['a feature that is unknown', [{ ...section, items: [tile('feature', 'Weather')] }], [['Towns', 1]]],
  ])('with %s is drawn as far as it goes', (_, layout, expected) => {
    expect(shown(layout)).toEqual(expected);
  });
});

// Site tiles are counted under the section's id and the other types under its title. Feature keys
// are case-sensitive, so 'Weather' misses the event that 'weather' finds. Parameters of the item's
// own replace the default ones: in the last row siteId is gone and 'mine' wins over the section's
// container.
test.each<[DiscoverSectionItemModel, string, object]>([
  [tile('site', 'town'), 'site_link', { container: 'Towns', siteId: 'town' }],
  [tile('site', 'zentorapodcasts'), 'podcasts_link', { container: 'Towns', siteId: 'zentorapodcasts' }],
  [tile('category', 'town'), 'category_link', { container: 'Our Towns', itemId: 'town' }],
  [tile('feature', 'weather'), 'weather_link', { container: 'Our Towns', name: 'weather' }],
  [tile('feature', 'afgri'), 'discover_feature_with_no_analytics_name', { container: 'Our Towns', name: 'afgri' }],
  [tile('feature', 'Weather'), 'discover_feature_with_no_analytics_name', { container: 'Our Towns', name: 'Weather' }],
  [tile('link', 'a.example'), 'partner_link', { container: 'Our Towns', url: 'a.example' }],
  [tile('link', 'a', { analyticsName: 'own', analyticsParams: { a: '1' } }), 'own', { container: 'Our Towns', a: '1' }],
  [tile('site', 'a', { analyticsParams: { container: 'mine' } }), 'site_link', { container: 'mine' }],
])('a pressed tile is counted: %j', (item, name, params) => {
  expect(eventOf(item, section)).toEqual({ analyticsName: name, analyticsParams: params });
});

test('a section under an image is counted by its id', () => {
  // An image title has no words to count by, so containerOf falls back to 'Towns', even for a
  // category, which would otherwise be counted under the title.
  const underImage = { ...section, title: { type: 'image', value: 'none' } } as DiscoverSectionModel;
  expect(eventOf(tile('category', 'a'), underImage).analyticsParams).toEqual({ container: 'Towns', itemId: 'a' });
});

test('every tile of the layout without words has a drawing', () => {
  const silent = discoverLayoutOf(deployment)
    .flatMap(({ items }) => items)
    .filter(({ text, type }) => !text && type !== 'empty');
  expect(silent.filter((item) => !imageOf(item))).toEqual([]);
  // Three of these are the partners; the other 24 come from the lists of publications and
  // community newspapers, so a change to either list changes this number. The exact count also
  // keeps the check above from passing on an empty list.
  expect(silent).toHaveLength(27);
});

// A section becomes a site of its own only when something can be opened below it. 'sport' has one
// child without a row, so it opens as a tab of zentora, just like 'Sport', which matches no id at
// all. In the last row the site is undefined, a key that toEqual passes over.
test.each<[string, DiscoverSectionItemModel['data'], object]>([
  ['a site', { value: 'town' }, { siteId: 'town' }],
  ['a section with sections below', { value: 'news', parent: 'zentora' }, { siteId: 'news' }],
  ['one without', { value: 'explainers', parent: 'zentora' }, { siteId: 'zentora', selectedStream: 'explainers' }],
  [
    'one whose sections are gone',
    { value: 'sport', parent: 'zentora' },
    { siteId: 'zentora', selectedStream: 'sport' },
  ],
  ['an unknown one', { value: 'Sport', parent: 'zentora' }, { siteId: 'zentora', selectedStream: 'Sport' }],
  ['one on any site', { value: 'explainers', parent: null } as never, { selectedStream: 'explainers' }],
])('%s opens where the reader finds it', async (_, data, expected) => {
  const { requested } = await start();
  onPressForSiteOrCategory(tile('category', '', { data }));
  expect(requested()?.data).toEqual(expected);
  // The second button and the target of a press follow the same rule, so both are checked on the
  // same data.
  const hasMore = getEllipsisTypeForSiteOrCategory(tile('category', '', { data })) !== undefined;
  expect(hasMore).toBe(['town', 'news'].includes(data?.value ?? ''));
});

// The last row shows that the colour of the words counts before the background: light words on a
// white tile still bring the white dots.
test.each([
  ['#000', undefined, true],
  ['#fff', undefined, false],
  [undefined, undefined, false],
  ['#fff', '#eee', true],
])('the dots of a tile on %s with words in %s stand out', async (backgroundColor, color, isWhite) => {
  const app = await start();
  const item = tile('site', 'town', { backgroundColor, color });
  app.render(<SectionItemFactory item={item} section={section} />);
  const { VerticalEllipsis, VerticalEllipsisWhite } = PlatformConstants.instance.images;
  // The dots are drawings without words, so they are found by component type; checking both types
  // also rules out that the two are drawn together.
  expect(screen.UNSAFE_queryAllByType(VerticalEllipsisWhite as never)).toHaveLength(isWhite ? 1 : 0);
  expect(screen.UNSAFE_queryAllByType(VerticalEllipsis as never)).toHaveLength(isWhite ? 0 : 1);
});

test('a tile that cannot be drawn leaves its neighbours standing', async () => {
  const app = await start();
  // The number 5 has no toLowerCase, so looking up a logo by this id throws, while the second tile
  // has a proper id.
  const items = [tile('site', 'town', { id: 5 as never }), tile('link', 'a.example', { text: 'Neighbour' })];
  app.render(<DiscoverSection section={{ ...section, items }} />);
  expect(screen.getByText('Neighbour')).toBeTruthy();
});

test('every feature of the shipped layout asks for a screen', async () => {
  const { seen } = await start();
  const tiles = discoverLayoutOf(deployment).flatMap(({ items }) => items.filter(({ type }) => type === 'feature'));
  const dead: unknown[] = [];
  for (const { data } of tiles) {
    // The array is emptied in place, so a navigation of the previous feature cannot pass for one
    // of this feature.
    seen.length = 0;
    // A key without an action does nothing here and ends up in dead, just like an action that
    // never navigates.
    featureActions[data?.value ?? '']?.();
    await wait();
    if (!seen.some(({ type }) => type === RouteNames.NAVIGATE)) dead.push(data?.value);
  }
  expect(dead).toEqual([]);
});

describe('the dialog of sections', () => {
  const Stack = createStackNavigator();
  const navigation = createNavigationContainerRef<Record<string, object | undefined>>();
  const open = async (selectedSiteId: string) => {
    const app = await start();
    // init receives the container's ref once it is ready, so that navigation through the app's
    // service acts on this stack and can close the dialog.
    app.render(
      <NavigationContainer onReady={() => init(navigation as never)} ref={navigation}>
        <Stack.Navigator screenOptions={{ presentation: 'transparentModal' }}>
          <Stack.Screen name="Page">{() => <Text>Page</Text>}</Stack.Screen>
          <Stack.Screen component={SiteDeepNavigationDialog as never} name="Dialog" />
        </Stack.Navigator>
      </NavigationContainer>,
    );
    act(() => navigation.navigate('Dialog', { selectedSiteId }));
    return app;
  };
  // The pattern is greedy and cuts up to the last underscore, so a testID such as 'a_b_news' gives
  // 'news'. The names come in the order of the rows.
  const names = () => screen.getAllByRole('link').map((link) => String(link.props.testID).replace(/.*_/, ''));
  const expand = (name: string) => fireEvent.press(screen.getByLabelText(`View more: ${name}`));

  test('opens a section of the product at its own sections, and never goes round in circles', async () => {
    const { requested } = await open('news');
    // 'news' is a tab of the main site, so the dialog lists it with its children. 'gone' has no
    // row and drops out.
    expect(names()).toEqual(['news', 'politics', 'courts']);
    expand('politics');
    // Of the three children of 'politics' only 'votes' is added: 'news' already stands above it
    // and 'politics' is the entry itself.
    expect(names()).toEqual(['news', 'politics', 'votes', 'courts']);
    fireEvent.press(screen.getByText('votes'));
    expect(navigation.getCurrentRoute()?.name).toBe('Page');
    // 'votes' has nothing below it, so it opens as a tab of its parent 'politics'.
    expect(requested()?.data).toEqual({ siteId: 'politics', selectedStream: 'votes' });
  });

  test('lists what a site of its own has below it', async () => {
    const { requested } = await open('town');
    // 'courts' is named as a child of 'town' too, but its parent is 'news', and firstLevel asks
    // for entries whose parent is the chosen site.
    expect(names()).toEqual(['streets']);
    fireEvent.press(screen.getByText('streets'));
    expect(requested()?.data).toEqual({ siteId: 'town', selectedStream: 'streets' });
  });

  test('closes again for a site that nobody knows', async () => {
    await open('nowhere');
    expect(navigation.getCurrentRoute()?.name).toBe('Page');
    expect(console.warn).toHaveBeenCalledWith('Selected site not found in config');
  });
});
