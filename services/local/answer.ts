import type { FastifyInstance, FastifyReply } from 'fastify';
import type { TSchema } from 'typebox';
import { type Operation, type Place, pathOf, placesOf } from '../operation';

/** A twin gets every argument; the ones that the app left out are undefined. */
type Filled<Args extends unknown[]> = number extends Args['length']
  ? Args
  : Args extends []
    ? []
    : Args extends [infer First, ...infer Rest]
      ? [First, ...Filled<Rest>]
      : Args extends [(infer First)?, ...infer Rest]
        ? [First | undefined, ...Filled<Rest>]
        : [];

/** One function per operation. After the arguments comes fastify's reply: `reply.request.headers.qduat`. */
type Answers<Table> = {
  [Name in keyof Table]: Table[Name] extends Operation<infer Args, infer Answer>
    ? (...args: [...Filled<Args>, reply: FastifyReply]) => Answer | Promise<Answer>
    : never;
};

/** Routes for every operation of a service's table. `bodies` refuse a request body that doesn't fit, with a 400. */
export function answer<Table extends Record<string, Operation>>(
  app: FastifyInstance,
  { operations }: { operations: Table },
  answers: Answers<Table>,
  bodies: { [Name in keyof Table]?: TSchema } = {},
) {
  for (const [name, operation] of Object.entries(operations)) {
    app.route({
      method: operation.method,
      url: pathOf(operation, (place) => `:${place}`),
      schema: bodies[name] && { body: bodies[name] },
      config: { operation: name },
      handler: async ({ query, params, body }, reply) => {
        const sent = { ...(query as Record<string, unknown>), ...(params as Record<string, unknown>) };
        const args = placesOf(operation).map((place) => read(name, place, sent[place.name]));
        const given = operation.hasBody ? [...args, body] : args;
        const result = await (answers[name] as unknown as (...args: unknown[]) => unknown)(...given, reply);
        if (reply.sent) return reply;
        if (result === undefined) return reply.code(204).send();
        return reply.type('application/json').send(JSON.stringify(result));
      },
    });
  }
}

export function refuse(statusCode: number, message: string): never {
  throw Object.assign(new Error(message), { statusCode });
}

export function found<T>(thing: T | undefined | null, name = 'That'): T {
  return thing ?? refuse(404, `${name} does not exist`);
}

export function page<T>(all: readonly T[], pageNumber = 1, pageSize = 15): T[] {
  for (const [name, value] of Object.entries({ pageNumber, pageSize }))
    if (!Number.isInteger(value) || value < 1) refuse(400, `${name} is a whole number from 1`);
  return all.slice((pageNumber - 1) * pageSize, pageNumber * pageSize);
}

/** One argument as its kind. "undefined", "null" and "NaN" betray a fault in the app, so they are refused as well. */
function read(operation: string, { name, kind, optional }: Place, value: unknown) {
  const wrong = (reason: string) => refuse(400, `${operation}: ${name} ${reason}`);
  if (value === undefined) return optional ? undefined : wrong('is missing');
  if (kind === 'list') return [value].flat();
  if (typeof value !== 'string') return wrong('is given more than once');
  if (['undefined', 'null', 'NaN'].includes(value)) return wrong(`is "${value}"`);
  if (kind === 'number') return value.trim() && Number.isFinite(Number(value)) ? Number(value) : wrong('is no number');
  if (kind === 'flag') return ['true', 'false'].includes(value) ? value === 'true' : wrong('is neither true nor false');
  return value;
}
