/*
 * Lets a reader agree to a plan and pay for it by debit order. The submitted details go through
 * `agree` and leave as the capture action, which the epics send on to the server. Until
 * useAgreement gives a plan there is nothing to agree to, so a loading view stands in for the
 * form.
 */
import { useUserId } from '../../auth';
import { useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { FlowPage } from '../components/FlowPage';
import { useAgreement } from '../components/useAgreement';
import { LoadingView } from '../components/waiting';
import { getSubscriptionFlowState, hasJustPaid, isFlowWorking } from '../flow/selectors';
import { captureDebitOrderInformation } from './actions';
import { DebitOrderContainerView } from './DebitOrderContainerView';
import { getDebitOrderState } from './slice';

const DebitOrderForm = () => {
  const { t } = useTranslation('billing');
  const { accountNumber = '' } = useSelector(getSubscriptionFlowState);
  const isBusy = useSelector((state) => getDebitOrderState(state).isSubmitting || hasJustPaid(state));
  const working = useSelector(isFlowWorking);
  const { plan, agree } = useAgreement();
  return plan ? (
    <DebitOrderContainerView
      accountNumber={accountNumber}
      isBusy={isBusy}
      onSubmit={(details) => captureDebitOrderInformation(agree(details))}
      plan={plan}
      working={working}
    />
  ) : (
    <FlowPage>
      <LoadingView feature={t('Payment Method')} />
    </FlowPage>
  );
};

/**
 * With the user id as key, React mounts a new form when the reader changes, so nothing held in its
 * local state passes to the next one.
 */
export const DebitOrderScreen = () => <DebitOrderForm key={useUserId()} />;
