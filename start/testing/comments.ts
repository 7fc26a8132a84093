// A comment server for the store tests, and an app that reads from it.

import { activateArticle } from '../../app/article';
import { type Answer, COMMENTS, network, startApp, wait } from '.';

export const TOKEN = 'GET /v1/comments/synctoken';
export const FAILED = 'There was an error contacting the comments server. Please try again later.';

/**
 * A token without a signature; the payload in its middle part is what counts. The expiry is in
 * seconds, so Date.now() is divided by 1000, and negative `seconds` give a token that has already
 * run out.
 */
export const tokenOf = (username: string, seconds = 3600) => {
  const payload = { exp: Date.now() / 1000 + seconds, user: { id: `id-${username}`, username } };
  return `e30.${Buffer.from(JSON.stringify(payload)).toString('base64url')}.`;
};

/** By "piet", in 2020; a number in its id is its minute. */
export const node = (id: string, more?: object) => ({
  id,
  body: `<div>Words of ${id}</div>`,
  createdAt: new Date(2020, 0, 1, 0, Number(id.replace(/\D/g, ''))).toISOString(),
  author: { id: 'id-piet', username: 'piet' },
  replyCount: 0,
  ...more,
});

/**
 * Without nodes the story gets one comment, named after it: story "s7" gets "s71", dated minute
 * 71, which is 01:11. `more` is spread last and so replaces fields of the same name.
 */
export const storyOf = (id: string, nodes: object[] = [node(`${id}1`)], more?: object): Answer => {
  const comments = { nodes, pageInfo: { hasNextPage: true, endCursor: 'more' } };
  return {
    data: { data: { story: { id, isClosed: false, commentCounts: { totalPublished: 9 }, comments, ...more } } },
  };
};

type Variables = { id: string; input: Record<string, string> };
type Answering = (variables: Variables) => Answer | Promise<Answer>;

export const startComments = async (
  start?: Parameters<typeof startApp>[0],
  answers: Record<string, Answering> = {},
) => {
  const warnings = jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const sent: { operation: string; variables: Variables; token?: string }[] = [];
  // Fills in the caller's own object, which is also handed back. Answers are looked up at each
  // request, so a test can change them while the app runs.
  answers.getStory ??= ({ id }) => storyOf(id);
  network.answer(TOKEN, { data: { token: tokenOf('anna') } });
  network.answer(COMMENTS, ({ body, headers }) => {
    const { query, variables } = body as { query: string; variables: Variables };
    // Cutting at what isn't a word character makes the operation's name the second piece: "query
    // getStory(" gives "query", then "getStory".
    const [, operation = ''] = query.split(/\W/);
    // Noted before the answer is worked out, so a request whose answer fails is listed too.
    sent.push({ operation, variables, token: (headers.Authorization as string | undefined)?.replace('Bearer ', '') });
    return answers[operation]?.(variables) ?? { data: { data: {} } };
  });
  // Started after the answers are set, so that requests made during the start find them.
  const app = await startApp(start);
  return {
    ...app,
    answers,
    warnings,
    sent: (operation: string) => sent.filter((each) => each.operation === operation),
    read: async (id: string) => {
      app.dispatch(activateArticle({ id, title: id, articleUrl: `https://news.example/news/${id}` }, true));
      // Lets the answers to the opened article be taken in before the test goes on.
      await wait();
    },
  };
};
