import '../../product';
import { deployment } from '../../deployments';
import { getState } from '../core';
import { getArticleSummary, isArticleOnSite, isArticleUrl } from './urls';

jest.mock('../core/access', () => ({ getState: jest.fn(() => ({})), dispatch: jest.fn() }));

const at = (id: string, articleUrl: string) => ({ id, title: id, articleUrl });
const stream = (...articles: object[]) => ({ articles });

const holding = (state: object) => jest.mocked(getState).mockReturnValue(state as never);

test.each([
  ['the open stream before the others', 'https://z/a', 'open'],
  ['another stream', 'https://z/b', 'other'],
  ['a bookmark', 'https://z/c', 'kept'],
  ['an address in lower case, as the pager gives it', 'https://z/my-story', 'capital'],
  ['an exact match before one in other letters', 'https://z/Twice', 'exact'],
  ['nothing', 'https://z/none', undefined],
  ['an address that cannot be decoded', 'https://z/%', 'percent'],
])('finds %s', (_, address, id) => {
  holding({
    articleStreams: {
      activeStream: 'two',
      streams: {
        one: stream(at('elsewhere', 'https://z/a'), at('other', 'https://z/b')),
        two: stream(at('open', 'https://z/a'), at('capital', 'https://z/My-Story'), at('lower', 'https://z/twice')),
      },
    },
    bookmarks: {
      savedBookmarks: {
        1: at('kept', 'https://z/c'),
        2: at('exact', 'https://z/Twice'),
        3: at('percent', 'https://z/%'),
      },
    },
  });
  expect(getArticleSummary(address)?.id).toBe(id);
});

test('addresses are compared as they are meant', () => {
  expect(isArticleUrl({ articleUrl: 'https://z/a b' }, 'https://z/a%20b')).toBe(true);
  expect(isArticleUrl({ articleUrl: 'https://z/A' }, 'https://z/a')).toBe(false);
  const { site } = deployment.addresses;
  expect([isArticleOnSite(`${site}/news/my-story-20261226`), isArticleOnSite(`${site}/news`)]).toEqual([
    expect.any(RegExp),
    undefined,
  ]);
});
