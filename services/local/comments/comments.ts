/*
 * Serves the comments of articles over GraphQL at two addresses. Each request gets its own root
 * value, which joins the viewer named by the token, the stories of the port that was reached and
 * the readers' present names; the resolvers do the rest. Stories are seeded from the day's
 * articles on first use and then kept, so later requests see what was written. The route's config
 * lets a request be known by its operation name.
 */
import { getOperationAST, graphql, parse } from 'graphql';
import { jwtDecode } from 'jwt-decode';
import Type, { type Static } from 'typebox';
import { newsDayOf } from '../content/newsDay';
import { recordsOf } from '../content/records';
import type { SharedRoute } from '../control';
import { readersOf } from '../readers/readers';
import type { Twin } from '../twin';
import { rootOf } from './resolvers';
import { schema } from './schema';
import { type Author, type Story, seedStory } from './stories';

/**
 * Clients may send null for the variables as well as leave them out.
 */
const Asked = Type.Object({
  query: Type.String(),
  variables: Type.Optional(Type.Union([Type.Record(Type.String(), Type.Unknown()), Type.Null()])),
});

const config: SharedRoute = {
  operations: [
    'Settings',
    'getStory',
    'getComment',
    'createComment',
    'createReply',
    'editComment',
    'createCommentReaction',
    'removeCommentReaction',
    'createCommentFlag',
  ],
  operationOf(body) {
    try {
      // Gives undefined for a query without a name. With several operations in one document none
      // is picked, and the result is undefined too.
      return getOperationAST(parse((body as Static<typeof Asked>).query))?.name?.value;
    } catch {
      // A body without a readable query has no operation name, but must not raise an error here.
      return undefined;
    }
  },
};

/** Who a comment token of the profile service names, while it lasts. */
function viewerOf(authorization = ''): Author | undefined {
  try {
    // Without a bearer token the empty string is decoded, which throws and so ends in the catch
    // below.
    const { exp, user } = jwtDecode<{ exp: number; user: Author }>(/^Bearer (.+)/.exec(authorization)?.[1] ?? '');
    // `exp` counts seconds and the clock milliseconds, hence the factor 1000. A token without a
    // user id or a username names nobody.
    return exp * 1000 > Date.now() && user.id && user.username ? user : undefined;
  } catch {
    return undefined;
  }
}

/** POST /graphql. Staging begins with the same discussions, and keeps what is written there to itself. */
export const comments: Twin = {
  name: 'comments',
  at: ['comments/graphql', 'commentsStaging/graphql'],
  routes(app, world) {
    const day = newsDayOf(world);
    const readers = readersOf(world);
    /** By port and id. A story is made when it is first asked for. */
    const stories = world.seeded(() => new Map<string, Story | undefined>());

    const findStory = (port: number | undefined, id: string) => {
      // The port keeps the two addresses apart, and the full id keeps "qa-7" apart from "7",
      // although both are seeded from article 7.
      const key = `${port} ${id}`;
      const article = day().stories.find((each) => each.id === id.replace(/^(qa|dev)-/, ''));
      // Asks `has` and not `get`, because a story can be stored as undefined and should not be
      // seeded again. Ids without an article are not stored.
      if (article && !stories().has(key))
        stories().set(key, seedStory(id, article, day().begunAt, recordsOf(day(), world.addresses).withAddresses));
      return stories().get(key);
    };

    app.post<{ Body: Static<typeof Asked> }>(
      '/graphql',
      { schema: { body: Asked }, config },
      ({ body, headers, socket }) => {
        const rootValue = rootOf({
          viewer: viewerOf(headers.authorization),
          findStory: (id) => findStory(socket.localPort, id),
          // Prefers the name that the reader has now. Authors who are not among the readers keep
          // the name stored with them.
          nameOf: ({ id, username }) => readers().get(id)?.username ?? username,
        });
        return graphql({ schema, rootValue, source: body.query, variableValues: body.variables });
      },
    );
  },
};
