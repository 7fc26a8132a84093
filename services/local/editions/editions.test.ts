/** @jest-environment node */
import { EditionsApi, KEY_HEADER } from '../../editions';
import { startServices } from '../testing';
import { issuesOf } from './calendar';
import { copies } from './copy';
import { LIBRARY_KEY } from './key';
import { planOf, ROW_GAP, TOP } from './plan';
import { type Title, titles } from './titles';
import { LINE, MARGIN, PAGE } from './type';

/**
 * The cast hides a name that isn't in the list; the test then fails where the title is first used.
 */
const titled = (name: string) => titles.find((title) => title.name === name) as Title;
/**
 * Sorts all characters but white space, so two texts match whatever the order of their lines: "b
 * a" and "ab" both give "ab". This finds lost or doubled letters, not wrong order.
 */
const letters = (texts: (string | undefined)[]) => [...texts.join('').replace(/\s/g, '')].sort().join('');

test.each(['Ravelport', 'Stelvon', 'Brisel', 'Veldkyker'])(
  '%s prints whole stories, each once, on full pages',
  (name) => {
    const title = titled(name);
    const { leads, pageAt } = planOf({ title, day: '2024-06-01' });
    const pages = leads.flatMap((_, at) => pageAt(at) ?? []);
    // A magazine's cover is not among the pages from `pageAt`, so it is added here.
    expect([8, 10, 12, 14, 16, 18, 20, 22, 24]).toContain(pages.length + (title.magazine ? 1 : 0));

    const stories = pages.flatMap(({ lead, rows }) => [lead, ...rows.flatMap((row) => row.stories)]);
    // A slug that occurs twice makes the set smaller than the list.
    expect(new Set(stories.map(({ copy }) => copy.slug)).size).toBe(stories.length);
    for (const { copy, columns } of stories) {
      expect(copy.lang).toBe(title.lang);
      // The setting takes a large first letter out of its line, so it is put back before
      // comparing. The quote may stand in another place than in the copy, which sorting evens out.
      expect(letters(columns.flat().flatMap(({ initial, text }) => [initial, text]))).toBe(
        letters([
          copy.byline.toUpperCase(),
          ...copy.paragraphs.map(({ text }) => text),
          copy.quote?.text,
          copy.quote?.by,
        ]),
      );
      // Columns may differ by three lines at most, as a subhead moves on with its text and lines
      // don't always divide evenly.
      const lengths = columns.map(({ length }) => length);
      expect(Math.max(...lengths) - Math.min(...lengths)).toBeLessThanOrEqual(3);
    }
    for (const [at, { lead, rows }] of pages.entries()) {
      const top = at === 0 && !title.magazine ? TOP.front : TOP.inside;
      // A lead's text height counts only when it has no standfirst.
      const leadEnd = top + lead.headline.height + lead.picture + (lead.standfirst ? 0 : lead.textHeight);
      // From the top down, the lead and the rows with their gaps must end exactly on the bottom
      // margin.
      expect(rows.reduce((end, { height }) => end + ROW_GAP + height, leadEnd)).toBe(PAGE.height - MARGIN);
      // Stories beside each other share the row's height; under none may more than two lines stay
      // empty.
      for (const { stories: beside, height } of rows)
        for (const { headline, picture, textHeight } of beside)
          expect(height - headline.height - picture - textHeight).toBeLessThanOrEqual(2 * LINE);
    }
  },
);

test.each(titles.filter(({ magazine }) => magazine))('five issues of $name in a row have five covers', (title) => {
  // `issuesOf` counts back from today, so another day tests other issues.
  const covers = issuesOf(title, { limit: 5 }).map((issue) => planOf(issue).leads[0]);
  expect(new Set(covers).size).toBe(5);
});

test('the paper invites nobody to follow a story live', () => {
  // The last paragraph must end with this sentence, with no invitation after it.
  expect(copies.find(({ slug }) => slug === 'saldervlei-trawler-tow')?.paragraphs.at(-1)?.text).toBe(
    'The maritime safety office will inspect the Nerina once the swell allows.',
  );
});

test('lists and pages need the key, covers don’t, and what never appeared is not found', async () => {
  const services = await startServices();
  try {
    const basePath = services.addresses.editions;
    const anyone = new EditionsApi({ basePath });
    const reader = new EditionsApi({ basePath, headers: { [KEY_HEADER]: LIBRARY_KEY } });
    const { id } = titled('Brisel');
    // Brisel appears on Saturdays, and March 2024 has five of them.
    const { data: march } = await reader.v1EditionsGet(id, undefined, '1-3-2024');
    expect(march.map(({ name }) => name)).toEqual(['30/3/2024', '23/3/2024', '16/3/2024', '9/3/2024', '2/3/2024']);
    expect((await reader.v1EditionsGet(id, 3)).data).toHaveLength(3);
    // A month before the first issue is an empty list, not an error.
    expect((await reader.v1EditionsGet(id, undefined, '1-5-2018')).data).toEqual([]);

    const edition = march[0]?.id ?? '';
    const picture = { responseType: 'arraybuffer' } as const;
    // The order here is that of the statuses below. No title has 25 pages, 29 March 2024 was a
    // Friday, and `__proto__` must be looked up as an ordinary, unknown id.
    const asked = [
      reader.v1EditionPageGet(edition, 2, 144, picture),
      anyone.v1EditionCoverPictureGet(edition, 144, picture),
      anyone.v1EditionsGet(id),
      anyone.v1EditionPageGet(edition, 2),
      reader.v1EditionPageGet(edition, 25),
      reader.v1EditionGet(edition.replace(/30$/, '29')),
      reader.v1EditionsGet('__proto__'),
    ];
    // A refused call throws, so its error is taken as the answer and its status read in the same
    // way.
    const statuses = await Promise.all(
      asked.map((answer) => answer.catch((error) => error).then(({ status }) => status)),
    );
    expect(statuses).toEqual([200, 200, 401, 401, 404, 404, 404]);
  } finally {
    // Stops the services after a failed expectation too, or they would keep running.
    services.stop();
  }
}, 90_000);
