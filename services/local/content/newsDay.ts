import type { SceneName } from '../scenes';
import { shared } from '../shared';
import { dateAt } from '../southAfrica';
import type { World } from '../twin';
import { readStories, type Story } from './read';

/** A story with its time of publication on this machine. */
export interface Published extends Story {
  publishedAt: number;
  /** Its name in addresses, ending in the date. */
  permatitle: string;
}

export interface LivePost {
  id: number;
  postedAt: number;
  text: string;
}

interface Feed {
  posts: LivePost[];
  later: string[];
  nextAt: number;
  pause: number;
}

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
/** How long a live article waits for its next post. Each pause is twice the last, so that it lasts for a working day. */
const FIRST_PAUSE = 1.5 * MINUTE;

/** By the evening a live article has said everything, a post every ten minutes. Its other posts are older still. */
const toldToTheEnd = ({ posts, later }: Story): Partial<Story> => ({
  posts: [...later.map((text, index) => ({ ageMinutes: -10 * (index + 1), text })).reverse(), ...posts],
  later: [],
});

/** A live article is as new as its last post. */
const newness = ({ posts, ageMinutes }: Story) => posts[0]?.ageMinutes ?? ageMinutes;

const stories = readStories().sort((one, other) => newness(one) - newness(other));

/** The day's stories, newest first, and the feeds of the live ones. */
function begin(scene: SceneName) {
  const now = Date.now();
  const isEvening = scene === 'slow-evening';
  const published = (scene === 'empty-site' ? [] : stories)
    .filter((story) => !isEvening || story.ageMinutes >= 60)
    .map((story): Published => {
      const publishedAt = now - story.ageMinutes * MINUTE - (isEvening ? 5 * HOUR : 0);
      const date = dateAt(publishedAt).replaceAll('-', '');
      return { ...story, publishedAt, permatitle: `${story.slug}-${date}`, ...(isEvening && toldToTheEnd(story)) };
    });
  const feeds = new Map(published.filter(({ type }) => type === 'live').map((story) => [story.id, feedOf(story, now)]));
  return { begunAt: now, stories: published, feeds, streams: new Map<string, Published[]>() };
}

export type NewsDay = ReturnType<typeof begin>;

const seededDay = shared(begin);

/** The day begins again with each reset, and after twelve hours, in case the services run overnight. */
export const newsDayOf = (world: World) => {
  const seeded = seededDay(world);
  return (): NewsDay => {
    const day = seeded();
    return Date.now() - day.begunAt < 12 * HOUR ? day : Object.assign(day, begin(world.scene));
  };
};

function feedOf(story: Published, now: number): Feed {
  const delay = now - story.publishedAt - story.ageMinutes * MINUTE;
  const posts = story.posts.map(({ ageMinutes, text }, index) => ({
    id: story.posts.length - index,
    postedAt: now - delay - ageMinutes * MINUTE,
    text,
  }));
  return { posts, later: [...story.later], nextAt: now + FIRST_PAUSE, pause: FIRST_PAUSE };
}

/** Newest first. The posts that have come due since the last look are among them. */
export function postsOf(day: NewsDay, id: string): LivePost[] {
  const feed = day.feeds.get(id);
  if (!feed) return [];
  while (feed.later.length && feed.nextAt <= Date.now()) {
    addPost(feed, feed.later.shift() ?? '', feed.nextAt);
    feed.pause *= 2;
    feed.nextAt += feed.pause;
  }
  return feed.posts;
}

/** Posts the next text, or the given one, at once. */
export function postNow(day: NewsDay, id: string, text?: string): LivePost | undefined {
  const feed = day.feeds.get(id);
  const next = text ?? feed?.later.shift();
  return feed && next ? addPost(feed, next, Date.now()) : undefined;
}

function addPost(feed: Feed, text: string, postedAt: number) {
  const post = { id: (feed.posts[0]?.id ?? 0) + 1, postedAt, text };
  feed.posts.unshift(post);
  return post;
}

/** Until it has told everything. */
export const isLiveNow = (day: NewsDay, { id }: Story) => Boolean(day.feeds.get(id)?.later.length);

/** By id, address, name in addresses or slug. The date in an address doesn't count: bookmarks outlive midnight. */
export function findStory({ stories }: NewsDay, key: string): Published | undefined {
  const name = key
    .toLowerCase()
    .replace(/[?#].*/, '')
    .replace(/\/$/, '')
    .replace(/.*\//, '')
    .replace(/-\d{8}$/, '');
  return stories.find(({ id, slug }) => id === name || slug === name);
}
