import { builtInConfig } from '../../start/targetConfig';
import { ConfigActions } from '../core/config';
import { passwordValidations } from './passwordRules';
import { startStore } from './testing/startStore';
import { isValidEmailAddress } from './userReaders';

jest.mock('./identity/authProvider', () => ({
  NativeFirebaseAuthProvider: jest.requireActual('./testing/identity').provider,
}));
jest.mock('../../platform/cookies', () => ({ cookies: {} }));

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
])('%j is an address: %s, also when the configured pattern is empty or broken', (address, isValid) => {
  const { store } = startStore();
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
  expect(Object.values(passwordValidations(password))).toEqual(kept);
});
