import Type, { type Static } from 'typebox';
import type { App } from '../server';
import type { Twin } from '../twin';
import { engagementAnswers } from './engagement';
import { eventStream } from './eventStream';
import { outboxOf, type SentMail } from './outbox';

const KEPT_CALLS = 500;

/** The question about notifications is left to the reader. */
const FIRST_ANSWERS = { ...engagementAnswers, 'notification permission/request': { status: 'ask' } };

const Call = Type.Object(
  { sdk: Type.String({ minLength: 1 }), call: Type.String({ minLength: 1 }), data: Type.Optional(Type.Unknown()) },
  { additionalProperties: false },
);

export interface RecordedCall extends Static<typeof Call> {
  at: string;
}

const Link = Type.Object({ url: Type.String({ minLength: 1 }) }, { additionalProperties: false });

/**
 * What the app tells outside SDKs that can't be had here.
 * - POST /record {sdk, call, data}; GET /calls?sdk=… lists the last 500, oldest first; /calls/stream sends new ones.
 *   What the browser's "mail composer" tells joins the mails.
 * - GET /answers/SDK/QUESTION is what an SDK answers; a test sets it by PUT of the same path. Without one: 404.
 * - GET /links/events is the phone's system, which hands links to the running app: {url}, sent by POST /links at
 *   the control address.
 */
export const recorder: Twin = {
  name: 'recorder',
  at: ['recorder'],

  routes(app, world) {
    const calls = world.seeded((): RecordedCall[] => []);
    const answers = world.seeded(() => new Map<string, unknown>(Object.entries(FIRST_ANSWERS)));
    const live = eventStream();
    const outbox = outboxOf(world);

    const keep = (call: Static<typeof Call>) => {
      const recorded = { at: new Date().toISOString(), ...call };
      calls().push(recorded);
      if (calls().length > KEPT_CALLS) calls().shift();
      live.send(recorded);
      if (call.sdk === 'mail composer') outbox().mail(call.data as Omit<SentMail, 'at'>);
    };
    app.post('/record', { schema: { body: Call } }, async ({ body }, reply) => {
      keep(body as Static<typeof Call>);
      return reply.code(204).send();
    });
    app.get<{ Querystring: { sdk?: string } }>('/calls', ({ query: { sdk } }) =>
      calls().filter((call) => !sdk || call.sdk === sdk),
    );
    app.get('/calls/stream', (_, reply) => live.join(reply));

    type Asked = { Params: { sdk: string; question: string } };
    const keyOf = ({ sdk, question }: Asked['Params']) => `${sdk}/${question}`;
    app.get<Asked>('/answers/:sdk/:question', ({ params }, reply) => {
      if (!answers().has(keyOf(params))) return reply.code(404).send({ message: `${keyOf(params)} has no answer` });
      return reply.type('application/json').send(JSON.stringify(answers().get(keyOf(params))));
    });
    app.put<Asked>('/answers/:sdk/:question', ({ params, body }, reply) => {
      answers().set(keyOf(params), body ?? null);
      return reply.code(204).send();
    });

    // Two SDKs post by themselves.
    const posted = (sdk: string) => async (request: { body: unknown }) => {
      keep({ sdk, call: 'post', data: request.body });
      return { success: true };
    };
    app.post('/events/v1/batch', posted('event collector'));
    app.post('/circulation/v1/', posted('circulation statistics'));

    app.get('/links/events', (_, reply) => links.join(reply));
  },

  control(app: App) {
    // One app gets it, since the code in a mail's link serves once.
    app.post('/links', { schema: { body: Link } }, ({ body }) => {
      links.sendToNewest(body);
      return { receivers: Math.min(links.size, 1) };
    });
  },
};

const links = eventStream();
