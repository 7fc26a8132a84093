/*
 * Fixed lists that the app offers for choice, of which purchase.ts also checks orders against the
 * banks and the billing days.
 */
import type { BankInformation, CancellationReason } from '../../subscription';

/**
 * The two lists are matched by opposite sides: a bank by its `value`, the branch code that
 * `bankRefusal` looks up, and a billing day by its `key`, the number that an order carries. Key 31
 * means the last day of the month, also in shorter months.
 */
export const bankInformation: BankInformation = {
  banks: [
    { key: 'Baobab Bank', value: '900101' },
    { key: 'Bergrivier Mutual', value: '900202' },
    { key: 'First Highveld', value: '900303' },
    { key: 'Kaapstadt Savings', value: '900404' },
    { key: 'Marula Bank', value: '900505' },
    { key: 'Union of Farmers', value: '900606' },
  ],
  accountTypes: ['Savings', 'Cheque', 'Transmission'],
  // The days that the app's mandate can name.
  billingCycleDays: [
    { key: 1, value: '1st' },
    { key: 4, value: '4th' },
    { key: 16, value: '16th' },
    { key: 26, value: '26th' },
    { key: 31, value: 'Last day of the month' },
  ],
};

/** The code "6" is the one with a text of the reader's own. */
export const cancellationReasons: CancellationReason[] = [
  { Key: 'It costs too much', Value: '1' },
  { Key: 'I don’t read it often enough', Value: '2' },
  { Key: 'The app gives me trouble', Value: '3' },
  { Key: 'I miss topics that matter to me', Value: '4' },
  { Key: 'I subscribe to something else', Value: '5' },
  { Key: 'Another reason', Value: '6' },
];
