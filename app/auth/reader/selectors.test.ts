/*
 * Checks hasClaims on the state of a started app, with claims that are held, missing or empty, and
 * with no reader.
 */
import { startApp } from '../../../start/testing';
import { hasClaims } from './selectors';

/**
 * zq_games is present but empty, which tells a test of the value from a test of mere presence.
 */
const reader = { zq_bookmarks: 'true', zq_comments: 'true', zq_games: '' };

test.each([
  ['all of them', reader, ['zq_bookmarks', 'zq_comments'], true],
  ['one of two', reader, ['zq_bookmarks', 'zq_pdf'], false],
  ['one with an empty value', reader, ['zq_games'], false],
  ['none, where none is asked for', reader, [], true],
  ['nobody, where none is asked for', undefined, [], false],
])('claims held: %s', async (_, reader, asked, expected) => {
  const app = await startApp({ reader });
  expect(hasClaims(app.getState(), asked)).toBe(expected);
});
