/*
 * Turns the stories into plain paragraphs for print, once, when the module loads. `copyOf` strips
 * the live invitations from the markup, parses it, and lets `paragraphsOf` flatten the blocks;
 * quote and desk are picked out beside them. The result is sorted by slug, so its order doesn't
 * depend on the order in which the stories are read.
 */
import { DomUtils, parseDocument } from 'htmlparser2';
import { readStories, type Story } from '../content/read';
import type { Desk } from './titles';

export interface Paragraph {
  kind: 'text' | 'subhead' | 'item';
  text: string;
}

/** A story as the paper prints it: without films, galleries and invitations to follow it live. */
export interface Copy extends Pick<Story, 'slug' | 'title' | 'synopsis' | 'byline' | 'lang' | 'caption' | 'credit'> {
  desk: Desk;
  picture?: string;
  paragraphs: Paragraph[];
  quote?: { text: string; by: string };
}

type Element = ReturnType<typeof DomUtils.findAll>[number];
/**
 * Text, comments, scripts and styles have other types, and so drop out.
 */
const isElement = (node: Element['children'][number]): node is Element => node.type === 'tag';

/**
 * The first match counts, so life/travel must stand before life. A section that matches none goes
 * to the news desk.
 */
const desks: [RegExp, Desk][] = [
  [/^sport/, 'sport'],
  [/^(world|africa)/, 'world'],
  [/^(business|climate)/, 'business'],
  [/^opinion/, 'opinion'],
  [/^(life\/travel|documentaries)/, 'travel'],
  [/^(life|goodnews|lotto)/, 'life'],
];

/**
 * Matches one sentence, from its opening words to its full stop, that links to an article with
 * "live" in its address. The lookbehind leaves the `<p>` or the end of the sentence before it in
 * place.
 */
const FOLLOW_IT_LIVE =
  /(?<=<p>|[.;] )(Follow|Volg|the latest is in)[^.<]*<a href="article:[^"]*live[^"]*">[^<]*<\/a>[^.<]*\./g;

/**
 * A sentence that ended in a semicolon before a removed invitation now ends the paragraph, so it
 * gets a full stop. That works only after trimming, as a space may be left behind.
 */
const textOf = (node?: Element) =>
  node
    ? DomUtils.textContent(node)
        .replace(/[ \n]+/g, ' ')
        .trim()
        .replace(/;$/, '.')
    : '';
/**
 * Searches at any depth, so the items of a list within a list are found too.
 */
const all = (node: Element, name: RegExp) => DomUtils.findAll((each) => name.test(each.name), node.children);
const ofClass = (node: Element, name: string) =>
  DomUtils.findAll(({ attribs }) => attribs.class === name, node.children)[0];

/**
 * Goes down through the wrappers until it meets an element it knows, and stops there, so text
 * isn't printed twice.
 */
function paragraphsOf(node: Element): Paragraph[] {
  const { name, attribs } = node;
  if (name === 'p') return [{ kind: 'text', text: textOf(node) }];
  if (name === 'h2' || attribs.class === 'heading') return [{ kind: 'subhead', text: textOf(node) }];
  if (name === 'ul' || name === 'ol')
    return all(node, /^li$/).map((item, at) => ({
      kind: 'item',
      text: `${name === 'ol' ? `${at + 1}.` : '•'} ${textOf(item)}`,
    }));
  if (name === 'tr')
    return [
      {
        kind: 'item',
        text: all(node, /^t[dh]$/)
          .map(textOf)
          .filter(Boolean)
          .join(' · '),
      },
    ];
  // `copyOf` takes the quote separately; here it would be printed a second time.
  if (name === 'blockquote' || /Images|Blockquote|Newsletter/.test(attribs['data-embedqd'] ?? '')) return [];
  const inner = node.children.filter(isElement).flatMap(paragraphsOf);
  // A `text` block may hold bare words without a `<p>`; then its whole text is one paragraph.
  return inner.length || attribs.class !== 'text' ? inner : [{ kind: 'text', text: textOf(node) }];
}

function copyOf(story: Story): Copy {
  const blocks = parseDocument(story.body.replace(FOLLOW_IT_LIVE, '')).children.filter(isElement);
  // Only a block at the top of the story counts, and only the first; textOf gives an empty `by`
  // when there is no citation.
  const quote = blocks.find(({ attribs }) => attribs['data-embedqd'] === 'Blockquote');
  // A missing quantity or unit leaves no gap: "• 2 onions", or just "• salt".
  const ingredients = story.ingredients.map(
    ({ quantity, unit, ingredient }): Paragraph => ({
      kind: 'item',
      text: ['•', quantity, unit, ingredient].filter(Boolean).join(' '),
    }),
  );
  // The later fields replace what the story brings under the same names. Paragraphs without text
  // are dropped, so empty elements take no lines.
  return {
    ...story,
    desk: desks.find(([sections]) => sections.test(story.section))?.[1] ?? 'news',
    paragraphs: [...blocks.flatMap(paragraphsOf), ...ingredients].filter(({ text }) => text),
    quote: quote && { text: textOf(ofClass(quote, 'text')), by: textOf(ofClass(quote, 'citation')) },
  };
}

/** Whatever the scene: an edition is the same whenever it is asked for. */
export const copies = readStories()
  .filter(({ type, section }) => (type === 'news' || type === 'recipe') && section !== 'podcasts')
  .sort((one, other) => (one.slug < other.slug ? -1 : 1))
  .map(copyOf);
