// A piece of its own, which `useCountries` asks for. It imports nothing of the app, and nothing else imports it.
import names from 'countries-list/minimal/countries.en.min.json';
import * as flags from 'country-flag-icons/string/3x2';
import {
  type CountryCode,
  getCountries,
  getCountryCallingCode,
  getExampleNumber,
  isValidPhoneNumber,
} from 'libphonenumber-js/mobile';
import examples from 'libphonenumber-js/mobile/examples';
import type { Country } from './numbers';

/** From this length on a number counts without filling its mask, so the mask may have room for longer ones. */
const OPEN_FROM = 9;
const MOST_DIGITS = 15;

/** The country's mobile numbers as they are written after the dial code. */
export const maskOf = (code: string): string => {
  const example = getExampleNumber(code as CountryCode, examples);
  if (!example) return '9'.repeat(MOST_DIGITS);
  const written = example.formatInternational().replace(/^\+\d+ /, '');
  const fits = (more: number) => isValidPhoneNumber(example.number + '0'.repeat(more));
  const room = example.nationalNumber.length >= OPEN_FROM ? ([3, 2, 1].find(fits) ?? 0) : 0;
  return written.replace(/\d/g, '9') + '9'.repeat(room);
};

const plain = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();

const all = getCountries()
  .map((code) => {
    const name = (names as Record<string, string>)[code] ?? code;
    const flag = (flags as Record<string, string>)[code];
    return { code, name, flag, dialCode: `+${getCountryCallingCode(code)}`, words: plain(name) };
  })
  .sort((one, other) => (one.words < other.words ? -1 : 1));

export const flagOf = (code: string) => all.find((country) => country.code === code)?.flag;

/** By a part of the name, or the beginning of the dial code; without a text, all. */
export const findCountries = (text: string): Country[] => {
  const wanted = plain(text.trim());
  const dialled = wanted.startsWith('+') ? wanted : `+${wanted}`;
  return all.filter(({ words, dialCode }) => words.includes(wanted) || dialCode.startsWith(dialled));
};
