/*
 * Bundles the epics, reducers and storage keys of the subscription area into Redux modules: the
 * flow, the product catalogue, the bank information, the card and the debit order. Only the flow
 * and the bank information name their state for storage. The flow's module also leaves out fields
 * that mean nothing after a restart, and tidies the restored state through its rehydrate hook.
 */
import type { AppStore, ReduxModule } from '../core/types';
import { CancelEpics } from './cancel/epics';
import { CreditCardEpics } from './credit-card/epics';
import { STATE_KEY as CREDIT_CARD, zuoraReducer } from './credit-card/slice';
import { DebitOrderEpics } from './debit-order/epics';
import { STATE_KEY as DEBIT_ORDER, debitOrderReducer } from './debit-order/slice';
import { AccountEpics } from './flow/accountEpics';
import { clearTask, updateSubscription } from './flow/actions';
import { DeletionEpics } from './flow/deletionEpics';
import { PaymentEpics } from './flow/paymentEpics';
import { PromotionEpics } from './flow/promotionEpics';
import { RenewalEpics } from './flow/renewalEpics';
import { getSubscriptionFlowState } from './flow/selectors';
import { subscriptionFlowReducer } from './flow/slice';
import { SuccessEpics } from './flow/successEpic';
import { STATE_KEY as FLOW } from './flow/types';
import { STATE_KEY as SUBS, subscriptionReducer } from './products/bankInformation';
import { BankInformationEpics } from './products/bankInformationEpic';
import { ProductCatalogEpics } from './products/epics';
import { productReducer } from './products/slice';
import { PRODUCTS_STATE_KEY } from './products/types';

/**
 * Shared by the modules below, none of which has work to do when attached.
 */
const attach = () => {};

/** What the last process was waiting for will never come. */
const endInterruptedSteps = (store: AppStore) => {
  // Both values come from one reading, before either dispatch changes the state.
  const { step, task } = getSubscriptionFlowState(store.getState());
  // Other steps are kept, so the reader can go on from them.
  if (step === 'SocialSignIn') store.dispatch(updateSubscription({ step: 'SubscriptionFailed' }));
  // A task that isn't working holds a message about something that went wrong, and stays.
  if (task?.working) store.dispatch(clearTask());
};

/**
 * The groups are merged by name: an epic with the same name as one in an earlier group would
 * silently replace it.
 */
const SubscriptionFlowEpics = {
  ...AccountEpics,
  ...PaymentEpics,
  ...SuccessEpics,
  ...RenewalEpics,
  ...PromotionEpics,
  ...CancelEpics,
  ...DeletionEpics,
};

/**
 * Of the promotion only the nested isChecking is left out, and the rest is stored. Restored as
 * true, it would announce a check that no longer runs.
 */
export const SubscriptionFlowReduxModule: ReduxModule = {
  epics: SubscriptionFlowEpics,
  reducers: { [FLOW]: subscriptionFlowReducer },
  persistedStateKeys: [FLOW],
  persistRules: { [FLOW]: { leaveOut: ['renewal', 'chosenOffer', 'promotion.eligible.isChecking'] } },
  attach,
  onRehydrate: endInterruptedSteps,
};

export const ProductCatalogReduxModule: ReduxModule = {
  epics: ProductCatalogEpics,
  reducers: { [PRODUCTS_STATE_KEY]: productReducer },
  persistedStateKeys: [],
  attach,
};

export const BankInformationReduxModule: ReduxModule = {
  epics: BankInformationEpics,
  reducers: { [SUBS]: subscriptionReducer },
  persistedStateKeys: [SUBS],
  attach,
};

export const CreditCardReduxModule: ReduxModule = {
  epics: CreditCardEpics,
  reducers: { [CREDIT_CARD]: zuoraReducer },
  persistedStateKeys: [],
  attach,
};

export const DebitOrderReduxModule: ReduxModule = {
  epics: DebitOrderEpics,
  reducers: { [DEBIT_ORDER]: debitOrderReducer },
  persistedStateKeys: [],
  attach,
};
