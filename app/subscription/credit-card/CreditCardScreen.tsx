/*
 * Joins the card form to the agreement for the plan it was opened with: a captured card passes
 * `agree` before the payment action is built from it.
 */
import { useUserId } from '../../auth';
import { useAgreement } from '../components/useAgreement';
import { type CardCapture, creditCardPaymentSuccess } from './actions';
import { CreditCardViewContainer } from './CreditCardViewContainer';

const CreditCardForm = () => {
  const { plan, agree } = useAgreement();
  return (
    <CreditCardViewContainer onSubmit={(card: CardCapture) => creditCardPaymentSuccess(agree(card))} plan={plan} />
  );
};

/**
 * Another user means another key, so React mounts a fresh form and the plan, offer and billing day
 * held for the previous user are dropped.
 */
export const CreditCardScreen = () => <CreditCardForm key={useUserId()} />;
