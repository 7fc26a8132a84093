import { useState } from 'react';
import { Text, View } from 'react-native';
import { Analytics, createSubscribePayNowEvent } from '../../analytics';
import { useEmail } from '../../auth';
import { useDispatch, useSelector } from '../../core';
import type { Action } from '../../core/types';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { Touchable } from '../../ui/ui';
import { FlowPage } from '../components/FlowPage';
import { PlanAndDay } from '../components/PlanAndDay';
import { StepPixels } from '../components/StepPixels';
import { useFlowStyle } from '../components/style';
import { useDropdownItems } from '../components/useDropdownItems';
import { LoadingDisplay } from '../components/waiting';
import type { RatePlan } from '../products/types';
import { type CardCapture, creditCardPaymentFailed, loadZuoraSignature } from './actions';
import type { CardOutcome } from './pageMessage';
import { failedToLoadZuoraSignature, isLoading, zuoraModel } from './slice';
import { ZuoraEmbed } from './ZuoraEmbed';

const STYLE = ThemeManager.defineComponent('credit_card', {
  retry: { ...Themed.FontStyles.bold, color: Themed.Colors.accentSecondary, textDecorationLine: 'underline' },
});

const ErrorDisplay = () => {
  const { t } = useTranslation('subs');
  const styles = useStyle(STYLE);
  const flow = useFlowStyle();
  const dispatch = useDispatch();
  return (
    <View style={flow.waiting}>
      <Text style={flow.waitingText}>{t("We're sorry.")}</Text>
      <Text style={flow.waitingText}>{t("It seems we're unable to load this information right now.")}</Text>
      <Touchable accessibilityRole="button" hitSlop={13} onPress={() => dispatch(loadZuoraSignature())}>
        <Text style={[flow.waitingText, styles.retry]}>{t('Please Try Again')}</Text>
      </Touchable>
    </View>
  );
};

const PaymentArea = ({ onOutcome }: { onOutcome: (outcome: CardOutcome) => void }) => {
  const email = useEmail();
  const data = useSelector(zuoraModel);
  const hasFailed = useSelector(failedToLoadZuoraSignature);
  if (useSelector(isLoading)) return <LoadingDisplay />;
  if (hasFailed || !email || !data) return <ErrorDisplay />;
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
