/*
 * Cleans and checks what is entered for a debit order, and words the day on which the debit falls.
 * Each validator is built from an ordered list of rules; it trims the input, reports the first
 * rule that is broken and hands back the cleaned text with the verdict.
 */
import { type TextKey, translate } from '../../i18n';

export interface BillingValidationResult {
  /** The input, cleaned. */
  validatedValue: string;
  isValid: boolean;
  message: string;
}

type Rule = [isBroken: (text: string) => boolean, message: TextKey];

const isEmpty = (text: string) => text === '';
const longerThan = (most: number) => (text: string) => text.length > most;

const validator =
  (rules: Rule[], clean = (text: string) => text) =>
  (input = ''): BillingValidationResult => {
    // Cleaning comes first, so a lone space counts as empty and "12 34" is checked as the account
    // number "1234".
    const validatedValue = clean(input.trim());
    // Order matters, as one message is told: twenty letters as an account number break the digits
    // rule before the length rule.
    const broken = rules.find(([isBroken]) => isBroken(validatedValue));
    return { validatedValue, isValid: !broken, message: broken ? translate(broken[1]) : '' };
  };

export const validators = {
  validateInitials: validator([
    [isEmpty, 'billing~Please enter your initials.'],
    [longerThan(5), 'billing~Your initials may not be longer than 5 characters. Please try again.'],
  ]),
  validateFirstName: validator([
    [isEmpty, 'billing~Please enter your first name.'],
    [longerThan(15), 'billing~Your first name may not be longer than 15 characters. Please try again.'],
  ]),
  validateSurname: validator([
    [isEmpty, 'billing~Please enter your surname.'],
    [longerThan(15), 'billing~Your surname may not be longer than 15 characters. Please try again.'],
  ]),
  validateBankName: validator([[isEmpty, 'billing~Please select your bank name.']]),
  validateBankAccountNumber: validator(
    [
      [isEmpty, 'billing~Please enter your bank account number.'],
      [(text) => /\D/.test(text), 'billing~Your bank account number may only contain digits. Please try again.'],
      [longerThan(18), 'billing~Your bank account number may not be longer than 18 digits. Please try again.'],
    ],
    (text) => text.replaceAll(' ', ''),
  ),
};

/** The debit day as the mandate names it. */
export const getBillCycleDay = (day = 0) => {
  // Shorter months lack some of these days, so 28 to 31 all read as the last day.
  if (day >= 28 && day <= 31) return translate('billing~last_day_debit_order');
  const names: Record<number, TextKey> = { 1: 'billing~1st', 4: 'billing~4th', 16: 'billing~16th', 26: 'billing~26th' };
  // Days without a name of their own, such as 15 or the default 0, get the general wording.
  return translate(names[day] ?? 'billing~the specified day');
};
