/*
 * Runs effects that fail at different moments under the real root effect and checks what comes
 * out: the answers, the number of starts and the number of reports. `run` places the effect beside
 * a sound one that answers `other` to each action, so the tests also show that a failure leaves
 * its neighbour working. The last group repeats the promise cases with and without the handler at
 * the effect's end.
 */
import { StateObservable } from 'redux-observable';
import { catchError, defer, from, identity, map, mergeMap, NEVER, type Observable, of, Subject } from 'rxjs';
import { crashReporter } from '../../platform/crashReporter';
import { combineInOrder } from './store/rootEffect';
import type { Action, RootState } from './types';
import { AuthTokenError, UNHANDLED_ERROR, unhandledError } from './unhandledError';

/** A freeze is to fail the test, not to hang it. */
const GIVE_UP_AFTER = 20;

const fail = (): never => {
  throw new Error('broken');
};
const answering = (actions: Observable<Action>) =>
  actions.pipe(map(({ type }) => (type === 'break' ? fail() : { type: 'answer' })));

/** Runs an effect that ends in the handler under the root effect, beside one that is sound. */
const run = (begin: (actions: Observable<Action>, start: number) => Observable<Action>, hasHandler = true) => {
  // `spyOn` gives back a spy that is already there, so `mockClear` drops the calls counted by
  // earlier tests.
  const result = { starts: 0, answers: [] as string[], reports: jest.spyOn(crashReporter, 'recordError').mockClear() };
  const actions = new Subject<Action>();
  const root = combineInOrder([
    (own) =>
      defer(() => (++result.starts > GIVE_UP_AFTER ? NEVER : begin(own, result.starts))).pipe(
        hasHandler ? catchError(unhandledError) : identity,
      ),
    (own) => own.pipe(map(() => ({ type: 'other' }))),
  ]);
  // Subscribing starts the effects at once, so a failure at the start is in `answers` before the
  // first `send`.
  root(actions, new StateObservable(new Subject<RootState>(), {} as RootState), undefined).subscribe(({ type }) =>
    result.answers.push(type),
  );
  // Extends the same object instead of copying it: a copy would freeze `starts` at its present
  // number.
  return Object.assign(result, { send: (type: string) => actions.next({ type }) });
};

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.spyOn(console, 'log').mockImplementation(() => {});
});

// In the second row both starts give `answer` before they break, yet it is expected once: what the
// trial start gives is not passed on.
test.each([
  ['at once', fail, []],
  ['after a first value', () => answering(of({ type: 'ask' }, { type: 'break' })), ['answer']],
])('an effect that fails while it starts, %s, ends after one more try', (_, begin, before) => {
  const effect = run(begin);
  effect.send('ask');
  expect(effect.starts).toBe(2);
  expect(effect.answers).toEqual([...before, UNHANDLED_ERROR, 'other']);
  // The handler also stands at the end of the trial run, but there it only throws the error on, so
  // nothing is reported twice.
  expect(effect.reports).toHaveBeenCalledTimes(1);
});

test('one whose second start succeeds goes on', () => {
  // Start 1 fails, start 2 is the trial that is ended at once, and start 3 is the one that
  // answers.
  const effect = run((actions, start) => (start === 1 ? fail() : answering(actions)));
  effect.send('ask');
  expect(effect.answers).toEqual([UNHANDLED_ERROR, 'answer', 'other']);
});

test('one that fails on an action and then can not start ends too', () => {
  const effect = run((actions, start) => (start === 1 ? answering(actions) : fail()));
  effect.send('break');
  effect.send('ask');
  expect(effect.starts).toBe(2);
  expect(effect.answers).toEqual([UNHANDLED_ERROR, 'other', 'other']);
});

test('one that fails on an action starts again every time', () => {
  const effect = run(answering);
  // Each break costs two starts, a trial and a lasting one, so three breaks end at start 7, well
  // below the limit.
  for (const type of ['break', 'break', 'break', 'ask']) effect.send(type);
  expect(effect.answers.filter((type) => type !== 'other')).toEqual([
    UNHANDLED_ERROR,
    UNHANDLED_ERROR,
    UNHANDLED_ERROR,
    'answer',
  ]);
  expect(effect.reports).toHaveBeenCalledTimes(3);
});

test.each([
  [{ type: 'ask' }, [{ type: 'AUTH_TOKEN_REFRESH_ACTION_CANCELLED', payload: { action: { type: 'ask' } } }]],
  [undefined, []],
])('a token error that held back %j first says what was cancelled', (action, cancelled) => {
  // `NEVER` neither gives a value nor fails when tried, so the cancelled action can come only from
  // the error itself.
  const error = new AuthTokenError(action);
  const answers: Action[] = [];
  unhandledError(error, NEVER).subscribe((answer) => answers.push(answer));
  expect(answers).toEqual([...cancelled, { type: UNHANDLED_ERROR, payload: { error } }]);
});

describe.each([
  ['with the handler', true],
  ['without the handler', false],
])('%s, an effect', (_, hasHandler) => {
  const refused = () => from(Promise.reject<Action>(new Error('refused')));
  // A timer runs after the waiting promise callbacks, so the rejection has been handled by then.
  const settled = () => new Promise((resolve) => setTimeout(resolve));

  test('that begins with a promise that rejects ends after one more try', async () => {
    // The rejection comes after the trial is over, so the trial finds nothing wrong. The second
    // report comes from the lasting start.
    const effect = run(refused, hasHandler);
    await settled();
    expect(effect.reports).toHaveBeenCalledTimes(2);
  });

  test('whose promise for an action rejects starts again every time', async () => {
    const effect = run((actions) => actions.pipe(mergeMap(refused)), hasHandler);
    for (const type of ['ask', 'ask', 'ask', 'ask']) {
      effect.send(type);
      // Without this wait all four promises would belong to one subscription, which can fail only
      // once.
      await settled();
    }
    expect(effect.reports).toHaveBeenCalledTimes(4);
  });
});
