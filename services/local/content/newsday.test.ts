/** @jest-environment node */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { Parser } from 'htmlparser2';
import { sitemap } from '../../../app/core/config/product/sitemap';
import type { SceneName } from '../scenes';
import type { World } from '../twin';
import { findStory, newsDayOf, postNow, postsOf } from './newsDay';
import { readStories, type Story } from './read';
import { recordsOf, sectionNames } from './records';
import { streamOf } from './streams';

/**
 * Just the two members of a world that newsDayOf needs. The data is made once and the same object
 * comes back at each call, as there is no reset here.
 */
const worldWith = (scene: SceneName) =>
  ({
    scene,
    seeded: (make: (scene: SceneName) => unknown) => {
      const data = make(scene);
      return () => data;
    },
  }) as World;
const dayOf = (scene: SceneName) => newsDayOf(worldWith(scene))();
/**
 * Begun when the file loads, by the real clock. Tests that move the time make a day of their own.
 */
const day = dayOf('ordinary-day');
const stories = readStories();
const pictures = new Set(readdirSync(join(__dirname, '../newsday/pictures')).map((file) => file.replace(/\.jpg$/, '')));
/**
 * The word after the space names a crop, so "rugby-1 left" and "rugby-1 right" count as the same
 * picture.
 */
const pictureOf = ({ picture }: Pick<Story, 'picture'>) => picture?.split(' ')[0];

/** Tags that stay open or close nothing. */
function looseTags(html: string) {
  const loose: string[] = [];
  // The parser marks a close as implied when the text has no tag for it: "<p>One<b>two</p>"
  // reports b. Void tags are closed that way by nature and don't count.
  const parser = new Parser({ onclosetag: (name, isImplied) => isImplied && !isVoid(name) && loose.push(name) });
  parser.end(html);
  return loose;
}
const isVoid = (name: string) => ['img', 'br', 'hr'].includes(name);

/**
 * Pairs each rule with a name and returns the names of the broken ones after the slug, so that a
 * failing test says which article to mend and where.
 */
function faultsOf(story: Story) {
  const { slug, title, synopsis, byline, section, also, type, picture, caption, credit, posts, related, to } = story;
  // Texts still waiting in later are checked too, before their turn to be posted comes.
  const text = [story.body, ...posts.map((post) => post.text), ...story.later].join('\n');
  const named = (kind: string) => [...text.matchAll(RegExp(`${kind}:([\\w-]+)`, 'g'))].map(([, name = '']) => name);
  const links = named('article');
  const shown = named('picture');
  // An age that can't be read is NaN, which fails "> 0" as well. In the posts rule ">" binds
  // before "===": a live story must have posts and another kind must have none. Posts stand newest
  // first, so their ages may not fall down the list.
  const checks: [boolean, string][] = [
    [/^[a-z0-9-]{3,70}$/.test(slug), 'slug'],
    [title.length > 0 && title.length <= 90, 'title'],
    [Boolean(synopsis && byline), 'synopsis or byline'],
    [[section, ...also].every((name) => name in sectionNames || name === 'followitlive'), 'section'],
    [['news', 'recipe', 'live', 'link'].includes(type), 'type'],
    [story.ageMinutes > 0, 'age'],
    [!picture || Boolean(pictures.has(pictureOf(story) ?? '') && caption && credit), 'picture'],
    [(type === 'live') === posts.length > 0, 'posts'],
    [posts.every((post, index) => post.text && post.ageMinutes >= (posts[index - 1]?.ageMinutes ?? 0)), 'post order'],
    [[...related, ...links].every((link) => findStory(day, link)), 'link'],
    [shown.every((name) => pictures.has(name)), 'picture in the text'],
    [!to || to.startsWith('site:/') || Boolean(findStory(day, to)), 'to'],
    [looseTags(text).length === 0, `tags ${looseTags(text)}`],
  ];
  return checks.filter(([isRight]) => !isRight).map(([, fault]) => `${slug}: ${fault}`);
}

it('has no fault in any article, and no headline twice', () => {
  expect(stories.flatMap(faultsOf)).toEqual([]);
  expect(new Set(stories.map(({ title }) => title)).size).toBe(stories.length);
});

it('gives every section a second page, and no picture twice within eight cards', () => {
  const faults = Object.values(sitemap)
    .filter(({ type }) => type !== 'webview')
    .flatMap(({ url }) => {
      const stream = streamOf(day, url);
      // Seven cards before this one and the card itself make eight: card 10 is compared with cards
      // 3 to 9. Stories without a picture are passed over.
      const twice = stream.find((story, index) =>
        stream
          .slice(Math.max(0, index - 7), index)
          .some((other) => story.picture && pictureOf(other) === pictureOf(story)),
      );
      // A category page holds 15 cards by default, so a second page needs at least 16.
      return [stream.length > 15 ? '' : `${url} is short`, twice ? `${url}: ${twice.slug}` : ''].filter(Boolean);
    });
  expect(faults).toEqual([]);
  expect(streamOf(day, '/zentora/no-such-section/')).toEqual([]);
});

it('writes addresses that the app opens natively, and that find their article tomorrow too', () => {
  const { articleOf } = recordsOf(day, { site: 'http://site' });
  const { articleUrl = '', permatitle = '', id, body } = articleOf(findStory(day, 'parliament-water-bill') as never);
  expect(articleUrl).toMatch(/^http:\/\/site\/[a-z0-9/-]+-\d{8}$/);
  expect(body).not.toMatch(/"(article|picture|site):/);
  // The address as it is, the same in capitals with a query, and the name with another date must
  // all come down to one slug.
  for (const key of [articleUrl, `${articleUrl.toUpperCase()}?isapp=true`, permatitle.replace(/\d{8}$/, '20200101')]) {
    expect(findStory(day, key)?.id).toBe(id);
  }
});

it('lets a live article gain posts with time, until it has told everything', () => {
  // The clock is faked before the day begins, so that its feeds count from the faked time.
  jest.useFakeTimers();
  const live = dayOf('ordinary-day');
  const { id, later } = findStory(live, 'saldervlei-storm-live') as Story;
  const { summaryOf } = recordsOf(live, { site: '' });
  const before = postsOf(live, id).length;
  // The pauses double from 1.5 minutes, so posts fall due after 1.5, 4.5 and 10.5 minutes: three
  // by now, numbered on from those already there.
  jest.advanceTimersByTime((1.5 + 3 + 6) * 60_000);
  expect(postsOf(live, id).map((post) => post.id)).toEqual(
    Array.from({ length: before + 3 }, (_, index) => before + 3 - index),
  );
  // This is the day itself and not the function that begins it again after twelve hours, so the
  // feed simply runs out. Nine posts fit into this time, the ninth due after 766.5 minutes and a
  // tenth only after 1534.5.
  jest.advanceTimersByTime(24 * 3600_000);
  const posts = postsOf(live, id);
  expect(posts).toHaveLength(before + later.length);
  expect(summaryOf(findStory(live, id) as never).displayDate).toBe(new Date(posts[0]?.postedAt ?? 0).toISOString());
  expect(postNow(live, id)).toBeUndefined();
  expect(summaryOf(findStory(live, id) as never).extendedProperties).toEqual({});
  jest.useRealTimers();
});

it('leads with news of the last quarter of an hour, the first of it breaking', () => {
  const cards = streamOf(day, '/zentora/topstories/mobile/')
    .slice(0, 3)
    .map(recordsOf(day, { site: '' }).summaryOf);
  expect(cards[0]?.isBreakingNews).toBe(true);
  // One minute more than the quarter of an hour, for the time that has passed since the day began.
  for (const { displayDate = '' } of cards) expect(Date.now() - Date.parse(displayDate)).toBeLessThan(16 * 60_000);
});

it('has fresh news the next morning as well', () => {
  jest.useFakeTimers();
  const today = newsDayOf(worldWith('ordinary-day'));
  const [first] = today().stories;
  jest.advanceTimersByTime(13 * 3600_000);
  // Thirteen hours are past the limit of twelve, so the day begins again and the same story leads,
  // 13 hours later. The date in its permatitle may have changed, so only the slug is compared.
  expect(today().stories[0]).toEqual({
    ...first,
    publishedAt: (first?.publishedAt ?? 0) + 13 * 3600_000,
    permatitle: expect.stringContaining(first?.slug ?? ''),
  });
  jest.useRealTimers();
});

it('has other days: an evening without live events, and a site without anything', () => {
  const evening = dayOf('slow-evening');
  const { summaryOf } = recordsOf(evening, { site: '' });
  const cards = evening.stories.map(summaryOf);
  expect(cards.length).toBeGreaterThan(200);
  expect(cards.filter(({ extendedProperties }) => extendedProperties?.Live)).toEqual([]);
  const match = findStory(evening, 'soccer-live-south-africa-morocco') as Story;
  // In the evening the waiting texts are already posts, the last of them on top.
  expect(postsOf(evening, match.id)[0]?.text).toContain('It’s over');
  expect(streamOf(dayOf('empty-site'), '/zentora/news/')).toEqual([]);
});
