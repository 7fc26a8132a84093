/*
 * Lists the conditions that a notice can name, each an id with a test on the device or the state.
 * Device rules need no reader and fetch nothing. Subscription rules need a signed-in reader and
 * bring two actions: one that asks for the details and one whose type reports them. The selectors
 * look rules up by id, gather their actions and run the tests.
 */
import { device } from '../../../platform/device';
import type { Action, RootState } from '../../core/types';
import { ProfileActions, ProfileSelectors, REQUEST_SUBSCRIPTION_DETAILS_SUCCESS } from '../../profile';

export interface InfoModalRule {
  /** What a notice's `activeRules` calls it. */
  id: string;
  isSatisfied: (state: RootState) => boolean;
  authRequired: boolean;
  actions?: { fetchingStart: Action; fetchingComplete: Action };
}

const BillingPeriodType = { MONTHLY: 'month', SEMI_ANNUALLY: 'semi-annual', YEARLY: 'year' };

const ofDevice = (id: string, isSatisfied: () => boolean): InfoModalRule => ({ id, isSatisfied, authRequired: false });

/**
 * The four rules built here carry the same two action types, so the selectors reduce them to a
 * single request.
 */
const ofSubscription = (id: string, isSatisfied: InfoModalRule['isSatisfied']): InfoModalRule => ({
  id,
  isSatisfied,
  authRequired: true,
  actions: {
    fetchingStart: ProfileActions.requestSubscriptionDetailsAction(),
    fetchingComplete: { type: REQUEST_SUBSCRIPTION_DETAILS_SUCCESS },
  },
});

const billedBy = (period: string) => (state: RootState) =>
  ProfileSelectors.isSatisfiedInfoModalBillingTypeRule(state, period);

/**
 * A notice must meet the rules it names together, so one that names both isGoogle and isHuawei
 * fits no device.
 */
export const infoModalRules: InfoModalRule[] = [
  ofDevice('isIos', () => device.os === 'ios'),
  ofDevice('isGoogle', () => device.os === 'android' && Boolean(__APP__.googlePlayServices)),
  ofDevice('isHuawei', () => device.os === 'android' && !__APP__.googlePlayServices),
  ofSubscription('isMonthlyTerm', billedBy(BillingPeriodType.MONTHLY)),
  ofSubscription('isAnnualTerm', billedBy(BillingPeriodType.YEARLY)),
  ofSubscription('isBiannual', billedBy(BillingPeriodType.SEMI_ANNUALLY)),
  ofSubscription('hasNoPromoSubscription', ProfileSelectors.isSatisfiedInfoModalNoPromoSubscriptionRule),
];
