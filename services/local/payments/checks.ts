/**
 * Checks a submitted card form and names the fault of each field, before any bank outcome is
 * considered. Empty fields are collected first, then the rules for number, card type, expiry and
 * CVV add theirs, with at most one error per field. The card type read from the leading digits
 * also serves for the stored card.
 */
export interface CardForm {
  creditCardHolderName: string;
  creditCardNumber: string;
  creditCardExpirationMonth: string;
  creditCardExpirationYear: string;
  cardSecurityCode: string;
}

/** 001 is an empty field, 002 a value of the wrong form. */
export interface FieldError {
  key: string;
  code: string;
  message: string;
}

export const cardTypeOf = (digits: string) => {
  if (digits.startsWith('4')) return 'Visa';
  return /^(5[1-5]|2[2-7])/.test(digits) ? 'MasterCard' : 'other';
};

/**
 * The Luhn sum: from the right, every second digit is doubled, less 9 if above 9. 4242 4242 4242
 * 4242 gives 80 and passes; ending in 4224 it gives 78 and fails.
 */
const hasRightCheckDigit = (digits: string) =>
  [...digits]
    .reverse()
    .map((digit, place) => Number(digit) * (place % 2 ? 2 : 1))
    .reduce((sum, value) => sum + (value > 9 ? value - 9 : value), 0) %
    10 ===
  0;

export function errorsOf(form: CardForm): FieldError[] {
  const { creditCardNumber: number, creditCardExpirationMonth: month, creditCardExpirationYear: year } = form;
  const errors = Object.entries(form)
    .filter(([, value]) => !value.trim())
    .map(([key]) => ({ key, code: '001', message: 'Required field' }));
  const check = (key: keyof CardForm, isRight: boolean, code: string, message: string) => {
    if (!isRight && !errors.some((error) => error.key === key)) errors.push({ key, code, message });
  };
  check('creditCardNumber', /^\d{13,19}$/.test(number) && hasRightCheckDigit(number), '002', 'Invalid card number');
  check('creditCardNumber', cardTypeOf(number) !== 'other', '003', 'We take Visa and MasterCard.');
  // Date counts months from 0, so month 12 of 2030 means 1 January 2031: a card lasts through its
  // printed month.
  const hasExpired = Boolean(year) && !(new Date(Number(year), Number(month)) > new Date());
  check('creditCardExpirationMonth', !hasExpired, '004', 'This card has expired.');
  check('cardSecurityCode', /^\d{3}$/.test(form.cardSecurityCode), '002', 'The CVV is the three digits on the back.');
  // A name of a single word is reported only once all else is right, as a general error without a
  // field.
  if (errors.length || /\S\s+\S/.test(form.creditCardHolderName)) return errors;
  return [{ key: 'error', code: 'GatewayError', message: 'A field is missing:&nbsp;c:billTo/c:lastName' }];
}
