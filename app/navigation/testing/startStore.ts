/*
 * Builds a store for tests in which the navigation module runs whole, while the other feature
 * modules give only their reducers. A recorder notes the actions that pass, and the built-in
 * configuration is loaded before the store is handed out. The bare import stands first so that it
 * is evaluated before the modules below it.
 */
import '../../../product';
import { EMPTY, mergeMap } from 'rxjs';
import { builtInConfig } from '../../../start/targetConfig';
import { ConfigActions } from '../../core/config';
import { ConfigReduxModule, FeatureGateReduxModule } from '../../core/config/module';
import { DeviceInfoModule } from '../../core/deviceInfo/module';
import { forceUpdateReducer } from '../../core/forceUpdate/slice';
import { NetworkReduxModule } from '../../core/network/module';
import { createStore } from '../../core/store/createStore';
import { ModuleList } from '../../core/store/moduleList';
import type { Action, ReduxModule } from '../../core/types';
import { ArticleStreamReduxModule, ContentTabsReduxModule, SiteReduxModule } from '../../streams/module';
import { NavigationReduxModule } from '../module';

const part = (more: Partial<ReduxModule>): ReduxModule => ({
  epics: {},
  reducers: {},
  persistedStateKeys: [],
  attach: () => {},
  ...more,
});

/**
 * Leaves out the module's epics, persisted keys and `attach`: its state still follows actions, but
 * it starts nothing itself.
 */
const withoutEffects = (module: ReduxModule) => part({ reducers: module.reducers });

/** Signs a reader with these claims in or, without claims, out. A stale token asks for a new one. */
export const signIn = (claims?: string[], expiration = Date.now() + 3_600_000) => ({
  type: 'test/USER',
  payload: claims ? { claims: Object.fromEntries(claims.map((claim) => [claim, true])), expiration } : null,
});

/** The real navigation pipeline among the slices it reads, and a list of all that was dispatched. */
export const startStore = () => {
  const actions: Action[] = [];
  const recorder = part({
    epics: {
      // Emits nothing in return. Passing the action on would dispatch it again, and it would be
      // recorded without end.
      record: (all) =>
        all.pipe(
          mergeMap((action) => {
            actions.push(action);
            return EMPTY;
          }),
        ),
    },
  });
  // The user changes only through the action that `signIn` makes; its null payload signs the
  // reader out.
  const auth = (state = { user: null }, { type, payload }: Action) =>
    type === 'test/USER' ? { user: payload } : state;
  const modules = [
    ArticleStreamReduxModule,
    ConfigReduxModule,
    ContentTabsReduxModule,
    DeviceInfoModule,
    FeatureGateReduxModule,
    NetworkReduxModule,
    SiteReduxModule,
  ];
  const { store } = createStore(
    new ModuleList([
      recorder,
      ...modules.map(withoutEffects),
      part({ reducers: { auth, forceUpdate: forceUpdateReducer } }),
      NavigationReduxModule,
    ]),
  );
  store.dispatch(ConfigActions.configFetchedFulfilled(builtInConfig));
  // Empties the list in place, since the recorder goes on writing to the same array. Each call
  // returns what was recorded after the previous one.
  const since = () => actions.splice(0);
  // Drops the start's own actions, so the first list a test reads begins with what the test did.
  since();
  return { store, since, dispatch: store.dispatch };
};
