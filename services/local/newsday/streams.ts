import type { NewsDay, Published } from './newsDay';
import { isAbout } from './topics';

const LOOK_AHEAD = 14;
const APART = 8;
/** Two pages hold up to this many; a stream with no more takes stories of the subject above it. */
const ENOUGH = 15;

/** The stories of one stream, by its path on the content service, in the order of their cards. */
export function streamOf(day: NewsDay, path: string): Published[] {
  const key = path.toLowerCase().replace(/^\/|\/$/g, '');
  const known = day.streams.get(key);
  if (known) return known;
  const stream = apart(choose(day, key));
  day.streams.set(key, stream);
  return stream;
}

/** The home page has an order of its own. Any other stream goes from its narrowest subject to the wider ones. */
function choose({ stories }: NewsDay, path: string): Published[] {
  if (/(^|^zentora\/topstories\/mobile|^zentora|topstories)$/.test(path)) return home(stories);
  const chosen = new Set<Published>();
  for (const word of path.split('/').reverse()) {
    for (const story of stories.filter(isAbout(word))) chosen.add(story);
    if (chosen.size > ENOUGH) break;
  }
  return [...(chosen.size > ENOUGH ? chosen : new Set([...chosen, ...stories]))];
}

const home = (stories: Published[]) => [
  ...stories.filter(({ top }) => top).sort((a, b) => (a.top ?? 0) - (b.top ?? 0)),
  ...stories.filter(({ top }) => !top),
];

const pictureOf = ({ picture }: Published) => picture?.split(' ')[0];
const subjectOf = (story: Published) => pictureOf(story)?.replace(/-\d+$/, '');

/** Nearly the given order, but no picture, and where possible no subject, comes twice within eight cards. */
export function apart(stories: Published[]): Published[] {
  const rest = [...stories];
  const ordered: Published[] = [];
  while (rest.length) {
    const recent = ordered.slice(1 - APART);
    const isNew = (of: typeof pictureOf) => (story: Published) =>
      !of(story) || !recent.some((other) => of(other) === of(story));
    const near = rest.slice(0, LOOK_AHEAD);
    const next = near.find(isNew(subjectOf)) ?? near.find(isNew(pictureOf)) ?? rest.find(isNew(pictureOf)) ?? rest[0];
    rest.splice(rest.indexOf(next as Published), 1);
    ordered.push(next as Published);
  }
  return ordered;
}
