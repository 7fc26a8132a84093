/*
 * Checks the product's built-in configuration as a whole: that ids used in one part exist in
 * another, and that its patterns accept and refuse the right texts. The bare import comes first
 * for its side effect, because the platform constants start as an empty object and are read below
 * while this module loads.
 */
import '../../../../product';
import { deployment } from '../../../../deployments';
import { builtInConfig } from '../../../../start/targetConfig';
import { PlatformConstants } from '..';

const { sitemap, discover, deeplink, deeplinkUrlMap, validationRegex, games } = builtInConfig;
/**
 * Read at module level because test.each needs its table before any test or hook runs.
 */
const { siteBaseUrl, articleMatchers, style } = PlatformConstants.instance;

test('every home tab, Discover tile and mapped address leads to a row of the site tree', () => {
  const tiles = discover.flatMap(({ items }) => items).filter(({ type }) => type === 'site' || type === 'category');
  const named = [
    ...Object.values(sitemap).flatMap(({ children }) => children),
    // Home finds a tab whatever its case.
    ...tiles.flatMap(({ data }) => [data?.value.toLowerCase(), data?.parent ?? 'zentora']),
    ...Object.values(deeplinkUrlMap).map(({ siteId }) => siteId),
  ];
  // Comparing the list of wrong ids with an empty one makes a failure print them. A tile without a
  // value counts as wrong too.
  expect(named.filter((id) => !id || !Object.hasOwn(sitemap, id))).toEqual([]);
  // Look-ups put ids in lower case first, so a capital in a key would make its row unreachable. A
  // publication's section names are only lowered, so a space or hyphen in one is caught here.
  expect(Object.keys(sitemap).filter((id) => !/^[a-z0-9]+$/.test(id))).toEqual([]);
});

test.each([
  ['/', 'zentora'],
  ['/business/', 'zentorabusiness'],
  ['/zentora/sport/', 'zentorasport'],
  ['/zentora/brisel/', 'brisel'],
  ['/vitorin/', 'zentoralifehealth'],
])('%s on the product’s site opens the site %s', (path, siteId) => {
  // Keys of the map are host and path without scheme. The optional step turns a missing key into a
  // failed comparison that shows undefined, not a thrown error.
  expect(deeplinkUrlMap[`${new URL(siteBaseUrl).host}${path}`]?.siteId).toBe(siteId);
});

test('a nested site and its first tab are one stream', () => {
  // The home site is left out because its first tab has an address of its own,
  // /zentora/topstories/mobile/.
  const nested = Object.values(sitemap).filter(({ type, id }) => type === 'site' && id !== 'zentora');
  for (const { url, contentUrl, children } of nested)
    expect(sitemap[children[0] ?? '']).toMatchObject({ url, contentUrl });
});

test.each([
  ['shared', `${builtInConfig.privacyPolicy}`, false],
  ['shared', `${deployment.sites.stelvon}/any/page`, true],
  ['ios', `${siteBaseUrl}/subscription/promotion/SPRING`, true],
  ['android', `${siteBaseUrl}/subscription/promotion/SPRING`, false],
  ['shared', `${siteBaseUrl}/zentora/news/rain-20260105`, false],
] as const)('on %s devices, %s opens outside the app: %s', (device, address, isOutside) => {
  // Only the list of the named device is tried, without the shared one, so the android row shows
  // that promotions are absent from that list alone.
  expect(deeplink.openExternally[device].some((pattern) => new RegExp(pattern).test(address))).toBe(isOutside);
});

test.each([
  [`${siteBaseUrl}/zentora/news/rain-in-kleinrivier-20260105`, true],
  [`${siteBaseUrl.toUpperCase()}/zentora/rain-20260105?isapp=true`, true],
  [`${siteBaseUrl}/zentora/news/rain-in-kleinrivier`, false],
  ['https://elsewhere.example/zentora/rain-20260105', false],
])('%s is an article of the site: %s', (address, isArticle) => {
  // The patterns are shared between the rows. With a g or y flag, test() would remember its
  // position and the result would depend on the row before.
  expect(articleMatchers.some((pattern) => pattern.test(address))).toBe(isArticle);
});

// The refused passwords lack a capital, a small letter and a digit, or length: 'Abcdef1' has seven
// characters. 'Abcdefg,' passes with a comma in place of the digit. The long address has a host
// label of 64 characters, one over the limit of DNS.
test.each([
  ['email', 'jan@mail.example', true],
  ['email', 'jan@mail', false],
  ['email', `jan@${'a'.repeat(64)}.example`, false],
  ['password', 'Abcdefgh1', true],
  ['password', 'abcdefgh1', false],
  ['password', 'ABCDEFGH', false],
  ['password', 'Abcdef1', false],
  ['password', 'Abcdefg,', true],
] as const)('as %s, "%s" is accepted: %s', (field, text, isAccepted) => {
  expect(new RegExp(validationRegex[field]).test(text)).toBe(isAccepted);
});

test('a site colours its header, and what it leaves open stays as everywhere', () => {
  const { header, headerForSite } = style;
  const coloured = headerForSite(sitemap.brisel);
  expect(coloured).toMatchObject({ headerStyle: { backgroundColor: '#de2830' }, headerTintColor: '#FFFFFF' });
  // A text in place of a row has no colours to offer, so the standard header must come back
  // unchanged.
  expect(headerForSite('Zentora' as never)).toEqual(header);
  expect(games.publicUrls).toHaveLength(14);
});
