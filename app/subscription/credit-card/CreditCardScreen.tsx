import { useSelector } from '../../core';
import { selectSelectedProduct } from '../products/selectors';
import { creditCardPaymentSuccess } from './actions';
import { CreditCardViewContainer } from './CreditCardViewContainer';

export const CreditCardScreen = () => (
  <CreditCardViewContainer onSubmit={creditCardPaymentSuccess} plan={useSelector(selectSelectedProduct)} />
);
