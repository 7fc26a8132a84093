/*
 * Counts how often the games screen makes the app ask for a new token while the clock is moved by
 * hand. Only the requests are counted, not their answers.
 */
import { startApp } from '../../../start/testing';
import { updateAppState } from '../../core/appState/slice';
import { connectionChanged } from '../../core/network/slice';
import { isOnGamesScreen, userChanged } from '../actions';
import type { AuthUser } from '../types';

const MINUTE = 60_000;

const playing = async (claims: AuthUser['claims']) => {
  const { store, typesSince } = await startApp();
  store.dispatch(connectionChanged(false));
  const expirationTime = new Date(Date.now() + 10 * MINUTE).toUTCString();
  store.dispatch(userChanged({ email: 'anna@readers.test', claims, expirationTime } as AuthUser));
  store.dispatch(isOnGamesScreen(true));
  /** How often a new token was asked for. */
  const within = (minutes: number) => {
    // The first call empties the list, so that only what happens during these minutes is counted.
    typesSince();
    jest.advanceTimersByTime(minutes * MINUTE);
    return typesSince().filter((type) => type === 'auth/REFRESH_AUTH_TOKEN').length;
  };
  return { store, within };
};

test('a subscriber who plays gets a new token when theirs ends, then every hour, until they leave', async () => {
  const { store, within } = await playing({ zq_subscribed: 'true' });
  // The token ends at minute 10, so minutes 0 to 9 give none and the tenth gives one. The next is
  // due at minute 70, then at 130, 190 and 250, which makes three in the last 180 minutes.
  expect([within(9), within(1), within(59), within(1), within(180)]).toEqual([0, 1, 0, 1, 3]);

  store.dispatch(updateAppState({ previous: 'inactive', current: 'background' }));
  expect(within(180)).toBe(0);
  store.dispatch(updateAppState({ previous: 'background', current: 'active' }));
  expect(store.getState().auth.gamesScreen.shouldReloadGamesWebview).toBe(true);
  // A token end that lies in the past makes the restarted timer fire at once.
  expect(within(60)).toBeGreaterThan(0);

  store.dispatch(isOnGamesScreen(false));
  expect(within(180)).toBe(0);
});

// A registered reader without a subscription enters the same screen, but the timer's effect lets
// subscribers only through.
test('others who play are not asked for', async () => {
  const { within } = await playing({ zq_registered: 'true' });
  expect(within(180)).toBe(0);
});
