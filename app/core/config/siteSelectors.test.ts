/*
 * Runs the site look-ups against the product's built-in tree, with a state cut down to the two
 * slices they read. The bare import comes first for its side effect, since the default id is taken
 * from constants that start empty.
 */
import '../../../product';
import { builtInConfig } from '../../../start/targetConfig';
import type { RootState } from '../types';
import { getCurrentSite, getPrimarySiteByName, getSiteById, getSiteByName, toTitleCase } from '.';
import { storeDefaults } from './storeDefaults';

/**
 * No row has the id 'gone', so this state also serves the fallback of the current site.
 */
const state = { config: builtInConfig, site: { selected: 'gone' } } as unknown as RootState;

test.each([
  ['zentorasport', 'zentorasport'],
  ['Zentora', 'zentora'],
  ['', 'zentora'],
  [undefined, 'zentora'],
  ['constructor', 'zentora'],
  ['__proto__', 'zentora'],
])('the site with the id %p is %s', (id, found) => {
  // Ids are matched exactly: 'Zentora' is no key and arrives at zentora only as the default. The
  // last two names exist on plain objects through their prototype.
  expect(getSiteById(state, id).id).toBe(found);
});

test('a selected site that a new tree leaves out gives way to the home site', () => {
  expect(getCurrentSite(state).id).toBe('zentora');
  expect(getCurrentSite({ ...state, config: storeDefaults })).toBeUndefined();
});

test('names are found in the order of the tree, and primary ones among top-level sites alone', () => {
  expect(getSiteByName(state, 'top stories').id).toBe('zentoratopstories');
  // Every row of this name has a parent, so the search among top-level sites ends at the default.
  expect(getPrimarySiteByName(state, 'top stories').id).toBe('zentora');
  expect(getPrimarySiteByName(state, 'BRISEL').id).toBe('brisel');
  expect(getPrimarySiteByName(state, undefined).id).toBe('zentora');
});

test.each([
  ['water bill', 'Water Bill'],
  ['the McKenzie  file ', 'The McKenzie  File '],
  ['water\tbill', 'Water\tbill'],
  [' water bill', ' water bill'],
  ['', ''],
])('%p as a title is %p', (text, title) => {
  // Only a space starts a new word, a tab does not, and letters after the first keep their case.
  expect(toTitleCase(text)).toBe(title);
});
