import { useCallback } from 'react';
import { useDispatch } from '../../core';
import { useTranslation } from '../../i18n';
import { PickerActions } from '../../ui/picker';
import { editCreditCard } from '../credit-card/actions';
import { editDebitOrder } from '../debit-order/actions';
import type { DropdownItem } from './dropdownItems';
import { FormSelectField } from './fields';

export type PaymentType = 'credit-card' | 'debit-order';

const paymentTypes: DropdownItem<PaymentType>[] = [
  { display: 'Credit/Debit Card', value: 'credit-card' },
  { display: 'Debit Order', value: 'debit-order' },
];

/** Leads from the form of one way to pay, `defaultSelection`, to that of the other. */
export const SwitchPaymentMethod = ({ defaultSelection }: { defaultSelection: PaymentType }) => {
  const { t } = useTranslation('subs');
  const dispatch = useDispatch();
  // One for each form: both may be open, one over the other.
  const pickerName = `switch from ${defaultSelection}`;
  const onSelect = useCallback(
    (type: PaymentType) => {
      if (type === defaultSelection) return;
      // A choice that stayed would lead every later visit away from this form.
      dispatch(PickerActions.selectIndexFromPicker({ index: -1, pickerName }));
      dispatch(type === 'credit-card' ? editCreditCard() : editDebitOrder());
    },
    [dispatch, defaultSelection, pickerName],
  );
  return (
    <FormSelectField
      dropdownItems={paymentTypes}
      label={t('billing~Payment Method')}
      onSelect={onSelect}
      pickerName={pickerName}
      placeholder={t('Debit Order')}
    />
  );
};
