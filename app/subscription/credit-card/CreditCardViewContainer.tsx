import { useState } from 'react';
import { Text, View } from 'react-native';
import { Analytics, createSubscribePayNowEvent } from '../../analytics';
import { useEmail } from '../../auth';
import { useDispatch, useSelector } from '../../core';
import type { Action } from '../../core/types';
import { useTranslation } from '../../i18n';
import { AwaitedClaims } from '../components/AwaitedClaims';
import { FlowPage } from '../components/FlowPage';
import { PlanAndDay } from '../components/PlanAndDay';
import { StepPixels } from '../components/StepPixels';
import { useFlowStyle } from '../components/style';
import { useDropdownItems } from '../components/useDropdownItems';
import { ErrorDisplay, LoadingDisplay } from '../components/waiting';
import { hasJustPaid } from '../flow/selectors';
import type { RatePlan } from '../products/types';
import { type CardCapture, creditCardPaymentFailed, loadZuoraSignature } from './actions';
import type { CardOutcome } from './pageMessage';
import { failedToLoadZuoraSignature, hasPaymentFailed, isLoading, zuoraModel } from './slice';
import { ZuoraEmbed } from './ZuoraEmbed';

/** In the form's place: a card that may have been charged is not followed by another. */
const PaymentFailure = () => {
  const flow = useFlowStyle();
  return (
    <View style={flow.waiting}>
      <Text style={flow.waitingText}>{useTranslation('subscriptionFlow').t('Subscription Error')}</Text>
    </View>
  );
};

const PaymentArea = ({ onOutcome }: { onOutcome: (outcome: CardOutcome) => void }) => {
  const dispatch = useDispatch();
  const isWaiting = useSelector((state) => isLoading(state) || hasJustPaid(state));
  const isUnsettled = useSelector(hasPaymentFailed);
  const email = useEmail();
  const data = useSelector(zuoraModel);
  const hasFailed = useSelector(failedToLoadZuoraSignature);
  if (isWaiting) return <AwaitedClaims />;
  if (isUnsettled) return <PaymentFailure />;
  if (hasFailed || !email || !data) return <ErrorDisplay onRetry={() => dispatch(loadZuoraSignature())} />;
  return <ZuoraEmbed data={data} email={email} onOutcome={onOutcome} waiting={<LoadingDisplay />} />;
};

interface CreditCardFormProps {
  onSubmit: (card: CardCapture) => Action;
  plan?: RatePlan;
  /** A subscriber changes how they pay. */
  isEditing?: boolean;
}

/** The provider's card form under the plan and its billing day. */
export const CreditCardViewContainer = ({ onSubmit, plan, isEditing }: CreditCardFormProps) => {
  const dispatch = useDispatch();
  const { billingCycleDays } = useDropdownItems();
  const [paymentDay, setPaymentDay] = useState(1);

  const onOutcome = (outcome: CardOutcome) => {
    if (!outcome.success) return void dispatch(creditCardPaymentFailed({ message: outcome.response }));
    Analytics.logEvent(createSubscribePayNowEvent());
    const billingCycleDay = plan?.displayBillingDate ? paymentDay : 0;
    dispatch(onSubmit({ billingCycleDay, defaultPaymentMethodId: outcome.refId, zuoraResponse: outcome.response }));
  };

  return (
    <FlowPage>
      <StepPixels step="CreditCard" />
      <PlanAndDay
        billingCycleDays={billingCycleDays}
        editing={isEditing ? 'credit-card' : undefined}
        onPaymentDaySelect={setPaymentDay}
        plan={plan}
      />
      <View style={useFlowStyle().asked}>
        <PaymentArea onOutcome={onOutcome} />
      </View>
    </FlowPage>
  );
};
