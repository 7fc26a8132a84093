import type { PayloadAction } from '@reduxjs/toolkit';
import { AuthActionStatus, type AuthState, type Callbacks, type Flow } from './types';

type Reducer<Payload> = (state: AuthState, action: PayloadAction<Payload>) => void;
export type Succeeded = Pick<Callbacks, 'onSuccess'>;
export type Failed = Pick<Callbacks, 'onFail'> & { errorMessage: string };

/** Every step but a failure clears the message. What else the record holds stays. */
export const setStatus = (state: AuthState, flow: Flow, status: AuthActionStatus, errorMessage?: string) => {
  Object.assign(state[`${flow}Info`], { status, errorMessage });
};

/** The reducer of a step that only sets a flow's status. */
export const step =
  <Payload = void>(flow: Flow, status: AuthActionStatus): Reducer<Payload> =>
  (state) =>
    setStatus(state, flow, status);

/** A request carries its data to the effect; the slice keeps none of it. */
export const request = <Data = unknown>(flow: Flow) => step<Data & Callbacks>(flow, AuthActionStatus.Busy);

export const failure =
  (flow: Flow): Reducer<Failed> =>
  (state, { payload }) =>
    setStatus(state, flow, AuthActionStatus.Error, payload.errorMessage);

type FlowReducers<Name extends Flow> = Record<`prepare${Capitalize<Name>}`, Reducer<void>> &
  Record<`${Name}Success`, Reducer<Succeeded>> &
  Record<`${Name}Failure`, Reducer<Failed>>;

/** For "signIn": `prepareSignIn`, `signInSuccess` and `signInFailure`. */
export const flowReducers = <Name extends Flow>(flow: Name) =>
  ({
    [`prepare${flow.charAt(0).toUpperCase()}${flow.slice(1)}`]: step(flow, AuthActionStatus.Idle),
    [`${flow}Success`]: step(flow, AuthActionStatus.Success),
    [`${flow}Failure`]: failure(flow),
  }) as FlowReducers<Name>;
