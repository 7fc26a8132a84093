import { createSelector } from '@reduxjs/toolkit';
import { asText } from '../../core';
import type { RootState } from '../../core/types';
import type { CatalogueRatePlan } from '../../framework';
import { ProfileSelectors } from '../../profile';
import { hasTerms, toRatePlan } from '../products/ProductRules';
import { getProduct } from '../products/selectors';

/** The plan that the subscriber pays for, while the catalogue has it. The flow may hold any other. */
export const selectOwnPlan = (state: RootState) => getProduct(state, ProfileSelectors.getRatePlanId(state));

/** The same for a change of how they pay: where the catalogue can't tell its terms, the account summary does. */
export const selectStandingPlan = createSelector(
  [selectOwnPlan, ProfileSelectors.getBilling],
  (plan, { ratePlans, period, price }) => {
    if (plan && hasTerms(plan)) return plan;
    const amount = asText(price);
    const terms = { termText: period, displayPriceText: amount && `R${amount}`, displayBillingDate: true };
    return toRatePlan({ ratePlanId: ratePlans?.productRatePlanId, ...terms } as CatalogueRatePlan, []);
  },
);
