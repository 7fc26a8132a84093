/*
 * Follows links through `deepLink` in a started app and checks what each leads to: a screen, the
 * in-app browser, another app or nothing. `follow` records the addresses asked of the content
 * service and returns the actions in the short form that `told` gives them, while the spy on
 * `openURL` shows what left the app. The helpers that clean addresses and read mailed codes are
 * tested directly.
 */
import { Linking } from 'react-native';
import { deployment } from '../../../deployments';
import { builtInConfig } from '../../../start/targetConfig';
import { type SeenAction, startApp, type TestApp } from '../../../start/testing';
import { ConfigActions } from '../../core/config';
import { ArticleApi, type ArticleSummary } from '../../framework';
import { parseUrl, removeUTMTags } from './address';
import { getEmail, getOobCode } from './DeepLinkHelpers';
import { deepLink } from './deepLink';

const SITE = deployment.addresses.site.replace('http://', '');
const { stelvon } = deployment.sites;

let app: TestApp;
let opened: jest.SpyInstance;
let fetched: string[];
// The spies are set before the app starts, so nothing in its start reaches the real system calls.
beforeEach(async () => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  fetched = [];
  app = await startApp();
});

/** What an action opens, with the parameters that matter here. */
const told = ({ type, payload, mode }: SeenAction) => {
  // Sign-in requests are told by their mode, such as `SIGN_IN`, which stands beside the type and
  // not in the payload.
  if (type === 'auth/SHOW_AUTH') return mode;
  if (type === 'site/SELECT_SITE') return `site ${payload.site}`;
  if (type !== 'navigation/NAVIGATE') return undefined;
  const { url, articleSummary, selectedStream } = payload.data ?? {};
  // The first of these that is present is shown. An in-app page has its address either in the data
  // or in the nested parameters; a route with none of them is told by its name alone.
  const about = url ?? payload.options?.nestedNavigation?.params?.url ?? articleSummary?.id ?? selectedStream;
  return [payload.route, about].filter(Boolean).join(' ');
};

/**
 * `answer` is what the content service gives: an article, nothing, or an error to be thrown. The
 * address is recorded in each case, before the error.
 */
const follow = async (link: string, answer?: Partial<ArticleSummary> | Error) => {
  const fetch = async (address: string) => {
    fetched.push(address);
    if (answer instanceof Error) throw answer;
    return answer as ArticleSummary | undefined;
  };
  await deepLink(link, fetch);
  // Moves the fake clock on a second, so that actions sent after a short delay are counted too.
  jest.advanceTimersByTime(1000);
  return app.since().map(told).filter(Boolean);
};

// The expected lists keep the order of dispatch: a section first selects its site and then opens
// the home tabs. `/profile/details` has a screen of its own, while `/profile/else` falls back to
// the profile tab.
test.each([
  ['an address of a site of its own', `zentora://${SITE}/SPORT?utm_source=mail`, ['site zentorasport']],
  ['a section of a site', `${SITE}/Zentora/TopStories/`, ['site zentora', 'app/HOME zentoratopstories']],
  ['sign-in', 'https://www.zentora.example/Auth/SignIn?x=1', ['SIGN_IN', 'app/AuthDialog']],
  ['registration', 'Https://zentora.example/auth/signup', ['SIGN_UP_GENERAL', 'app/AuthDialog']],
  ['a longer path before its stem', `${SITE}/profile/details`, ['app/MyProfileDetailsScreen']],
  ['any other page of the profile', `${SITE}/profile/else`, ['app/HOME/ProfileTab']],
  ['Formula One', 'rovant.example/formulaone/results', ['app/FormulaOne/Results']],
  ['games', `${SITE}/games/sudoku`, [`app/Games https://${SITE}/games/sudoku`]],
  ['the e-editions', `${SITE}/epublications?tab=Newspapers`, ['app/Epublications']],
])('%s opens without asking the content service', async (_, link, expected) => {
  expect(await follow(link)).toEqual(expected);
  expect(fetched).toEqual([]);
});

test('an article opens with what its link lacks; any other page opens in the in-app browser', async () => {
  const article = { id: 'water-bill', title: 'The water bill' };
  expect(await follow('zentora://news.example/a?utm_source=mail&page=2#top', article)).toEqual([
    'app/Article water-bill',
  ]);
  // The service is asked for the cleaned address: the app's scheme has become `https`, the `utm_`
  // parameter is gone, and `page=2` and `#top` are kept.
  expect(fetched).toEqual(['https://news.example/a?page=2#top']);
  // None of these answers can be shown as an article, so the browser opens the cleaned address.
  // The tag goes in capitals too.
  for (const answer of [undefined, [] as never, { id: '00000000-0000-0000-0000-000000000000-7' }]) {
    expect(await follow('news.example/b?UTM_source=x', answer)).toEqual(['app/WebBrowser https://news.example/b']);
  }
  const raw = 'https://news.example/c?utm_source=mail';
  // When the lookup fails, a web link reaches the browser just as it came, tag included. One in
  // the app's own scheme has to be turned into a web address first, and loses the tag with it.
  expect(await follow(raw, new Error('offline'))).toEqual([`app/WebBrowser ${raw}`]);
  expect(await follow(raw.replace('https', 'zentora'), new Error('offline'))).toEqual([
    'app/WebBrowser https://news.example/c',
  ]);
});

test('a gift opens its article; one that has run out opens the article as anyone sees it', async () => {
  const article = { id: 'gift', title: 'A gift' };
  const asked = jest.spyOn(ArticleApi, 'getGiftedArticle');
  const data = (answer: object) => asked.mockResolvedValue({ data: answer } as never);
  jest.spyOn(ArticleApi, 'getArticleByPermatitle').mockResolvedValue({ ...article, id: 'cut' } as never);
  // A gift needs more asynchronous steps than `follow` waits for, so the remaining timers are run
  // and the later actions added to the first ones.
  const opens = async () => {
    const atOnce = await follow('https://news.example/giftedarticle/a%2Fb?from=/elsewhere');
    await jest.runAllTimersAsync();
    return [...atOnce, ...app.since().map(told).filter(Boolean)];
  };
  data({ article });
  expect(await opens()).toEqual(['app/Article gift']);
  // The token is decoded, `a%2Fb` to `a/b`, and the slash in the query does not count as part of
  // the path.
  expect(asked).toHaveBeenCalledWith('a/b', 2);
  // An answer without `article` gives only a `permatitle`, by which the ordinary article, here
  // `cut`, is fetched.
  data({ giftedArticleData: { permatitle: 'a-gift' } });
  expect(await opens()).toEqual(['app/Article cut']);
});

test('telephone links and the pages that belong elsewhere leave the app', async () => {
  expect(await follow('TEL:021 555 0143')).toEqual([]);
  expect(await follow(`${stelvon}/anything`)).toEqual([]);
  // The scheme is recognised in capitals and passed on as written; only the blanks of the number
  // are taken out.
  expect(opened.mock.calls).toEqual([['TEL:0215550143'], [`${stelvon}/anything`]]);
});

/**
 * A lone `%` is a malformed escape on which `decodeURIComponent` throws, so the link must get
 * through without being decoded.
 */
const long = `https://news.example/${'a'.repeat(1000)}?q=${'%'.repeat(1000)}`;

// An empty list means that no screen opens. Several of these links contain `http`, so looking for
// that word is not enough, and URL parsers drop the blank and the line break of the disguised
// script. The host with a port must not have `stelvon.example` taken for a scheme.
test.each([
  ['a script', 'javascript:alert("http")', []],
  ['a script in disguise', ' java\nscript:http://x', []],
  ['a page written into the link', 'data:text/html,<script src=http://x></script>', []],
  ['a file', 'file:///etc/passwd', []],
  ['another app', 'market://details?id=http', []],
  ['only a scheme', 'zentora://', []],
  ['nothing', '', []],
  ['a host with a port', 'stelvon.example:8080/a', ['app/WebBrowser https://stelvon.example:8080/a']],
  ['broken escapes', `https://news.example/%E0%A4%A?x=%`, ['app/WebBrowser https://news.example/%E0%A4%A?x=%']],
  ['a thousand characters', long, [`app/WebBrowser ${long}`]],
  ['an address that is none', 'https://[', ['app/WebBrowser https://[']],
  ["one in the app's own scheme", 'zentora://[', ['app/WebBrowser zentora://[']],
  [
    'a promotion without a code',
    'https://news.example/subscription/promotion/',
    ['app/SubscribeDialog/SubscribeEnterPromoCode'],
  ],
  ['a gift without a token', 'https://news.example/giftedarticle/', []],
])('%s runs nothing and leaves the system alone', async (_, link, expected) => {
  expect(await follow(link)).toEqual(expected);
  expect(opened).not.toHaveBeenCalled();
});

test('links are cleaned without losing anything else', () => {
  expect(parseUrl('Http://site.example/x')).toBe('http://site.example/x');
  expect(parseUrl('site.example')).toBe('https://site.example/');
  // Parsing puts the host in lower case and adds the slash, and a query left empty loses its
  // question mark.
  expect(removeUTMTags('https://A.example?utm_a=1')).toBe('https://a.example/');
  // The query is cut at each `&` and joined again as text. Going through `URLSearchParams` would
  // turn `%20` into `+` and `c` into `c=`.
  expect(removeUTMTags('https://a.example/?b=%20&UTM_x=1&c#d')).toBe('https://a.example/?b=%20&c#d');
});

test('the code of a mailed link is read unless it comes first', () => {
  const mailed = 'https://id.example/action?mode=verifyEmail&oobCode=abc&email=a%40b.example';
  expect([getOobCode(mailed), getEmail(mailed)]).toEqual(['abc', 'a@b.example']);
  expect(getOobCode('https://id.example/action?oobCode=abc')).toBeUndefined();
});

// The bypass list wins over the patterns for opening outside. A broken pattern in it matches
// nothing, and the page leaves the app as before.
test.each([
  ['keeps in the app stays, whatever else it says', ['stelvon'], [`app/WebBrowser ${stelvon}/x`]],
  ['would open outside still does with a broken pattern beside its own', ['*.stelvon'], []],
])('a page that the configuration %s', async (_, bypassOpenExternally, inApp) => {
  const deeplink = { ...builtInConfig.deeplink, bypassOpenExternally };
  app.dispatch(ConfigActions.configFetchedFulfilled({ ...builtInConfig, deeplink }));
  // Discards the actions of the configuration change, so that `follow` reports those of the link
  // alone.
  app.since();
  expect(await follow(`${stelvon}/x`)).toEqual(inApp);
  expect(opened).toHaveBeenCalledTimes(inApp.length ? 0 : 1);
});
