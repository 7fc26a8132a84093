/** @jest-environment node */
import { findStory, newsDayOf, postNow } from '../content/newsDay';
import type { World } from '../twin';
import { cricketMatch } from './cricket';
import { matchDetails } from './liveMatch';
import { matches } from './matches';
import { raceSession, races, type Weekend } from './race';

/**
 * A world with no more than the scene and `seeded`, hence the cast. Each test calls this for a day
 * of its own, so posts made in one don't move the score in another.
 */
const newDay = () =>
  newsDayOf({
    scene: 'ordinary-day',
    // `make` runs once and the getter hands out that same object. Otherwise a post added by
    // `postNow` would be lost at the next read.
    seeded: (make: (scene: string) => unknown) => {
      const data = make('ordinary-day');
      return () => data;
    },
  } as World)();

// The first stage is the one before any further post, so a story with seven later posts needs
// eight stages.
it('has a stage of play for every post to come', () => {
  const day = newDay();
  // A match without a clock is left out here.
  const clocks = [
    ...races.map(({ article, laps }) => ({ article, stages: laps })),
    ...matches.flatMap(({ clock }) => (clock ? [{ article: clock.article, stages: clock.minutes }] : [])),
  ];
  for (const { article, stages } of clocks) {
    // The article is in both pairs only so that a failure names it.
    expect([article, stages.length - 1]).toEqual([article, findStory(day, article)?.later.length]);
  }
});

it.each([
  ['soccer-live-south-africa-morocco', '4813', 0, '1-1 Half-time'],
  ['soccer-live-south-africa-morocco', '4813', 4, "1-1 74'"],
  ['soccer-live-south-africa-morocco', '4813', 5, "2-1 83'"],
  ['soccer-live-south-africa-morocco', '4813', 7, '2-1 Full time'],
  ['rugby-live-south-africa-ireland', '4812', 0, '8-10 Half-time'],
  ['rugby-live-south-africa-ireland', '4812', 5, "15-13 68'"],
  ['rugby-live-south-africa-ireland', '4812', 7, '18-13 Full time'],
  ['cricket-live-second-test-gqeberha', '4801', 0, '257/5-Yet to bat Day 1, 83 overs'],
  ['cricket-live-second-test-gqeberha', '4801', 7, '271/5-Yet to bat Day 1, stumps'],
])('%s (%s) after %i more posts stands at %s', (article, id, posts, expected) => {
  const day = newDay();
  for (let count = 0; count < posts; count += 1) postNow(day, findStory(day, article)?.id ?? '');
  // An id that `matches` doesn't have goes to `cricketMatch`.
  const match = matches.find((each) => each.id === id);
  // Without a scorecard the text reads "undefined-undefined undefined", and the comparison fails
  // instead of the destructuring.
  const { homeTeam, awayTeam, matchStatus } =
    (match ? matchDetails(match, day) : cricketMatch(id, day))?.scorecard ?? {};
  expect(`${homeTeam?.score}-${awayTeam?.score} ${matchStatus}`).toBe(expected);
});

it('gives the winner the time of the whole race, and the others a gap without a sign', () => {
  // The empty map means that no session state was set by hand.
  const weekend = { race: races[0], day: newDay(), set: new Map(), flagOf: String } as Weekend;
  const [winner, second] = raceSession(weekend, '9')?.leaderboards ?? [];
  expect(winner?.time).toBe('1:24:10.199');
  // One digit, a point and three decimals: a plus sign fails.
  expect(second?.gap).toMatch(/^\d\.\d{3}$/);
});
