/*
 * Checks how an address finds its article among streams and bookmarks, and when two addresses
 * count as equal. Each row of the table runs against the same stored articles and names the id
 * that has to win.
 */
import { deployment } from '../../deployments';
import { startApp } from '../../start/testing';
import { ArticleStreamActions } from '../streams';
import { getArticleSummary, isArticleOnSite, isArticleUrl } from './urls';

const at = (id: string, articleUrl: string) => ({ id, title: id, articleUrl });

test.each([
  ['the open stream before the others', 'https://z/a', 'open'],
  ['another stream', 'https://z/b', 'other'],
  ['a bookmark', 'https://z/c', 'kept'],
  ['an address in lower case, as the pager gives it', 'https://z/my-story', 'capital'],
  ['an exact match before one in other letters', 'https://z/Twice', 'exact'],
  ['nothing', 'https://z/none', undefined],
  ['an address that cannot be decoded', 'https://z/%', 'percent'],
])('finds %s', async (_, address, id) => {
  // Spreading the array gives an object with the keys "0" to "2"; the lookup reads only its
  // values.
  const kept = [at('kept', 'https://z/c'), at('exact', 'https://z/Twice'), at('percent', 'https://z/%')];
  const { dispatch } = await startApp({ stored: { root: { bookmarks: { savedBookmarks: { ...kept } } } } });
  const { streamLoadReceived, streamActivated } = ArticleStreamActions;
  dispatch(streamLoadReceived('one', [at('elsewhere', 'https://z/a'), at('other', 'https://z/b')]));
  dispatch(
    streamLoadReceived('two', [
      at('open', 'https://z/a'),
      at('capital', 'https://z/My-Story'),
      at('lower', 'https://z/twice'),
    ]),
  );
  dispatch(streamActivated({ stream: 'two' } as never));
  expect(getArticleSummary(address)?.id).toBe(id);
});

test('addresses are compared as they are meant', () => {
  // Both sides are decoded and encoded again, so a space and "%20" become the same. Letter case
  // stays significant here.
  expect(isArticleUrl({ articleUrl: 'https://z/a b' }, 'https://z/a%20b')).toBe(true);
  expect(isArticleUrl({ articleUrl: 'https://z/A' }, 'https://z/a')).toBe(false);
  const { site } = deployment.addresses;
  expect([isArticleOnSite(`${site}/news/my-story-20261226`), isArticleOnSite(`${site}/news`)]).toEqual([
    expect.any(RegExp),
    undefined,
  ]);
});
