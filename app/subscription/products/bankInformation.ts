// What the payment forms offer in their pickers.
import { carrying, plain, type RedactedError } from '../../core';
import type { KnownAction, MadeBy, RootState } from '../../core/types';
import type { BankInformation } from '../../framework';

/**
 * The same name as the `subs` field that this code adds to `RootState` and that the selectors
 * read.
 */
export const STATE_KEY = 'subs';

/**
 * `as const` keeps the literal type, so that comparing `action.type` in the reducer can tell which
 * payload comes with it.
 */
export const LOAD_BANK_INFORMATION = 'subs/LOAD_BANK_INFORMATION' as const;
const LOAD_BANK_INFORMATION_COMPLETE = 'subs/LOAD_BANK_INFORMATION_COMPLETE' as const;
const LOAD_BANK_INFORMATION_FAILED = 'subs/LOAD_BANK_INFORMATION_FAILED' as const;
const SET_IS_EDITING_SUBS = 'subs/SET_IS_EDITING_SUBS' as const;
const ON_SUB_FLOW_START = 'subs/ON_SUB_FLOW_START' as const;
const ON_SUB_FLOW_END = 'subs/ON_SUB_FLOW_END' as const;

export const BankInformationActions = {
  loadBankInformation: (paywallId: number) => ({ type: LOAD_BANK_INFORMATION, payload: { paywallId } }),
  // An answer may lack fields, so whoever reads the bank information has to allow for missing
  // ones.
  loadBankingInformationComplete: (bankInformation: Partial<BankInformation>) => ({
    type: LOAD_BANK_INFORMATION_COMPLETE,
    payload: { bankInformation },
  }),
  loadBankInformationFailed: carrying(LOAD_BANK_INFORMATION_FAILED)<{ message: string; error: RedactedError }>,
  setIsEditingSubs: (isEditingSubs: boolean) => ({ type: SET_IS_EDITING_SUBS, payload: { isEditingSubs } }),
  onSubFlowStart: plain(ON_SUB_FLOW_START),
  onSubFlowEnd: plain(ON_SUB_FLOW_END),
};

interface SubsState {
  bankInformation: Partial<BankInformation>;
  /** A subscriber is changing how they pay. */
  isEditingSubs: boolean;
}

const initialState: SubsState = { bankInformation: {}, isEditingSubs: false };

/**
 * Spreads the payload straight into the state, so the payload's keys must be named like the fields
 * of `SubsState`. For example, `{ isEditingSubs: true }` changes the flag and leaves the bank
 * information alone. A new answer replaces `bankInformation` whole, without merging it into the
 * old one. A failed load changes nothing here, so an earlier answer stays.
 */
export const subscriptionReducer = (state = initialState, action: KnownAction): SubsState =>
  action.type === LOAD_BANK_INFORMATION_COMPLETE || action.type === SET_IS_EDITING_SUBS
    ? { ...state, ...action.payload }
    : state;

export const getBankInformation = (state: RootState) => state.subs.bankInformation;
export const getIsEditingSubs = (state: RootState) => state.subs.isEditingSubs;

declare module '../../core/types' {
  interface RootState {
    subs: SubsState;
  }
  interface Actions {
    subs: MadeBy<typeof BankInformationActions>;
  }
}
