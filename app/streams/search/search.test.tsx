import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { ArticleApi, type ArticleSummary } from '../../framework';
import { articles, startStore } from '../testStore';
import { ArticleSearch } from './ArticleSearch';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

const later = (milliseconds = 0) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
/** The list asks one turn after it has the new text. */
const pause = async () => {
  await later(760);
  await later(20);
};
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('search input'), text);

let asked: { query: string; page?: number; answer: (...ids: string[]) => Promise<void>; fail: () => Promise<void> }[];

beforeEach(() => {
  jest.useFakeTimers();
  for (const method of ['warn', 'error'] as const) jest.spyOn(console, method).mockImplementation(() => {});
  asked = [];
  jest.spyOn(ArticleApi, 'search').mockImplementation((query, page) => {
    if (!query) return Promise.resolve([]);
    return new Promise<ArticleSummary[]>((resolve, reject) => {
      const settled = (settle: () => void) => {
        settle();
        return later(20);
      };
      asked.push({
        query,
        page,
        answer: (...ids) => settled(() => resolve(articles(...ids))),
        fail: () => settled(() => reject(new Error('Network Error'))),
      });
    });
  });
});
afterEach(() => jest.useRealTimers());

const open = async () => {
  const started = startStore({ inFocusStream: { name: '', type: 'none' } });
  const view = render(
    <Provider store={started.store}>
      <ArticleSearch navigation={{ addListener: () => () => {} }} />
    </Provider>,
  );
  await later(20);
  const queries = () =>
    started.seen.flatMap(({ payload }) =>
      payload?.analyticsName === 'search_query' ? [payload.analyticsParams.query] : [],
    );
  return { ...view, queries };
};

test('only a text that stands still is searched for, and the reader sees that it is', async () => {
  const { queries } = await open();
  expect(screen.getByText('Search for an article')).toBeTruthy();
  for (const text of ['s', 'st', 'storm']) {
    type(text);
    expect(screen.getByText('Searching for results')).toBeTruthy();
    await later(700);
  }
  expect(asked).toEqual([]);
  await pause();
  expect([asked.map(({ query }) => query), queries()]).toEqual([['storm'], ['storm']]);
  expect(screen.getByText('Searching for results')).toBeTruthy();
  await asked[0]?.answer('1');
  expect(screen.getByText('Story 1')).toBeTruthy();
});

test('older results stay until the new ones come, and a late answer to an older text is dropped', async () => {
  await open();
  const search = async (text: string) => {
    type(text);
    await pause();
  };
  await search('rugby');
  await asked[0]?.answer('rugby');
  await search('storm');
  await search('storm at sea');
  expect(screen.getByText('Story rugby')).toBeTruthy();
  await asked[2]?.answer('sea');
  await asked[1]?.answer('storm');
  expect(screen.getByText('Story sea')).toBeTruthy();
  expect(screen.queryByText('Story storm')).toBeNull();

  fireEvent.press(screen.getByLabelText('cancel search'));
  await pause();
  expect(screen.getByText('Search for an article')).toBeTruthy();
  expect(asked).toHaveLength(3);
});

test.each(['%/?#', 'x'.repeat(2000), ' '])('"%.5s" is searched for as it was typed', async (text) => {
  await open();
  type(text);
  await pause();
  expect(asked.map(({ query }) => query)).toEqual([text]);
  await asked[0]?.fail();
  expect(screen.getByText('No search results found')).toBeTruthy();
});

test('a search that has not begun ends with the screen', async () => {
  const { unmount } = await open();
  type('storm');
  unmount();
  await pause();
  expect(asked).toEqual([]);
});
