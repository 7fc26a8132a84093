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

/** The lists of the bank information as the pickers show them. */
export const buildDropdownItems = ({ banks, accountTypes, billingCycleDays }: Partial<BankInformation>) => ({
  banks: (banks ?? []).map(
    ({ key, value }): DropdownItem<Bank> => ({ display: key, value: { bankName: key, branchCode: value } }),
  ),
  accountTypes: (accountTypes ?? []).map((type) => ({ display: type, value: type.toLowerCase() })),
  billingCycleDays: (billingCycleDays ?? []).map(({ key, value }) => ({ display: value, value: key })),
});
