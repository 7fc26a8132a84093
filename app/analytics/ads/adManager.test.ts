/*
 * Checks what the advert manager answers under different configurations, and which keywords a
 * request carries. The tests start the app with the state they need, then read the shared
 * `AdManager`, whose answers follow the store and the configuration. `customTargeting` turns the
 * keyword pairs into the object that the expectations look at.
 */
import { ANNA, startApp } from '../../../start/testing';
import type { ConfigDocument } from '../../core/config';
import { receiveAdvertisingId } from '../../core/deviceInfo/slice';
import { type AdConfig, adConfig, networkPrefix } from '../adConfig';
import { AnalyticsPipelineActions } from '../pipeline/actions';
import { articleKeywords } from './ArticleAd';
import { AdManager } from './adManager';
import { customTargeting } from './adParams';

/**
 * Spelled out here instead of read from `adConfig`, so a changed root there fails the tests.
 */
const root = `${networkPrefix}Halvex/Mobile-App-Zentora/`;
const testRoot = `${networkPrefix}Halvex/Mobile-App-Test/`;

// A zone is put below the root with single slashes and one at the end. The Formula One unit is a
// full path already, so the test zone leaves it alone.
test.each([
  ['/profile/Weather', `${root}profile/Weather/`, `${testRoot}profile/Weather/`],
  ['Zentora/profile/traffic', `${root}Zentora/profile/traffic/`, `${testRoot}Zentora/profile/traffic/`],
  [
    adConfig.formulaOne.results.adUnit,
    `${adConfig.formulaOne.results.adUnit}/`,
    `${adConfig.formulaOne.results.adUnit}/`,
  ],
  ['', root, testRoot],
  [undefined, root, testRoot],
])('the zone %s has the unit %s', async (zone, unit, testUnit) => {
  await startApp();
  expect(AdManager.resolveAdZone(zone)).toBe(unit);
  AdManager.loadTestAdsZone = true;
  expect(AdManager.resolveAdZone(zone)).toBe(testUnit);
  // The manager is one object for the whole file, so the flag would carry over into the tests
  // below.
  AdManager.loadTestAdsZone = false;
});

// Each list holds the sizes expected at index 0, 1 and so on. With no `ads` at all the sizes are
// still the product's own, though adverts are off; an empty `ads` replaces them and leaves none.
test.each<[string, Partial<AdConfig> | undefined, boolean, (string[] | null)[]]>([
  ['the product’s own', adConfig, true, [['300x250'], ['300x600'], ['300x250'], ['300x250'], ['300x600'], ['300x250']]],
  ['none at all', undefined, false, [['300x250'], ['300x600'], ['300x250'], ['300x250'], ['300x600'], ['300x250']]],
  ['an empty one', {}, false, [null, null]],
  ['half of it', { enabled: true, streamMrecSizes: { initial: [['300x250']] } }, true, [['300x250'], null]],
])('a configuration with %s for adverts has sizes or none, and never fails', async (_, ads, isOn, sizes) => {
  await startApp({ config: { ads } as Partial<ConfigDocument> });
  expect(AdManager.enabled).toBe(isOn);
  // The expected list also sets how many places are asked for; its own sizes are not used as
  // input.
  expect(sizes.map((_size, index) => AdManager.getMrecSizes(index))).toEqual(sizes);
  // Catches a null value as well as a missing part that was pasted into a text, such as an address
  // with "undefined" in it.
  for (const read of [
    () => AdManager.getKeywords(),
    () => AdManager.stickyBannerProps,
    () => AdManager.streamAdProps,
    () => AdManager.weatherAdProps,
    () => AdManager.weatherStream,
    () => AdManager.polarAdProps([]),
    () => AdManager.contentUrlForStream('/nowhere/'),
  ])
    expect(JSON.stringify(read())).not.toMatch(/undefined|null/);
});

const keywordsNow = () => customTargeting(AdManager.getKeywords());

test('each page view has a correlator of its own, shared by all its banners', async () => {
  const { store } = await startApp();
  const show = (pageViewUUID: string) => {
    // Moves the clock on, so that no two page views fall on the same moment.
    jest.advanceTimersByTime(10);
    store.dispatch(AnalyticsPipelineActions.screenView({ name: '', analyticsName: pageViewUUID, pageViewUUID }));
    return [keywordsNow().correlator, keywordsNow().page_view_uuid];
  };
  // The items run from left to right, so `one` is read before `two` replaces it.
  const [first, second] = [show('one'), show('two')];
  expect(first[1]).toBe('one');
  expect(second[1]).toBe('two');
  expect(second[0]).not.toBe(first[0]);
  // Reading again without a new page view must give the same correlator, or banners of one page
  // would differ.
  expect(keywordsNow().correlator).toBe(second[0]);
});

test.each([
  ['nobody', undefined, { Registered: 'n', Subscribed: 'n', user_type: 'Anonymous', PayU: 'n', lotame: '' }],
  ['a reader', {}, { user_id: `uid-${ANNA}`, Registered: 'y', Subscribed: 'n', user_type: 'Free' }],
  [
    // The first claim counts whatever its value is; the payment provider's counts only when it is true.
    'a subscriber of old',
    { zq_subscribed: false, zq_legacy_payu: false },
    { Subscribed: 'y', user_type: 'Paid', PayU: 'n' },
  ],
])('requests tell that %s is signed in', async (_, reader, expected) => {
  const { store } = await startApp({ reader });
  store.dispatch(receiveAdvertisingId({ id: 'ad-id' }));
  expect(keywordsNow()).toMatchObject(expected);
  // `toMatchObject` overlooks extra keys, so this checks that `user_id` is absent for nobody, not
  // merely empty. A reader without claims, `{}`, still counts as signed in.
  expect('user_id' in keywordsNow()).toBe(reader !== undefined);
});

test('an article’s slot tells what the article has, and its "live" stands at the place of the first', () => {
  // Has no accreditation and no breadcrumb, so `accreditation`, `section` and `breadcrumb` are
  // missing from the pairs below.
  const article = { id: '7', lockStatus: { isLocked: true }, keywords: { Topics: ['a', 'b'], People: ['c'] } };
  const pairs = articleKeywords(article as never, 'mrec1', 'https://site/a', true);
  expect(pairs).toEqual([
    ['artid', '7'],
    ['adname', 'mrec1'],
    ['pagename', 'https://site/a'],
    ['pagetype', 'article'],
    ['plenvo', 'y'],
    ['live', 'true'],
    ['YTembed', 'n'],
    ['topics', 'a'],
    ['topics', 'b'],
    ['people', 'c'],
  ]);
  // An object keeps a key where it was first set, so the later `live` replaces the value but not
  // the place.
  const targeting = customTargeting([['live', false], ['lotame', ['x', 'y']], ...pairs]);
  expect(Object.entries(targeting).slice(0, 2)).toEqual([
    ['live', 'true'],
    ['lotame', 'x,y'],
  ]);
});
