/** @jest-environment node */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { apiClass, HttpError } from './client';
import { get, post } from './operation';

const ThingApi = apiClass({
  thingGet: get('/things/{name}?{page:number?}&{tags:list?}').gives<{ name: string } | undefined>(),
  resultsGet: get('/{year:number}/{type}').inOrder<[type: string, year: number]>('type', 'year').gives<void>(),
  thingPost: post('/things/{name}').takes<{ size: number }>().gives<void>(),
});

let respond: (request: IncomingMessage, response: ServerResponse) => void;
const server = createServer((request, response) => respond(request, response));
const api = (headers = {}) =>
  new ThingApi({ basePath: `http://127.0.0.1:${(server.address() as AddressInfo).port}`, headers });

/** What the server received. */
const sent = async (call: () => Promise<unknown>) => {
  let received = '';
  respond = (request, response) => {
    received = `${request.method} ${request.url}`;
    request.on('data', (data) => {
      received += ` ${data}`;
    });
    request.on('end', () => response.end('{}'));
  };
  await call();
  return received;
};

const failure = (call: Promise<unknown>) =>
  call.then(
    () => undefined,
    (error: HttpError) => error,
  );

beforeAll(() => new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve)));
afterAll(() => server.close());

it.each([
  ['one segment, whatever it holds', () => api().thingGet('a/b?c'), 'GET /things/a%2Fb%3Fc'],
  ['the query, without what is left out', () => api().thingGet('a', 2), 'GET /things/a?page=2'],
  ['a list as one key repeated', () => api().thingGet('a', undefined, ['x', 'y']), 'GET /things/a?tags=x&tags=y'],
  ["the caller's order", () => api().resultsGet('local', 2026), 'GET /2026/local'],
  ['the body after the arguments', () => api().thingPost('a', { size: 3 }), 'POST /things/a {"size":3}'],
])('sends %s', async (_, call, expected) => {
  expect(await sent(call)).toBe(expected);
});

it.each(['.', '..'])('refuses "%s" in a path, which would reach another address', async (name) => {
  respond = () => fail('The call was sent');
  await expect(api().thingGet(name)).rejects.toThrow(`name cannot be "${name}"`);
});

it('refuses to send "undefined" for a value that it was not given', async () => {
  respond = () => fail('The call was sent');
  await expect(api().thingGet(undefined as never)).rejects.toThrow('name is missing');
});

it.each<[string, typeof respond, Partial<HttpError>]>([
  ['broken JSON', (_, response) => response.end('{"name":'), { status: 200, message: 'The answer could not be read' }],
  ['a cut connection', (request) => request.socket.destroy(), { message: 'Network Error', status: undefined }],
  ['an answer that takes too long', () => undefined, { message: 'Network Error' }],
  ['a refusal', (_, response) => response.writeHead(404).end('{"why":1}'), { status: 404, path: '/things/a' }],
])('rejects after %s, and never tells what was sent', async (_, respondWith, expected) => {
  respond = respondWith;
  const error = await failure(api({ qduat: 'secret-token' }).thingGet('a', undefined, undefined, { timeout: 100 }));
  expect(error).toBeInstanceOf(HttpError);
  expect(error).toMatchObject(expected);
  expect(JSON.stringify({ ...error, text: String(error), stack: error?.stack })).not.toContain('secret');
});

it('gives an empty answer as the empty text, without the request', async () => {
  respond = (_, response) => response.writeHead(204).end();
  const answer = await api({ qduat: 'secret-token' }).thingGet('a');
  expect(answer).toMatchObject({ status: 204, data: '' });
  expect(JSON.stringify(answer)).not.toContain('secret');
});
