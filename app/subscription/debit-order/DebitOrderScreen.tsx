import { useSelector } from '../../core';
import { getSubscriptionFlowState, isFlowWorking } from '../flow/selectors';
import { selectSelectedProduct } from '../products/selectors';
import { captureDebitOrderInformation } from './actions';
import { DebitOrderContainerView } from './DebitOrderContainerView';
import { getDebitOrderState } from './slice';

export const DebitOrderScreen = () => (
  <DebitOrderContainerView
    accountNumber={useSelector(getSubscriptionFlowState).accountNumber ?? ''}
    isBusy={useSelector(getDebitOrderState).isSubmitting}
    onSubmit={captureDebitOrderInformation}
    plan={useSelector(selectSelectedProduct)}
    working={useSelector(isFlowWorking)}
  />
);
