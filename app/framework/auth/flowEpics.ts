import { isAction } from 'redux';
import { mergeMap } from 'rxjs';
import type { Action, Effect, RootState } from '../../core';
import { effectOn, requestEffect } from '../base/effects';
import { DependencyOperators } from '../dependencies/container';
import type { Logger } from '../logger';
import type { AuthService } from './service';
import { AuthActions } from './slice';
import type { Callbacks } from './types';

type Name = keyof typeof AuthActions;
type FlowOf<Outcome> = Outcome extends `${infer Flow}Success` ? Flow : never;

/** By the name of a request: what it asks of the service. */
type Calls = {
  [Request in Name]?: (
    service: AuthService,
    payload: ReturnType<(typeof AuthActions)[Request]>['payload'],
    state: RootState,
  ) => Promise<unknown>;
};

interface Options {
  /** What the success action carries of the service's result. */
  keep?: (result: never) => object;
  /** What the two follow-up effects are named after, if not the flow. */
  named?: string;
}

const callbacksOf = (payload: unknown) => (payload ?? {}) as Callbacks;

const followUp = (logger: Logger, outcome: Name, callback: keyof Callbacks) =>
  effectOn(logger, AuthActions[outcome].type, (actions) =>
    actions.pipe(
      mergeMap(({ payload }) => {
        const further = callbacksOf(payload)[callback]?.() ?? [];
        if (!Array.isArray(further) || !further.every(isAction)) throw new TypeError(`${callback} gave no actions`);
        return further;
      }),
    ),
  );

/**
 * The effects of a flow: one for each of its requests, so that only a request of the same type replaces another, and
 * one each for its success and its failure, which dispatches what the request's callback gives.
 */
export const flowEpics = (logger: Logger, flow: FlowOf<Name>, calls: Calls, { keep, named = flow }: Options = {}) => {
  const succeeded = AuthActions[`${flow}Success`] as (payload: object) => Action;
  const failed = AuthActions[`${flow}Failure`];
  const requests = Object.entries(calls).map(([name, call]) => [
    name,
    requestEffect(logger, AuthActions[name as Name].type, DependencyOperators.withAuthService, {
      call: (service, payload, state) => call(service, payload as never, state),
      success: (result, payload) =>
        succeeded({ ...keep?.(result as never), onSuccess: callbacksOf(payload).onSuccess }),
      failure: ({ message }, payload) => failed({ errorMessage: message, onFail: callbacksOf(payload).onFail }),
    }),
  ]);
  return {
    ...Object.fromEntries(requests),
    [`${named}Success`]: followUp(logger, `${flow}Success`, 'onSuccess'),
    [`${named}Failure`]: followUp(logger, `${flow}Failure`, 'onFail'),
  } as Record<string, Effect>;
};

/** The one effect of a flow that has no callbacks. */
export const plainFlowEpics = (logger: Logger, flow: 'refreshToken' | 'signOut') => ({
  [flow]: requestEffect(logger, AuthActions[flow].type, DependencyOperators.withAuthService, {
    call: (service): Promise<unknown> => service[flow](),
    success: () => AuthActions[`${flow}Success`](),
    failure: ({ message }) => AuthActions[`${flow}Failure`]({ errorMessage: message }),
  }),
});
