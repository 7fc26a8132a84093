import { distinctUntilChanged, filter, map, type Observable, pairwise } from 'rxjs';
import { getState } from '../access';
import type { KnownAction, MadeBy, RootState } from '../types';

export const CONNECTION_CHANGED = 'network/CONNECTION_CHANGED' as const;
export const CHECK = 'network/CHECK' as const;

/** `isConnected` has no value until the first check has answered. */
export interface NetworkState {
  isConnected?: boolean;
}

declare module '../types' {
  interface RootState {
    network: NetworkState;
  }
  interface Actions {
    network: MadeBy<typeof connectionChanged | typeof checkNetworkConnection>;
  }
}

export const connectionChanged = (isConnected: boolean) => ({ type: CONNECTION_CHANGED, payload: isConnected });
export const checkNetworkConnection = () => ({ type: CHECK });

export const networkReducer = (state: NetworkState = {}, action: KnownAction): NetworkState =>
  action.type === CONNECTION_CHANGED && action.payload !== state.isConnected
    ? { ...state, isConnected: action.payload }
    : state;

export const selectIsConnected = (state: RootState) => Boolean(state.network.isConnected);

/** Tells when the connection is back. A check that finds it unchanged is no return. */
export const connectionReturns = (state: Observable<RootState>) =>
  state.pipe(
    map(({ network }) => network.isConnected),
    distinctUntilChanged(),
    pairwise(),
    filter(([before, now]) => before === false && now === true),
  );

/** The last answer, for code outside screens and effects. */
export const isConnected = () => selectIsConnected(getState());
