/*
 * Pins down three sets of rules by example: which addresses and passwords pass, how a token's
 * claims become a user type, and how provider errors get their text. The tables hold boundary
 * cases, so a change of a pattern or of a precedence shows up as a differing row.
 */
import type { IdTokenResult, User } from '../../../platform/identity';
import { i18n } from '../../i18n';
import { firebaseErrorMapper } from './errors';
import { AuthUserType } from './types';
import { AuthUserMapper } from './user';
import { OrvoAuthValidators } from './validators';

test.each([
  [
    'email',
    ['a@b.co', '.a..b@b.co', 'A@B.CO', `a@${'b'.repeat(63)}.co`],
    ['a@b', 'a@-b.co', 'a@b..co', 'a@b.co.', ' a@b.co', 'é@b.co', `a@${'b'.repeat(64)}.co`, undefined],
  ],
  [
    'password',
    ['Abcdefg1', 'Abcdefg!', 'ABCDEFG1', 'Abc def\\1'],
    ['Abcdefgh', 'abcdefg1', 'Abcdef1', 'Abcdefg~', 'Abcdefg`', 'Abcdefg\\', 'Abcdefg1\n', '        ', undefined],
  ],
] as const)('the %s validator', (kind, valid, refused) => {
  // One comparison covers both lists: a refused value that passes or a valid one that fails
  // changes the filtered result. Eight characters is the least length, as 'Abcdefg1' passes and
  // 'Abcdef1' does not.
  expect([...valid, ...refused].filter(OrvoAuthValidators[kind]().isValid)).toEqual(valid);
});

// A claim counts when it is true, 'true' or 1, names outside the known ones are dropped, and
// suspended outranks subscribed.
test.each([
  [
    { zq_pdf: true, zq_subscribed: false, zq_registered: 'true', exp: 1, other: true },
    'password',
    ['zq_pdf', 'zq_registered'],
    AuthUserType.Registered,
    'email',
  ],
  [
    { zq_subscribed: true, zq_suspended: true },
    'Google.com',
    ['zq_subscribed', 'zq_suspended'],
    AuthUserType.Suspended,
    'google',
  ],
  [{ zq_userType: 0, constructor: true }, 'custom', [], AuthUserType.Anonymous, 'unknown'],
  [{ zq_subscribed: 1 }, null, ['zq_subscribed'], AuthUserType.Subscribed, 'unknown'],
])('the claims %j from %s', (given, id, claims, userType, signInProvider) => {
  const token = { claims: given, signInProvider: id } as unknown as IdTokenResult;
  expect(AuthUserMapper.mapUser({ email: 'a@b.co' } as User, token)).toMatchObject({
    claims,
    userType,
    signInProvider,
  });
});

test('an error has the language of its making, and a code outside the table has none', async () => {
  // The language changes back before the check, so the Afrikaans text must have been fixed when
  // the error was mapped.
  await i18n.changeLanguage('af');
  const weak = firebaseErrorMapper({ code: 'auth/weak-password' });
  await i18n.changeLanguage('en');
  expect(weak).toMatchObject({ orvoCode: 'auth/weak-password', message: 'Wagwoord te swak' });
  expect(firebaseErrorMapper({ code: 'auth/unknown' })?.message).toMatch(/^Too many unsuccessful/);
  expect([{ code: 'auth/other' }, {}, null].map(firebaseErrorMapper)).toEqual([undefined, undefined, undefined]);
});
