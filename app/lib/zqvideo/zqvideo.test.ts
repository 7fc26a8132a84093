/*
 * Checks the reading of film addresses, the arguments of the embed address and the rule for a late
 * end. It calls the functions directly, without a store or a player.
 */
import { setCurrentlyPlaying, unsetCurrentlyPlaying, videosReducer } from './slice';
import { getSource, parseYoutubeId } from './youtube';

/**
 * Eleven characters, with the dash and underscore that an id may hold.
 */
const id = 'aB3-_xYz019';

test.each([
  [`https://youtu.be/${id}`, id],
  [` https://www.youtube.com/watch?v=${id}&t=12 `, id],
  [`https://www.youtube.com/embed/${id}?rel=0`, id],
  [`https://www.youtube.com/watch?list=x&v=${id}#top`, id],
  [`https://films.example/dev/${id}`, id],
  [`https://youtu.be/${id}x`, null],
  ['https://youtu.be/short', null],
  ['', null],
  [undefined, null],
])('the film of %s is %s', (address, film) => {
  expect(parseYoutubeId(address)).toBe(film);
});

test('the player’s address says how it starts', () => {
  // A string given to toMatch need only occur in the address, so the configured host doesn't
  // matter.
  expect(getSource(id, { mute: false })).toMatch(
    `/embed/${id}?playsinline=1&modestbranding=1&mute=0&enablejsapi=1&rel=0`,
  );
});

test('a film that stops late doesn’t stop the one that has started since', () => {
  // The state goes from null to 'a' and then 'b', and the end of 'a' leaves it at 'b'.
  const playing = [setCurrentlyPlaying('a'), setCurrentlyPlaying('b'), unsetCurrentlyPlaying('a')];
  const state = playing.reduce(videosReducer, { currentlyPlaying: null });
  expect(state.currentlyPlaying).toBe('b');
  expect(videosReducer(state, unsetCurrentlyPlaying('b')).currentlyPlaying).toBeNull();
});
