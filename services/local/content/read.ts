import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** One article of the news day as its file holds it. README.md describes the files. */
export interface Story {
  slug: string;
  id: string;
  title: string;
  strap: string;
  synopsis: string;
  byline: string;
  section: string;
  /** Further sections that show it. */
  also: string[];
  /** Place on the home page, from 1. */
  top?: number;
  type: 'news' | 'recipe' | 'live' | 'link';
  badge?: 'breaking' | 'exclusive';
  isLocked: boolean;
  lang: 'en' | 'af';
  ageMinutes: number;
  picture?: string;
  caption: string;
  credit: string;
  keywords: Record<string, string[]>;
  related: string[];
  comments: number;
  servings?: number;
  ingredients: { quantity: string; unit: string; ingredient: string }[];
  /** Extended properties, as "raceid 1103; audioarticle site:/sound/…". */
  properties: Record<string, string>;
  /** Who paid for it or wrote it, as "text; address; logo", the logo a file of ../site/logos. */
  sponsor?: Credit;
  source?: Credit;
  /** A link's address, or the slug of the article that it stands for. */
  to?: string;
  body: string;
  posts: { ageMinutes: number; text: string }[];
  /** What a live article has still to say, in the order of its telling. */
  later: string[];
}

export interface Credit {
  name: string;
  address: string;
  logo: string;
}

const folder = join(__dirname, '../newsday/articles');

export const readStories = (): Story[] =>
  readdirSync(folder)
    .filter((file) => file.endsWith('.html'))
    .map((file) => readStory(file.slice(0, -5), readFileSync(join(folder, file), 'utf8')));

export function readStory(slug: string, text: string): Story {
  const [, head = '', rest = ''] = text.match(/^---\n([\s\S]*?)\n---\n([\s\S]*)$/) ?? [];
  const fields = new Map(head.split('\n').map((line) => cut(line, ':')));
  const field = (name: string) => fields.get(name) ?? '';
  const list = (name: string, separator = ',') => pieces(field(name), separator);
  const [body = '', posts = '', later = ''] = rest.split(/^=== (?:posts|later)\n/m);
  return {
    slug,
    id: idOf(slug),
    title: field('title'),
    strap: field('strap'),
    synopsis: field('synopsis'),
    byline: field('byline'),
    section: field('section'),
    also: list('also'),
    top: Number(field('top')) || undefined,
    type: field('type') as Story['type'],
    badge: (field('badge') || undefined) as Story['badge'],
    isLocked: field('locked') === 'yes',
    lang: field('lang') as Story['lang'],
    ageMinutes: minutesOf(field('age')),
    picture: field('picture') || undefined,
    caption: field('caption'),
    credit: field('credit'),
    keywords: Object.fromEntries(
      list('keywords', ';').map((group) => {
        const [name, words] = cut(group, ':');
        return [name[0]?.toUpperCase() + name.slice(1), pieces(words, ',')];
      }),
    ),
    related: list('related'),
    comments: Number(field('comments')) || 0,
    servings: Number(field('servings')) || undefined,
    ingredients: list('ingredients', ';').map((line) => {
      const [quantity = '', unit = '', ...ingredient] = line.split(' ');
      return { quantity, unit: unit === '-' ? '' : unit, ingredient: ingredient.join(' ') };
    }),
    properties: Object.fromEntries(list('properties', ';').map((line) => cut(line, ' '))),
    sponsor: creditOf(list('sponsor', ';')),
    source: creditOf(list('source', ';')),
    to: field('to') || undefined,
    body: body.trim(),
    posts: lines(posts).map((line) => {
      const [age, post] = cut(line, '|');
      return { ageMinutes: minutesOf(age), text: post };
    }),
    later: lines(later),
  };
}

/** The same at every start, so that bookmarks and comments find their article again. */
export function idOf(slug: string) {
  const hex = createHash('sha1').update(slug).digest('hex');
  return [hex.slice(0, 8), hex.slice(8, 12), `5${hex.slice(13, 16)}`, `a${hex.slice(17, 20)}`, hex.slice(20, 32)].join(
    '-',
  );
}

const creditOf = ([name, address = '', logo = '']: string[]) => (name ? { name, address, logo } : undefined);

const MINUTES = { m: 1, h: 60, d: 1440 };
const minutesOf = (age: string) => Number.parseInt(age, 10) * (MINUTES[age.trim().slice(-1) as 'm' | 'h' | 'd'] ?? 1);
const lines = (text: string) => pieces(text, '\n');
const pieces = (text: string, separator: string) =>
  text
    .split(separator)
    .map((piece) => piece.trim())
    .filter(Boolean);
const cut = (text: string, separator: string): [string, string] => {
  const at = text.indexOf(separator);
  return at < 0 ? [text.trim(), ''] : [text.slice(0, at).trim(), text.slice(at + separator.length).trim()];
};
