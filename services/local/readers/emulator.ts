import { fork } from 'node:child_process';
import { join } from 'node:path';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { emulator } from './accounts';

/** Starts Firebase's own emulator in a process that ends with this one. */
export function startEmulator(): Promise<void> {
  const child = fork(join(__dirname, '../../identity/start.cjs'), [], {
    execArgv: [],
    stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
  });
  // It would notice by itself, but not before it has loaded, and tests wait for that.
  process.once('exit', () => child.kill('SIGKILL'));
  process.once('SIGTERM', () => process.exit());
  return new Promise((resolve, reject) => {
    child.once('message', (port) => {
      emulator.address = `http://127.0.0.1:${port}`;
      resolve();
    });
    child.once('exit', (code) => reject(new Error(`it ended with ${code}`)));
  });
}

const FORM = 'application/x-www-form-urlencoded';

async function passOn({ method, url, headers, body }: FastifyRequest, reply: FastifyReply) {
  const type = headers['content-type'];
  const isForm = type?.startsWith(FORM);
  const answer = await fetch(`${emulator.address}${url}`, {
    method,
    headers: { 'content-type': type ?? '', authorization: headers.authorization ?? '' },
    body: !body ? undefined : isForm ? new URLSearchParams(body as Record<string, string>) : JSON.stringify(body),
  });
  reply.code(answer.status).type(answer.headers.get('content-type') ?? 'application/json');
  return reply.send(Buffer.from(await answer.arrayBuffer()));
}

/** What the app asks of the provider, by the names that faults and the record of requests use. */
// biome-ignore format: a list
const operations = [
  'signUp', 'signInWithPassword', 'signInWithIdp', 'signInWithCustomToken', 'createAuthUri', 'lookup', 'update',
  'sendOobCode', 'resetPassword', 'delete',
];

/** The emulator behind an address of our own, so that it can be made slow or fail like every other service. */
export function emulatorRoutes(app: FastifyInstance, isReady: () => Promise<void>) {
  const handler = async (request: FastifyRequest, reply: FastifyReply) => {
    await isReady();
    return passOn(request, reply);
  };
  for (const operation of operations)
    app.post(`/identitytoolkit.googleapis.com/v1/accounts::${operation}`, { config: { operation } as object, handler });
  app.post('/securetoken.googleapis.com/v1/token', { config: { operation: 'token' } as object, handler });
  app.route({ method: ['GET', 'POST', 'PATCH', 'DELETE'], url: '/*', handler });
}
