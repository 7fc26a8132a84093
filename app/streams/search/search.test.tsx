/*
 * Drives the search field as a reader would, with the search requests held back so that each test
 * decides when and in which order they are answered. `open` renders the screen, `type` and `pause`
 * bring a search about, and `answer` settles a request by its place in `held`. The expectations
 * compare the texts sent, the queries logged and what stands on the screen.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type HeldRequest, network, startApp, wait } from '../../../start/testing';
import { ArticleStreamActions } from '../state/actions';
import { articles } from '../testing';
import { ArticleSearch } from './ArticleSearch';
import { SEARCH_STREAM } from './descriptor';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // The list counts as being in front throughout these tests.
  useIsFocused: () => true,
}));

/** The list asks one turn after it has the new text. */
const pause = async () => {
  // Covers the field's pause of 750 ms and the handover of 10.
  await wait(760);
  await wait(20);
};
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('search input'), text);

let held: HeldRequest[];
/**
 * The texts in the order they were asked for, which is also the numbering that `answer` uses.
 */
const asked = () => held.map(({ body }) => (body as { searchTerm: string }).searchTerm);
const answer = async (at: number, ...ids: string[]) => {
  await held[at]?.answer({ data: { items: articles(...ids) } });
  await wait(20);
};

beforeEach(() => {
  for (const method of ['warn', 'error'] as const) jest.spyOn(console, method).mockImplementation(() => {});
  held = network.hold('POST /v2/search');
});

const open = async () => {
  const app = await startApp({ config: { inFocusStream: { name: '', type: 'none' } } });
  const view = app.render(<ArticleSearch navigation={{ addListener: () => () => {} }} />);
  await wait(20);
  // Gathers the logged search texts; an empty array makes `flatMap` leave out every other action.
  const queries = () =>
    app.seen.flatMap(({ payload }) =>
      payload?.analyticsName === 'search_query' ? [payload.analyticsParams.query] : [],
    );
  return { ...view, queries, dispatch: app.dispatch };
};

test('only a text that stands still is searched for, and the reader sees that it is', async () => {
  const { queries } = await open();
  expect(screen.getByText('Search for an article')).toBeTruthy();
  for (const text of ['s', 'st', 'storm']) {
    type(text);
    expect(screen.getByText('Searching for results')).toBeTruthy();
    // 700 ms fall short of the pause, so each new text starts the wait again: 2100 ms pass without
    // a request.
    await wait(700);
  }
  expect(asked()).toEqual([]);
  await pause();
  expect([asked(), queries()]).toEqual([['storm'], ['storm']]);
  expect(screen.getByText('Searching for results')).toBeTruthy();
  await answer(0, '1');
  expect(screen.getByText('Story 1')).toBeTruthy();
});

test('older results stay until the new ones come, and a late answer to an older text is dropped', async () => {
  await open();
  const search = async (text: string) => {
    type(text);
    await pause();
  };
  await search('rugby');
  await answer(0, 'rugby');
  await search('storm');
  await search('storm at sea');
  expect(screen.getByText('Story rugby')).toBeTruthy();
  // The requests are 0 for "rugby", 1 for "storm" and 2 for "storm at sea". The newest is answered
  // first, so the answer to "storm" comes too late and must not replace it.
  await answer(2, 'sea');
  await answer(1, 'storm');
  expect(screen.getByText('Story sea')).toBeTruthy();
  expect(screen.queryByText('Story storm')).toBeNull();

  fireEvent.press(screen.getByLabelText('cancel search'));
  await pause();
  expect(screen.getByText('Search for an article')).toBeTruthy();
  // The emptied field has sent no fourth request.
  expect(asked()).toHaveLength(3);
});

// Characters with a meaning in addresses, a very long text and a lone space all have to arrive
// unchanged. The space counts as a search term because nothing trims it.
test.each(['%/?#', 'x'.repeat(2000), ' '])('"%.5s" is searched for as it was typed', async (text) => {
  await open();
  type(text);
  await pause();
  expect(asked()).toEqual([text]);
  await answer(0);
  expect(screen.getByText('No search results found')).toBeTruthy();
});

test('a search that fails offers to try again, and does not read as nothing found', async () => {
  await open();
  type('storm');
  await pause();
  await held[0]?.answer('no connection');
  await wait(20);
  expect(screen.queryByText('No search results found')).toBeNull();
  fireEvent.press(screen.getByText('Retry'));
  await wait(20);
  expect(screen.getByText('Searching for results')).toBeTruthy();
  // The retry is a request of its own, hence the second place.
  await answer(1, '1');
  expect(screen.getByText('Story 1')).toBeTruthy();

  type('storm at sea');
  await pause();
  // This request is left unanswered. After 30 seconds the older results have gone and the list
  // offers a retry.
  await wait(30_000);
  expect(screen.queryByText('Story 1')).toBeNull();
  expect(screen.getByText('Retry')).toBeTruthy();
});

test('where nothing was searched for, the failure of another search says nothing', async () => {
  const { dispatch } = await open();
  // The failure is sent straight to the stream that all searches share, while this field is still
  // empty.
  act(() => void dispatch(ArticleStreamActions.streamRefreshReceived(SEARCH_STREAM, [], true)));
  expect(screen.getByText('Search for an article')).toBeTruthy();
});

test('a search that has not begun ends with the screen', async () => {
  const { unmount } = await open();
  type('storm');
  // Unmounting falls within the 750 ms, so the timer is cleared before it can search.
  unmount();
  await pause();
  expect(asked()).toEqual([]);
});
