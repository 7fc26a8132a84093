import { readFileSync } from 'node:fs';
import { basename, extname, join } from 'node:path';
import { fontRoutes } from '../fonts';
import { mailsOf } from '../outside/mailbox';
import { outboxOf } from '../outside/outbox';
import type { Twin } from '../twin';

const types: Record<string, string> = { '.html': 'text/html', '.css': 'text/css', '.js': 'text/javascript' };
const ownSections = ['events', 'requests', 'mail', 'day'].map((name) => join(__dirname, `${name}.section.js`));
const nameOf = (section: string) => basename(section, '.section.js');

/**
 * The control address for people: its own sections, then those that the twins bring. Tests read GET /mails and /texts,
 * newest first.
 */
export const desk: Twin = {
  name: 'desk',
  at: [],
  control(app, world) {
    const serve = (path: string, file: string) =>
      app.get(path, (_, reply) =>
        reply
          .type(`${types[extname(file)]}; charset=utf-8`)
          // A foreign page that framed it could have a person press its buttons.
          .header('content-security-policy', "frame-ancestors 'none'")
          .send(readFileSync(file)),
      );
    fontRoutes(app);
    serve('/', join(__dirname, 'desk.html'));
    for (const file of ['desk.css', 'desk.js', 'kit.js']) serve(`/${file}`, join(__dirname, file));

    const sections = [...ownSections, ...world.sections];
    for (const file of sections) serve(`/sections/${nameOf(file)}.js`, file);
    app.get('/sections', () => sections.map(nameOf));

    const outbox = outboxOf(world);
    app.get('/mails', () => mailsOf(world));
    app.get('/texts', () => outbox().texts);
    // Where a link is opened when no app runs: the start script knows the app's address.
    app.get('/app', () => ({ address: process.env.APP_ADDRESS ?? 'http://localhost:8100' }));
  },
};
