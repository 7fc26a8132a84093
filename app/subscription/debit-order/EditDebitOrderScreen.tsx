/*
 * Offers the debit order form for a subscription that already runs, with the account number and
 * billing day from the profile and the standing plan. Submitting makes the edit "success" action,
 * which is what starts the change in the epics.
 */
import { useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { ProfileSelectors } from '../../profile';
import { selectStandingPlan } from '../my-subscription/selectors';
import { editDebitOrderSuccess } from './actions';
import { DebitOrderContainerView } from './DebitOrderContainerView';
import { getDebitOrderState } from './slice';

export const EditDebitOrderScreen = () => (
  <DebitOrderContainerView
    accountNumber={useSelector(ProfileSelectors.getAccountNumber)}
    billingDay={useSelector(ProfileSelectors.getBilling).billingCycleDay ?? 0}
    buttonLabel={useTranslation('billing').t('Agree and update')}
    isBusy={useSelector(getDebitOrderState).isSubmitting}
    isEditing
    onSubmit={editDebitOrderSuccess}
    plan={useSelector(selectStandingPlan)}
  />
);
