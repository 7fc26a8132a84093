import { asText, recordsIn } from '../../core';
import type { BankInformation } from '../../framework';

export enum Pickers {
  Bank = 0,
  BillingDate = 1,
  AccountType = 2,
}

export interface DropdownItem<Value = unknown> {
  display: string;
  value: Value;
}

export interface Bank {
  bankName: string;
  branchCode: string;
}

const named = <Value>(items: DropdownItem<Value>[]) => items.filter(({ display }) => display !== '');

/**
 * The lists of the bank information as the pickers show them. They are kept as they came, so what can't be read of them
 * is left out here.
 */
export const buildDropdownItems = ({ banks, accountTypes, billingCycleDays }: Partial<BankInformation>) => ({
  banks: named(
    recordsIn(banks).map(({ key, value }): DropdownItem<Bank> => {
      const bankName = asText(key);
      return { display: bankName, value: { bankName, branchCode: asText(value) } };
    }),
  ),
  accountTypes: named(
    (Array.isArray(accountTypes) ? accountTypes : [])
      .map(asText)
      .map((type) => ({ display: type, value: type.toLowerCase() })),
  ),
  billingCycleDays: named(
    recordsIn(billingCycleDays).flatMap(({ key, value }) =>
      typeof key === 'number' ? { display: asText(value), value: key } : [],
    ),
  ),
});
