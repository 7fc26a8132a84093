/*
 * Loads the bank information of the current paywall and turns what the store holds into lists for
 * the pickers.
 */
import { useEffect, useMemo } from 'react';
import { useDispatch, useSelector } from '../../core';
import { BankInformationActions, getBankInformation } from '../products/bankInformation';
import { getPaywallId } from '../products/selectors';
import { buildDropdownItems } from './dropdownItems';

/** Asks for the bank information. The copy of the last visit serves meanwhile. */
export const useDropdownItems = () => {
  const dispatch = useDispatch();
  const paywallId = useSelector(getPaywallId);
  const information = useSelector(getBankInformation);
  // Runs on mount and again when the paywall changes.
  useEffect(() => {
    dispatch(BankInformationActions.loadBankInformation(paywallId));
  }, [dispatch, paywallId]);
  // Keeps the same item objects between renders. A bank's value is an object, and a new one each
  // time would make the picker's effect call `onSelect` again.
  return useMemo(() => buildDropdownItems(information), [information]);
};
