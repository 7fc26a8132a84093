import type { NewsDay, Published } from './newsDay';
import { subjectsOf } from './topics';

/** A stream should fill a page of 15 and some of the next. One with less goes on with the subject above its own. */
const ENOUGH = 22;
/** How far a story may move up so that its picture's subject is another one as well. */
const FOR_SUBJECT = 3;
const APART = 8;

/** The stories of one stream, by its path on the content service, in the order of their cards. */
export function streamOf(day: NewsDay, path: string): Published[] {
  const key = path.toLowerCase().replace(/^\/|\/$/g, '');
  const known = day.streams.get(key);
  if (known) return known;
  const stream = isHome(key) ? apart(home(day.stories)) : choose(day.stories, key);
  day.streams.set(key, stream);
  return stream;
}

const isHome = (path: string) => ['', 'zentora', 'zentora/topstories', 'zentora/topstories/mobile'].includes(path);

const home = (stories: Published[]) => [
  ...stories.filter(({ top }) => top).sort((a, b) => (a.top ?? 0) - (b.top ?? 0)),
  ...stories.filter(({ top }) => !top),
];

function choose(stories: Published[], path: string): Published[] {
  const subjects = subjectsOf(path);
  // A section that nobody knows is empty, so that a misspelt path shows.
  if (!subjects.some((belongs) => stories.some(belongs))) return [];
  const chosen = new Set<Published>();
  let stream: Published[] = [];
  for (const belongs of [...subjects, () => true]) {
    for (const story of stories.filter(belongs)) chosen.add(story);
    stream = apart([...chosen]);
    if (stream.length >= ENOUGH) break;
  }
  return stream;
}

const pictureOf = ({ picture }: Published) => picture?.split(' ')[0];
const subjectOf = (story: Published) => pictureOf(story)?.replace(/-\d+$/, '');

/**
 * Nearly the given order, but no picture comes twice within eight cards, and where possible no subject. The last
 * stories of a stream are left out when only their pictures are left.
 */
export function apart(stories: Published[]): Published[] {
  const rest = [...stories];
  const ordered: Published[] = [];
  while (rest.length) {
    const recent = ordered.slice(1 - APART);
    const isNew = (of: typeof pictureOf) => (story: Published) =>
      !of(story) || !recent.some((other) => of(other) === of(story));
    const next = rest.slice(0, FOR_SUBJECT).find(isNew(subjectOf)) ?? rest.find(isNew(pictureOf));
    if (!next) break;
    rest.splice(rest.indexOf(next), 1);
    ordered.push(next);
  }
  return ordered;
}
