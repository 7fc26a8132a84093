/*
 * Checks through the store that a loaded configuration replaces the gates as a whole instead of
 * merging them.
 */
import { builtInConfig } from '../../../../start/targetConfig';
import { startApp } from '../../../../start/testing';
import { ConfigActions, FeatureGateActions, FeatureGateSelectors, type FeatureGates } from '..';

test('every loaded configuration replaces all gates, those set by hand too', async () => {
  const { store } = await startApp({ config: null });
  const isOn = (gate: keyof FeatureGates) => FeatureGateSelectors.getFeatureWithKey(store.getState(), gate);
  const load = (featureGates: FeatureGates) =>
    store.dispatch(ConfigActions.configFetchedFulfilled({ ...builtInConfig, featureGates }));

  // No configuration has been loaded yet, so the initial gates answer.
  expect(isOn('hasGifting')).toBe(false);
  load(builtInConfig.featureGates);
  expect(isOn('hasGifting')).toBe(true);

  store.dispatch(FeatureGateActions.setFeatureGateKey({ key: 'useAltIcon', value: true }));
  expect([isOn('useAltIcon'), isOn('hasGifting')]).toEqual([true, true]);

  // This record names one gate; the two that were on are missing from it and therefore read as
  // off.
  load({ hasTraffic: true });
  expect([isOn('useAltIcon'), isOn('hasGifting'), isOn('hasTraffic')]).toEqual([false, false, true]);
});
