/*
 * Checks how typed text becomes a masked and a full number, and that the country data can serve
 * the field and its search.
 */
import { findCountries, maskOf } from './countries';
import { buildFullMobileNumber, readNumber, SOUTH_AFRICA } from './numbers';

// In the fourth row, twelve digits are cut to the mask's ten, and the full number then loses its
// zero. "0821" keeps it, being no longer than nine digits.
test.each([
  ['082', '082', '+27082'],
  ['082 1', '082 1', '+270821'],
  ['821234567', '821 234 567', '+27821234567'],
  ['(082) 123-4567 89', '082 123 4567', '+27821234567'],
  ['+27 82 123 4567', '821 234 567', '+27821234567'],
  ['', '', undefined],
])('"%s" shows as "%s" and is %s', (typed, shown, full) => {
  const { phoneNumber, dialCode, unmaskedPhoneNumber } = readNumber(typed, SOUTH_AFRICA);
  expect([phoneNumber, buildFullMobileNumber(dialCode, unmaskedPhoneNumber)]).toEqual([shown, full]);
});

// Ten digits would be enough to lose the zero, but only under +27.
test('another country keeps a leading zero', () => {
  expect(buildFullMobileNumber('+225', '0123456789')).toBe('+2250123456789');
});

test.each([
  ['  namib', ['NA']],
  ['+264', ['NA']],
  ['264', ['NA']],
  ['Réunion', ['RE']],
  ['(', expect.any(Array)],
])('the search for "%s" finds %j', (text, codes) => {
  expect(findCountries(text).map(({ code }) => code)).toEqual(codes);
});

test('every country has a name, a flag and a mask, with room for its longest numbers', () => {
  // A country without a name falls back to its code, hence `name === code`.
  const lacking = findCountries('').filter(
    ({ code, name, flag }) => name === code || !flag || !/^9[9 ]+9$/.test(maskOf(code)),
  );
  expect(lacking.map(({ code }) => code)).toEqual([]);
  expect(['GB', 'ID'].map(maskOf)).toEqual(['9999 999999', '999 999 999999']);
});
