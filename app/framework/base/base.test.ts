import { of } from 'rxjs';
import { OrvoLogger } from '../logger';
import { EpicErrorHandlers } from './epicErrorHandlers';
import { ErrorHandling, ErrorHandlingAsync, ErrorHandlingUtils } from './errors';
import { ArraySpecifications, NumberSpecifications, StringSpecifications } from './specifications';

const { createOrvoError, createDefaultError } = ErrorHandlingUtils;

test('a failure comes out as the first hit of the mappers; the default error is no hit', async () => {
  const [fallback, known, own] = [createDefaultError(), createOrvoError({ orvoCode: 'known' }), { orvoCode: null }];
  const late = jest.fn();
  const mappers = [() => undefined, () => fallback, (error: unknown) => (error === 'odd' ? undefined : known), late];
  const run = ErrorHandlingAsync.executeBlockAndMap_(fallback, mappers);
  await expect(run(() => Promise.reject(new Error()))).rejects.toBe(known);
  await expect(run(() => Promise.reject(own))).rejects.toBe(own);
  expect(late).not.toHaveBeenCalled();
  await expect(run(() => Promise.reject('odd'))).rejects.toBe(fallback);
  await expect(run(() => '')).resolves.toBe('');
  expect(() => ErrorHandling.executeBlockAndMap_(fallback)(mappers)(() => JSON.parse('{'))).toThrow(known);
  await expect(ErrorHandlingAsync.executeBlockAndMap_(fallback, mappers, async () => JSON.parse('{'))).rejects.toBe(
    known,
  );
  expect(ErrorHandling.executeBlockAndMap_(fallback, mappers, () => 7).toFixed()).toBe('7');
});

const circular: Record<string, unknown> = { code: 'loop', password: 'hush' };
circular.self = circular;

test.each([
  ['an error of the framework', createOrvoError({ orvoCode: 'a', message: 'Text' }), '{"name":"a","orvoCode":"a"}'],
  ['a plain error', new Error('Text'), '{}'],
  ['a refused call', { name: '500', message: 'Text' }, '{"name":"500","message":"Text"}'],
  ['secrets at any depth', { code: 'c', otp: '1', data: { idToken: 't', n: 1 } }, '{"code":"c","data":{"n":1}}'],
  ['one that refers to itself', circular, '{"code":"loop"}'],
  ['one that can’t be read', Object.defineProperty({}, 'a', { enumerable: true, get: () => JSON.parse('{') }), '{}'],
  ['nothing', undefined, 'null'],
])('the line for %s', (_, error, fields) => {
  const logger = { ...OrvoLogger.get('test'), error: jest.fn() };
  EpicErrorHandlers.unexpected_(logger)('a/type')(error);
  expect(logger.error.mock.calls).toEqual([
    [`UNEXPECTED ERROR IN EPIC - INFO: {"error":${fields},"actionType":"a/type"}`],
  ]);
});

test('only a foreign failure of a request is logged, and it becomes the default error', () => {
  const logger = { ...OrvoLogger.get('test'), error: jest.fn() };
  const toAction = jest.fn(() => of({ type: 'failure' }));
  const handle = EpicErrorHandlers.expected_(logger)('a/type')(toAction);
  handle(createOrvoError({ orvoCode: 'a', message: 'Text' }));
  handle({ code: 7 });
  expect(toAction.mock.calls).toEqual([
    [{ message: 'Text', orvoCode: 'a' }],
    [{ message: '', orvoCode: 'unknown error' }],
  ]);
  expect(logger.error.mock.calls).toEqual([
    ['UNEXPECTED ERROR IN EXPECTED EPIC ERROR HANDLER - INFO: {"error":{"code":7},"actionType":"a/type"}'],
  ]);
});

test.each([
  ['empty', StringSpecifications.empty(), ['', '   '], ['a', undefined]],
  ['not empty', StringSpecifications.notEmpty(), ['a', undefined], [' ']],
  [
    'two or three long',
    StringSpecifications.minLength(2).and(StringSpecifications.maxLength(3)),
    ['ab', 'abc'],
    ['a', 'abcd', null],
  ],
  ['not zero', NumberSpecifications.notZero(), [1, undefined], [0]],
  ['either sign', NumberSpecifications.positive().or(NumberSpecifications.negative()), [1, -1], [0, null]],
  ['a list with something', ArraySpecifications.notEmpty(), [[1], undefined], [[]]],
  ['and false', StringSpecifications.exactLength(1).and(false), [], ['a', 'ab']],
  ['or true', StringSpecifications.exactLength(1).or(true), ['a', 'ab'], []],
])('the rule "%s"', (_, rule, kept: unknown[], refused: unknown[]) => {
  expect([...kept, ...refused].filter((value) => rule.isSatisfiedBy(value as never))).toEqual(kept);
});
