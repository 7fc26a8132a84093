import type { FastifyInstance, FastifyRequest } from 'fastify';
import Type from 'typebox';
import { refuse } from './answer';
import { type SceneName, sceneFaults, scenes } from './scenes';
import { environmentAt, type World } from './twin';

/** Applies to the calls that it names: one operation, one service, or all. The first that fits is played. */
export interface Fault {
  operation?: string;
  service?: string;
  /** Answer with this status in place of the operation, or in place of 200 when a body is given. */
  status?: number;
  /** Milliseconds to wait first. Alone, the operation then answers as usual. */
  delay?: number;
  /** Cut the connection without an answer. */
  drop?: boolean;
  /** Carry the operation out, then cut the connection: the answer is lost. */
  lose?: boolean;
  /** Sent as it stands when it is text, so that broken JSON can be sent too. */
  body?: unknown;
  /** Added to the answer, such as "x-exception-message". Alone, the operation answers as usual beside them. */
  headers?: Record<string, string>;
  /** How often to play it; without it until the next reset. */
  times?: number;
}

export interface RecordedRequest {
  id: number;
  at: string;
  service: string;
  /** The one that it reached, for a service that has several. */
  environment?: string;
  operation: string;
  method: string;
  path: string;
  query: unknown;
  headers: Record<string, unknown>;
  body: unknown;
  /** Once it is answered. */
  status?: number;
}

/** The `config` of a route that serves several operations, as a GraphQL address does. */
export interface SharedRoute {
  operations: string[];
  operationOf(body: unknown): string | undefined;
}

const FaultSchema = Type.Object(
  {
    operation: Type.Optional(Type.String()),
    service: Type.Optional(Type.String()),
    status: Type.Optional(Type.Integer({ minimum: 200, maximum: 599 })),
    delay: Type.Optional(Type.Number({ minimum: 0 })),
    drop: Type.Optional(Type.Boolean()),
    lose: Type.Optional(Type.Boolean()),
    body: Type.Optional(Type.Unknown()),
    headers: Type.Optional(Type.Record(Type.String(), Type.String())),
    times: Type.Optional(Type.Integer({ minimum: 1 })),
  },
  { additionalProperties: false },
);
const ResetSchema = Type.Object(
  { scene: Type.Optional(Type.Enum(Object.keys(scenes) as SceneName[])) },
  { additionalProperties: false },
);

const KEPT_REQUESTS = 5000;
const SHOWN_REQUESTS = 200;

/** A copy in which every password is hidden, at any depth. A route that takes cards says `hidesBody` in its config. */
const withoutPasswords = <Sent>(sent: Sent): Sent =>
  JSON.parse(JSON.stringify(sent, (name, value) => (/password(?!less)/i.test(name) && value ? '(hidden)' : value)));

/** The faults to play, the requests that came, and the addresses by which tests reach both. */
export function createControl(world: World, begin: (scene: SceneName) => Promise<void>) {
  let faults: Fault[] = [];
  let requests: RecordedRequest[] = [];
  let count = 0;
  /** Of services and operations. */
  const names = new Set<string>();

  function take(service: string, operation: string): Fault | undefined {
    const fault = faults.find(
      (each) => (each.operation ?? operation) === operation && (each.service ?? service) === service,
    );
    if (fault?.times !== undefined) {
      fault.times -= 1;
      if (fault.times <= 0) faults = faults.filter((each) => each !== fault);
    }
    return fault;
  }

  return {
    watch(app: FastifyInstance, service: string) {
      names.add(service);
      app.addHook('onRoute', ({ config, method, url }) => {
        for (const each of [method].flat()) names.add(nameOf(config, each, url));
        for (const each of (config as Partial<SharedRoute> | undefined)?.operations ?? []) names.add(each);
      });
      const losing = new WeakSet<FastifyRequest>();
      app.addHook('onSend', async (request) => {
        if (losing.has(request)) request.raw.socket.destroy();
      });
      // Any later hook would miss the requests whose body is refused.
      app.addHook('preValidation', async (request, reply) => {
        const { method, url, query, headers, body, routeOptions } = request;
        const named = (routeOptions.config as Partial<SharedRoute>).operationOf?.(body);
        const operation = named ?? nameOf(routeOptions.config, method, routeOptions.url);
        const path = url.replace(/\?.*/, '');
        const recorded: RecordedRequest = {
          id: ++count,
          at: new Date().toISOString(),
          service,
          environment: environmentAt(world.addresses, request.socket.localPort),
          operation,
          method,
          path,
          ...withoutPasswords({ query, headers, body: 'hidesBody' in routeOptions.config ? '(hidden)' : body }),
        };
        reply.raw.once('finish', () => {
          recorded.status = reply.statusCode;
        });
        requests.push(recorded);
        requests = requests.slice(-KEPT_REQUESTS);

        const fault = take(service, operation);
        if (!fault) return;
        if (fault.delay) await new Promise((resolve) => setTimeout(resolve, fault.delay));
        if (fault.drop) {
          reply.hijack();
          request.raw.socket.destroy();
          return;
        }
        if (fault.lose) losing.add(request);
        if (fault.headers) reply.headers(fault.headers);
        if (fault.status === undefined && fault.body === undefined) return;
        const status = fault.status ?? 200;
        const answer = fault.body ?? { statusCode: status, message: `${operation} fails as asked` };
        reply.code(status).type('application/json');
        return reply.send(typeof answer === 'string' ? answer : JSON.stringify(answer));
      });
    },

    routes(app: FastifyInstance) {
      app.get('/settings', () => world.addresses);
      app.get('/scenes', () => ({ current: world.scene, scenes }));
      app.get('/requests', () => requests);
      // For people, newest first. What the recorder is told has a list of its own.
      app.get<{ Querystring: { find?: string } }>('/requests/latest', ({ query: { find = '' } }) =>
        requests
          .filter(({ service, environment, operation, method, path }) => {
            const words = [service, environment, operation, method, path].join(' ').toLowerCase();
            return service !== 'recorder' && words.includes(String(find).toLowerCase());
          })
          .slice(-SHOWN_REQUESTS)
          .reverse(),
      );
      const preValidation = async (request: FastifyRequest) => {
        request.body ??= {};
      };
      app.post('/reset', { schema: { body: ResetSchema }, preValidation }, async ({ body }) => {
        const { scene = 'ordinary-day' } = body as { scene?: SceneName };
        requests = [];
        faults = sceneFaults(scene).map((fault) => ({ ...fault }));
        await begin(scene);
        return { scene };
      });
      const asked = Type.Union([FaultSchema, Type.Array(FaultSchema)]);
      app.post('/faults', { schema: { body: asked } }, async ({ body }) => {
        const wished = [body].flat() as Fault[];
        // A misspelt name would let the test pass that asks for the failure.
        for (const { operation, service } of wished)
          for (const name of [operation, service])
            if (name !== undefined && !names.has(name)) refuse(400, `Nothing is called ${name}`);
        faults = [...wished, ...faults];
        return { faults };
      });
    },
  };
}

const nameOf = (config: object | undefined, method: string, url = 'unknown') =>
  (config as { operation?: string } | undefined)?.operation ?? `${method} ${url}`;
