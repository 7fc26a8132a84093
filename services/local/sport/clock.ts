import { findStory, type NewsDay, postsOf } from '../content/newsDay';

/**
 * How far an event has come. Its live article is the clock, so that score and posts never disagree: `stages` names
 * where the play stands at the start of the day, and after each post that the article publishes later.
 */
export function stageOf<Stage>(day: NewsDay, slug: string, stages: readonly [Stage, ...Stage[]]) {
  const story = findStory(day, slug);
  const [newest] = postsOf(day, story?.id ?? '');
  const toCome = day.feeds.get(story?.id ?? '')?.later.length ?? 0;
  return {
    stage: stages.at(-1 - toCome) ?? stages[0],
    openedAt: story?.publishedAt ?? day.begunAt,
    changedAt: newest?.postedAt ?? day.begunAt,
  };
}
