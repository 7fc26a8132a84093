/*
 * Bundles the epics, reducers and persisted keys of each analytics feature into one ReduxModule,
 * the form in which the store can take them up. Features that keep state register their reducer
 * under an imported key and list the same key as persisted; those with epics alone leave both
 * empty. Several slices call their key STATE_KEY, hence the aliases. None of these modules has
 * anything to do in attach.
 */
import type { ReduxModule } from '../core/types';
import { CorrelatorEpics } from './ads/correlator';
import { LotameEpics } from './audience/epics';
import { audienceReducer, STATE_KEY } from './audience/slice';
import { STATE_KEY as INFO_MODAL_KEY } from './notices/actions';
import { InfoModalEpics, ShowInfoModalEpics } from './notices/epics';
import { infoModalReducer } from './notices/slice';
import { STATE_KEY as PUSH_KEY } from './notifications/actions';
import { PushNotificationEpics } from './notifications/epics';
import { STATE_KEY as PERMISSION_KEY } from './notifications/permission/actions';
import { NotificationPermissionEpics } from './notifications/permission/epics';
import { reducer as permissionReducer } from './notifications/permission/slice';
import { reducer as pushReducer } from './notifications/slice';
import { TrackingPixelEpics } from './pixels/epics';

export { AnalyticsPipelineEpics } from './pipeline/epics';
export { AppsFlyerEpics } from './providers/token';

export const AdCorrelatorReduxModule: ReduxModule = {
  epics: CorrelatorEpics,
  reducers: {},
  persistedStateKeys: [],
  attach: () => {},
};

/**
 * The selector in the audience slice reads the state through this same key, so the reducer has to
 * be registered under it. Writing the constant in both places keeps the persisted entry in step.
 */
export const LotameReduxModule: ReduxModule = {
  epics: LotameEpics,
  reducers: { [STATE_KEY]: audienceReducer },
  persistedStateKeys: [STATE_KEY],
  attach: () => {},
};

export const TrackingPixelReduxModule: ReduxModule = {
  epics: TrackingPixelEpics,
  reducers: {},
  persistedStateKeys: [],
  attach: () => {},
};

export const NotificationPermissionReduxModule: ReduxModule = {
  epics: NotificationPermissionEpics,
  reducers: { [PERMISSION_KEY]: permissionReducer },
  persistedStateKeys: [PERMISSION_KEY],
  attach: () => {},
};

export const PushNotificationsReduxModule: ReduxModule = {
  epics: PushNotificationEpics,
  reducers: { [PUSH_KEY]: pushReducer },
  persistedStateKeys: [PUSH_KEY],
  attach: () => {},
};

export const InfoModalReduxModule: ReduxModule = {
  epics: InfoModalEpics,
  reducers: { [INFO_MODAL_KEY]: infoModalReducer },
  persistedStateKeys: [INFO_MODAL_KEY],
  attach: () => {},
};

/**
 * Split from the module above, which owns the notice's reducer and its persisted state. This one
 * adds epics and no state.
 */
export const ShowInfoModalReduxModule: ReduxModule = {
  epics: ShowInfoModalEpics,
  reducers: {},
  persistedStateKeys: [],
  attach: () => {},
};
