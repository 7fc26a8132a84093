/*
 * Defines the actions that carry a debit order from loading the gateway, through capturing the
 * bank details, to changing a running subscription. The epics listen for the requests and answer
 * with the success or failure actions, while the slice reads both to keep the form's state. A
 * capture can fail in two ways: with a general message, or with the text of a refusal.
 */
import { carrying, plain, type RedactedError } from '../../core';
import type { MadeBy } from '../../core/types';
import type { DebitOrderBody, DebitOrderDetails, DebitPaymentGateway } from '../../framework';
import { translate } from '../../i18n';

/**
 * `as const` keeps each type a literal, by which the reducer's switch tells one payload from
 * another.
 */
export const LOAD_PAYMENT_GATEWAY_MAPS = 'debit-order/LOAD_PAYMENT_GATEWAY_MAPS' as const;
export const LOAD_PAYMENT_GATEWAY_MAPS_SUCCESS = 'debit-order/LOAD_PAYMENT_GATEWAY_MAPS_SUCCESS' as const;
export const LOAD_PAYMENT_GATEWAY_MAPS_FAILED = 'debit-order/LOAD_PAYMENT_GATEWAY_MAPS_FAILED' as const;
export const CAPTURE_DEBIT_ORDER_INFORMATION = 'debit-order/CAPTURE_DEBIT_ORDER_INFORMATION' as const;
export const CAPTURE_DEBIT_ORDER_INFORMATION_SUCCESS = 'debit-order/CAPTURE_DEBIT_ORDER_INFORMATION_SUCCESS' as const;
export const CAPTURE_DEBIT_ORDER_INFORMATION_FAILED = 'debit-order/CAPTURE_DEBIT_ORDER_INFORMATION_FAILED' as const;
export const CAPTURE_DEBIT_ORDER_INFORMATION_VALIDATION_ERROR =
  'debit-order/CAPTURE_DEBIT_ORDER_INFORMATION_VALIDATION_ERROR' as const;
export const CAPTURE_DEBIT_ORDER_INFORMATION_TERMINATE =
  'debit-order/CAPTURE_DEBIT_ORDER_INFORMATION_TERMINATE' as const;
export const EDIT_DEBIT_ORDER = 'debit-order/EDIT_DEBIT_ORDER' as const;
export const EDIT_DEBIT_ORDER_SUCCESS = 'debit-order/EDIT_DEBIT_ORDER_SUCCESS' as const;
export const EDIT_DEBIT_ORDER_FAILED = 'debit-order/EDIT_DEBIT_ORDER_FAILED' as const;

/** Who collects, and what stands on the reader's bank statement. */
export type DebitPaymentGatewayMap = DebitPaymentGateway;

export const loadPaymentGatewayMaps = () => ({ type: LOAD_PAYMENT_GATEWAY_MAPS, payload: {} });
export const loadPaymentGatewayMapsSuccess = (gatewayMaps: DebitPaymentGatewayMap) => ({
  type: LOAD_PAYMENT_GATEWAY_MAPS_SUCCESS,
  payload: { gatewayMaps },
});
/**
 * Takes an error when the call itself failed, and a JSON string when the server answered without a
 * usable gateway.
 */
export const loadPaymentGatewayMapsFailed = (e: RedactedError | string) => ({
  type: LOAD_PAYMENT_GATEWAY_MAPS_FAILED,
  payload: { e },
});

const CAPTURE_DEBIT_ORDER_INFORMATION_FAIL_MESSAGE = 'billing~Failed to capture your debit order information';

/**
 * The type argument fixes the payload without calling anything: the result is still a creator,
 * waiting for its details.
 */
export const captureDebitOrderInformation = carrying(CAPTURE_DEBIT_ORDER_INFORMATION)<DebitOrderDetails>;
export const captureDebitOrderInformationSuccess = carrying(CAPTURE_DEBIT_ORDER_INFORMATION_SUCCESS)<DebitOrderBody>;
/**
 * The message is translated as the action is made. The error is left out where no call has thrown,
 * as when the account reference is missing or a refusal quotes nothing.
 */
export const captureDebitOrderInformationFailed = (error?: RedactedError) => ({
  type: CAPTURE_DEBIT_ORDER_INFORMATION_FAILED,
  payload: { error, message: translate(CAPTURE_DEBIT_ORDER_INFORMATION_FAIL_MESSAGE) },
});
/** The bank's own words. */
export const captureDebitOrderInformationValidationError = carrying(CAPTURE_DEBIT_ORDER_INFORMATION_VALIDATION_ERROR)<{
  message: string;
}>;
export const captureDebitOrderInformationTerminate = () => ({
  type: CAPTURE_DEBIT_ORDER_INFORMATION_TERMINATE,
  payload: {},
});
export const editDebitOrder = plain(EDIT_DEBIT_ORDER);
/**
 * Sent when the edit form is submitted, so the change is still to come: the epic answers it by
 * calling changePaymentMethod.
 */
export const editDebitOrderSuccess = carrying(EDIT_DEBIT_ORDER_SUCCESS)<DebitOrderDetails>;
/** The change got no answer: the form may be sent again. */
export const editDebitOrderFailed = plain(EDIT_DEBIT_ORDER_FAILED);

/**
 * The type is derived from this module's own exports, so a new creator needs no second entry here.
 */
declare module '../../core/types' {
  interface Actions {
    debitOrder: MadeBy<typeof import('./actions')>;
  }
}
