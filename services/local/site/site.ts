import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { page } from '../answer';
import { findStory, newsDayOf, postsOf } from '../newsday/newsDay';
import { type PictureSize, picture, pictureSizes } from '../newsday/pictures';
import { recordsOf, sectionNames } from '../newsday/records';
import { streamOf } from '../newsday/streams';
import type { Twin } from '../twin';
import { outsideRoutes } from './outside';
import { aboutPages, articlePage, sectionPage, type Title, webPage } from './pages';

const PAGE_SIZE = 15;
const file = (name: string) => readFileSync(join(__dirname, name), 'utf8');

/**
 * The product's web site and those of its sister titles: one server, which tells them apart by host name.
 * "stelvon.localhost" with the same port is Stelvon's.
 */
export const site: Twin = {
  name: 'site',
  at: ['site'],
  routes(app, world) {
    const day = newsDayOf(world);
    app.get('/style.css', (_, reply) => reply.type('text/css').send(file('style.css')));
    app.get('/helper.js', (_, reply) => reply.type('text/javascript').send(file('helper.js')));
    app.get<{ Params: { size: PictureSize; name: string } }>('/pictures/:size/:name.jpg', ({ params }, reply) => {
      const bytes = pictureSizes.includes(params.size) && picture(params.size, params.name);
      if (!bytes) return reply.code(404).send();
      return reply.type('image/jpeg').header('cache-control', 'max-age=86400').send(bytes);
    });
    outsideRoutes(app);

    app.get<{ Querystring: { page?: string; isapp?: string } }>('/*', ({ url, hostname, query }, reply) => {
      const path = decodeURI(url.replace(/\?.*/, ''))
        .toLowerCase()
        .replace(/(.)\/$/, '$1');
      const title = titleOf(hostname);
      const records = recordsOf(day(), world.addresses);
      const send = (heading: string, content: string) => reply.type('text/html').send(webPage(title, heading, content));

      const story = /-\d{8}$/.test(path) ? findStory(day(), path) : undefined;
      if (story) {
        const posts = postsOf(day(), story.id).map(records.postOf);
        return send(story.title, articlePage(records.redactedOf(story), story.isLocked, posts));
      }
      const [heading, about] = aboutPages[path.replace(/^\/zentora|-\d{8}$/g, '') || path] ?? [];
      if (heading && about) return send(heading, about);
      if (/-\d{8}$|\.\w+$/.test(path)) {
        return reply
          .code(404)
          .type('text/html')
          .send(webPage(title, 'Not found', '<h1>This article does not exist</h1><p><a href="/">Today’s news</a></p>'));
      }

      const number = Math.max(1, Number.parseInt(query.page ?? '1', 10) || 1);
      const stream = streamOf(day(), path);
      const next = stream.length > number * PAGE_SIZE ? `${path}?page=${number + 1}` : undefined;
      return send(
        headingOf(path, title),
        sectionPage(headingOf(path, title), page(stream, number, PAGE_SIZE).map(records.summaryOf), next),
      );
    });
  },
};

const headingOf = (path: string, { name }: Title) => {
  const section = path.replace(/^\/(zentora\/?)?/, '');
  return (
    sectionNames[section] ??
    (section
      .split('/')
      .pop()
      ?.replace(/^./, (first) => first.toUpperCase()) ||
      name)
  );
};

/** "brisel.localhost" is Brisel; anything else is the product. */
function titleOf(host: string): Title {
  const [, sister] = host.match(/^([a-z]+)\.localhost/i) ?? [];
  const name = sister ? sister.replace(/^./, (first) => first.toUpperCase()) : 'Zentora';
  return {
    name,
    sections: ['news', 'politics', 'business', 'sport', 'life', 'opinion'].map((path) => [
      path,
      sectionNames[path] ?? path,
    ]),
  };
}
