/*
 * Shows the plan with its billing day above the provider's embedded card form, and turns what the
 * form reports into store actions. An outcome goes from `ZuoraEmbed` to `PaymentArea`, which notes
 * whether there still is a form, and on to the container, which dispatches either a failure or the
 * action that `onSubmit` builds. What stands in the form's place follows from the store's loading
 * and payment state, together with that one local note.
 */
import { useState } from 'react';
import { View } from 'react-native';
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
import { ErrorDisplay, Failure, LoadingDisplay } from '../components/waiting';
import { subscribeRetry } from '../flow/actions';
import { hasJustPaid, isPaymentOpen, mayRetry } from '../flow/selectors';
import type { RatePlan } from '../products/types';
import { type CardCapture, creditCardPaymentFailed, loadZuoraSignature } from './actions';
import type { CardOutcome } from './pageMessage';
import { type CardPayment, failedToLoadZuoraSignature, getFailedPayment, isLoading, zuoraModel } from './slice';
import { ZuoraEmbed } from './ZuoraEmbed';

/**
 * In the place of the form, so that no second card is entered when the first may have been charged. Unlike the snackbar
 * with "Retry", it can't be put away.
 */
const PaymentFailure = ({ payment }: { payment: CardPayment }) => {
  const { t } = useTranslation('subscriptionFlow');
  const dispatch = useDispatch();
  // When `mayRetry` refuses this type of payment the result is `false`, which becomes undefined
  // below so that `Failure` leaves out the link. A retry dispatches the failed payment as it is,
  // so no card has to be entered again.
  const onRetry = useSelector((state) => mayRetry(state, payment.type)) && (() => dispatch(subscribeRetry(payment)));
  return <Failure lines={[t('Subscription Error')]} onRetry={onRetry || undefined} />;
};

const PaymentArea = ({ onOutcome }: { onOutcome: (outcome: CardOutcome) => void }) => {
  const dispatch = useDispatch();
  const failedPayment = useSelector(getFailedPayment);
  // Waiting covers three cases: the form's data is loading, a payment has just gone through, or
  // one is open. An open payment that has failed is left out of the last case, because the wait
  // would otherwise hide its failure view.
  const isWaiting = useSelector(
    (state) => isLoading(state) || hasJustPaid(state) || (isPaymentOpen(state) && !failedPayment),
  );
  const email = useEmail();
  const data = useSelector(zuoraModel);
  const hasFailed = useSelector(failedToLoadZuoraSignature);
  const [hasNoForm, setHasNoForm] = useState(false);
  // Clearing the flag matters as much as loading: while it is set, the error view stays even when
  // new data has arrived.
  const loadAgain = () => {
    setHasNoForm(false);
    dispatch(loadZuoraSignature());
  };
  const onPageOutcome = (outcome: CardOutcome) => {
    // Everything that the form reports has a text. An outcome without one means that there is no form: the page
    // couldn't draw it, or has ended.
    setHasNoForm(!outcome.success && outcome.response === undefined);
    // Passed on in either case, so an outcome without a text is also dispatched as a failed
    // payment, with an undefined message.
    onOutcome(outcome);
  };
  // The order of these checks matters. Waiting comes first, so neither a form nor a retry is
  // offered while a payment runs. A failed payment comes before the loading errors, whose retry
  // would lead to a new form. The form itself needs both the email and the loaded data.
  if (isWaiting) return <AwaitedClaims />;
  if (failedPayment) return <PaymentFailure payment={failedPayment} />;
  if (hasFailed || hasNoForm || !email || !data) return <ErrorDisplay onRetry={loadAgain} />;
  return <ZuoraEmbed data={data} email={email} onOutcome={onPageOutcome} waiting={<LoadingDisplay />} />;
};

interface CreditCardFormProps {
  /**
   * Only builds the action; the container dispatches it.
   */
  onSubmit: (card: CardCapture) => Action;
  plan?: RatePlan;
  /** A subscriber changes how they pay. */
  isEditing?: boolean;
}

/** The provider's card form under the plan and its billing day. */
export const CreditCardViewContainer = ({ onSubmit, plan, isEditing }: CreditCardFormProps) => {
  const dispatch = useDispatch();
  const { billingCycleDays } = useDropdownItems();
  // Day 1 holds until the picker reports another. The picker reports on mount too, so a day chosen
  // on an earlier visit arrives without a tap.
  const [paymentDay, setPaymentDay] = useState(1);

  const onOutcome = (outcome: CardOutcome) => {
    if (!outcome.success) return void dispatch(creditCardPaymentFailed({ message: outcome.response }));
    Analytics.logEvent(createSubscribePayNowEvent());
    // The day counts only for a plan that displays a billing date. With 15 picked, such a plan
    // sends 15 and another plan sends 0.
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
