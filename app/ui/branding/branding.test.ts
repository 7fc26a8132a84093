/*
 * Sends fetched configurations through the store of a started app and reads the name back with the
 * selector, so the epic, the reducer and the selector are tested as one chain.
 */
import { startApp } from '../../../start/testing';
import { ConfigActions, type ConfigDocument } from '../../core/config';
import { selectAltAnimationName } from './slice';

test.each([
  ['the configured name', { logoName: 'zentoraElections', animationName: 'elections' }, 'elections'],
  ['an empty name', { animationName: '' }, ''],
  ['a record without a name', { logoName: 'zentoraElections' }, 'alt'],
  ['no record', undefined, 'alt'],
])('a fetched configuration with %s', async (_, alternativeBranding, expected) => {
  const { store } = await startApp({ config: null });
  expect(selectAltAnimationName(store.getState())).toBe('alt');
  const fetch = (record: unknown) =>
    store.dispatch(ConfigActions.configFetchedFulfilled({ alternativeBranding: record } as ConfigDocument));
  // With another name stored first, the cases that expect 'alt' show a reset and not merely the
  // untouched initial state.
  fetch({ animationName: 'former' });
  fetch(alternativeBranding);
  expect(selectAltAnimationName(store.getState())).toBe(expected);
});
