/*
 * Checks how a web address is matched to a view and how that view is drawn. The manager is one
 * shared object: the imported registrations fill it, and the tests add to it and never clear it,
 * so their order matters.
 */
import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { deployment } from '../../deployments';
import { startApp } from '../../start/testing';
import { URLViewManager } from './URLViewManager';
import '../../start/screens/URLViewRegistrations';
import '../../start/screens';

// Keys are stored in lower case, so `Test.example/Path/` also answers to `TEST.example/path/`.
beforeAll(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  URLViewManager.registerEntry('Test.example/Path/', { viewType: 'page' });
  URLViewManager.registerEntry('/query/?a=1', { viewType: 'query' });
});

beforeEach(() => startApp());

const site = deployment.addresses.site;

// With `?b=2` the whole address is not registered, but host and path alone are. `/query/?a=1`
// names no host and so fits any. Sections and e-editions need the imported registrations.
test.each([
  ['a registered address in any letter case', 'TEST.example/path/', 'page'],
  ['with a scheme and a query of its own', 'https://test.example/path/?b=2', 'page'],
  ['a registered path on any host', 'https://other.example/query/?a=1', 'query'],
  ['a section of the site tree', `${site}/Zentora/TopStories/`, 'category'],
  ['a market page', `${deployment.sites.mercora}/Markets/Equities/`, 'category'],
  ['the e-editions', `${site}/e-Editions/`, 'e-Editions'],
  ["a sister title's e-editions", `${deployment.sites.gravelo}/gravelo/epublikasies`, 'e-Editions'],
  ['an article that no stream holds', `${site}/news/a-story-20261226`, 'webview'],
  ['any other page', 'news.example/x', 'webview'],
  ['no address', 'https://[', 'error'],
])('%s has its view', async (_, address, viewType) => {
  expect((await URLViewManager.resolveEntry(address)).viewType).toBe(viewType);
});

// Leaves just the two kinds made up above. It must run before the next test, which gives `page` a
// factory.
test('every kind of view that an address is registered for can be drawn', () => {
  const kinds = [...URLViewManager.urlMap.values()].map(({ viewType }) => viewType);
  expect(kinds.filter((kind) => !URLViewManager.viewFactories[kind])).toEqual(['page', 'query']);
});

test('a view is loaded once, when it is first drawn', () => {
  const load = jest.fn(() => ({ url }: { url: string }) => <Text>{url}</Text>);
  URLViewManager.registerSimpleView('page', load);
  expect(load).not.toHaveBeenCalled();
  // Two draws with different properties share the one loaded component.
  for (const url of ['one', 'two']) {
    render(URLViewManager.viewFactories.page?.('page', { key: url, url }) as ReactElement);
    expect(screen.getByText(url)).toBeTruthy();
  }
  expect(load).toHaveBeenCalledTimes(1);
});
