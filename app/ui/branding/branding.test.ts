import { ConfigActions, type ConfigDocument } from '../../core/config';
import { ConfigReduxModule } from '../../core/config/module';
import { createStore } from '../../core/store/createStore';
import { ModuleList } from '../../core/store/moduleList';
import { AlternativeBrandingReduxModule } from './module';
import { selectAltAnimationName } from './slice';

test.each([
  ['the configured name', { logoName: 'zentoraElections', animationName: 'elections' }, 'elections'],
  ['an empty name', { animationName: '' }, ''],
  ['a record without a name', { logoName: 'zentoraElections' }, 'alt'],
  ['no record', undefined, 'alt'],
])('a fetched configuration with %s', (_, alternativeBranding, expected) => {
  const { store } = createStore(new ModuleList([AlternativeBrandingReduxModule, ConfigReduxModule]), []);
  expect(selectAltAnimationName(store.getState())).toBe('alt');
  const fetch = (record: unknown) =>
    store.dispatch(ConfigActions.configFetchedFulfilled({ alternativeBranding: record } as ConfigDocument));
  fetch({ animationName: 'former' });
  fetch(alternativeBranding);
  expect(selectAltAnimationName(store.getState())).toBe(expected);
});
