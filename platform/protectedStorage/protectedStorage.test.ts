/*
 * Checks that values survive being split into pieces, that removal leaves no entry behind, and
 * that a failed write keeps the old value.
 */
import * as keychain from '../../start/testing/keychain';
import { protectedStorage } from '.';

const NAME = 'identity:user:[DEFAULT]';
beforeEach(keychain.reset);

// The single letter in front puts the wide characters at odd places, so a cut after 500 code units
// would split one in two.
test.each([
  ['empty', ''],
  ['longer than the system takes', 'token\n'.repeat(1000)],
  ['long and of wide characters', `a${'🦓'.repeat(1200)}`],
])('a value that is %s comes back, and leaves nothing when removed', async (_, value) => {
  // Neither write is awaited: the read must still see the second, which tests the queue too.
  protectedStorage.setItem(NAME, 'older'.repeat(2000));
  protectedStorage.setItem(NAME, value);
  expect(await protectedStorage.getItem(NAME)).toBe(value);
  await protectedStorage.removeItem(NAME);
  expect([await protectedStorage.getItem(NAME), keychain.entries.size]).toEqual([null, 0]);
});

test('a write that is cut off leaves the old value whole', async () => {
  await protectedStorage.setItem(NAME, 'o'.repeat(1200));
  // 1,200 characters make three pieces. The listing is written after them, and until then the old
  // one counts.
  keychain.refuseAfter(3);
  await expect(protectedStorage.setItem(NAME, 'n'.repeat(1200))).rejects.toThrow();
  keychain.refuseAfter(Number.POSITIVE_INFINITY);
  expect(await protectedStorage.getItem(NAME)).toBe('o'.repeat(1200));
});
