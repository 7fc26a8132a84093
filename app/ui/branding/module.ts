import { filter, map, withLatestFrom } from 'rxjs';
import { ConfigSelectors, ConfigTypes } from '../../core/config';
import type { Effect, ReduxModule } from '../../core/types';
import { alternativeBrandingReducer, STATE_KEY, setAltAnimName } from './slice';

/** Keeps the configured name for the next start, whose splash is shown before any configuration arrives. */
const setAlternativeAnimationNameEpic: Effect = (action$, state$) =>
  action$.pipe(
    filter(({ type }) => type === ConfigTypes.CONFIG_FETCH_FULFILLED),
    withLatestFrom(state$),
    map(([, state]) => setAltAnimName(ConfigSelectors.selectAltBranding(state)?.animationName)),
  );

export const AlternativeBrandingReduxModule: ReduxModule = {
  epics: { setAlternativeAnimationNameEpic },
  reducers: { [STATE_KEY]: alternativeBrandingReducer },
  persistedStateKeys: [STATE_KEY],
  attach: () => {},
};
