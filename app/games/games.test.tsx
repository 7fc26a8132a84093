import { act, screen } from '@testing-library/react-native';
import { useImperativeHandle } from 'react';
import { deployment } from '../../deployments';
import { startApp, type TestApp, wait } from '../../start/testing';
import { WebBrowser } from '../article/ui';
import { updateAppState } from '../core';
import type { ConfigDocument } from '../core/config';
import { startAddress } from './addresses';
import { GamesScreen } from './GamesScreen';

const mockReload = jest.fn();
const mockUseHandle = useImperativeHandle;
// Jest lifts this call above the constants and lets its factory use outer names only if they begin
// with "mock". They are read when the view is drawn, by which time they are set.
jest.mock('../../platform/webView', () => ({
  WebView: ({ ref }: { ref: never }) => mockUseHandle(ref, () => ({ reload: mockReload })) ?? null,
}));

const { site } = deployment.addresses;
const GAMES = 'https://www.zentora.test/zentora/games';

test.each([
  [undefined, ''],
  ['http://zentora.test/Zentora/GAMES/quiz?Day=1', '/quiz?Day=1'],
  [`${site}/games/quiz`, '/quiz'],
  [`${GAMES}-of-chance`, ''],
  [`https://elsewhere.test/?to=${GAMES}/quiz`, ''],
])('the link %s begins at the games address and "%s"', (link, rest) => {
  expect(startAddress(GAMES, link)).toBe(GAMES + rest);
});

const offers = (app: TestApp) =>
  app.payloadsOf('navigation/NAVIGATE').filter(({ options }) => options?.feature === 'GAMES').length;
const open = async (app: TestApp, path?: string) => {
  app.renderScreen(GamesScreen, { params: { url: path && `${site}/zentora/games${path}` } });
  await wait(1000);
};

// "/quiz" is public only as spelled, so "/quiz/" asks for a subscription. Two taps give two offers
// because the screen lowers its wish for an offer after each one.
test.each([
  ['registered', '/quiz', 0],
  ['registered', '/quiz/', 2],
  ['subscriber', '/quiz/', 0],
] as const)('a %s reader who taps %s twice gets %i offers', async (reader, path, count) => {
  const app = await startApp({ reader });
  await open(app);
  const tap = () =>
    act(() =>
      expect(screen.UNSAFE_getByType(WebBrowser).props.isCTACheck(`${site}/zentora/games${path}`)).toBe(count > 0),
    );
  tap();
  tap();
  expect(offers(app)).toBe(count);
});

// Without an address the check runs on "", which begins with the empty `url` and is in no public
// list, so it counts as a page for subscribers.
test.each([
  ['a link to a page for subscribers', {}, '/archive'],
  ['a record without an address', { games: {} as ConfigDocument['games'] }, undefined],
])('%s leads to the offer at once', async (_, config, path) => {
  const app = await startApp({ config });
  await open(app, path);
  expect(offers(app)).toBe(1);
});

test('a return from the background reloads the page once', async () => {
  const app = await startApp();
  await open(app);
  app.dispatch(updateAppState({ previous: 'background', current: 'active' }));
  await wait(1000);
  expect(mockReload).toHaveBeenCalledTimes(1);
  // Leaving runs the clean-up that reports the screen as closed; the reload flag was already
  // lowered by the reload itself.
  screen.unmount();
  expect(app.getState().auth.gamesScreen).toEqual({ isOnGamesScreen: false, shouldReloadGamesWebview: false });
});
