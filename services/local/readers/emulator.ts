import { fork } from 'node:child_process';
import { join } from 'node:path';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { collectMails, mailRecovery, recoveriesOf } from '../outside/mailbox';
import type { World } from '../twin';
import { accounts, emulator } from './accounts';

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

function passOn({ method, url, headers, body }: FastifyRequest) {
  const type = headers['content-type'];
  const isForm = type?.startsWith(FORM);
  return fetch(`${emulator.address}${url}`, {
    method,
    headers: { 'content-type': type ?? '', authorization: headers.authorization ?? '' },
    body: !body ? undefined : isForm ? new URLSearchParams(body as Record<string, string>) : JSON.stringify(body),
  });
}

/** The emulator's answer, and the mails that the real provider would send with it. */
async function answerOf(request: FastifyRequest, world: World): Promise<Response> {
  const { operation } = request.routeOptions.config as { operation?: string };
  const { oobCode = '', newPassword } = (request.body ?? {}) as { oobCode?: string; newPassword?: string };

  // The check of a code is a reset without a password.
  const recovery = operation === 'resetPassword' && !newPassword && recoveriesOf(world)().get(oobCode);
  if (recovery) return Response.json(recovery);

  const isApplying = operation === 'update' && oobCode;
  const applied = isApplying ? (await accounts.mailedCodes()).find((code) => code.oobCode === oobCode) : undefined;
  const answer = await passOn(request);
  if (operation === 'sendOobCode') await collectMails(world);
  if (answer.ok && applied?.requestType === 'VERIFY_AND_CHANGE_EMAIL') mailRecovery(world, applied);
  return answer;
}

/** What the app asks of the provider, by the names that faults and the record of requests use. */
// biome-ignore format: a list
const operations = [
  'signUp', 'signInWithPassword', 'signInWithIdp', 'signInWithCustomToken', 'createAuthUri', 'lookup', 'update',
  'sendOobCode', 'resetPassword', 'delete',
];

/** The emulator behind an address of our own, so that it can be made slow or fail like every other service. */
export function emulatorRoutes(app: FastifyInstance, world: World, isReady: () => Promise<void>) {
  const handler = async (request: FastifyRequest, reply: FastifyReply) => {
    await isReady();
    const answer = await answerOf(request, world);
    reply.code(answer.status).type(answer.headers.get('content-type') ?? 'application/json');
    return reply.send(Buffer.from(await answer.arrayBuffer()));
  };
  for (const operation of operations)
    app.post(`/identitytoolkit.googleapis.com/v1/accounts::${operation}`, { config: { operation } as object, handler });
  app.post('/securetoken.googleapis.com/v1/token', { config: { operation: 'token' } as object, handler });
  app.route({ method: ['GET', 'POST', 'PATCH', 'DELETE'], url: '/*', handler });
}
