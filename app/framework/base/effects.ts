import type { StateObservable } from 'redux-observable';
import { catchError, defer, EMPTY, filter, ignoreElements, mergeMap, type Observable, of, switchMap } from 'rxjs';
import { type Action, type ActionOf, type ActionType, type Effect, ofType, type RootState } from '../../core';
import type { ServiceOperator } from '../dependencies/select';
import type { Logger } from '../logger';
import { EpicErrorHandlers, type Failure } from './epicErrorHandlers';

type PayloadOf<Type extends ActionType> = ActionOf<Type>['payload'];

const emit = (action: Action | undefined): Observable<Action> => (action ? of(action) : EMPTY);

/** An effect on one type of action. Unlike the app's own effects, it ends for good when an error escapes it. */
export const effectOn =
  <Type extends ActionType>(
    logger: Logger,
    type: Type,
    answer: (actions: Observable<ActionOf<Type>>, state: StateObservable<RootState>) => Observable<Action>,
  ): Effect =>
  (actions, state) =>
    answer(actions.pipe(ofType(type)), state).pipe(catchError(EpicErrorHandlers.unexpected_(logger)(type)));

/** Answers each action of a type at once, with another action or with none. */
export const adapter = <Type extends ActionType>(
  logger: Logger,
  type: Type,
  answer: (payload: PayloadOf<Type>, state: RootState) => Action | undefined,
) =>
  effectOn(logger, type, (actions, state) =>
    actions.pipe(mergeMap(({ payload }) => emit(answer(payload, state.value)))),
  );

interface Request<Payload, Service, Result> {
  call: (service: Service, payload: Payload, state: RootState) => Promise<Result>;
  success: (result: Result, payload: Payload) => Action | undefined;
  failure: (failure: Failure, payload: Payload) => Action | undefined;
  /** A request that this refuses is dropped. */
  when?: (state: RootState) => boolean;
}

/** Carries each request to a service that is built for it. The latest wins: an older one's outcome is dropped. */
export const requestEffect = <Type extends ActionType, Service, Result>(
  logger: Logger,
  type: Type,
  withService: ServiceOperator<Service>,
  { call, success, failure, when = () => true }: Request<PayloadOf<Type>, Service, Result>,
) =>
  effectOn(logger, type, (actions, states) =>
    actions.pipe(
      filter(() => when(states.value)),
      withService(states),
      switchMap(({ action: { payload }, service, state }) =>
        defer(() => call(service, payload, state)).pipe(
          mergeMap((result) => emit(success(result, payload))),
          catchError(EpicErrorHandlers.expected_(logger)(type)((error) => emit(failure(error, payload)))),
        ),
      ),
    ),
  );

/** Tells a service of every action, side by side, and has no outcome to report. A failure ends the effect. */
export const tellingEffect = <Type extends ActionType, Service>(
  logger: Logger,
  type: Type,
  withService: ServiceOperator<Service>,
  tell: (service: Service, payload: PayloadOf<Type>) => unknown,
) =>
  effectOn(logger, type, (actions, state) =>
    actions.pipe(
      withService(state),
      mergeMap(({ action, service }) => Promise.resolve(tell(service, action.payload))),
      ignoreElements(),
    ),
  );
