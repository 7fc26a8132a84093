import type { FastifyReply } from 'fastify';
import { page } from '../answer';
import { findStory, type NewsDay, newsDayOf, type Published, postsOf } from '../content/newsDay';
import { recordsOf, sectionNames } from '../content/records';
import { streamOf } from '../content/streams';
import { questionPage } from '../experts/asked';
import { partyMarkRoutes } from '../publicData/elections';
import type { Twin, World } from '../twin';
import { aboutPages, campaigns, hostPages, projects } from './about';
import { fileRoutes } from './files';
import { outsideRoutes } from './outside';
import { articlePage, sectionPage, webPage } from './pages';
import { resultsPage } from './results';

const PAGE_SIZE = 15;
const dated = /-\d{8}$/;

interface Asked {
  /** Lower case, without slashes at its ends. */
  path: string;
  /** "stelvon" of stelvon.localhost; empty for the product. */
  host: string;
  pageNumber: number;
  query: URLSearchParams;
}

/**
 * The product's web site and those of its sister titles: one server, which tells them apart by host name. Names below
 * "localhost" lead to this machine, so stelvon.localhost with the same port is Stelvon's.
 */
export const site: Twin = {
  name: 'site',
  at: ['site'],
  sandboxedFrames: 'read',
  routes(app, world) {
    const day = newsDayOf(world);
    fileRoutes(app);
    outsideRoutes(app);
    partyMarkRoutes(app);
    app.get<{ Querystring: { page?: string } }>('/*', ({ url, hostname, query }, reply) => {
      const [path = ''] = decodeURI(url).toLowerCase().split('?');
      const asked = {
        path: path.replace(/^\/+|\/+$/g, ''),
        host: hostname.match(/^(\w+)\.localhost/i)?.[1]?.toLowerCase() ?? '',
        pageNumber: Math.max(1, Number.parseInt(query.page ?? '1', 10) || 1),
        query: new URLSearchParams(query),
      };
      const found = pageOf(day(), world, asked);
      return send(reply, asked, found ?? ['Not found', '<h1>This page does not exist</h1>'], found ? 200 : 404);
    });
  },
};

function send(reply: FastifyReply, { host }: Asked, [heading, content]: [string, string], status: number) {
  const name = capital(host) || 'Zentora';
  return reply
    .code(status)
    .type('text/html')
    .send(webPage(name, heading, content));
}

/** Heading and content. An address that leads to no page gives nothing. */
function pageOf(day: NewsDay, world: World, { path, host, pageNumber, query }: Asked): [string, string] | undefined {
  const word = (
    path
      .replace(/\/(index\.html|daily)$/, '')
      .split('/')
      .pop() ?? ''
  ).replace(dated, '');
  // As the app shares it: site, "experts", the expert's field and the question.
  const [, question] = path.match(/^[^/]+\/experts\/[^/]*\/([^/]+)$/) ?? [];
  if (question) return questionPage(world, question);

  const about = resultsPage(path, query) ?? own(aboutPages, word) ?? (path ? undefined : own(hostPages, host));
  if (about) return [about[0], `<h1>${about[0]}</h1>${about[1]}`];

  if (/^(auth|giftedarticle)\//.test(path))
    return ['Open the app', '<h1>This link opens in the app</h1><p>Open it on the phone that has Zentora on it.</p>'];

  // A story's own page has no lock: the app shows it only to those who may read it.
  const isWhole = path.startsWith('stories/');
  const project = isWhole ? word : own(projects, word);
  const story = project || dated.test(path) ? findStory(day, project ?? path) : undefined;
  if (story) return [story.title, storyContent(day, world, story, { isWide: Boolean(project), isWhole })];
  if (dated.test(path) || /\.\w+$/.test(path)) return undefined;

  const [heading, subject] = own(campaigns, word) ?? [
    own(sectionNames, path.replace(/^zentora\//, '')) ?? (capital(word) || 'Today'),
    path,
  ];
  const stream = streamOf(day, subject);
  if (!stream.length && day.stories.length) return undefined;
  const stories = page(stream, pageNumber, PAGE_SIZE).map(recordsOf(day, world.addresses).summaryOf);
  const next = stream.length > pageNumber * PAGE_SIZE ? `/${path}?page=${pageNumber + 1}` : undefined;
  return [heading, sectionPage(heading, stories, next)];
}

function storyContent(
  day: NewsDay,
  world: World,
  story: Published,
  { isWide, isWhole }: Record<'isWide' | 'isWhole', boolean>,
) {
  const { articleOf, redactedOf, postOf } = recordsOf(day, world.addresses);
  const article = isWhole ? { ...articleOf(story), lockStatus: undefined } : redactedOf(story);
  return articlePage(article, postsOf(day, story.id).map(postOf), isWide);
}

const own = <Value>(table: Record<string, Value>, key: string) => (Object.hasOwn(table, key) ? table[key] : undefined);

const capital = (word: string) => word.replace(/^./, (first) => first.toUpperCase());
