import { useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { ProfileSelectors } from '../../profile';
import { selectOwnPlan } from '../my-subscription/selectors';
import { editDebitOrderSuccess } from './actions';
import { DebitOrderContainerView } from './DebitOrderContainerView';
import { getDebitOrderState } from './slice';

export const EditDebitOrderScreen = () => (
  <DebitOrderContainerView
    accountNumber={useSelector(ProfileSelectors.getAccountNumber)}
    billingDay={useSelector(ProfileSelectors.getBilling).billingCycleDay}
    buttonLabel={useTranslation('billing').t('Agree and update')}
    isBusy={useSelector(getDebitOrderState).isSubmitting}
    isEditing
    onSubmit={editDebitOrderSuccess}
    plan={useSelector(selectOwnPlan)}
  />
);
