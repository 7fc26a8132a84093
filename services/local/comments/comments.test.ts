/** @jest-environment node */
import axios from 'axios';
import { CoralMutations, CoralQueries } from '../../../app/comments/coral/documents';
import { readStories } from '../content/read';
import { startServices } from '../testing';
import { rootOf } from './resolvers';
import { addComment, type Story, seedStory } from './stories';

let services: Awaited<ReturnType<typeof startServices>>;
beforeAll(async () => {
  services = await startServices();
}, 120_000);
afterAll(() => services.stop());

const articles = readStories();
const idOf = (slug: string) => articles.find((article) => article.slug === slug)?.id;
/**
 * The prefix is dropped when the article is looked up but stays in the story's key, so comments
 * written here do not reach the story under the bare id.
 */
const OPEN = `qa-${idOf('saldervlei-trawler-tow')}`;

/**
 * Negative seconds make a token that has already run out.
 */
const tokenOf = (seconds: number) => {
  const payload = { exp: Date.now() / 1000 + seconds, user: { id: 'anna', username: 'anna' } };
  // The signature is left empty, which is enough because the service decodes the token without
  // verifying it.
  return `e30.${Buffer.from(JSON.stringify(payload)).toString('base64url')}.`;
};
/**
 * The defaults are worked out at each call, when `services` has been set and the token is still
 * fresh.
 */
const ask = async (query: string, variables?: object, token = tokenOf(60), address = services.addresses.comments) =>
  (await axios.post(address, { query, variables }, { headers: { Authorization: `Bearer ${token}` } })).data;
/**
 * The schema wants a `clientMutationId`, so one is filled in for every mutation.
 */
const write = (name: keyof typeof CoralMutations, input: object, token?: string) =>
  ask(CoralMutations[name], { input: { clientMutationId: 'unused', ...input } }, token);

test('every article has as many comments as it says, none before it and none in the future', () => {
  for (const article of articles) {
    // Times are small made-up numbers: published at 1000 and seeded as if it were now 9,000,000.
    // Comments have to fall between the two.
    const story = seedStory('s', { ...article, publishedAt: 1000, permatitle: '' }, 9_000_000, (html) => html);
    const times = story?.comments.map(({ createdAt }) => createdAt) ?? [];
    // The slug stands on both sides so that a failure names the article.
    expect([article.slug, times.length]).toEqual([article.slug, article.comments]);
    // Collects the times that break the order. Each is compared with the one before it, and the
    // first with the time of publication.
    expect(times.filter((time, index) => time < (times[index - 1] ?? 1000) || time > 9_000_000)).toEqual([]);
  }
});

test('paging finds the whole count', async () => {
  // A set of ids, so a comment that turned up on two pages would count once and the total would
  // fall short.
  const found = new Set<string>();
  const walk = async (operation: 'getStory' | 'getComment', id?: string, after?: string): Promise<void> => {
    // The cursor is sent under both names, as one walk serves the two queries: a story pages its
    // comments, a comment its replies.
    const { data } = await ask(CoralQueries[operation], { id, after, afterReplies: after });
    const { nodes, pageInfo } = data.story?.comments ?? data.comment.replies;
    for (const node of nodes) {
      found.add(node.id);
      // Replies are fetched by a walk of their own that starts without a cursor.
      if (node.replyCount) await walk('getComment', node.id);
    }
    if (pageInfo.hasNextPage) await walk(operation, id, pageInfo.endCursor);
  };
  await walk('getStory', idOf('parliament-water-bill'));
  expect(found.size).toBe(342);
}, 60_000);

// The requests are wrapped in functions because Jest builds this table before `beforeAll` has set
// `services`. Several cases sit right at a limit: a token that ended one second ago, a body of 501
// letters, and one made of tags and blanks, which counts as empty.
test.each<[RegExp, () => Promise<{ errors: { message: string }[] }>]>([
  [/Cannot query field/, () => ask('{ settings { colour } }')],
  [/was not provided/, () => ask(CoralQueries.getStory, {})],
  [/not defined by type/, () => write('createComment', { storyID: OPEN, body: 'Hi', mood: 1 })],
  [/NOT_ENTITLED/, () => write('createComment', { storyID: OPEN, body: 'Hi' }, tokenOf(-1))],
  [/TOO_SHORT/, () => write('createComment', { storyID: OPEN, body: '<div> <br /> </div>' })],
  [/MAX_LENGTH/, () => write('createComment', { storyID: OPEN, body: 'a'.repeat(501) })],
  [/STORY_CLOSED/, () => write('createComment', { storyID: idOf('gqeberha-copper-arrests'), body: 'Hi' })],
  [/STORY_NOT_FOUND/, () => write('createComment', { storyID: idOf('marula-six-results'), body: 'Hi' })],
  [/COMMENT_NOT_FOUND/, () => write('createCommentReaction', { commentID: 'x', commentRevisionID: 'x' })],
  [/NOT_ENTITLED/, () => write('editComment', { commentID: `${OPEN}.0`, body: 'Mine now' })],
])('refuses with %s', async (message, asking) => {
  expect((await asking()).errors[0]?.message).toMatch(message);
});

test('an edit after the window is refused', () => {
  const viewer = { id: 'anna', username: 'anna' };
  // Calls the resolver without a server, since a comment's age can be set directly this way. At
  // 301 seconds it is already too old to edit.
  const story: Story = { id: 's', isClosed: false, comments: [] };
  const { id } = addComment(story, { author: viewer, createdAt: Date.now() - 301_000 }, 'Old');
  const { editComment } = rootOf({ viewer, findStory: () => story, nameOf: () => '' });
  expect(() => editComment({ input: { commentID: id, body: 'New', clientMutationId: '' } })).toThrow('WINDOW_EXPIRED');
});

test('a fault knows its operation by name, and what is written stays away from staging', async () => {
  // 500 letters are the most that is accepted, and the tags around them do not count, or this body
  // would be refused as too long.
  const longest = { storyID: OPEN, body: `<div>${'a'.repeat(500)}</div>` };
  const count = async (address: string) =>
    (await ask('query($id: ID!) { story(id: $id) { commentCounts { totalPublished } } }', { id: OPEN }, '', address))
      .data;
  // The fault waits for `createComment`. The nameless count that follows is answered as usual and
  // does not use it up, the first write meets it, and the second goes through.
  await services.fault({ operation: 'createComment', status: 503 });
  expect(await count(services.addresses.comments)).toEqual({ story: { commentCounts: { totalPublished: 12 } } });
  await expect(write('createComment', longest)).rejects.toThrow('503');
  await write('createComment', longest);
  expect((await count(services.addresses.comments)).story.commentCounts.totalPublished).toBe(13);
  // Staging still has the 12 comments that it was seeded with, while the other address has 13.
  expect((await count(services.addresses.commentsStaging)).story.commentCounts.totalPublished).toBe(12);
});
