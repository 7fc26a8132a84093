/*
 * Renders the card form in editing mode for the reader's standing plan, and has a captured card
 * become `editCreditCardSuccess`.
 */
import { useSelector } from '../../core';
import { selectStandingPlan } from '../my-subscription/selectors';
import { editCreditCardSuccess } from './actions';
import { CreditCardViewContainer } from './CreditCardViewContainer';

export const EditCreditCardScreen = () => (
  <CreditCardViewContainer isEditing onSubmit={editCreditCardSuccess} plan={useSelector(selectStandingPlan)} />
);
