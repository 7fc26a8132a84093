/*
 * Checks how typed addresses and passwords are judged. The address cases run against a started
 * app, because the configured pattern comes from its store; the password cases need no store.
 */
import { builtInConfig } from '../../start/targetConfig';
import { startApp } from '../../start/testing';
import { ConfigActions } from '../core/config';
import { passwordValidations } from './passwordRules';
import { isValidEmailAddress } from './UserReaders';

test.each([
  ['anna@example.com', true],
  ['Anna@Example.COM', true],
  ["o'brien+news@mail.example.co.za", true],
  ['anna@example', false],
  ['anna', false],
  ['anna@example.com ', false],
  ['änna@example.com', false],
  ['anna@-example.com', false],
  ['anna@example..com', false],
])('%j is an address: %s, also when the configured pattern is empty or broken', async (address, isValid) => {
  const { store } = await startApp();
  // Absent, empty, and a text that doesn't compile as a regular expression: each has to give the
  // same verdict.
  for (const email of [undefined, '', '([']) {
    const document = { ...builtInConfig, validationRegex: { ...builtInConfig.validationRegex, email } };
    store.dispatch(ConfigActions.configFetchedFulfilled(document as typeof builtInConfig));
    expect(isValidEmailAddress(address)).toBe(isValid);
  }
});

test.each([
  ['abcdefgh', [true, false, false, false]],
  ['Abcdef!', [false, true, true, false]],
  ['Ébcdefg~ `', [true, false, false, false]],
  ['Abcdefg1', [true, true, true, true]],
])('the rules that %j keeps', (password, kept) => {
  // Compared by position, so the order of the rules in the returned object matters. 'Abcdef!' has
  // seven characters and misses the first and last.
  expect(Object.values(passwordValidations(password))).toEqual(kept);
});
