import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fontRoutes } from '../fonts';
import type { Twin } from '../twin';
import { mailsOf } from './mailbox';
import { outboxOf } from './outbox';

const files = { '/': 'desk.html', '/desk.css': 'desk.css', '/desk.js': 'desk.js' };
const types: Record<string, string> = { html: 'text/html', css: 'text/css', js: 'text/javascript' };

/**
 * The control address for people: analytics events as they come, mails, text messages, a push message to send, the
 * scene. Tests read GET /mails and /texts, newest first.
 */
export const desk: Twin = {
  name: 'desk',
  at: [],
  control(app, world) {
    fontRoutes(app);
    for (const [path, file] of Object.entries(files))
      app.get(path, (_, reply) =>
        reply.type(`${types[file.split('.')[1] ?? '']}; charset=utf-8`).send(readFileSync(join(__dirname, file))),
      );
    const outbox = outboxOf(world);
    app.get('/mails', () => mailsOf(world));
    app.get('/texts', () => outbox().texts);
    // Where links from mails are opened: the start script knows the app's address.
    app.get('/app', () => ({ address: process.env.APP_ADDRESS ?? 'http://localhost:8100' }));
  },
};
