/** @jest-environment node */
import { apiClass } from '../client';
import { del, get, post } from '../operation';
import { answer, page } from './answer';
import { createApp } from './server';

/**
 * Between them the operations cover a path argument, a required number, an optional flag and list,
 * a body, and answers without content.
 */
const ThingApi = apiClass({
  thingGet: get('/things/{name}?{page:number}&{isNew:flag?}&{tags:list?}').gives<unknown[]>(),
  thingPost: post('/things').takes<{ size: number }>().gives<void>(),
  thingDelete: del('/things/{name}').gives<void>(),
});

/**
 * Fastify's usual validator turns "3" into 3 and drops unknown fields. The two body cases below
 * pass only while `createApp` has both habits switched off.
 */
const size = { type: 'object', properties: { size: { type: 'number' } }, additionalProperties: false };

/**
 * Builds a fresh app per call, so no test sees another's. `thingGet` echoes its four arguments;
 * the slice cuts off the reply object that `answer` passes as the fifth.
 */
async function twin() {
  const app = await createApp();
  answer(
    app,
    ThingApi,
    { thingGet: (...args) => args.slice(0, 4), thingPost: () => undefined, thingDelete: () => undefined },
    { thingPost: size },
  );
  return app;
}

// An encoded slash must stay inside one argument, paths must match in any case, and a name of 400
// characters must get past the router, whose usual limit is 100.
it.each([
  ['/things/a%2Fb%3Fc?page=2&isNew=true&tags=x', ['a/b?c', 2, true, ['x']]],
  ['/THINGS/a?page=1&tags=x&tags=y', ['a', 1, null, ['x', 'y']]],
  [`/things/${'long'.repeat(100)}?page=1`, ['long'.repeat(100), 1, null, null]],
])('reads the arguments of %s', async (url, args) => {
  // Arguments left out reach the twin as undefined, which JSON writes as null within an array;
  // hence the nulls above.
  expect((await (await twin()).inject(url)).json()).toEqual(args);
});

// The order of checks in `read` decides the message: "NaN" is caught as a telltale word before the
// number check that refuses "one".
it.each([
  ['GET', '/things/a', undefined, 'thingGet: page is missing'],
  ['GET', '/things/undefined?page=1', undefined, 'thingGet: name is "undefined"'],
  ['GET', '/things/a?page=NaN', undefined, 'thingGet: page is "NaN"'],
  ['GET', '/things/a?page=one', undefined, 'thingGet: page is no number'],
  ['GET', '/things/a?page=1&page=2', undefined, 'thingGet: page is given more than once'],
  ['GET', '/things/a?page=1&isNew=yes', undefined, 'thingGet: isNew is neither true nor false'],
  ['POST', '/things', { size: '3' }, 'body/size must be number'],
  ['POST', '/things', { size: 3, colour: 'red' }, 'body must NOT have additional properties'],
] as const)('refuses %s %s with %j: %s', async (method, url, payload, message) => {
  const response = await (await twin()).inject({ method, url, payload });
  expect([response.statusCode, response.json().message]).toEqual([400, message]);
});

// Without the check, page 0 would slice from -15 to 0 and pass for an empty list.
it.each([0, -1, 1.5])('refuses page %s of a list', (pageNumber) => {
  expect(() => page(['a', 'b'], pageNumber)).toThrow('pageNumber is a whole number from 1');
});

it('lets a page of another origin delete, send its token, and read the exception header', async () => {
  const headers = {
    origin: 'http://localhost:8081',
    'access-control-request-method': 'DELETE',
    'access-control-request-headers': 'qduat,cache-control',
  };
  const app = await twin();
  // Browsers send this preflight before a DELETE to another origin, and go on only if the method
  // and headers are allowed.
  const asked = await app.inject({ method: 'OPTIONS', url: '/things/a', headers });
  expect(asked.headers['access-control-allow-methods']).toContain('DELETE');
  expect(asked.headers['access-control-allow-headers']).toBe('qduat,cache-control');
  const done = await app.inject({ method: 'DELETE', url: '/things/a', headers });
  // Scripts on another origin can't read a custom response header unless it is exposed. The 204
  // comes from `thingDelete` returning undefined.
  expect([done.statusCode, done.headers['access-control-expose-headers']]).toEqual([204, 'x-exception-message']);
});
