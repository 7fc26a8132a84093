/*
 * Keeps what the debit order form needs to know: the loaded gateway, whether a submission is under
 * way and why the last one failed. Loading starts everything afresh, submitting clears the last
 * failure, and the outcomes either hold the form busy or release it. The selectors at the end read
 * this state for the screens.
 */
import { READER_CHANGED } from '../../auth/reader';
import type { KnownAction, RootState } from '../../core/types';
import { SUBSCRIPTION_SUBSCRIBE_API_ERROR } from '../flow/actionTypes';
import { isStopped } from '../flow/isStopped';
import * as Types from './actions';

export const STATE_KEY = 'debitOrder';

interface DebitOrderState {
  isLoading: boolean;
  failedToLoadGatewayMaps: boolean;
  gatewayMaps: Types.DebitPaymentGatewayMap;
  /** From the reader's agreement until the capture, the subscribe call or the change has failed. */
  isSubmitting: boolean;
  failedToSubmitDetails: boolean;
  /** Why the bank refused, in its own words. */
  error?: string;
}

/**
 * Loading is true from the start, so the empty gateway names aren't taken for a loaded result.
 */
const initialState: DebitOrderState = {
  isLoading: true,
  failedToLoadGatewayMaps: false,
  gatewayMaps: { abbrName: '', doPaymentGateway: '', companyName: '' },
  isSubmitting: false,
  failedToSubmitDetails: false,
};

export const debitOrderReducer = (state = initialState, action: KnownAction): DebitOrderState => {
  switch (action.type) {
    case Types.LOAD_PAYMENT_GATEWAY_MAPS:
      // Drops the earlier gateway along with any failure or submission. A load that then fails
      // leaves the names empty.
      return initialState;
    case Types.LOAD_PAYMENT_GATEWAY_MAPS_SUCCESS:
      return { ...state, isLoading: false, gatewayMaps: action.payload.gatewayMaps };
    case Types.LOAD_PAYMENT_GATEWAY_MAPS_FAILED:
      return { ...state, isLoading: false, failedToLoadGatewayMaps: true };
    case Types.CAPTURE_DEBIT_ORDER_INFORMATION:
      return { ...state, isSubmitting: true, failedToSubmitDetails: false, error: undefined };
    // "Retry" repeats it.
    case Types.CAPTURE_DEBIT_ORDER_INFORMATION_SUCCESS:
    case Types.EDIT_DEBIT_ORDER_SUCCESS:
      // Stays busy on success, because the subscribe call or the change of payment is still to
      // come. Releasing the form here would let the reader submit twice.
      return { ...state, isSubmitting: true };
    case Types.CAPTURE_DEBIT_ORDER_INFORMATION_FAILED:
      return { ...state, isSubmitting: false, failedToSubmitDetails: true };
    case Types.CAPTURE_DEBIT_ORDER_INFORMATION_VALIDATION_ERROR:
      // The one case that stores an error text; the general failure above sets only the flag.
      return { ...state, isSubmitting: false, failedToSubmitDetails: true, error: action.payload.message };
    case SUBSCRIPTION_SUBSCRIBE_API_ERROR:
    case Types.EDIT_DEBIT_ORDER_FAILED:
      // The form is released, but the details aren't marked as failed: it was a later step that
      // went wrong.
      return { ...state, isSubmitting: false };
    case READER_CHANGED:
      // Clears what belongs to the last reader's attempt and keeps the gateway, so the form needs
      // no new load for it.
      return { ...state, isSubmitting: false, failedToSubmitDetails: false, error: undefined };
    default:
      // Returning the same object for unrelated actions spares subscribers a needless update.
      return isStopped(action) ? { ...state, isSubmitting: false } : state;
  }
};

export const getDebitOrderState = (state: RootState) => state.debitOrder;
export const isLoadingGatewayMaps = (state: RootState) => state.debitOrder.isLoading;
export const hasFailedToLoadGatewayMaps = (state: RootState) => state.debitOrder.failedToLoadGatewayMaps;
export const debitOrderGatewayMaps = (state: RootState) => state.debitOrder.gatewayMaps;
export const hasFailedToSubmitDebitDetails = (state: RootState) => state.debitOrder.failedToSubmitDetails;

/**
 * Declares the slice on the shared RootState, which is what lets the selectors above read
 * `state.debitOrder` with its type.
 */
declare module '../../core/types' {
  interface RootState {
    debitOrder: DebitOrderState;
  }
}
