import { useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { FlowPage } from '../components/FlowPage';
import { LoadingView } from '../components/waiting';
import { getSubscriptionFlowState, hasJustPaid, isFlowWorking } from '../flow/selectors';
import { selectSelectedProduct } from '../products/selectors';
import { captureDebitOrderInformation } from './actions';
import { DebitOrderContainerView } from './DebitOrderContainerView';
import { getDebitOrderState } from './slice';

export const DebitOrderScreen = () => {
  const { t } = useTranslation('billing');
  const { accountNumber = '' } = useSelector(getSubscriptionFlowState);
  const isBusy = useSelector((state) => getDebitOrderState(state).isSubmitting || hasJustPaid(state));
  const working = useSelector(isFlowWorking);
  const plan = useSelector(selectSelectedProduct);
  return plan ? (
    <DebitOrderContainerView
      accountNumber={accountNumber}
      isBusy={isBusy}
      onSubmit={captureDebitOrderInformation}
      plan={plan}
      working={working}
    />
  ) : (
    <FlowPage>
      <LoadingView feature={t('Payment Method')} />
    </FlowPage>
  );
};
