import { TextUtilities } from '../../framework';

export interface Country {
  /** "ZA" */
  code: string;
  name: string;
  /** "+27" */
  dialCode: string;
  /** As SVG text. */
  flag?: string;
}

/** A mask has a "9" in the place of each digit. */
export type SelectedCountry = Country & { mask: string };

/** Readers here write their number with its leading zero, so the mask has a place for it. */
export const SOUTH_AFRICA: SelectedCountry = {
  code: 'ZA',
  name: 'South Africa',
  dialCode: '+27',
  mask: '999 999 9999',
};

export interface PhoneNumberChange {
  dialCode: string;
  unmaskedPhoneNumber: string;
  /** As the field shows it. */
  phoneNumber: string;
  /** The mask is full. */
  isVerified: boolean;
  selectedCountry: SelectedCountry;
}

/** What the field makes of a typed text. One that was pasted or filled in for the reader may bring its dial code. */
export const readNumber = (text: string, selectedCountry: SelectedCountry): PhoneNumberChange => {
  const { dialCode, mask } = selectedCountry;
  const places = mask.replace(/[^9]/g, '').length;
  const typed = text.replace(/[^\d+]/g, '');
  const national = typed.startsWith(dialCode) ? typed.slice(dialCode.length) : typed;
  const digits = national.replace(/\D/g, '').slice(0, places);
  let next = 0;
  const phoneNumber = mask.replace(/9/g, () => digits[next++] ?? '').replace(/\D+$/, '');
  return { dialCode, unmaskedPhoneNumber: digits, phoneNumber, isVerified: digits.length === places, selectedCountry };
};

/** A South African number without its leading zero. */
export const SHORTEST_NUMBER = 9;

export const removeSAZeroPrefix = (digits: string, dialCode: string) =>
  dialCode === SOUTH_AFRICA.dialCode && digits.length > SHORTEST_NUMBER ? digits.replace(/^0/, '') : digits;

export const buildFullMobileNumber = (dialCode: string, digits: string) =>
  dialCode && digits ? dialCode + removeSAZeroPrefix(digits, dialCode) : undefined;

/** "+2760****177" */
export const maskMobileNumber = (number: string) => TextUtilities.maskText(number, 5, 9, '****');
