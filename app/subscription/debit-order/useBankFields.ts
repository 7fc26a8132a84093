import { useCallback, useState } from 'react';
import type { Bank } from '../components/dropdownItems';
import { validators } from './validators';

const checks = {
  initials: validators.validateInitials,
  firstName: validators.validateFirstName,
  lastName: validators.validateSurname,
  bankName: validators.validateBankName,
  accountNumber: validators.validateBankAccountNumber,
};
export type FieldName = keyof typeof checks;
const names = Object.keys(checks) as FieldName[];

/** `value` stands in the field, `validatedValue` is sent. */
type Fields = Record<FieldName, { value: string; validatedValue: string; errorMessage: string }>;

const untouched = { value: '', validatedValue: '', errorMessage: '' };
const empty = Object.fromEntries(names.map((name) => [name, untouched])) as Fields;

const checked = (name: FieldName, text: string) => {
  const { validatedValue, message } = checks[name](text);
  // A name may go on after a blank: "van der Merwe".
  const value = name === 'firstName' || name === 'lastName' ? text.trimStart() : validatedValue;
  return { value, validatedValue, errorMessage: message };
};

const judged = (fields: Fields) => ({
  fields,
  isReady: names.every((name) => fields[name].value && !fields[name].errorMessage),
});

/** What the reader has entered, and what is wrong with it. Typing and a press judge the form; choosing a bank doesn't. */
export const useBankFields = () => {
  const [{ fields, isReady }, setForm] = useState(judged(empty));
  const [{ branchCode }, setBranch] = useState<{ branchCode: string; bank?: Bank }>({ branchCode: '' });
  return {
    fields,
    isReady,
    branchCode,
    setBranchCode: useCallback((code: string) => setBranch(({ bank }) => ({ branchCode: code, bank })), []),
    setField: useCallback(
      (name: FieldName, text: string) => setForm((form) => judged({ ...form.fields, [name]: checked(name, text) })),
      [],
    ),
    setBank: useCallback((bank: Bank) => {
      setForm((form) => ({ ...form, fields: { ...form.fields, bankName: checked('bankName', bank.bankName) } }));
      // Late bank information brings the same bank again: a code that was typed since stays.
      setBranch((last) => {
        const isTyped = last.bank?.bankName === bank.bankName && last.branchCode !== last.bank.branchCode;
        return { branchCode: isTyped ? last.branchCode : bank.branchCode, bank };
      });
    }, []),
    /** Gives the first field that is wrong. */
    validateAll: () => {
      const all = Object.fromEntries(names.map((name) => [name, checked(name, fields[name].value)])) as Fields;
      setForm(judged(all));
      return names.find((name) => all[name].errorMessage);
    },
  };
};
