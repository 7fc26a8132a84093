/*
 * Runs the section pager against a real store with six made-up sections, and checks which pages
 * are mounted, which page changes reach the store, and how debug taps are counted. A test resolver
 * and a plain text view stand in for the app's own pages, so mounted pages can be read from the
 * screen.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { startApp, wait } from '../../../start/testing';
import type { Sitemap } from '../../core/config';
import { URLViewManager } from '../../navigation';
import { ContentTabConstants, selectSite, setIndex } from '../site/slices';
import { ContentStreamsTabView } from './ContentStreamsTabView';
import { countDebugTap } from './debugTaps';

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});

/**
 * The default outlasts both the 150 milliseconds before a change is told and the 400 before
 * neighbours are exchanged.
 */
const rest = (milliseconds = 1000) => wait(milliseconds);
const names = ['Zero', 'One', 'Two', 'Three', 'Four', 'Five'];
const data = names.map((name) => ({
  id: name,
  name,
  url: `/${name}/`,
  contentUrl: `test.example/${name}`,
  parent: 'a',
}));
URLViewManager.registerEntryResolver(({ host, pathname }) => {
  if (host !== 'test.example') return undefined;
  // A throwing resolver makes this page end in the error view, which has no text beginning with
  // "page".
  if (pathname === '/three') throw new Error('unreadable');
  return { viewType: 'test', props: { name: pathname } };
});
const TestPage = ({ name, active }: { name: string; active: boolean }) => (
  <Text>{`page ${name}${active ? ' active' : ''}`}</Text>
);
URLViewManager.registerSimpleView('test', () => TestPage);

const start = async () => {
  const app = await startApp();
  app.render(<ContentStreamsTabView data={data as unknown as Sitemap[string][]} />);
  await rest();
  // Hidden pages count as well. Cutting six characters removes "page /", so "page /zero active"
  // becomes "zero active".
  const mounted = () =>
    screen.getAllByText(/^page/, { includeHiddenElements: true }).map(({ props }) => String(props.children).slice(6));
  return { ...app, mounted };
};

test('the shown page and its neighbours are mounted, no others', async () => {
  const { store, seen, mounted } = await start();
  expect(mounted()).toEqual(['zero active', 'one']);
  fireEvent.press(screen.getByRole('tab', { name: 'TWO' }));
  await rest();
  // The third page's address can't be read: it stands there with its message.
  expect(mounted()).toEqual(['one', 'two active']);
  act(() => void store.dispatch(setIndex(5)));
  // Right after a far jump the new page is drawn while some old ones still stand.
  expect(mounted().length).toBeLessThanOrEqual(3);
  await rest();
  expect(mounted()).toEqual(['four', 'five active']);
  // An index beyond the last section falls back to the first.
  act(() => void store.dispatch(setIndex(99)));
  await rest();
  expect(mounted()).toEqual(['zero active', 'one']);
  // The press is the one change that the pager reports; selections set in the store aren't sent
  // back to it.
  const changes = seen.filter(({ type }) => type === ContentTabConstants.PAGE_CHANGE);
  expect(changes.map(({ payload }) => payload)).toEqual([{ toPage: 2, fromPage: 0, swipe: true }]);
});

test('a page that was opened just before the site changed turns no page of the new site', async () => {
  const { store, typesSeen } = await start();
  fireEvent.press(screen.getByRole('tab', { name: 'TWO' }));
  // Comes before the delayed report of the press, which is then dropped because the current site
  // is another one.
  act(() => void store.dispatch(selectSite('brisel')));
  await rest();
  expect(typesSeen()).not.toContain(ContentTabConstants.PAGE_CHANGE);
});

// The tenth tap at exactly 10,000 still counts. At 10,500 it is late and closes the window, so the
// tap at 10,600 begins a new count at one.
test.each<[string, number[], boolean[]]>([
  ['ten taps within ten seconds', [0, 1, 2, 3, 4, 5, 6, 7, 8, 10_000], [true]],
  ['a late tenth, and nothing counted on from it', [0, 1, 2, 3, 4, 5, 6, 7, 8, 10_500, 10_600], [false, false]],
])('debug screen: %s', (_, taps, expected) => {
  const results = taps.map((time) => countDebugTap(time));
  // Looks at the results from the tenth tap on.
  expect(results.slice(9)).toEqual(expected);
});
