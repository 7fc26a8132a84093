import { createServer, type Server } from 'node:http';
import cors from '@fastify/cors';
import fastify from 'fastify';
import { isFromThisMachine } from '../../tools/thisMachine.cjs';
import { refuse } from './answer';
import type { Twin } from './twin';

interface Callers extends Pick<Twin, 'sandboxedFrames'> {
  /** Whether this machine's pages at other ports may read the answers. */
  crossOrigin?: boolean;
}

/** A server that refuses what doesn't fit instead of mending it, and every page that isn't this machine's. */
export async function createApp({ crossOrigin = true, sandboxedFrames }: Callers = {}) {
  const app = fastify({
    // A path value may be a long article title.
    routerOptions: { maxParamLength: 2000, caseSensitive: false },
    ajv: { customOptions: { coerceTypes: false, removeAdditional: false } },
    bodyLimit: 10_000_000,
    forceCloseConnections: true,
  });
  app.addHook('onRequest', async ({ method, headers: { host, origin } }) => {
    const mayFrame = ['GET', 'HEAD'].includes(method) ? sandboxedFrames : sandboxedFrames === 'read and write';
    if (!isFromThisMachine({ host, origin: origin === 'null' && mayFrame ? undefined : origin }))
      refuse(403, 'Only for pages of this machine');
  });
  if (crossOrigin)
    await app.register(cors, {
      origin: true,
      credentials: true,
      methods: ['GET', 'HEAD', 'POST', 'PUT', 'PATCH', 'DELETE'],
      exposedHeaders: ['x-exception-message'],
      maxAge: 600,
    });
  // From Node, a POST without a body arrives as an empty form.
  app.addContentTypeParser('application/x-www-form-urlencoded', { parseAs: 'string' }, (_, body, done) =>
    done(null, body ? Object.fromEntries(new URLSearchParams(String(body))) : undefined),
  );
  return app;
}

export type App = Awaited<ReturnType<typeof createApp>>;

/** One app can answer on many ports. Gives the port, which is another one when the wished one is taken. */
export async function listen(app: App, wished: number): Promise<number> {
  await app.ready();
  const server = createServer((request, response) => app.routing(request, response));
  return open(server, wished);
}

async function open(server: Server, wished: number): Promise<number> {
  const tryPort = (port: number) =>
    new Promise<void>((resolve, reject) => {
      server.once('error', reject);
      server.listen(port, '127.0.0.1', resolve);
    });
  await tryPort(wished).catch(() => tryPort(0));
  const address = server.address();
  return typeof address === 'object' && address ? address.port : wished;
}
