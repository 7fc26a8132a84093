import { Linking } from 'react-native';
import { network, type SeenAction, startApp, wait } from '../../../start/testing';
import { Events } from '../../core';
import { NavigationReady } from '../actions';
import { RouteNames } from '../routeNames';
import { deepLink } from './deepLink';

const ARTICLE = 'GET /v2/redacted/articles/url';

/** What the system knows of links: the one that started the app, and who listens for the next. */
const system = { launchLink: null as string | null, listeners: new Set<(event: { url: string }) => void>() };

beforeEach(() => {
  for (const method of ['warn', 'log'] as const) jest.spyOn(console, method).mockImplementation(() => {});
  Object.assign(system, { launchLink: null, listeners: new Set() });
  jest.spyOn(Linking, 'getInitialURL').mockImplementation(async () => system.launchLink);
  jest.spyOn(Linking, 'addEventListener').mockImplementation((_, listener) => {
    system.listeners.add(listener);
    return { remove: () => system.listeners.delete(listener) } as never;
  });
  // The article takes its address as its id, so `opened` can tell by the id which link led to it.
  network.answer(ARTICLE, ({ query }) => ({ data: { id: query.url, title: 'A story' } }));
});
afterEach(() => jest.restoreAllMocks());

/**
 * Looking up the article is asynchronous, so the actions are complete only after the wait.
 */
const tap = async (url: string) => {
  for (const listener of system.listeners) listener({ url });
  await wait();
};
const opened = (actions: SeenAction[]) =>
  actions
    .filter(({ type, payload }) => type === RouteNames.NAVIGATE && payload.route === RouteNames.Article)
    .map(({ payload }) => [payload.data.articleSummary.id.replace('https://news.example/', ''), payload.options]);
const outside = expect.objectContaining({ isFromOutside: true });

test('an app that the system draws anew opens links again, and the one that started it only once', async () => {
  system.launchLink = 'https://news.example/launch';
  const app = await startApp({ ready: true });
  expect(opened(app.seenAtStart)).toEqual([['launch', outside]]);

  const drawAnew = async () => {
    // Shutdown removes the listener. Links are received again only when the navigator next reports
    // that it is ready, hence the dispatch below.
    Events.emit(Events.SHUTDOWN, {});
    expect(system.listeners.size).toBe(0);
    app.dispatch(NavigationReady());
    await wait();
  };
  // The system still gives the same launch link, which is remembered and skipped, so only `next`
  // opens.
  await drawAnew();
  await tap('https://news.example/next');
  expect(opened(app.since())).toEqual([['next', outside]]);

  // A launch link that differs from the remembered one does open. The count of 1 shows that
  // drawing anew twice has not piled up listeners.
  system.launchLink = 'https://news.example/other-launch';
  await drawAnew();
  expect([opened(app.since()), system.listeners.size]).toEqual([[['other-launch', outside]], 1]);
});

test('a gift from outside closes the dialogs too; a link that is pressed in the app does not', async () => {
  const app = await startApp({ ready: true });
  network.answer(/giftedarticle/, { data: { article: { id: 'gift', title: 'A gift' } } });
  await tap('https://news.example/giftedarticle/a');
  // Called directly, as for a link inside the app, without the opener that marks a request as
  // coming from outside.
  await deepLink('https://news.example/pressed');
  expect(opened(app.since())).toEqual([
    ['gift', outside],
    ['pressed', expect.not.objectContaining({ isFromOutside: true })],
  ]);
});
