/*
 * Runs mayLoad through a table of page requests and checks both its answer and which way out it
 * chose for the address. The navigation functions are mocks, so nothing is opened; ask sends one
 * request and returns the answer followed by the names of the mocks that were called. A row gives
 * a title, the expected list, the address, the kind of navigation and, where needed, rules that
 * override the defaults.
 */
import '../../../product';
import { deployment } from '../../../deployments';
import { device } from '../../../platform/device';
import { openApp } from '../../navigation';
import { deepLink, SiteDeepLink } from '../../navigation/links';
import { mayLoad } from './requests';

jest.mock('../../navigation', () => ({ openApp: jest.fn() }));
jest.mock('../../navigation/links', () => ({ deepLink: jest.fn(), SiteDeepLink: jest.fn() }));

// On Android mayLoad also passes an address to deepLink when the kind is 'other', which two rows
// expect.
beforeAll(() => {
  device.os = 'android';
});

const { site } = deployment.addresses;
const games = 'https://games.example/play/';
const outside = 'https://elsewhere.example/';

type Asked = Parameters<typeof mayLoad>[0];

const ask = (url: string, navigationType: 'click' | 'other', more: Partial<Asked> = {}) => {
  // Calls left over from an earlier row would otherwise show up among this row's names.
  jest.clearAllMocks();
  // This address must match no article pattern, or mayLoad would return true before it looked at a
  // single rule.
  const source = { uri: 'https://start.example/' };
  const loads = mayLoad({
    request: { url, navigationType },
    source,
    isFirst: false,
    isGoingBack: false,
    ...more,
  });
  const taken = { app: deepLink, system: openApp, site: SiteDeepLink };
  return [
    loads,
    ...Object.entries(taken).flatMap(([name, take]) => (jest.mocked(take).mock.calls.length ? [name] : [])),
  ];
};

test.each<[string, unknown[], string, 'click' | 'other', Partial<Asked>?]>([
  ['an article’s page keeps its links', [true], outside, 'click', { source: { uri: `${site}/news/story-20261226` } }],
  ['a step back loads', [true], outside, 'click', { isGoingBack: true }],
  ['a link to the product’s site becomes a screen', [false, 'app'], `${site}/sport/`, 'click'],
  ['a link elsewhere goes to the system', [false, 'system'], outside, 'click'],
  ['what the page does by itself loads, and the app may have a screen for it', [true, 'app'], outside, 'other'],
  ['the caller has the last word', [false, 'app'], outside, 'other', { onNavigationRequest: () => false }],
  ['a confined page moves within its bounds', [true], `${games}sudoku`, 'click', { restrictedNavUrl: games }],
  [
    'the rest of its site is the app’s',
    [false, 'site'],
    'https://games.example/help',
    'click',
    { restrictedNavUrl: games },
  ],
  [
    'a call to action takes an address’s place',
    [false],
    `${games}paid`,
    'click',
    { restrictedNavUrl: games, isCTACheck: () => true },
  ],
  [
    'but not the first one’s',
    [true],
    `${games}paid`,
    'click',
    { restrictedNavUrl: games, isCTACheck: () => true, isFirst: true },
  ],
])('%s', (_, expected, ...given) => {
  expect(ask(...given)).toEqual(expected);
});
