import { READER_CHANGED } from '../../auth/reader';
import type { KnownAction, RootState } from '../../core/types';
import { SUBSCRIPTION_SUBSCRIBE_API_ERROR } from '../flow/actionTypes';
import { isStopped } from '../flow/isStopped';
import * as Types from './actions';

export const STATE_KEY = 'creditCard';

export type CardPayment = ReturnType<typeof Types.creditCardPaymentSuccess>;

interface CreditCardState {
  data: Types.ZuoraSignature;
  /** Also true once the reader's card has been stored: the subscribe call follows. */
  isLoading: boolean;
  failedToLoadZuoraSignature: boolean;
  /** The payment that failed last, until there is another signature. It may have been booked all the same. */
  failedPayment?: CardPayment;
}

const initialState: CreditCardState = { data: {}, isLoading: true, failedToLoadZuoraSignature: false };
const withoutForm: CreditCardState = { data: {}, isLoading: false, failedToLoadZuoraSignature: true };

export const zuoraReducer = (state = initialState, action: KnownAction): CreditCardState => {
  switch (action.type) {
    case Types.LOAD_ZUORA_SIGNATURE:
      return { ...state, isLoading: true, failedToLoadZuoraSignature: false };
    case Types.LOAD_ZUORA_SIGNATURE_SUCCESS:
      return { data: action.payload, isLoading: false, failedToLoadZuoraSignature: false };
    case Types.LOAD_ZUORA_SIGNATURE_FAILED:
    // The next reader asks for a form of their own.
    case READER_CHANGED:
      return withoutForm;
    case Types.CREDIT_CARD_PAYMENT_SUCCESS:
      return { ...state, isLoading: true };
    case SUBSCRIPTION_SUBSCRIBE_API_ERROR: {
      const { action: payment } = action.payload;
      return payment.type === Types.CREDIT_CARD_PAYMENT_SUCCESS
        ? { ...state, isLoading: false, failedPayment: payment }
        : state;
    }
    default:
      // The signature has served for the card that was stored.
      return isStopped(action) && state.isLoading ? withoutForm : state;
  }
};

export const zuoraModel = (state: RootState) => state.creditCard.data;
export const isLoading = (state: RootState) => state.creditCard.isLoading;
export const failedToLoadZuoraSignature = (state: RootState) => state.creditCard.failedToLoadZuoraSignature;
export const getFailedPayment = (state: RootState) => state.creditCard.failedPayment;

declare module '../../core/types' {
  interface RootState {
    creditCard: CreditCardState;
  }
}
